using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

/// <summary>An image whose picture depends on the theme that the player has chosen for the table.</summary>
public abstract class ThemedImage : Component, IEventObserver
{
    int curThemeID = -1;

    public required Image normalImage { get; init; }

    /// <summary>The picture's name without the theme's suffix.</summary>
    public required string resName { get; init; }

    public IReadOnlyList<string> ListEventInterests() => [MessageEventName.THEME_BG_CHANGE];

    public void HandleEvent(EventData e) => Refresh(isInit: false);

    protected abstract void Show(Picture picture, bool isInit);

    protected override void Created() => GameMain.Event.RegisterObserver(this);

    protected override void Started() => Refresh(isInit: true);

    protected override void Destroyed() => GameMain.Event.RemoveObserver(this);

    void Refresh(bool isInit)
    {
        if (GameCtrl.Instance?.PlayerPropertyCtrl is not { } property || property.GetCurBackgroundId() == curThemeID) return;
        curThemeID = property.GetCurBackgroundId();
        if (property.GetCurBackgroundData().configData is { } theme
            && PictureLibrary.Get($"{resName}_{theme.BgSuffix:00}") is { IsMissing: false } picture)
            Show(picture, isInit);
    }
}

/// <summary>An image that cross-fades to the new theme's picture.</summary>
public sealed class SpriteByTheme : ThemedImage
{
    const float FadeTime = 0.2f;

    Tween? fadeTween;

    /// <summary>An image on top, in which the new picture fades in. If null, the picture changes at once.</summary>
    public Image? tempFadeImage { get; init; }

    public Image GetNormalImage() => normalImage;

    protected override void Show(Picture picture, bool isInit)
    {
        fadeTween?.Finish();
        if (isInit || tempFadeImage == null)
        {
            normalImage.Picture = picture;
            return;
        }
        (tempFadeImage.Picture, tempFadeImage.Alpha) = (picture, 0);
        fadeTween = tempFadeImage.FadeTo(1, FadeTime).Then(() =>
        {
            normalImage.Picture = picture;
            tempFadeImage.Alpha = 0;
        });
    }
}

/// <summary>An animated image. Its animation restarts with the new picture when the theme changes.</summary>
public sealed class FlashEffectByTheme : ThemedImage
{
    protected override void Show(Picture picture, bool isInit)
    {
        if (normalImage.Shading is { } shading) shading.Picture = picture;
        else normalImage.Picture = picture;
        if (isInit) return;
        Node.Active = false;
        Node.Active = true;
    }
}
