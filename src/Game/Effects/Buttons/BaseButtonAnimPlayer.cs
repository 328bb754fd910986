using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Effects;

/// <summary>Scales and lights up a button while it is pressed. <see cref="UIAnimConfigEnum"/> names rows of a table with the sizes and times.</summary>
public partial class BaseButtonAnimPlayer : Component
{
    Shading? lightMaterial;
    Tween? scaleTween;

    public UIAnimConfigEnum animTypeIn { get; set; } = UIAnimConfigEnum.StandardButton_Down;
    public UIAnimConfigEnum animTypeOut { get; set; } = UIAnimConfigEnum.StandardButton_Up;

    /// <summary>The image that is lit up.</summary>
    public Image? brightnessImage { get; protected set; }

    public Node? scalePoint { get; set; }

    /// <summary>The scale of the button while nobody touches it.</summary>
    public float RestScale
    {
        get;
        set
        {
            field = value;
            scaleTween?.Stop();
            scalePoint?.Scale = new(value);
        }
    } = 1;

    protected UIAnimRuntime? configInfoIn { get; private set; }
    protected UIAnimRuntime? configInfoOut { get; private set; }

    /// <summary>Reads the two animations; a key without a row plays nothing.</summary>
    public void Init()
    {
        configInfoIn = AnimMgr.Instance.GetConfigInfo(animTypeIn);
        configInfoOut = AnimMgr.Instance.GetConfigInfo(animTypeOut);
    }

    public virtual void OnPointerDown() => PlayInAnim();

    public virtual void OnPointerUp() => PlayOutAnim();

    public virtual void PlayInAnim()
    {
        if (configInfoIn is not { } row) return;
        if (row.OwnBrightnessAnim && brightnessImage.Exists())
            brightnessImage.Shading = lightMaterial ??= Shadings.ButtonLight(Pictures.Get("effect_btn_light"), row.BrightnessTo);
        PlayScaleAnimation(row);
    }

    public virtual void PlayOutAnim()
    {
        if (configInfoOut is not { } row) return;
        if (row.OwnBrightnessAnim && brightnessImage.Exists()) brightnessImage.Shading = null;
        PlayScaleAnimation(row);
    }

    protected void PlayScaleAnimation(UIAnimRuntime row)
    {
        if (!row.OwnScaleAnim || !scalePoint.Exists()) return;
        scaleTween?.Stop();
        if (!row.SizeFromCurrent) scalePoint.Scale = new(RestScale * row.SizeFrom);
        scaleTween = scalePoint.ScaleTo(RestScale * row.SizeTo, row.durction).Ease(row.SizeCurve);
    }

    protected override void Created()
    {
        Init();
        // A button also raises Released when it is disabled or loses the finger.
        if (Node.Get<Button>() is { } button)
        {
            button.Pressed += OnPointerDown;
            button.Released += OnPointerUp;
            return;
        }
        var area = Node.GetOrAttach<TouchArea>();
        area.Down += _ => OnPointerDown();
        area.Up += _ => OnPointerUp();
    }

    protected override void Disabled() => scaleTween?.Finish();
}
