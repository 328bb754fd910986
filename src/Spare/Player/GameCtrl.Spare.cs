/*
 * Gives callers one place, the GameCtrl object, from which to reach its many controllers. Nearly
 * everything here forwards to a controller and stores nothing, so values are read afresh at each
 * call. EnableModule, GetChapterReward and RefreshSystemNotificationState add decisions or loops
 * of their own. These are extension members, so an applicable member of GameCtrl itself with the
 * same name takes precedence over the one here.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.MiniGames;
using Coralby.Game.Services;

namespace Coralby.Game.Player;

/// <summary>Parts of the game whose availability depends on the player's progress.</summary>
public enum ModuleName
{
    /// <summary>
    /// The values are written out, so adding a module in between doesn't renumber the others. A new
    /// module also needs a case in EnableModule, or it counts as disabled.
    /// </summary>
    None = 0, DailyChallenge = 10, Theme = 30, Rate = 40, CloseShopRV = 50, Banner = 60, LevelCompleteShowRVReward = 70, LevelCompleteBoxReward = 72,
    PlayRVReward = 90, DailyReward = 100, StarterGift = 110,
}

/// <summary>Shortcuts to values and operations of the player's controllers.</summary>
public static class GameCtrlExtensions
{
    extension(GameCtrl game)
    {
        // Compares progress with thresholds from the feature configuration, inclusively: with a
        // threshold of 10, level 9 is too low and level 10 is enough. CloseShopRV and PlayRVReward
        // read the same threshold but compare different levels, the highest one entered and the
        // main level. Rate also turns false once the request has been shown. Modules without a
        // case, such as Theme, Banner, DailyReward and StarterGift, give false.
        public bool EnableModule(ModuleName module) => module switch
        {
            ModuleName.DailyChallenge => game.PlayerInfoCtrl.GetPlayerLevel() >= game.GetValueByKey<int>(FeatureConfigEnum.DailyChallenge_UnlockLevel),
            // Checks the next main level, whereas the rating request itself depends on the number of won deals in all modes.
            ModuleName.Rate => !game.constCtrl.HasShowRate && game.MainMaxLevel >= game.GetValueByKey<int>(FeatureConfigEnum.RateUs_EnableLevel),
            ModuleName.CloseShopRV => game.MaxEnteredLevelId >= game.GetValueByKey<int>(FeatureConfigEnum.RVAds_HomeEnableDeal),
            ModuleName.LevelCompleteBoxReward => true,
            ModuleName.PlayRVReward => game.MainMaxLevel >= game.GetValueByKey<int>(FeatureConfigEnum.RVAds_HomeEnableDeal),
            _ => false,
        };

        /// <summary>Returns the number of days on which the game was opened; at least 1.</summary>
        public int GetPlayDay() => Math.Max(1, game.AppService.PlayDay);

        /// <summary>Pays the reward of a chapter of the map.</summary>
        /// <param name="rewardDict">Number of each item, by item id.</param>
        public void GetChapterReward(IReadOnlyDictionary<int, int>? rewardDict)
        {
            // A null dictionary is treated as an empty one, so a chapter without a reward adds
            // nothing.
            foreach (var (item, count) in rewardDict ?? new Dictionary<int, int>())
            {
                // Runs before each AddItem and not once per chapter, so a reward of three item ids
                // creates three source ids.
                GameLogController.CreateRandomSourceId();
                game.PlayerPropertyCtrl.AddItem(item, count, ItemGotSourceType.main_level_pass_reward, isAddTemp: true);
            }
        }

        // The deal on the table.

        public int MainUseShuffleCount => game.GetMainLevelPlayCtrl().GetItemCountForGTA(GameLogPropDataEnum.Shuffle);
        public int MainUseHintCount => game.GetMainLevelPlayCtrl().GetItemCountForGTA(GameLogPropDataEnum.Hint);
        // Read from the log data of the deal, not measured here.
        public float MainLevelDuration => game.GetMainLevelPlayCtrl().levelDealLogDataInBase.levelDuration;
        public List<MainChapterData> GetMainChapterDatas() => game.MainProgressCtrl.GetMainChapterDatas();
        public List<MainChapterDataForUI> GetMainChapterDataForUI() => game.MainProgressCtrl.GetMainChapterDataForUI();

        // The player.

        public int GetUserLevel() => game.PlayerInfoCtrl.GetPlayerLevel();
        // Returns the name meant for display, as the player controller decides it.
        public string GetUserNickName() => game.PlayerInfoCtrl.GetPlayerDisplayNickName();
        public int GetUserHeadID() => game.PlayerInfoCtrl.GetAllPlayInfo().PlayerProfilePictureId;
        // Sets both values in one call; to change just one, pass the current value of the other.
        public void SetNickNameAndIcon(string nickName, int pictureId) => game.PlayerInfoCtrl.SetNickNameAndIcon(nickName, pictureId);
        // In this group isDraw1 is passed on unchanged, so each call returns the figure for one of
        // the two modes. GetLongestWinSteak also exists without it.
        public int GetGamePlayedTimes(bool isDraw1) => game.PlayerInfoCtrl.GetGamePlayedTimes(isDraw1);
        public int GetGameWinTimes(bool isDraw1) => game.PlayerInfoCtrl.GetGameWinTimes(isDraw1);
        public int GetGameFailTimes(bool isDraw1) => game.PlayerInfoCtrl.GetGameFailTimes(isDraw1);
        public int GetHighScore(bool isDraw1) => game.PlayerInfoCtrl.GetHighScore(isDraw1);
        public int GetBestTime(bool isDraw1) => game.PlayerInfoCtrl.GetBestTime(isDraw1);
        public int GetFewestSteps(bool isDraw1) => game.PlayerInfoCtrl.GetFewestSteps(isDraw1);
        public int GetLongestWinSteakByDrawMode(bool isDraw1) => game.PlayerInfoCtrl.GetLongestWinSteakByDrawMode(isDraw1);
        public int GetLongestWinSteak() => game.PlayerInfoCtrl.GetLongestWinSteak();

        // The lucky wheel.

        public TURN_TABLE_STATE GetState() => game.luckWheelCtrl.GetState();
        public List<LuckyWheelConfig> GetWheelConfigs() => game.luckWheelCtrl.GetWheelConfigs();
        public int StartRoll() => game.luckWheelCtrl.StartRoll();
        public void Tween(Node wheel) => game.luckWheelCtrl.Tween(wheel);
        // Only forwards the elapsed seconds; nothing in this class calls it regularly, so that is
        // up to the caller.
        public void Update(float seconds) => game.luckWheelCtrl.Update(seconds);
        public float GetRotation() => game.luckWheelCtrl.GetRotation();
        public void WheelReward(int index) => game.luckWheelCtrl.WheelReward(index);

        // One-time events.

        public bool OneOffCheckTriggered(OneOffEventType eventType) => game.OneOffEventCtrl.CheckEventTriggered(eventType);
        // Takes the new value of the flag, so the same method serves to set and to clear it.
        public void OneOffTriggerEvent(OneOffEventType eventType, bool isTriggered) => game.OneOffEventCtrl.TriggerEvent(eventType, isTriggered);
        public int OneOffGetEventState(OneOffEventType eventType) => game.OneOffEventCtrl.GetEventState(eventType);
        // Stores a number for an event, next to the yes-or-no calls above. Use it together with
        // OneOffGetEventState.
        public void OneOffSetState(OneOffEventType eventType, int state) => game.OneOffEventCtrl.SetEventState(eventType, state);
        public bool OneOffCheckNewbieStepTriggered(NewbieStep step) => game.OneOffEventCtrl.CheckNewbieStepTrigger(step);
        public void OneOffTriggerNewbieStep(NewbieStep step, bool isTriggered) => game.OneOffEventCtrl.TriggerNewbieStep(step, isTriggered);
        // The opposite of the stored flag: true as long as the tip isn't recorded as shown.
        // Reading it records nothing; MardShowNotication does that, so call it when the tip
        // appears. The next property pairs with MardShowPlayRVTip in the same way.
        public bool NeedShowNotificationTip => !game.constCtrl.HasShowNotication;
        public bool NeedShowPlayRVTip => !game.constCtrl.HasShowRVTipInPlay;
        public void MardShowNotication() => game.constCtrl.MarkNotificationShown();
        public void MardShowPlayRVTip() => game.constCtrl.MardShowPlayRVTip();
        public void AddCache(CacheSendType type, CacheSendItemInfo reward) => game.cacheRewardCtrl.AddCache(type, reward);
        // Takes only a type, so it can't remove a single reward added with AddCache.
        public void CleanCache(CacheSendType type) => game.cacheRewardCtrl.CleanCache(type);

        // Videos, the network and notifications.

        public DateTime GetFirstRVAdTime() => game.AdsCtrl.GetFirstWatchRVAdTime();
        public int GetRVAdRequestCount() => game.AdsCtrl.GetRequestRVAdCount();
        public int GetRVAdSuccessCount() => game.AdsCtrl.GetRVAdSuccessCount();
        public int GetRVAdFailCount() => game.AdsCtrl.GetRVAdFailCount();
        public DateTime GetFirstInterAdTime() => game.AdsCtrl.GetFirstWatchInterAdTime();
        public int GetInterAdRequestCount() => game.AdsCtrl.GetInterAdRequestCount();
        public int GetInterAdSuccessCount() => game.AdsCtrl.GetInterAdSuccessCount();
        // Asks the platform and doesn't use the game object, so the answer is the same for
        // whichever one it is called on.
        public bool GetNetWorkState() => PlatformManager.Instance.IsInternetReachability();

        /// <summary>Turns reminders off for good where the desktop doesn't show them.</summary>
        public void RefreshSystemNotificationState()
        {
            // Works in one direction only. If the system status is true, the player's setting
            // stays as it is, on or off, and is not switched on again.
            if (!game.GetSystemNotificationStatus()) game.SetNotificationState(false);
        }

        // Only answers the question; showing the tip is left to the caller.
        public bool IsNeedShowVersionUpgradeTips() => game.UserSystemSettingsCtrl.IsNeedShowVersionUpgradeTips();
    }
}
