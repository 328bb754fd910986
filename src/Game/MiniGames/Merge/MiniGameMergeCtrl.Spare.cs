/*
 * Starts and ends a cycle of the merge game: both clear the saved data, then the start hands out
 * the first jars, and the end uses up what is left of jars and points.
 */
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Services;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.MiniGames;

partial class MiniGameMergeCtrl
{
    public DateTime GetActivityFinishLocalTime() => TimeUtil.GetLocalTimeFromUtc(TimeUtil.SecToDateTime(saveData.endTime));

    public bool StartNewMiniGameCycle()
    {
        saveData.ClearData();
        Inventory.AddItem(ItemConst.MiniGameMergeNormalJar, gameCtrl.GetValueByKey<int>(MiniGameMerge_InitNormalJar), ItemGotSourceType.init, isAddTemp: false);
        GameLogController.MiniMergeActivityStart();
        return false;
    }

    /// <summary>Clears the board and takes all jars and points back.</summary>
    public bool FinishCurMiniGameCycle()
    {
        // Logged first, while saveData still holds the figures of this cycle.
        GameLogController.MiniMergeActivityEnd();
        saveData.ClearData();
        Inventory.CleanTempPropertyDic(CleanPropertyCacheType.normal);
        // Jars and their points are counted in the inventory, not in saveData, so each kind is
        // used up by its full count.
        foreach (var item in new[] { ItemConst.MiniGameMergeNormalJarPoint, ItemConst.MiniGameMergeNormalJar, ItemConst.MiniGameMergeSuperJar })
            Inventory.UseItem(item, Inventory.GetItemCount(item, isAddTemp: true), ItemUsedSourceType.inventory,
                SpendCoinTargetType.ClearOnActivityFinish, isCanUseTemp: true);
        return true;
    }
}
