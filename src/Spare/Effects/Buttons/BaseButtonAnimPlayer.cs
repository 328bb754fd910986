/*
 * Adds a change of picture or of tint to the scale animation of BaseButtonAnimPlayer. Both classes
 * change brightnessImage first and then pass configInfoIn or configInfoOut to PlayScaleAnimation.
 * Without the matching animation they leave the image as it is too.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.Effects;

/// <summary>Shows another picture while the button is pressed.</summary>
public sealed class UpdateImageButtonAnimPlayer : BaseButtonAnimPlayer
{
    public Picture? normalSprite { get; set; }
    public Picture? pressSprite { get; set; }
    public string spriteResNormal { get; set; } = "icon_close";
    public string spriteResPresssd { get; set; } = "icon_close_pressed";

    /// <summary>
    /// Runs before the first instance is created, so the default names are registered by the time
    /// Created asks for a picture.
    /// </summary>
    static UpdateImageButtonAnimPlayer() => PictureLibrary.AddPaintingSource(static name => name switch
    {
        "icon_close" => CreateCrossPainting(WidgetState.Normal),
        "icon_close_pressed" => CreateCrossPainting(WidgetState.Pressed),
        _ => null,
    });

    static Painting CreateCrossPainting(WidgetState state) => WidgetArt.Round(96, ColourRole.Refuse.GetColour(), Icon.Close, state);

    public override void PlayInAnim()
    {
        if (configInfoIn is not { } animation) return;
        // Looked up at the first press that has an animation and then kept, so a later change of
        // spriteResPresssd has no effect once pressSprite is set.
        Show(pressSprite ??= PictureLibrary.Get(spriteResPresssd));
        PlayScaleAnimation(animation);
    }

    public override void PlayOutAnim()
    {
        if (configInfoOut is not { } animation) return;
        Show(normalSprite);
        PlayScaleAnimation(animation);
    }

    protected override void Created()
    {
        base.Created();
        // PlayOutAnim shows normalSprite without a lookup, so it depends on this assignment.
        Show(normalSprite ??= PictureLibrary.Get(spriteResNormal));
    }

    void Show(Picture? picture)
    {
        if (brightnessImage.Exists()) brightnessImage.Picture = picture;
    }
}

/// <summary>Darkens a button's picture while the button is pressed.</summary>
public sealed class CloseButtonAnimPlayer : BaseButtonAnimPlayer
{
    public SKColor normalColor { get; set; } = SKColors.White;
    public SKColor pressColor { get; set; } = new(75, 83, 99);

    public override void PlayInAnim() => Play(configInfoIn, pressColor);

    public override void PlayOutAnim() => Play(configInfoOut, normalColor);

    /// <summary>
    /// The tint stays until the opposite call, so darkening and restoring need both configInfoIn
    /// and configInfoOut.
    /// </summary>
    void Play(UIAnimRuntime? animation, SKColor colour)
    {
        if (animation == null) return;
        if (brightnessImage.Exists()) brightnessImage.Tint = colour;
        PlayScaleAnimation(animation);
    }
}
