using Coralby.Game.Services;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    /// <summary>Starts all logic at once, without preloading pictures. For previews, which show one window of a running game.</summary>
    internal void StartWithoutPictures()
    {
        foreach (var (name, action, _, _) in mainStartupSteps)
            if (name != "preload") RunAndLogErrors(name, action);
        AppService.OnLoadingBarFinished();
        isInitData = true;
    }

    /// <summary>Always true: only the newest main level can be played.</summary>
    public bool IsMaxLevel => true;

    /// <summary>Always false: there is always another main level.</summary>
    public bool IsPassAllLevels => false;

    public int MainCurLevel => MainProgressCtrl.CurLevelId;

    public int MainLastLevel => MainProgressCtrl.LastLevelId;

    /// <summary>Whether all levels were finished when the last deal began.</summary>
    public bool LastFinishAllLevelState => MainProgressCtrl.LastFinishAllLevelState;

    /// <summary>Returns the main level that was last on the card table; -1 before the first deal of this run.</summary>
    public int GetMainCurrentLevel() => mainLevelPlayCtrl?.currentLevelID ?? -1;

    public GameLogImplement? LogImplement => GameLogController.LogImplement;

    public SaveDataInServer GetUserDataForSyncInServer() => new()
    {
        _id = AppService.GetAppServiceData().userID,
        maxFinishLevel = MainMaxFinishedLevelId,
        maxUnlockLevel = MainMaxFinishedLevelId + 1,
        goldCoinCount = PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: true),
        isDebugUser = AppService.GetAppServiceData().debugUser > 0,
    };

    /// <summary>Restores only the developer flag. The progress on this machine is kept.</summary>
    public void RecoverUserDataFromServer(SaveDataInServer data)
    {
        if (data.isDebugUser) AppService.SetDebugUser(1);
    }

    /// <summary>Turns reminders on or off. The callback and the return value always report success.</summary>
    public bool SettingSetNotification(bool state, Action<bool>? resultCallback = null)
    {
        SetNotificationState(state);
        resultCallback?.Invoke(true);
        return true;
    }

    public bool IsMagicRVUnlock() => AdsCtrl.IsMagicRVUnlock();
    public bool IsDailyRewardRVUnlock() => AdsCtrl.IsDailyRewardRVUnlock();
    public bool IsCanPlayMainCompleteRewardAd() => IsSummaryUIRVUnlock() && IsRewardVideoAvailable();
    public bool IsCanPlayDailyRewardRewardAd() => IsDailyRewardRVUnlock() && IsRewardVideoAvailable();
    public bool IsCanPlayMagicRewardAd() => IsMagicRVUnlock() && IsRewardVideoAvailable();
}
