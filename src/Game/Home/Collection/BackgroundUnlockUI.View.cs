/*
 * Builds the window's nodes in code and keeps the picture, the name and both buttons in fields,
 * which InitExternalData fills once it has the background that was won.
 */
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class BackgroundUnlockUI
{
    const float PictureWidth = 400, PictureHeight = 560;

    Image picture = null!;
    Text nameText = null!;
    NormalButtonTextController applyBtn = null!, laterBtn = null!;

    public static BackgroundUnlockUI Build(Node parent) =>
        UiKit.BuildCelebration<BackgroundUnlockUI>(parent, 640, 1060, "BackgroundUnlock_title", static (ui, body) =>
    {
        var frame = body.Panel(PictureWidth + 28, PictureHeight + 28, 0, 128, ColourRole.Price);
        // Crops the picture to the frame.
        var window = frame.Box(PictureWidth, PictureHeight, name: "Window");
        window.Attach<Mask>().Radius = 28;
        // The height follows from a ratio of 750 to 1334: a width of 400 gives about 711, more
        // than the 560 of the window, so the mask cuts off the rest.
        ui.picture = window.Picture("ui_background_01", PictureWidth, PictureWidth * 1334 / 750);
        ui.nameText = frame.Title("", PictureWidth - 30, y: 24 - PictureHeight / 2 + 20, size: 46);
        ui.applyBtn = body.Button("BackgroundUnlock_apply", ColourRole.Main, 380, 112, y: -268);
        ui.laterBtn = body.Button("Common_later", ColourRole.Secondary, 300, 84, y: -402);
    }, ColourRole.Theme);
}
