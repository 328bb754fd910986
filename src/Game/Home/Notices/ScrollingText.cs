/*
 * Moves a popup's message into a scroll view of the same size and place, so that a long text can
 * be read in full. AddTo does this once for a popup; Show can then be called for each text and
 * adapts the scrolling height to it.
 */
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>The text of a notice. It scrolls if it doesn't fit.</summary>
public sealed class ScrollingText : Component
{
    const float VerticalMargin = 22, FontSize = 33;

    public required ScrollView View { get; init; }
    public required Text Text { get; init; }

    public static ScrollingText AddTo(UiKit.PicturePopupParts popup)
    {
        var (room, text) = (popup.Message.Node, popup.Message);
        var view = popup.Body.ScrollView(room.Width, room.Height);
        view.Node.Place((.5f, 0), (0, room.Y), (room.Width, room.Height), (.5f, .5f));
        room.SetParent(view.Content);
        text.FontSize = FontSize;
        room.Fill();
        return view.Node.Attach(new ScrollingText { View = view, Text = text });
    }

    public void Show(string text)
    {
        Text.Value = text;
        // The text must be set before it is measured. At least the height of the view is kept: a
        // text 500 high gives 500 + 2 * 22 = 544, or the view's height if that is more.
        View.Content.Height = Math.Max(Node.Height, Text.MeasureHeight(Node.Width) + 2 * VerticalMargin);
        View.ScrollFraction = 1;
    }
}
