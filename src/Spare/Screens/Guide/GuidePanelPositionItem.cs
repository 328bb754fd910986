using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>The side of an element at which a lesson's text is shown.</summary>
public enum GuidePanelAnchorPos { Top, Bottom, Middle }

/// <summary>A place beside which a lesson can show its text.</summary>
public sealed class GuidePanelPositionItem : Component
{
    public required int itemID { get; init; }

    public GuidePanelAnchorPos anchorPos { get; init; }

    public Vector2 GetPanelPostion() => Node.WorldPosition;

    protected override void Enabled() => GuideItemMgr.Instance.RegisterPanelPositionItem(this);

    protected override void Disabled() => GuideItemMgr.Instance.UnregisterPanelPositionItem(this);
}
