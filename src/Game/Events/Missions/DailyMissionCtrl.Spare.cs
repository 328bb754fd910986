using Coralby.Game.Player;

namespace Coralby.Game.Events;

// What the game itself doesn't call.
partial class DailyMissionCtrl
{
    /// <summary>For developers.</summary>
    public void AddDailyMissionPoint(int count)
    {
        AddPoints(count);
        saveData.currentPointsNum += count;
    }

    /// <inheritdoc cref="ClaimMissinPoint"/>
    public bool ClaimProgressReward(int boxIndex)
    {
        if (!CanClaimBox(boxIndex)) return false;
        saveData.claimedBoxIndex.Add(boxIndex);
        gameCtrl.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, GetProgressConfig()[boxIndex].Coins, ItemGotSourceType.daily_mission, isAddTemp: true);
        return true;
    }

    /// <summary>-1 = there is none.</summary>
    public int GetFinishButNoClaimMissionID() => GetClaimableMissions() is [var first, ..] ? first : -1;

    public bool AnyBoxClaimable() => Enumerable.Range(0, GetProgressConfig().Count).Any(CanClaimBox);

    public bool AnyMissionNoFinish() => saveData.claimedMissionIds.Count == 0 || saveData.claimedMissionIds.Count < saveData.missions.Count;

    bool CanClaimBox(int index) =>
        index >= 0 && index < GetProgressConfig().Count && GetProgressConfig()[index].Points <= saveData.currentPointsNum
            && !saveData.claimedBoxIndex.Contains(index);
}
