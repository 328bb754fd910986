/*
 * Starts main deals, connects the table to the rest of the game, and handles the summary after a
 * win. StartMainGame enters the table, lets FillBaseGameUIData add the settings, designs and
 * callbacks to the deal's data, and then shows the window. The table later calls back through that
 * data, for example to ShowMainCompleteUI, which opens the summary. The summary's own callbacks
 * lead to the video or to the home screen. Both work on the same summary object: the video
 * multiplies its coins, and going home reads the result.
 */
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Screens;

// Starts deals, and handles the summary after a win.
partial class GameViewController
{
    const int CoinFishType = 1;

    /// <summary>Starts the next main level, or replays the last deal.</summary>
    public void StartMainGame(GameStartType startType, bool isReplaySameLevel) => StartDeal(() =>
    {
        // The main mode is passed to GoToTable before FillBaseGameUIData reads root.CurGameMode,
        // so keep this order.
        var root = GetGameCtrl();
        GoToTable(SolitaireMode.Main);
        // A replay also carries MainMaxLevel as its level, so only isReplaySameLevel tells it from
        // a new deal. A replay has no diamond reward, and the aquarium isn't even asked then,
        // because && stops at the first false.
        var data = new MainGameUIData
        {
            MainLevelPlayCtrl = root.GetMainLevelPlayCtrl(),
            levelID = root.MainMaxLevel,
            gameStartType = startType,
            isReplaySameLevel = isReplaySameLevel,
            isTutorialLevel = root.MainMaxLevel == GamePlayConst.LEVEL_ID_FIRST_MAIN_LEVEL,
            withDiamondReward = !isReplaySameLevel
            && GameCtrl.CallOrDefault(() => root.AquariumController.CheckDiamondFishEnabled(onlyLevelRequire: false)),
        };
        // The window takes its callbacks from the data, so they must be filled in before Show.
        FillBaseGameUIData(data);
        showUIController.Show(GameViewConfigEnum.MainGameUI, data);
        if (GameCtrl.CallOrDefault(() => root.AquariumController.GetUnlockedFishCount(CoinFishType)) > 0)
            root.OneOffEventCtrl.TriggerEvent(OneOffEventType.EnterMainLevel, true);
        GameMain.Event.Broadcast(MessageEventName.UI_LEVEL_START_MAIN);
        root.OceanTourCtrl.CleanLastReachGoal();
    });

    /// <summary>Fills in the player's settings, the chosen designs, and the callbacks to the rest of the game.</summary>
    void FillBaseGameUIData(BaseGameUIData data)
    {
        // The mode comes from the root and not from a parameter, so the method isn't tied to main
        // deals.
        var root = GetGameCtrl();
        var (settings, property) = (root.PlayerSettingCtrl, root.PlayerPropertyCtrl);
        data.gameMode = root.CurGameMode;
        data.withCollectMission = GameCtrl.CallOrDefault(() => root.collectMissionCtrl.CheckInMission(forView: false, endTimeSensitive: true));
        // The fragment is asked for only while the puzzle activity is running, since && skips the
        // second check otherwise.
        data.withPuzzleFramentReward =
            GameCtrl.CallOrDefault(() => root.MiniGamePuzzleCtrl.CheckInActivity(activeRequired: true)
                && root.MiniGamePuzzleCtrl.CheckHasFragmentOnEnterLevel());
        data.MultiTimesRvCtr = root.MultiTimesRvInLevelController;
        data.ShowMultiRewardRVInLevelUI = ShowMuliTimesRewardRvInLevelUI;
        // These settings and designs are read once, as the deal starts. A value that may change
        // during the deal has to be passed as a function, as is done for the item count below.
        data.isShowTimer = settings.IsShowTimer;
        data.isBottomToolBarStayInGame = settings.IsBottomToolBarStayInGame;
        data.isCardFontBoldFaced = settings.IsCardBoldFaced;
        data.isRightHanded = settings.IsRightHanded;
        data.isAutoHintEnabled = settings.IsAutoHintEnable;
        data.isQuickPlayForCollect = settings.IsQuickPlayForCollect;
        data.cardBackConfig = property.GetCurUseBackSourceConfig();
        data.cardFrontConfig = property.GetCurrentDeckConfig();
        data.backgroundSourceConfig = property.GetCurBackgroundData().configData;
        data.GetNextWinAniPathId = property.GetWinAniIdForGame;
        // The card's ID is ignored, because the lookup depends only on the deck in use.
        data.GetCardDeckByCardIDAction = _ => property.GetCurUseDeckConfigEasyByPokerId();
        data.CheckRedPointInCollectionBtn = property.CheckUnCompleteAniFaceOrFace;
        // The menu button and Android's back button share one handler. The caller passes the
        // deal's data and whether the deal is stuck.
        data.OnClickPlayMenu = data.AndroidBackAction = ShowGamePauseUI;
        data.ShowGameStuck = ShowGameStuck;
        data.ShowTempAddCoinTip = ShowTempAddCoinTip;
        data.FlyCoin = FlyCoins;
        data.ShowTopTipMessage = ShowCommonTip;
        data.OnClickShowHelpContent = () => ShowHelpContentUI(HelpContentType.HowToPlay, ShowHelpContentType.InToutorialLevel);
        data.OnClickSetting = ShowSettingUI;
        data.OnClickCollection = ShowCollectionInGameUI;
        data.GetItemCount = itemId => GetItemCount(itemId, isAddTemp: true);
        data.AddItem = property.AddItem;
        data.ShowMainCompleteUI = ShowMainCompleteUI;
    }

    public int GetItemCount(int itemId, bool isAddTemp) => GetPlayerPropertyCtrl().GetItemCount(itemId, isAddTemp);

    /// <summary>Shows a short text above all windows, then calls the action.</summary>
    public void ShowCommonTip(string strContent, Action? finishAction) => CommonTipMgr.Instance?.ShowTip(CommonTipType.Normal, strContent, finishAction);

    /// <summary>If coins are still flying to their counter, credits them and all other rewards that are still on their way.</summary>
    void ShowTempAddCoinTip()
    {
        if (GetPlayerPropertyCtrl().GetTempItemCount(ItemConst.GoldID) > 0) MarkRewardsAsShown();
    }

    /// <summary>
    /// FillBaseCompleteData changes the object it gets and returns the same one, so the callbacks
    /// are in place before the window opens.
    /// </summary>
    void ShowMainCompleteUI(MainCompleteUIData completeData) =>
        showUIController.Show(GameViewConfigEnum.LevelSummaryUI, FillBaseCompleteData(completeData));

    /// <summary>Sets the callbacks of the summary for going home and for the video.</summary>
    BaseCompleteData FillBaseCompleteData(BaseCompleteData summaryData)
    {
        // Android's back button takes the same way as the home button, so the rewards reach the
        // home screen in both cases.
        summaryData.OnClickBackHome = summaryData.AndroidBackAction = BackHomeFromLevelSummary;
        summaryData.OnClickRewardVideo = OnPlayRvInLevelSummaryUI;
        return summaryData;
    }

    /// <summary>Plays the video that multiplies the coins of a won deal.</summary>
    void OnPlayRvInLevelSummaryUI(BaseCompleteData summaryData, Action<RewardVideoStatus> callOnRvClose)
    {
        // Only the daily challenge has its own ad place and coin source. Wins in other modes are
        // counted as main levels.
        var (place, source) = summaryData.playMode == SolitaireMode.DailyChallenge
            ? (RVAdsSourceType.daily_challenge_level_pass_summary, ItemGotSourceType.rv_daily_challenge_level_pass)
            : (RVAdsSourceType.main_level_pass_summary, ItemGotSourceType.rv_main_level_pass);
        ShowRewardVideoAd(place, status =>
        {
            // Coins are added only after a complete video, only if watchRv is still false, and
            // only if the factor is at least 2.
            if (status == RewardVideoStatus.Successful && summaryData is { watchRv: false, rewardTimesByRv: > 1 })
            {
                // Adds only the extra coins, without the deal's own share. With 50 coins and a
                // factor of 3, it adds (3 - 1) * 50 = 100, and the summary's count then becomes
                // 150. The count must be multiplied afterwards, or the extra would be 2 * 150 =
                // 300.
                GetPlayerPropertyCtrl().AddItem(ItemConst.GoldID, (summaryData.rewardTimesByRv - 1) * summaryData.addGoldCount, source,
                    isAddTemp: true);
                summaryData.addGoldCount *= summaryData.rewardTimesByRv;
            }
            // Runs for each status, so the summary also learns of a video that failed. It comes
            // last, so that the summary can already read the multiplied coins.
            callOnRvClose(status);
        });
    }

    /// <summary>
    /// Hands the deal's rewards over to the home screen. After a video, the gold is already
    /// multiplied, and goldMulTimes only tells by how much: 150 coins with a factor of 3 arrive as
    /// 150 and 3. Without a video, goldMulTimes is 0.
    /// </summary>
    void BackHomeFromLevelSummary(BaseCompleteData summaryData)
    {
        GameLogController.LogNewbieStep(NewbieStep.guide_level_summary_go_home);
        ShowHomeUI(new()
        {
            gold = summaryData.addGoldCount,
            diamond = summaryData.addDiamondCount,
            star = summaryData.addStarCount,
            exp = summaryData.addExpCount,
            crown = summaryData.addCrownCount,
            goldMulTimes = summaryData.watchRv ? summaryData.rewardTimesByRv : 0,
        });
    }
}
