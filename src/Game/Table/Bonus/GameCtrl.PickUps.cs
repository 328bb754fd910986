using Coralby.Game.Framework;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    /// <summary>Called when the player has picked up an item from a card. Passes the item on to the feature that it belongs to.</summary>
    public void AddItemFromCard(int itemId, int count)
    {
        switch (itemId)
        {
            case ItemConst.MiniGameMergeNormalJarPoint:
                MiniGameMergeCtrl.AddBottlePointInLevel();
                break;
            case ItemConst.MiniGamePuzzleFragment:
                MiniGamePuzzleCtrl.AddFragmentInLevel();
                break;
            case >= ItemConst.CollectMissionId_Default and <= ItemConst.CollectMissionId_Max:
                collectMissionCtrl.AddItemCountInLevel(count);
                break;
            // Bingo balls are counted when the deal is won.
            case ItemConst.MiniGameBingoBall:
                break;
            default:
                Debugger.LogDError($"Item {itemId} can't lie on cards; it isn't paid.");
                break;
        }
    }
}
