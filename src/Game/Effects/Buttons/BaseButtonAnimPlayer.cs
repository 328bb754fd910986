using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using SkiaSharp;

namespace Coralby.Game.Effects;

/// <summary>Lets a button give way under the finger as the table of small animations says, and puts a light on it.</summary>
public class BaseButtonAnimPlayer : Component
{
    Shading? lightMaterial;
    Tween? scaling;

    public UIAnimConfigEnum animTypeIn { get; set; } = UIAnimConfigEnum.StandardButton_Down;
    public UIAnimConfigEnum animTypeOut { get; set; } = UIAnimConfigEnum.StandardButton_Up;

    /// <summary>Gets the light.</summary>
    public Image? brightnessImage { get; protected set; }

    public Node? scalePoint { get; set; }

    protected UIAnimRuntime? configInfoIn { get; private set; }
    protected UIAnimRuntime? configInfoOut { get; private set; }

    /// <summary>Reads the two animations; a key without a row plays nothing.</summary>
    public void Init() => (configInfoIn, configInfoOut) = (AnimMgr.Instance.GetConfigInfo(animTypeIn), AnimMgr.Instance.GetConfigInfo(animTypeOut));

    public void SetBrightnessImage(Image image)
    {
        if (brightnessImage != null) Debugger.LogDError("ok, but out of mind in BaseButtonAnimPlayer");
        brightnessImage = image;
    }

    public virtual void OnPointerDown() => PlayInAnim();

    public virtual void OnPointerUp() => PlayOutAnim();

    public virtual void PlayInAnim()
    {
        if (configInfoIn is not { } row) return;
        if (row.OwnBrightnessAnim && brightnessImage.Exists())
            brightnessImage.Shading = lightMaterial ??= Shadings.ButtonLight(Pictures.Get("effect_btn_light"), row.BrightnessTo);
        PlayScale(row);
    }

    public virtual void PlayOutAnim()
    {
        if (configInfoOut is not { } row) return;
        if (row.OwnBrightnessAnim && brightnessImage.Exists()) brightnessImage.Shading = null;
        PlayScale(row);
    }

    protected void PlayScale(UIAnimRuntime row)
    {
        if (!row.OwnScaleAnim || !scalePoint.Exists()) return;
        scaling?.Stop();
        if (!row.SizeFromCurrent) scalePoint.Scale = new(row.SizeFrom);
        scaling = scalePoint.ScaleTo(row.SizeTo, row.durction).Ease(row.SizeCurve);
    }

    protected override void Created()
    {
        Init();
        // A button knows when it is disabled or has lost the finger.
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

    protected override void Disabled() => scaling?.Finish();
}

/// <summary>Shows another picture while it is pressed.</summary>
public sealed class UpdateImageButtonAnimPlayer : BaseButtonAnimPlayer
{
    public Picture? normalSprite { get; set; }
    public Picture? pressSprite { get; set; }
    public string spriteResNormal { get; set; } = "icon_close";
    public string spriteResPresssd { get; set; } = "icon_close_pressed";

    public override void PlayInAnim()
    {
        if (configInfoIn is not { } row) return;
        Show(pressSprite ??= Pictures.Get(spriteResPresssd));
        PlayScale(row);
    }

    public override void PlayOutAnim()
    {
        if (configInfoOut is not { } row) return;
        Show(normalSprite);
        PlayScale(row);
    }

    protected override void Created()
    {
        base.Created();
        Show(normalSprite ??= Pictures.Get(spriteResNormal));
    }

    void Show(Picture? picture)
    {
        if (brightnessImage.Exists()) brightnessImage.Picture = picture;
    }
}

/// <summary>Darkens its picture while it is pressed.</summary>
public sealed class CloseButtonAnimPlayer : BaseButtonAnimPlayer
{
    public SKColor normalColor { get; set; } = SKColors.White;
    public SKColor pressColor { get; set; } = new(75, 83, 99);

    public override void PlayInAnim() => Play(configInfoIn, pressColor);

    public override void PlayOutAnim() => Play(configInfoOut, normalColor);

    void Play(UIAnimRuntime? row, SKColor colour)
    {
        if (row == null) return;
        if (brightnessImage.Exists()) brightnessImage.Tint = colour;
        PlayScale(row);
    }
}
