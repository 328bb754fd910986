namespace Coralby.Game.Player;

// Members that only previews or planned features need.
partial class CacheRewardCtrl
{
    public void AddCache(CacheSendType type, CacheSendItemInfo reward)
    {
        saveData.WaitSendItems[type] = reward;
    }

    public void CleanCache(CacheSendType type) => saveData.WaitSendItems.Remove(type);
}
