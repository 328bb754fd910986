/*
 * Maps preview names to actions that each open one window with sample data. PreviewStage entries
 * supply only that data, while SampleGame entries also get a view controller and the root of a
 * sample game. The Get methods build the larger data objects. Many of their callbacks share
 * captured local variables, so that a tap in the preview changes what the window reads next.
 */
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
    /// <summary>
    /// A key is the window's name, plus a word for a variant. A repeated key would silently replace
    /// the earlier entry, since the indexer sets values. CreateSampleGamePreview builds its data
    /// only when the preview runs, so captured state starts afresh each time.
    /// </summary>
    public static IReadOnlyDictionary<string, Action<World>> All { get; } = new Dictionary<string, Action<World>>
    {
        ["SettingUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.SettingUI, static () =>
        {
            // One flag per switch, all false at first. Getters with a negation (0, 2, 3 and 5)
            // therefore start as on, the others (1, 4 and 6) as off. A getter and its click
            // handler must use the same index.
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
                AreNotificationsEnabled = () => isOn[6], OnClickNotifications = () => isOn[6] ^= true,
                OnClickLocalization = DoNothing, OnClickShowHelp = DoNothing, OnClickStatistics = DoNothing, OnClickHighScore = DoNothing,
                OnClickContactUs = DoNothing, OnClickPrivacy = DoNothing, OnClickQuit = DoNothing,
                getUserName = static () => "Marina", getUserHeadIconID = static () => FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.Profile_Head_ID),
            };
        }),
        ["LocalizationSelectUI"] =
            PreviewStage.CreatePreview(GameViewConfigEnum.LocalizationSelectUI, static () =>
                new LocalizationSelectUIData(new PlayerSettingCtrl(), DoNothing)),
        ["DailyRewardUI"] = CreateSampleGamePreview(GameViewConfigEnum.DailyRewardUI, static () => GetDailyRewardUIData(currentDay: 4)),
        ["DailyRewardUI fish"] = CreateSampleGamePreview(GameViewConfigEnum.DailyRewardUI, static () => GetDailyRewardUIData(currentDay: 7)),
        ["PlayerLevelRewardUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.PlayerLevelRewardUI, static () => GetLevelRewardUIData(56, 56)),
        ["PlayerLevelRewardUI won"] = PreviewStage.CreatePreview(GameViewConfigEnum.PlayerLevelRewardUI, static () => GetLevelRewardUIData(57, 58)),
        ["PlayerLevelRewardUI up"] = PreviewStage.CreatePreview(GameViewConfigEnum.PlayerLevelRewardUI, static () =>
            GetLevelRewardUIData(56, 57) with { progress = .75f }),
        ["PlayerLevelRewardUI coins"] = PreviewStage.CreatePreview(GameViewConfigEnum.PlayerLevelRewardUI, static () =>
            GetLevelRewardUIData(61, 61) with
        {
            isFinalFishReward = false, mostLeftLevelId = 61, targetLevel = 62, rewardItemData = new(ItemConst.GoldID, 300),
        }),
        ["ShopUI"] = CreateSampleGamePreview(GameViewConfigEnum.ShopUI, static () => GetShopUIData(static _ => true)),
        ["ShopUI empty"] = CreateSampleGamePreview(GameViewConfigEnum.ShopUI, static () => GetShopUIData(static _ => false)),
        ["CollectionInGameUI"] = CreateSampleGamePreview(GameViewConfigEnum.CollectionInGameUI, static () => GetCollectionInGameUIData()),
        ["CollectionInGameUI dance"] = SampleGame.CreatePreview(static (viewController, _) =>
        {
            viewController.showUIController.Show(GameViewConfigEnum.CollectionInGameUI, GetCollectionInGameUIData());
            // Selects the second tab. The lookups assume that the window and its tabs exist, so
            // this waits two frames after Show instead of running at once.
            TimeUtil.WaitForFrames(2, () => KvUIMgr.Instance!.GetTargetUICtrl(GameViewConfigEnum.CollectionInGameUI)!.Node.Find<Tabs>()!.All[1].Value = true);
        }),
        ["CardDeckDetailUI"] = SampleGame.CreatePreview(static (viewController, _) => viewController.ShowCardDeckDetailUI(12001)),
        ["BackgroundUnlockUI"] = SampleGame.CreatePreview(static (viewController, _) => viewController.ShowBackgroundUnlockUI(10002)),
        ["CollectionUI"] = SampleGame.CreatePreview(static (viewController, _) => viewController.ShowCollectionUI(), (int)NavigationBtnType.Home),
        ["DrawCardUI"] = SampleGame.CreatePreview(static (viewController, root) =>
            viewController.showUIController.Show(GameViewConfigEnum.DrawCardUI, GetDrawCardUIData(root.PlayerPropertyCtrl))),
        ["DrawCardUI lesson"] = SampleGame.CreatePreview(static (viewController, root) =>
            viewController.showUIController.Show(GameViewConfigEnum.DrawCardUI,
                GetDrawCardUIData(root.PlayerPropertyCtrl) with { TryShowGuideUI = static () => true })),
        ["NotEnoughCoinsUI"] = SampleGame.CreatePreview(static (viewController, _) => viewController.ShowNotEnoughCoinDialog()),
        ["ChapterUI"] = SampleGame.CreatePreview(static (viewController, root) =>
        {
            // Must come before ShowChapterUI, which reads the player's progress when it builds the
            // data of the map.
            root.MainProgressCtrl.SetMaxLevelToTargetValue(root.MainMaxFinishedLevelId);
            viewController.ShowChapterUI();
        }),
        ["FreeCoinsUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.FreeCoinsUI, static () =>
            new FreeCoinsUIData(50, 90, DoNothing, static again => again())),
        ["HighScoreUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.HighScoreUI, static () =>
            new HighScoreUIData(static isDraw1 => isDraw1 ? GetHighScores() : [])),
        ["PersonalCenterUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.PersonalCenterUI, static () => new PersonalUIData
        {
            getNickName = static () => "Marina", getHeadID = static () => 31001, getUserLevel = static () => 27,
            getGamePlayedTimes = static isDraw1 => isDraw1 ? 380 : 32, getGameWinTimes = static isDraw1 => isDraw1 ? 329 : 9,
            getGameFailTimes = static isDraw1 => isDraw1 ? 51 : 23, getHighScore = static isDraw1 => isDraw1 ? 14820 : 9630,
            getBestTime = static isDraw1 => isDraw1 ? 161 : 245, getFewestSteps = static isDraw1 => isDraw1 ? 96 : 131,
            getLongestWinSteak = static () => 17,
        }),
        ["EditPlayerInfoUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.EditPlayerInfoUI, static () =>
        {
            // The head library is loaded before the window gets its data, which refers to a head
            // by id.
            HeadLibraryMgr.LoadDictData();
            return new EditProfileUIData(static () => "Marina", static () => 31001, static (_, _) => { });
        }),
        ["HelpContentUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.HelpContentUI, static () =>
            new HelpContentUIData(HelpContentType.HowToPlay)),
        ["HelpContentUI challenge"] = PreviewStage.CreatePreview(GameViewConfigEnum.HelpContentUI, static () =>
            new HelpContentUIData(HelpContentType.DailyChallenge)),
        ["HelpContentUIOld"] =
            PreviewStage.CreatePreview(GameViewConfigEnum.HelpContentUIOld, static () =>
                new HelpContentUIData(HelpContentType.HowToPlay, PageIndex: 2)),
        ["HelpMenuUI"] = SampleGame.CreatePreview(static (viewController, _) => viewController.ShowHelpMenuUI()),
        ["HelpContentUI lesson"] =
            PreviewStage.CreatePreview(GameViewConfigEnum.HelpContentUI,
                static () => new HelpContentUIData(HelpContentType.HowToPlay, ShowHelpContentType.InToutorialLevel)),
    };

    /// <summary>Creates the preview of a window, with a sample player's coins and diamonds in the counters.</summary>
    static Action<World> CreateSampleGamePreview(GameViewConfigEnum view, Func<object> data) =>
        SampleGame.CreatePreview((viewController, _) => viewController.showUIController.Show(view, data()));

    static DailyRewardUIData GetDailyRewardUIData(int currentDay)
    {
        // Captured by the lambdas and by StateOf. Claiming sets it to Both, so the current day
        // then turns from claimable to finished without new window data.
        var state = DailyRewardClaimProgress.Init;
        return new()
        {
            getConfigList = static () => ConfigManager.GetDailyRewardData().FindAll(static row => row.Round == 1),
            dailyRewardClaimState = () => state,
            getState = StateOf,
            isToday = day => day == currentDay,
            recieveDailyReward = _ => state = DailyRewardClaimProgress.Both,
            onFlyCoin = static (_, _, _) => { }, onFlyDiamond = static (_, _, _) => { },
            showFishUI = static _ => { }, claimFishReward = static _ => { },
        };

        DailyRewardDayState StateOf(int day)
        {
            // With currentDay 4, day 5 is in the future, day 3 is finished, and day 4 is claimable
            // until the state leaves Init.
            if (day > currentDay) return DailyRewardDayState.eFuture;
            return day == currentDay && state == DailyRewardClaimProgress.Init ? DailyRewardDayState.eClaimable : DailyRewardDayState.eFinished;
        }
    }

    /// <summary>
    /// A higher level after the deal counts as a level-up, with automatic entry and a progress of 1
    /// instead of .6: (56, 56) gives .6, (57, 58) gives 1. The fixed span from 54 to 58 suits only
    /// levels within it, so the variant for level 61 replaces both ends.
    /// </summary>
    static PlayerLevelRewardUIData GetLevelRewardUIData(int levelBefore, int levelAfter) => new()
    {
        isAutoEnterAfterLevelUp = levelAfter > levelBefore, levelBefore = levelBefore, level = levelAfter, mostLeftLevelId = 54, targetLevel = 58,
        isFinalFishReward = true, rewardItemData = new(40023, 1), bonusCoins = 5000, progress = levelAfter > levelBefore ? 1 : .6f,
        progressBeforeDeal = .75f, moreDealsCount = 12,
    };

    /// <summary>
    /// Each call keeps the rows with a positive BuyFromShop, sorts them by NormalShowIndex and then
    /// applies isOffered. A predicate that is false for every item gives the empty shop. A purchase
    /// reports false at once, so nothing is bought.
    /// </summary>
    static ShopUIData GetShopUIData(Predicate<ShopItemData> isOffered) => new()
    {
        clickPurchaseAction = static (_, done) => done(false),
        getAllShopItems = () =>
            [.. ConfigManager.GetShopData().Where(static row => row.BuyFromShop > 0).OrderBy(static row => row.NormalShowIndex)
                .Select(static row => new ShopItemData(row)).Where(product => isOffered(product))],
    };

    /// <summary>Sample data for a player with the first three decks and most backs.</summary>
    static CollectionInGameUIData GetCollectionInGameUIData()
    {
        // The deck and back in use, which the lambdas below read and replace. They start as the
        // first deck and the third back, so the tables need at least that many rows.
        var (deck, back) = (ConfigManager.GetCardDeckConfigData()[0], ConfigManager.GetCardBackSourceConfigData()[2]);
        // Choosing an animation adds its id here and cancelling removes it. Both start ids are
        // within the unlocked range, which ends at 50003.
        var winAnimations = new List<int> { 50001, 50002 };
        // For backs, the pattern requires both conditions: 0, 1, 2, 4 and 5 are owned, 3 and those
        // from 6 on are not. The lists are built anew at each call, so the mark for the item in
        // use follows the last choice.
        return new()
        {
            GetAllOwnCardDeckDatas = () =>
                [.. ConfigManager.GetCardDeckConfigData().Select((row, i) => new OwnCardDeckData(row.Id, i < 3, row == deck, i == 0, row))],
            GetAllCardBackDatas = () =>
                [.. ConfigManager.GetCardBackSourceConfigData().Select((row, i) => new CardBackData(row.Id, i is not 3 and < 6, row == back, row))],
            UseCardDeck = chosenTheme =>
            {
                deck = chosenTheme.configData!;
                return true;
            },
            UseCardBack = chosenTheme =>
            {
                back = chosenTheme.configData!;
                return true;
            },
            cardFrontConfig = () => deck, cardBackConfig = () => back,
            IsCardAniUnLock = static id => id <= 50003, GetAllChooseAnis = () => winAnimations, UseCardAni = winAnimations.Add,
            CancelCardAni = id => winAnimations.Remove(id), BuyWinAnimation = static _ => false,
        };
    }

    /// <summary>Sample data for a player with twenty cards, and coins for the others.</summary>
    static DrawCardUIData GetDrawCardUIData(PlayerPropertyCtrl inventory)
    {
        var cards = KnapsackUIConst.CARDDECKDETAIL_SHOW_LIST;
        // Spreads the owned cards over the list in a fixed pattern: i * 7 % 13 is below 5 for i =
        // 0, 2, 4, 6 and 8, and again from 13 on. That is five of every 13 cards, or twenty of 52.
        var drawn = cards.Where(static (_, i) => i * 7 % 13 < 5).ToHashSet();
        // Coins come from the inventory passed in, while drawn cards are kept only in the local
        // set. DrawCard adds a card only after the payment succeeds. Picking the next card needs
        // at least one undrawn card, since ElementAt throws on an empty sequence; CanDrawCard is
        // false in that case.
        return new()
        {
            GetCurrentDrawCardData = () => inventory.GetOwnCardDeckDataById(12004), GetCurrentDrawCardCost = inventory.GetCurrentDrawCardCost,
            GetCurrentDrawCardId = () => cards.Except(drawn).ElementAt(World.Current.Random.Next(cards.Count - drawn.Count)),
            GetOwnCoinCount = () => inventory.GetItemCount(ItemConst.GoldID, isAddTemp: true), IsCardOwned = drawn.Contains,
            CanDrawCard = () => drawn.Count < cards.Count,
            DrawCard = (_, card, cost) =>
                inventory.UseItem(ItemConst.GoldID, cost, ItemUsedSourceType.coin, SpendCoinTargetType.None, isCanUseTemp: true) && drawn.Add(card),
            ShowShopUI = GameViewController.Instance.ShowShopUI, ShowSettingUI = GameViewController.Instance.ShowSettingUI,
        };
    }

    /// <summary>
    /// The scores fall ever faster: 14820, 14420, 13840 and so on down to 4740 for i = 9. The time
    /// parts must stay valid for DateTime: i = 9 gives day 5, hour 11 and minute 44, but i = 12
    /// would give day -1 and throw.
    /// </summary>
    static List<HighScoreRankData> GetHighScores() => [.. Enumerable.Range(0, 10).Select(static i => new HighScoreRankData
    {
        Score = 14820 - i * i * 90 - i * 310, TimeStmap = new DateTime(2026, 12, 23 - i * 2, 20 - i, 17 + i * 3, 42).Ticks,
    })];

    static void DoNothing() { }
}
