namespace Coralby.Game.Player;

// The game doesn't use these members.
partial class CacheRewardCtrl
{
    public void AddCache(CacheSendType type, CacheSendItemInfo reward)
    {
        saveData.WaitSendItems[type] = reward;
    }

    public void CleanCache(CacheSendType type) => saveData.WaitSendItems.Remove(type);
}
