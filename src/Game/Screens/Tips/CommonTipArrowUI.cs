using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Position of a tip: above or below its target, and extending to the left, to both sides or to the right.</summary>
public enum CommonTipArrowPositionType { TopLeft, TopMiddle, TopRight, BottomLeft, BottomMiddle, BottomRight }

/// <summary>A tip whose arrow points at something on the screen.</summary>
public sealed partial class CommonTipArrowUI : CommonTipUI
{
    Node arrowPoint = null!;
    Image arrow = null!;

    public override void ShowTip(string info, float duration, Action? onOpened = null, Action? onClosed = null) =>
        ShowTip(info, CommonTipArrowPositionType.TopMiddle, null, GetSortingOrder(), duration, onOpened, onClosed);

    public void ShowTip(string info, CommonTipArrowPositionType position, Node? parent, int layer, float duration, Action? onOpened, Action? onClosed)
    {
        Write(info);
        // A tip above its target has the arrow on its lower edge, pointing down.
        var isAbove = position <= CommonTipArrowPositionType.TopRight;
        var x = ((int)position % 3) switch { 0 => 0.8f, 1 => 0.5f, _ => 0.2f };
        arrowPoint.AnchorMin = arrowPoint.AnchorMax = new(x, isAbove ? 0 : 1);
        arrowPoint.Y = isAbove ? -TipBubble.ArrowHeight : TipBubble.ArrowHeight;
        (arrow.Picture, arrow.Node.Y) = isAbove ? (TipBubble.DownArrow, TipBubble.ArrowHeight / 2) : (TipBubble.UpArrow, -TipBubble.ArrowHeight / 2);
        if (parent.Exists())
        {
            Node.SetParent(parent, PlacementToKeep.World);
            Node.LocalPosition = -arrowPoint.LocalPosition * Node.Scale;
        }
        SetSortingOrder(layer);
        Open(duration, onOpened, onClosed);
    }
}
