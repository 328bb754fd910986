using System.Globalization;
using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>The red dot that calls for attention, with a number or an exclamation mark.</summary>
public sealed class RedPointItem : Component
{
    public Node redPointLayer { get; set; } = null!;
    public Node? exclamationMark { get; set; }
    public Text tipNumText { get; set; } = null!;

    public void ShowRedPoint(bool isShown, int number) => ShowRedPoint(isShown, number > 0 ? number.ToString(CultureInfo.InvariantCulture) : null);

    /// <summary>Shows or hides the dot. Without a text it has an exclamation mark.</summary>
    public void ShowRedPoint(bool isShown, string? text)
    {
        redPointLayer.Active = isShown;
        tipNumText.Node.Active = text != null;
        tipNumText.Value = text ?? "";
        if (exclamationMark != null) exclamationMark.Active = text == null;
    }
}
