using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Sample data for the windows that the home screen leads to.</summary>
public static class MenuPreviews
{
    public static IReadOnlyDictionary<string, Action<World>> All { get; } = new Dictionary<string, Action<World>>
    {
        ["SettingUI"] = PreviewStage.Of(GameViewConfigEnum.SettingUI, static () =>
        {
            var isOn = new bool[7];
            return new SettingUIData
            {
                ShowQuitGame = true, VersionInfo = "1.0.0", otaState = new(12, isClientSupport: true),
                GetSoundState = () => !isOn[0], OnClickSound = () => isOn[0] ^= true,
                GetDrawOptionState = () => isOn[1], OnClickDrawOptioin = () => isOn[1] ^= true,
                GetHandDirectionState = () => !isOn[2], OnClickHandDirection = () => isOn[2] ^= true,
                GetShowTimerState = () => !isOn[3], OnClickShowTimer = () => isOn[3] ^= true,
                GetAutoHintEnable = () => isOn[4], OnClickBAutoHint = () => isOn[4] ^= true,
                GetIsQuickPlayForCollect = () => !isOn[5], OnClickQuickPlayForCollect = () => isOn[5] ^= true,
                GetNotificationsState = () => isOn[6], OnClickNotifications = () => isOn[6] ^= true,
                OnClickLocalization = DoNothing, OnClickShowHelp = DoNothing, OnClickStatistics = DoNothing, OnClickHighScore = DoNothing,
                OnClickContactUs = DoNothing, OnClickPrivacy = DoNothing, OnClickQuit = DoNothing,
                getUserName = static () => "Marina", getUserHeadIconID = static () => FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.Profile_Head_ID),
            };
        }),
        ["LocalizationSelectUI"] =
            PreviewStage.Of(GameViewConfigEnum.LocalizationSelectUI, static () => new LocalizationSelectUIData(new PlayerSettingCtrl(), DoNothing)),
        ["DailyRewardUI"] = Of(GameViewConfigEnum.DailyRewardUI, static () => GetDailyRewardUIData(today: 4)),
        ["DailyRewardUI fish"] = Of(GameViewConfigEnum.DailyRewardUI, static () => GetDailyRewardUIData(today: 7)),
        ["PlayerLevelRewardUI"] = PreviewStage.Of(GameViewConfigEnum.PlayerLevelRewardUI, static () => GetLevelRewardUIData(56, 56)),
        ["PlayerLevelRewardUI won"] = PreviewStage.Of(GameViewConfigEnum.PlayerLevelRewardUI, static () => GetLevelRewardUIData(57, 58)),
        ["PlayerLevelRewardUI up"] = PreviewStage.Of(GameViewConfigEnum.PlayerLevelRewardUI, static () =>
            GetLevelRewardUIData(56, 57) with { progress = .75f }),
        ["PlayerLevelRewardUI coins"] = PreviewStage.Of(GameViewConfigEnum.PlayerLevelRewardUI, static () => GetLevelRewardUIData(61, 61) with
        {
            isFinalFishReward = false, mostLeftLevelId = 61, targetLevel = 62, rewardItemData = new(ItemConst.GoldID, 300),
        }),
        ["ShopUI"] = Of(GameViewConfigEnum.ShopUI, static () => GetShopUIData(static _ => true)),
        ["ShopUI empty"] = Of(GameViewConfigEnum.ShopUI, static () => GetShopUIData(static _ => false)),
        ["CollectionInGameUI"] = Of(GameViewConfigEnum.CollectionInGameUI, static () => GetThemeUIData()),
        ["CollectionInGameUI dance"] = SampleGame.Of(static (presenter, _) =>
        {
            presenter.showUIController.Show(GameViewConfigEnum.CollectionInGameUI, GetThemeUIData());
            TimeUtil.WaitForFrames(2, () => KvUIMgr.Instance!.GetTargetUICtrl(GameViewConfigEnum.CollectionInGameUI)!.Node.Find<Tabs>()!.All[1].Value = true);
        }),
        ["CardDeckDetailUI"] = SampleGame.Of(static (presenter, _) => presenter.ShowCardDeckDetailUI(12001)),
        ["BackgroundUnlockUI"] = SampleGame.Of(static (presenter, _) => presenter.ShowBackgroundUnlockUI(10002)),
        ["CollectionUI"] = SampleGame.Of(static (presenter, _) => presenter.ShowCollectionUI(), (int)NavigationBtnType.Home),
        ["DrawCardUI"] = SampleGame.Of(static (presenter, root) =>
            presenter.showUIController.Show(GameViewConfigEnum.DrawCardUI, GetDrawCardUIData(root.PlayerPropertyCtrl))),
        ["DrawCardUI lesson"] = SampleGame.Of(static (presenter, root) =>
            presenter.showUIController.Show(GameViewConfigEnum.DrawCardUI,
                GetDrawCardUIData(root.PlayerPropertyCtrl) with { TryShowGuideUI = static () => true })),
        ["NotEnoughCoinsUI"] = SampleGame.Of(static (presenter, _) => presenter.ShowNotEnoughCoinDialog()),
        ["ChapterUI"] = SampleGame.Of(static (presenter, root) =>
        {
            root.MainProgressCtrl.SetMaxLevelToTargetValue(root.MainMaxFinishedLevelId);
            presenter.ShowChapterUI();
        }),
        ["FreeCoinsUI"] = PreviewStage.Of(GameViewConfigEnum.FreeCoinsUI, static () =>
            new FreeCoinsUIData(50, 90, DoNothing, static again => again())),
        ["HighScoreUI"] = PreviewStage.Of(GameViewConfigEnum.HighScoreUI, static () =>
            new HighScoreUIData(static isDraw1 => isDraw1 ? GetHighScores() : [])),
        ["PersonalCenterUI"] = PreviewStage.Of(GameViewConfigEnum.PersonalCenterUI, static () => new PersonalUIData
        {
            getNickName = static () => "Marina", getHeadID = static () => 31001, getUserLevel = static () => 27, onClickHeadIcon = DoNothing,
            getGamePlayedTimes = static isDraw1 => isDraw1 ? 380 : 32, getGameWinTimes = static isDraw1 => isDraw1 ? 329 : 9,
            getGameFailTimes = static isDraw1 => isDraw1 ? 51 : 23, getHighScore = static isDraw1 => isDraw1 ? 14820 : 9630,
            getBestTime = static isDraw1 => isDraw1 ? 161 : 245, getFewestSteps = static isDraw1 => isDraw1 ? 96 : 131,
            getLongestWinSteak = static () => 17,
        }),
        ["EditPlayerInfoUI"] = PreviewStage.Of(GameViewConfigEnum.EditPlayerInfoUI, static () =>
        {
            HeadLibraryMgr.LoadDictData();
            return new EditProfileUIData(static () => "Marina", static () => 31001, static (_, _) => { });
        }),
        ["HelpContentUI"] = PreviewStage.Of(GameViewConfigEnum.HelpContentUI, static () => new HelpContentUIData(HelpContentType.HowToPlay)),
        ["HelpContentUI challenge"] = PreviewStage.Of(GameViewConfigEnum.HelpContentUI, static () => new HelpContentUIData(HelpContentType.DailyChallenge)),
        ["HelpContentUIOld"] =
            PreviewStage.Of(GameViewConfigEnum.HelpContentUIOld, static () => new HelpContentUIData(HelpContentType.HowToPlay, PageIndex: 2)),
        ["HelpMenuUI"] = SampleGame.Of(static (presenter, _) => presenter.ShowHelpMenuUI()),
        ["HelpContentUI lesson"] =
            PreviewStage.Of(GameViewConfigEnum.HelpContentUI,
                static () => new HelpContentUIData(HelpContentType.HowToPlay, ShowHelpContentType.InToutorialLevel)),
    };

    /// <summary>Opens a window for a sample player, whose coins and diamonds the counters show.</summary>
    static Action<World> Of(GameViewConfigEnum view, Func<object> data) => SampleGame.Of((presenter, _) => presenter.showUIController.Show(view, data()));

    static DailyRewardUIData GetDailyRewardUIData(int today)
    {
        var state = DailyRewardClaimProgress.Init;
        return new()
        {
            getConfigList = static () => ConfigManager.GetDailyRewardData().FindAll(static row => row.Round == 1),
            dailyRewardClaimState = () => state,
            getState = StateOf,
            isToday = day => day == today,
            recieveDailyReward = _ => state = DailyRewardClaimProgress.Both,
            onFlyCoin = static (_, _, _) => { }, onFlyDiamond = static (_, _, _) => { },
            showFishUI = static _ => { }, claimFishReward = static _ => { },
        };

        DailyRewardDayState StateOf(int day)
        {
            if (day > today) return DailyRewardDayState.eFuture;
            return day == today && state == DailyRewardClaimProgress.Init ? DailyRewardDayState.eClaimable : DailyRewardDayState.eFinished;
        }
    }

    static PlayerLevelRewardUIData GetLevelRewardUIData(int before, int after) => new()
    {
        isAutoEnterAfterLevelUp = after > before, levelBefore = before, level = after, mostLeftLevelId = 54, targetLevel = 58, isFinalFishReward = true,
        rewardItemData = new(40023, 1), coinsWithFish = 5000, progress = after > before ? 1 : .6f, progressBefore = .75f, moreDealsCount = 12,
    };

    static ShopUIData GetShopUIData(Predicate<ShopItemData> isOffered) => new()
    {
        clickPurchaseAction = static (_, done) => done(false),
        getAllShopItems = () =>
            [.. ConfigManager.GetShopData().Where(static row => row.BuyFromShop > 0).OrderBy(static row => row.NormalShowIndex)
                .Select(static row => new ShopItemData(row)).Where(product => isOffered(product))],
    };

    /// <summary>The player owns the first three decks and most backs.</summary>
    static CollectionInGameUIData GetThemeUIData()
    {
        var (deck, back) = (ConfigManager.GetCardDeckConfigData()[0], ConfigManager.GetCardBackSourceConfigData()[2]);
        var dances = new List<int> { 50001, 50002 };
        return new()
        {
            GetAllOwnCardDeckDatas = () =>
                [.. ConfigManager.GetCardDeckConfigData().Select((row, i) => new OwnCardDeckData(row.Id, i < 3, row == deck, i == 0, row))],
            GetAllCardBackDatas = () =>
                [.. ConfigManager.GetCardBackSourceConfigData().Select((row, i) => new CardBackData(row.Id, i is not 3 and < 6, row == back, row))],
            UseCardDeck = chosen =>
            {
                deck = chosen.configData!;
                return true;
            },
            UseCardBack = chosen =>
            {
                back = chosen.configData!;
                return true;
            },
            cardFrontConfig = () => deck, cardBackConfig = () => back,
            IsCardAniUnLock = static id => id <= 50003, GetAllChooseAnis = () => dances, UseCardAni = dances.Add, CancelCardAni = id => dances.Remove(id),
            BuyCardAni = static _ => false,
        };
    }

    /// <summary>The player owns twenty cards, and has coins for the others.</summary>
    static DrawCardUIData GetDrawCardUIData(PlayerPropertyCtrl own)
    {
        var cards = KnapsackUIConst.CARDDECKDETAIL_SHOW_LIST;
        var drawn = cards.Where(static (_, i) => i * 7 % 13 < 5).ToHashSet();
        return new()
        {
            GetCurrentDrawCardData = () => own.GetOwnCardDeckDataById(12004), GetCurrentDrawCardCost = own.GetCurrentDrawCardCost,
            GetCurrentDrawCardId = () => cards.Except(drawn).ElementAt(World.Current.Random.Next(cards.Count - drawn.Count)),
            GetOwnCoinCount = () => own.GetItemCount(ItemConst.GoldID, isAddTemp: true), IsOwnCard = drawn.Contains,
            CanDrawCard = () => drawn.Count < cards.Count,
            DrawCard = (_, card, cost) =>
                own.UseItem(ItemConst.GoldID, cost, ItemUsedSourceType.coin, SpendCoinTargetType.None, isCanUseTemp: true) && drawn.Add(card),
            ShowShopUI = GameViewController.Instance.ShowShopUI, ShowSettingUI = GameViewController.Instance.ShowSettingUI,
        };
    }

    static List<HighScoreRankData> GetHighScores() => [.. Enumerable.Range(0, 10).Select(static i => new HighScoreRankData
    {
        Score = 14820 - i * i * 90 - i * 310, TimeStmap = new DateTime(2026, 12, 23 - i * 2, 20 - i, 17 + i * 3, 42).Ticks,
    })];

    static void DoNothing() { }
}
