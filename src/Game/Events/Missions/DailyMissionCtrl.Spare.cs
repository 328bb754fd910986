using Coralby.Game.Player;

namespace Coralby.Game.Events;

partial class DailyMissionCtrl
{
    /// <summary>For debugging and tests only.</summary>
    public void AddDailyMissionPoint(int count)
    {
        AddPoints(count);
        saveData.currentPointsNum += count;
    }

    /// <summary>Pays the coins of a box. Returns false if there is nothing to claim.</summary>
    public bool ClaimProgressReward(int boxIndex)
    {
        if (!CanClaimRewardBox(boxIndex)) return false;
        saveData.claimedBoxIndex.Add(boxIndex);
        gameCtrl.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, GetProgressConfig()[boxIndex].Coins, ItemGotSourceType.daily_mission, isAddTemp: true);
        return true;
    }

    /// <summary>Returns the first finished mission that is not claimed yet; -1 if there is none.</summary>
    public int GetFinishButNoClaimMissionID() => GetClaimableMissions() is [var first, ..] ? first : -1;

    public bool AnyBoxClaimable() => Enumerable.Range(0, GetProgressConfig().Count).Any(CanClaimRewardBox);

    public bool AnyMissionNoFinish() => saveData.claimedMissionIds.Count == 0 || saveData.claimedMissionIds.Count < saveData.missions.Count;

    bool CanClaimRewardBox(int index) =>
        index >= 0 && index < GetProgressConfig().Count && GetProgressConfig()[index].Points <= saveData.currentPointsNum
            && !saveData.claimedBoxIndex.Contains(index);
}
