using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using SkiaSharp;

namespace Coralby.Game.Screens;

// Builds small windows with one message each.
public static partial class UiKit
{
    /// <summary>The parts of a picture popup: its body, the area with the picture, the text, and the strip for buttons.</summary>
    public readonly record struct PicturePopupParts(Node Body, Node PictureArea, Text Message, Node Footer);

    /// <summary>Builds a dialog with a picture, a short text below it, and buttons at the bottom.</summary>
    public static T BuildPicturePopup<T>(Node parent, string title, string message, Painting painting, float height, Action<T,
        PicturePopupParts> build, ColourRole rimRole = ColourRole.Secondary, float footerHeight = 158, int maxLines = 3) where T : UIWindowBase, new()
    {
        const float width = 640, margin = 14;
        var pictureHeight = painting.Height;
        return BuildPopup<T>(parent, width, height, title, (ui, body) =>
        {
            var top = body.Top(pictureHeight + margin, "View");
            var picture = top.Picture(PictureLibrary.GetOrAdd($"sight {title}", painting), y: -margin / 2);
            picture.Node.Attach<Mask>().Radius = 22;
            var room = height - WidgetArt.HeaderHeight - 13 - pictureHeight - margin - footerHeight;
            var text = body.Text(message, width - 96, maxLines, size: 34);
            text.Node.Place((.5f, 0), (0, footerHeight + room / 2), (width - 96, Math.Min(room, maxLines * 43)), (.5f, .5f));
            build(ui, new(body, top, text, body.Bottom(footerHeight)));
        }, rimRole);
    }

    public const float PopupPictureWidth = 586;

    /// <summary>The parts of a window that shows a prize.</summary>
    public readonly record struct PrizeParts(Node Item, Text Title, Text Name, Text Description, NormalButtonTextController Next);

    /// <summary>Builds a window for something won, with a ribbon, the item in a bubble, its name, and a button.</summary>
    public static T BuildPrizeWindow<T>(Node parent, string title, string button, Action<T, PrizeParts> build) where T : UIWindowBase, new()
    {
        var ui = Window<T>(parent);
        var piece = ui.Node.Box(700, 1180, name: "Panel");
        piece.Rays(1500, y: 130);
        piece.Picture(PictureLibrary.GetOrAdd("fish won glow", WidgetArt.Glow(900, new SKColor(0xFFE2FCFF).A(.9f))), y: 130);
        piece.Bubble(560, y: 130, colour: Palette.Lagoon);
        piece.Glints(680, 620, 0, 150);
        var thing = piece.Box(0, 0, 0, 130, "Thing");
        var head = piece.Ribbon(title, 600, 110, y: 488);
        var name = piece.Title("", 660, y: -222, size: 80, colourBehind: Palette.Sky);
        var description = piece.Title("", 620, 2, y: -312, size: 33, colourBehind: Palette.Sea);
        build(ui, new(thing, head, name, description, piece.Button(button, ColourRole.Main, 400, 116, y: -456)));
        MoveInAndOut(piece, UIAnimConfigEnum.BonusPopup_In, UIAnimConfigEnum.BonusPopup_Out);
        return ui;
    }
}
