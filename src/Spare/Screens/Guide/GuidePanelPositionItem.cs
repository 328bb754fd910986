using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Screens;

/// <summary>At which edge of a place words stand.</summary>
public enum GuidePanelAnchorPos { Top, Bottom, Middle }

/// <summary>A place beside which a lesson can put its words.</summary>
public sealed class GuidePanelPositionItem : Component
{
    public required int itemID { get; init; }

    public GuidePanelAnchorPos anchorPos { get; init; }

    public Vector2 GetPanelPostion() => Node.WorldPosition;

    protected override void Enabled() => SpareGuideItemMgr.PanelPositions.Add(this);

    protected override void Disabled() => SpareGuideItemMgr.PanelPositions.Remove(this);
}

public static class SpareGuideItemMgr
{
    sealed class State
    {
        public readonly List<GuidePanelPositionItem> panelPositions = [];
    }

    internal static List<GuidePanelPositionItem> PanelPositions => World.Current.Service<State>().panelPositions;

    extension(GuideItemMgr)
    {
        /// <summary>The one that came first, of those that are on screen.</summary>
        public static GuidePanelPositionItem? GetPanelPositionItem(int itemID)
        {
            var item = PanelPositions.Find(item => item.itemID == itemID);
            if (item == null) Debugger.LogDError($"There is no place {itemID} for a lesson's words.");
            return item;
        }

        /// <summary>In the world; its middle without such a place.</summary>
        public static Vector2 GetPanelPosition(int itemID) => GuideItemMgr.GetPanelPositionItem(itemID)?.GetPanelPostion() ?? Vector2.Zero;
    }
}
