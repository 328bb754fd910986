namespace Coralby.Game.Player;

// What the game itself doesn't call.
partial class CacheRewardCtrl
{
    public void AddCache(CacheSendType type, CacheSendItemInfo reward)
    {
        saveData.WaitSendItems[type] = reward;
        IsNeedSave = true;
    }

    public void CleanCache(CacheSendType type) => IsNeedSave |= saveData.WaitSendItems.Remove(type);
}
