using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Effects;

/// <summary>Scales and lights up a button while it is pressed. The sizes and times come from the UI animation table.</summary>
public partial class BaseButtonAnimPlayer : Component
{
    ImageShading? lightMaterial;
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

    /// <summary>Reads the two animations from the UI animation table. If a row is missing, nothing is played.</summary>
    public void Init()
    {
        configInfoIn = AnimMgr.Instance.GetConfigInfo(animTypeIn);
        configInfoOut = AnimMgr.Instance.GetConfigInfo(animTypeOut);
    }

    public virtual void OnPointerDown() => PlayInAnim();

    public virtual void OnPointerUp() => PlayOutAnim();

    public virtual void PlayInAnim()
    {
        if (configInfoIn is not { } animation) return;
        if (animation.OwnBrightnessAnim && brightnessImage.Exists())
            brightnessImage.Shading = lightMaterial ??= ImageShadingFactory.ButtonLight(PictureLibrary.Get("effect_btn_light"),
                animation.BrightnessTo);
        PlayScaleAnimation(animation);
    }

    public virtual void PlayOutAnim()
    {
        if (configInfoOut is not { } animation) return;
        if (animation.OwnBrightnessAnim && brightnessImage.Exists()) brightnessImage.Shading = null;
        PlayScaleAnimation(animation);
    }

    protected void PlayScaleAnimation(UIAnimRuntime animation)
    {
        if (!animation.OwnScaleAnim || !scalePoint.Exists()) return;
        scaleTween?.Stop();
        if (!animation.SizeFromCurrent) scalePoint.Scale = new(RestScale * animation.SizeFrom);
        scaleTween = scalePoint.ScaleTo(RestScale * animation.SizeTo, animation.durction).Ease(animation.SizeCurve);
    }

    protected override void Created()
    {
        Init();
        // A button also raises Released when it is disabled or the finger leaves it.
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
