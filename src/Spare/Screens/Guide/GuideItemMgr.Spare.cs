using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Screens;

public static class GuideItemMgrExtensions
{
    sealed class State
    {
        public readonly List<GuidePanelPositionItem> panelPositions = [];
    }

    static List<GuidePanelPositionItem> PanelPositions => World.Current.GetService<State>().panelPositions;

    extension(GuideItemMgr items)
    {
        public void RegisterPanelPositionItem(GuidePanelPositionItem item) => PanelPositions.Add(item);

        public void UnregisterPanelPositionItem(GuidePanelPositionItem item) => PanelPositions.Remove(item);

        /// <summary>Returns the place with this id for a lesson's text, the first one if there are several; null if none is on screen.</summary>
        public GuidePanelPositionItem? GetPanelPositionItem(int itemID)
        {
            var item = PanelPositions.Find(item => item.itemID == itemID);
            if (item == null) Debugger.LogDError($"There is no place {itemID} for a lesson's text.");
            return item;
        }

        /// <summary>Returns the world position of a place for a lesson's text, or the centre of the world if there is no such place.</summary>
        public Vector2 GetPanelPosition(int itemID) => items.GetPanelPositionItem(itemID)?.GetPanelPostion() ?? Vector2.Zero;
    }
}
