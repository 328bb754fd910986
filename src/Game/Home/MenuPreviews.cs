using Coralby.Engine;
using Coralby.Game.Config;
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
            var isOn = new bool[6];
            return new SettingUIData
            {
                ShowQuitGame = true, VersionInfo = "1.0.0", otaState = new(12, isClientSupport: true),
                GetSoundState = () => !isOn[0], OnClickSound = () => isOn[0] ^= true,
                GetDrawOptionState = () => isOn[1], OnClickDrawOptioin = () => isOn[1] ^= true,
                GetHandDirectionState = () => !isOn[2], OnClickHandDirection = () => isOn[2] ^= true,
                GetShowTimerState = () => !isOn[3], OnClickShowTimer = () => isOn[3] ^= true,
                GetAutoHintEnable = () => isOn[4], OnClickBAutoHint = () => isOn[4] ^= true,
                GetIsQuickPlayForCollect = () => !isOn[5], OnClickQuickPlayForCollect = () => isOn[5] ^= true,
                OnClickLocalization = Nothing, OnClickShowHelp = Nothing, OnClickStatistics = Nothing, OnClickHighScore = Nothing,
                OnClickContactUs = Nothing, OnClickPrivacy = Nothing, OnClickQuit = Nothing,
                getUserName = static () => "Marina", getUserHeadIconID = static () => FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.Profile_Head_ID),
            };
        }),
        ["LocalizationSelectUI"] = PreviewStage.Of(GameViewConfigEnum.LocalizationSelectUI, static () => new LocalizationSelectUIData(new PlayerSettingCtrl(), Nothing)),
        ["DailyRewardUI"] = PreviewStage.Of(GameViewConfigEnum.DailyRewardUI, static () => Gifts(today: 4)),
        ["DailyRewardUI fish"] = PreviewStage.Of(GameViewConfigEnum.DailyRewardUI, static () => Gifts(today: 7)),
        ["PlayerLevelRewardUI"] = PreviewStage.Of(GameViewConfigEnum.PlayerLevelRewardUI, static () => Road(56, 56)),
        ["PlayerLevelRewardUI won"] = PreviewStage.Of(GameViewConfigEnum.PlayerLevelRewardUI, static () => Road(57, 58)),
        ["PlayerLevelRewardUI coins"] = PreviewStage.Of(GameViewConfigEnum.PlayerLevelRewardUI, static () => Road(61, 61) with
        {
            isFinalFishReward = false, mostLeftLevelId = 61, targetLevel = 62, rewardItemData = new(ItemConst.GoldID, 300),
        }),
        ["ShopUI"] = PreviewStage.Of(GameViewConfigEnum.ShopUI, static () => Shop(static _ => true)),
        ["ShopUI empty"] = PreviewStage.Of(GameViewConfigEnum.ShopUI, static () => Shop(static _ => false)),
        ["CollectionInGameUI"] = PreviewStage.Of(GameViewConfigEnum.CollectionInGameUI, static root => CollectionInGameUI.Sample(root, false)),
        ["CollectionInGameUI dance"] = PreviewStage.Of(GameViewConfigEnum.CollectionInGameUI, static root => CollectionInGameUI.Sample(root, true)),
        ["FreeCoinsUI"] = PreviewStage.Of(GameViewConfigEnum.FreeCoinsUI, static root => FreeCoinsUI.Sample(root)),
        ["HighScoreUI"] = PreviewStage.Of(GameViewConfigEnum.HighScoreUI, static root => HighScoreUI.Sample(root)),
        ["PersonalCenterUI"] = PreviewStage.Of(GameViewConfigEnum.PersonalCenterUI, static root => PersonalCenterUI.Sample(root)),
        ["EditPlayerInfoUI"] = PreviewStage.Of(GameViewConfigEnum.EditPlayerInfoUI, static root => EditPlayerInfoUI.Sample(root)),
        ["HelpContentUI"] = PreviewStage.Of(GameViewConfigEnum.HelpContentUI, static root => HelpContentUI.Sample(root)),
        ["TermsNotice"] = PreviewStage.Of(GameViewConfigEnum.TermsNotice, static root => TermsNoticeUIController.Build(root)),
    };

    static DailyRewardUIData Gifts(int today)
    {
        var state = DailyRewardClaimProgress.Init;
        return new()
        {
            getConfigList = static () => ConfigManager.GetDailyRewardData().FindAll(static row => row.Round == 1),
            dailyRewardClaimState = () => state,
            getState = day => day < today || day == today && state != DailyRewardClaimProgress.Init ? DailyRewardDayState.eFinished
                : day == today ? DailyRewardDayState.eClaimable : DailyRewardDayState.eFuture,
            isToday = day => day == today,
            recieveDailyReward = _ => state = DailyRewardClaimProgress.Both,
            onFlyCoin = static (_, _, _) => { }, onFlyDiamond = static (_, _, _) => { }, showFishUI = static _ => { }, claimFishReward = static _ => { },
        };
    }

    static PlayerLevelRewardUIData Road(int before, int after) => new()
    {
        isAutoEnterAfterLevelUp = after > before, levelBefore = before, level = after, mostLeftLevelId = 54, targetLevel = 58, isFinalFishReward = true,
        rewardItemData = new(40023, 1), progress = after > before ? 1 : .6f, moreDealsCount = 12,
    };

    static ShopUIData Shop(Predicate<ShopItemData> isOffered) => new()
    {
        clickPurchaseAction = static (_, done) => done(false),
        getAllShopItems = () => [.. ConfigManager.GetShopData().Where(static row => row.BuyFromShop > 0).OrderBy(static row => row.NormalShowIndex).Select(static row => new ShopItemData(row)).Where(product => isOffered(product))],
    };

    static void Nothing() { }
}
