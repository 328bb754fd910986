using Coralby.Game.Services;

namespace Coralby.Game.Player;

// What the game's own service may know of the player.
partial class GameCtrl
{
    public SaveDataInServer GetUserDataForSyncInServer() => new()
    {
        _id = AppService.GetAppServiceData().userID,
        maxFinishLevel = MainMaxFinishedLevelId,
        maxUnlockLevel = MainMaxFinishedLevelId + 1,
        goldCoinCount = PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: true),
        isDebugUser = AppService.GetAppServiceData().debugUser > 0,
    };

    /// <summary>Progress stays as it is on this machine: the service only says who is a developer.</summary>
    public void RecoverUserDataFromServer(SaveDataInServer data)
    {
        if (data.isDebugUser) AppService.SetDebugUser(1);
    }
}
