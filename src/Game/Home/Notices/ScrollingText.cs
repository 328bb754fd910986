using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>The text of a notice. It scrolls if it is too long for its place.</summary>
public sealed class ScrollingText : Component
{
    const float Space = 22, Size = 33;

    public required ScrollView View { get; init; }
    public required Text Text { get; init; }

    public static ScrollingText Of(Kit.PicturePopupParts popup)
    {
        var (room, words) = (popup.Message.Node, popup.Message);
        var view = popup.Body.Scroll(room.Width, room.Height);
        view.Node.Place((.5f, 0), (0, room.Y), (room.Width, room.Height), (.5f, .5f));
        room.MoveTo(view.Content);
        words.Size = Size;
        room.Fill();
        return view.Node.Attach(new ScrollingText { View = view, Text = words });
    }

    public void Show(string words)
    {
        Text.Value = words;
        View.Content.Height = Math.Max(Node.Height, Text.MeasureHeight(Node.Width) + 2 * Space);
        View.Position = 1;
    }
}
