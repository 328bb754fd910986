using Coralby.Game.Aquarium;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.MiniGames;

// Opens the three reward boxes, which need certain numbers of pieces on the way to the whole picture.
partial class MiniGamePuzzleCtrl
{
    /// <summary>Returns the number of reward boxes for which the player has enough pieces.</summary>
    public int GetRewardCountWithCache() => HasPuzzle ? GetCurEasyConfig()!.costs.Count(cost => cost <= saveData.TotalFragmentCount) : 0;

    public int GetRewardClaimedCount() => saveData.claimedRewardCount;

    public bool CheckCanClaimReward() => CheckInActivity(activeRequired: false) && saveData.claimedRewardCount < GetRewardCountWithCache();

    public List<CommonRewardItemData>? GetRewardDataByRewardIndex(int index) => index switch
    {
        0 => GetCurEasyConfig()?.reward1,
        1 => GetCurEasyConfig()?.reward2,
        2 => GetCurEasyConfig()?.rewardFinalFish,
        _ => LogAndReturnNull<List<CommonRewardItemData>>("GetCurRewardData"),
    };

    public List<CommonRewardItemData>? GetCurRewardData() =>
        CheckInActivity(activeRequired: false) ? GetRewardDataByRewardIndex(saveData.claimedRewardCount) : null;

    /// <summary>Pays the rewards of the next box. Returns false if it isn't reached yet.</summary>
    public bool ClaimCurReward()
    {
        if (!CheckCanClaimReward())
        {
            Debugger.LogDError("The puzzle's box can't be opened yet, or holds what can't be paid.");
            return false;
        }
        foreach (var reward in GetCurRewardData()!)
        {
            switch (ItemHelper.GetItemClass(reward.ID))
            {
                case ItemClass.eFish:
                    gameCtrl.AquariumController.GetNewFish(reward.ID, FishGotSourceType.from_minigame_puzzle);
                    saveData.finishedPuzzleCount++;
                    break;
                case ItemClass.eCurrency:
                    gameCtrl.PlayerPropertyCtrl.AddItem(reward.ID, reward.Count, ItemGotSourceType.minigame_puzzle, isAddTemp: true);
                    break;
                default:
                    Debugger.LogDError("The puzzle's box can't be opened yet, or holds what can't be paid.");
                    break;
            }
        }
        saveData.claimedRewardCount++;
        return true;
    }

    /// <summary>For debugging and tests only.</summary>
    public void BD_AddFragment(int count, bool toCache)
    {
        if (!toCache) CleanFragmentCache();
        count = Math.Min(count, TOTAL_FRAGMENT_COUNT - saveData.TotalFragmentCount);
        if (toCache) saveData.gotFragmentCountCache += count;
        else saveData.gotFragmentCount += count;
    }
}
