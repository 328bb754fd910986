/*
 * Adds and withdraws waiting rewards by type; a later one replaces the earlier.
 */
namespace Coralby.Game.Player;

partial class CacheRewardCtrl
{
    public void AddCache(CacheSendType type, CacheSendItemInfo reward)
    {
        saveData.WaitSendItems[type] = reward;
    }

    public void CleanCache(CacheSendType type) => saveData.WaitSendItems.Remove(type);
}
