/*
 * Holds at most one waiting reward per CacheSendType in saveData and pays them out when Init runs.
 * LoadProfile accepts the saved rewards in either of two layouts. TrySendCacheReward then adds
 * each one to the player's items and empties the dictionary, so a reward added later waits for the
 * next call.
 */
using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Services;

namespace Coralby.Game.Player;

/// <summary>The names are saved and must not change.</summary>
public enum CacheSendType { MainPlayBox, DailyPuzzleCoin }

public sealed record CacheSendItemInfo(int itemId, int count, ItemGotSourceType getType);

/// <summary>Keeps rewards for the next start of the game, and grants them then.</summary>
public sealed partial class CacheRewardCtrl : BaseRecordCtrl<CacheRewardSaveData>
{
    public override string SaveContentKey => SaveModleName.CACHE_REWARD;

    public override void Init(GameCtrl gameController)
    {
        // Must come first, because the payout below needs gameCtrl and saveData.
        base.Init(gameController);
        TrySendCacheReward();
    }

    public void TrySendCacheReward()
    {
        if (saveData.WaitSendItems.Count == 0) return;
        GameLogController.CreateRandomSourceId();
        foreach (var reward in saveData.WaitSendItems.Values)
            gameCtrl.PlayerPropertyCtrl.AddItem(reward.itemId, reward.count, reward.getType, isAddTemp: false);
        // Without this, the next call would grant the same rewards again.
        saveData.WaitSendItems.Clear();
    }

    /// <summary>Also reads older files, which hold only the rewards themselves.</summary>
    protected override bool LoadProfile(string recordContent)
    {
        // The current layout names the member WaitSendItems in its text. The older one is a bare
        // dictionary keyed by CacheSendType, so the name is missing there.
        if (recordContent == "" || recordContent.Contains(nameof(CacheRewardSaveData.WaitSendItems))) return base.LoadProfile(recordContent);
        if (Json.Read<Dictionary<CacheSendType, CacheSendItemInfo>>(recordContent) is not { } rewards) return false;
        saveData = new() { WaitSendItems = rewards };
        return true;
    }
}

public sealed class CacheRewardSaveData
{
    public int Version = 1;
    public Dictionary<CacheSendType, CacheSendItemInfo> WaitSendItems = [];
}

partial class GameCtrl
{
    public CacheRewardCtrl cacheRewardCtrl { get; } = new();
}
