namespace Coralby.Game.Player;

// What the game itself doesn't call.
partial class CacheRewardCtrl
{
    public void AddCache(CacheSendType type, CacheSendItemInfo reward)
    {
        saveData.WaitSendItems[type] = reward;
    }

    public void CleanCache(CacheSendType type) => saveData.WaitSendItems.Remove(type);
}
