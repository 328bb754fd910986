using System.Globalization;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.Config;

/// <summary>Checks the feature settings: the shipped ones and those from a server.</summary>
public static class SettingRules
{
    enum Form { Int, Text, Bool, Float, Ints, Texts, IntLists, Rewards, Sweets, Address }

    const int MostCharacters = 2000;
    const int LargestNumber = 1_000_000_000;

    /// <summary>The form of each setting. Those that are missing here are whole numbers.</summary>
    static readonly Dictionary<FeatureConfigEnum, Form> forms = new()
    {
        [AppConfig_CompanyName] = Form.Text, [AppConfig_PackageIDGoogle] = Form.Text, [AppConfig_PackageIDApple] = Form.Text,
        [AppConfig_DisplayName] = Form.Text, [AppConfig_VersionGoogle] = Form.Text, [AppConfig_VersionApple] = Form.Text,
        [AdMobSDK_Key_Google] = Form.Text, [AdMobSDK_RewardID_Google] = Form.Text, [AdMobSDK_InterstitialID_Google] = Form.Text,
        [AdMobSDK_BannerID_Google] = Form.Text, [AdMobSDK_TestKey_Google] = Form.Text, [AdMobSDK_RewardTestID_Google] = Form.Text,
        [AdMobSDK_InterstitialTestID_Google] = Form.Text, [AdMobSDK_BannerTestID_Google] = Form.Text,
        [Helpshift_IsEnable] = Form.Bool, [Helpshift_ApiKey] = Form.Text, [Helpshift_Domain] = Form.Text, [Helpshift_AppId] = Form.Text,
        [Facebook_AppId] = Form.Text, [Adjust_GoogleAppToken] = Form.Text, [Adjust_GoogleAppSecret] = Form.Text,
        [Adjust_AppleAppToken] = Form.Text, [Adjust_AppleAppSecret] = Form.Text, [Bugly_GoogleAppId] = Form.Text,
        [Bugly_AppleAppId] = Form.Text, [TA_AppID] = Form.Text, [TA_ServerURL] = Form.Address, [TA_Timezone] = Form.Text,
        [CommonConst_InitChooseCardAni] = Form.Ints, [CommonConst_InitDefaultCardDeck] = Form.Ints,
        [InterstitialAds_BlockLevelArray] = Form.Ints, [InterstitialAds_BlockViewArray] = Form.Texts,
        [DailyReward_IsEnable] = Form.Bool, [LuckyWheel_RewardOrder] = Form.Ints,
        [MultiTimesRewardRvInLevel_CollectMissionTimes] = Form.Ints, [MultiTimesRewardRvInLevel_DiamondTimes] = Form.Ints,
        [MultiTimesRewardRvInLevel_PuzzleTimes] = Form.Ints, [MultiTimesRewardRvInLevel_PosRange] = Form.Ints,
        [MainLevel_DefaultHardLevels] = Form.Ints, [MainLevel_RewardGoldTimesArrayByRV] = Form.Ints,
        [DailyChallenge_CrownArray] = Form.Ints, [DailyChallenge_CoinRewardArray] = Form.Ints, [WeeklyChallenge_FinalRewardFishIds] = Form.Ints,
        [RateUs_GoogleUrl] = Form.Address, [RateUs_AppleUrl] = Form.Address, [GDPR_IsEnable] = Form.Bool, [GDPR_PrivacyUrl] = Form.Address,
        [AutoRemindTapCard_ShowStayDuration] = Form.Float, [BackDoor_Code] = Form.Ints, [DrawCardFromDeck_CostArray] = Form.Ints,
        [StarRank_TimeRange] = Form.Ints, [StarRank_ReawrdList] = Form.IntLists, [StarRank_ChoosActiveAI_Rule] = Form.IntLists,
        [StarRank_ChoosActiveAI_Rule_Midnight] = Form.IntLists, [StarRank_Settlement_TimeRange] = Form.Ints,
        [StarRank_AIActiveDurationRange] = Form.Ints, [StarRank_RobotName_Range] = Form.Text,
        [Notification_Days] = Form.Ints, [Notification_Content_Keys] = Form.Texts, [Notification_Picture_Interval] = Form.Ints,
        [AB_PauseUIReplay_Stay] = Form.Text, [AB_PauseUIReplay_Stay_GroupB] = Form.Ints, [AB_PauseUIReplay_Stay_InstallVersionB] = Form.Ints,
        [AB_FishPrice] = Form.Text, [AB_FishPrice_GroupB] = Form.Ints, [AB_FishPrice_InstallVersionB] = Form.Ints,
        [AB_QuickPlay] = Form.Text, [AB_QuickPlay_GroupB] = Form.Ints, [AB_QuickPlay_InstallVersionB] = Form.Ints,
        [AB_ConfigSeed] = Form.Text, [AB_ConfigSeed_GroupB] = Form.Ints, [AB_ConfigSeed_InstallVersionB] = Form.Ints,
        [AB_CardArray] = Form.Text, [AB_CardArray_GroupB] = Form.Ints, [AB_CardArray_InstallVersionB] = Form.Ints,
        [Fish_Init_Interval] = Form.Ints, [Fish_LayersWeight] = Form.Ints, [MiniGamePuzzle_NInMInfoFromLevel] = Form.Ints,
        [MiniGameSaveFish_ScissorCosts] = Form.Ints, [MiniGameSaveFish_RewardFishIds] = Form.Ints, [MiniGameBingo_BallPerLevel] = Form.Ints,
        [LevelSummaryRoll_Enable] = Form.Bool, [LevelSummaryRoll_Duration] = Form.Float,
        [MiniGameMerge_JarPointRangeFromLevel] = Form.Ints, [MiniGameMerge_MergeTimeRewardCosts] = Form.Ints, [MiniGameMerge_MergeTimeRewards] = Form.Rewards,
        [MiniGameMerge_NormalJar_Materials] = Form.Sweets, [MiniGameMerge_NormalJar_MaterialsWeight] = Form.Ints,
        [MiniGameMerge_SuperJar_Materials] = Form.Sweets, [MiniGameMerge_SuperJar_MaterialsWeight] = Form.Ints, [MiniGameMerge_Material_SalePrice] = Form.Ints,
        [MiniGameMerge_UpgradeLine1_Rewards] = Form.Ints, [MiniGameMerge_UpgradeLine2_Rewards] = Form.Ints, [MiniGameMerge_UpgradeLine3_Rewards] = Form.Ints,
        [Bet_MapRewardData] = Form.Texts, [Bet_MapRewardPos] = Form.Ints, [Bet_BetTimeArray] = Form.Ints, [Bet_WinRateMin] = Form.Float,
        [Bet_WinRateMax] = Form.Float, [Bet_LevelCompleteRvReward] = Form.Texts,
        [DailyMissionReward] = Form.IntLists, [Submarine_AppearTime] = Form.Ints, [FishClash_DealInter] = Form.Ints,
    };

    static readonly (FeatureConfigEnum Key, string Wanted, Func<Values, bool> Holds)[] rules =
    [
        (AppConfig_VersionCodeGoogle, "above 120, or every start is taken for an old version's", all => all.Int(AppConfig_VersionCodeGoogle) > 120),
        (AppConfig_VersionCodeApple, "above 120, or every start is taken for an old version's", all => all.Int(AppConfig_VersionCodeApple) > 120),
        (CommonConst_InitLevel, "above 0", all => all.Int(CommonConst_InitLevel) > 0),
        (CommonConst_InitChooseCardDeck, "one of CommonConst_InitDefaultCardDeck",
            all => all.Ints(CommonConst_InitDefaultCardDeck).Contains(all.Int(CommonConst_InitChooseCardDeck))),
        (CommonConst_InitChooseCardAni, "a list with 50001", all => all.Ints(CommonConst_InitChooseCardAni).Contains(50001)),
        (RVAds_Double_Reward, "more than RVAds_Reward", all => all.Int(RVAds_Double_Reward) > all.Int(RVAds_Reward)),
        (RVAds_LoadingWaitTime, "above 0", all => all.Int(RVAds_LoadingWaitTime) > 0),
        (LuckyWheel_RewardOrder, "a list of fields from 1 to 6",
            all => all.Ints(LuckyWheel_RewardOrder) is { Length: > 0 } fields && fields.All(field => field is >= 1 and <= 6)),
        (MultiTimesRewardRvInLevel_CollectMissionTimes, "at least 5 numbers", all => all.Ints(MultiTimesRewardRvInLevel_CollectMissionTimes).Length >= 5),
        (MultiTimesRewardRvInLevel_DiamondTimes, "at least 5 numbers", all => all.Ints(MultiTimesRewardRvInLevel_DiamondTimes).Length >= 5),
        (MultiTimesRewardRvInLevel_PuzzleTimes, "at least 5 numbers", all => all.Ints(MultiTimesRewardRvInLevel_PuzzleTimes).Length >= 5),
        (MultiTimesRewardRvInLevel_PosRange, "two rising numbers", all => all.IsRange(MultiTimesRewardRvInLevel_PosRange)),
        (CommonLevel_RewardExp, "above 0", all => all.Int(CommonLevel_RewardExp) > 0),
        (MainLevel_DefaultHardLevels, "10 difficulties from 1 to 6",
            all => all.Ints(MainLevel_DefaultHardLevels) is { Length: 10 } levels && levels.All(level => level is >= 1 and <= 6)),
        (MainLevel_RewardGoldTimesArrayByRV, "at least one number", all => all.Ints(MainLevel_RewardGoldTimesArrayByRV).Length > 0),
        (DailyChallenge_CoinRewardArray, "as many numbers as DailyChallenge_CrownArray",
            all => all.Ints(DailyChallenge_CoinRewardArray).Length == all.Ints(DailyChallenge_CrownArray).Length),
        (WeeklyChallenge_UnlockLevel, "the same as DailyChallenge_UnlockLevel",
            all => all.Int(WeeklyChallenge_UnlockLevel) == all.Int(DailyChallenge_UnlockLevel)),
        (WeeklyChallenge_FinalRewardCost, "from WeeklyChallenge_SmallRewardCost to 7",
            all => all.Int(WeeklyChallenge_FinalRewardCost) is var days && days <= 7 && days >= all.Int(WeeklyChallenge_SmallRewardCost)),
        (WeeklyChallenge_FinalRewardFishIds, "at least one fish", all => all.Ints(WeeklyChallenge_FinalRewardFishIds).Length > 0),
        (PlayerLevelReward_LevelCost, "1", all => all.Int(PlayerLevelReward_LevelCost) == 1),
        (StarRank_TimeRange, "two rising hours", all => all.IsRange(StarRank_TimeRange)),
        (StarRank_Player_Num, "50", all => all.Int(StarRank_Player_Num) == 50),
        (StarRank_ReawrdList, "groups of three: from, to, coins",
            all => all.Lists(StarRank_ReawrdList) is { Length: > 0 } lists && lists.All(list => list.Length == 3)),
        (StarRank_ChoosActiveAI_Rule, "groups of: from, to, least, most", all => IsRankRule(all.Lists(StarRank_ChoosActiveAI_Rule))),
        (StarRank_ChoosActiveAI_Rule_Midnight, "groups of: from, to, least, most", all => IsRankRule(all.Lists(StarRank_ChoosActiveAI_Rule_Midnight))),
        (StarRank_Settlement_TimeRange, "two rising hours", all => all.IsRange(StarRank_Settlement_TimeRange)),
        (StarRank_AIActiveDurationRange, "two rising numbers", all => all.IsRange(StarRank_AIActiveDurationRange)),
        (StarRank_Home_Rank_Refresh_Interval, "above 0", all => all.Int(StarRank_Home_Rank_Refresh_Interval) > 0),
        (Notification_Days, "days from 1 on", all => all.Ints(Notification_Days) is { Length: > 0 } days && days.All(day => day > 0)),
        (Notification_Content_Keys, "at least 2 texts", all => all.Texts(Notification_Content_Keys).Length >= 2),
        (Notification_Hour, "an hour", all => all.Int(Notification_Hour) < 24),
        (Notification_Min, "a minute", all => all.Int(Notification_Min) < 60),
        (Profile_Name_Range_Max, "more than Profile_Name_Range_Min", all => all.Int(Profile_Name_Range_Max) > all.Int(Profile_Name_Range_Min)),
        (Profile_Name_CharLimit, "above 0", all => all.Int(Profile_Name_CharLimit) > 0),
        (Fish_Init_Interval, "two rising numbers", all => all.IsRange(Fish_Init_Interval)),
        (Fish_LayersWeight, "four numbers with the sum 100", all => all.Ints(Fish_LayersWeight) is { Length: 4 } weights && weights.Sum() == 100),
        (MiniGamePuzzle_NInMInfoFromLevel, "two rising numbers", all => all.IsRange(MiniGamePuzzle_NInMInfoFromLevel)),
        (MiniGameSaveFish_RewardFishIds, "at least as many fish as MiniGameSaveFish_ScissorCosts has costs",
            all => all.Ints(MiniGameSaveFish_ScissorCosts).Length is > 0 and var costs && all.Ints(MiniGameSaveFish_RewardFishIds).Length >= costs),
        (MiniGameBingo_BallPerLevel, "at least one number", all => all.Ints(MiniGameBingo_BallPerLevel).Length > 0),
        (MiniGameMerge_MergeTimeRewardCosts, "four numbers", all => all.Ints(MiniGameMerge_MergeTimeRewardCosts).Length == 4),
        (MiniGameMerge_Material_SalePrice, "ten numbers", all => all.Ints(MiniGameMerge_Material_SalePrice).Length == 10),
        (Bet_MapRewardData, "as many rewards as Bet_MapRewardPos has places", all => all.Texts(Bet_MapRewardData).Length == all.Ints(Bet_MapRewardPos).Length),
        (GamePlay_ScoreBarValue3, "more than the two values before it",
            all => all.Int(GamePlay_ScoreBarValue1) is > 0 and var first && all.Int(GamePlay_ScoreBarValue2) is var second && first < second
                && second < all.Int(GamePlay_ScoreBarValue3)),
        (Piggy_MinCoins, "0, for a pig is broken without a price", all => all.Int(Piggy_MinCoins) == 0),
        (Piggy_MaxCoins, "above 0", all => all.Int(Piggy_MaxCoins) > 0),
        (Submarine_AppearTime, "two rising numbers", all => all.IsRange(Submarine_AppearTime)),
        (Submarine_Duration, "above 0", all => all.Int(Submarine_Duration) > 0),
        (FishClash_DealInter, "at least one number", all => all.Ints(FishClash_DealInter).Length > 0),
    ];

    /// <summary>Returns the invalid settings, each with a text that says what it must be.</summary>
    public static List<(string Key, string Text)> Check(IReadOnlyDictionary<string, string> settings)
    {
        var mistakes = new List<(string, string)>();
        foreach (var key in Enum.GetValues<FeatureConfigEnum>())
        {
            var name = key.ToString();
            if (!settings.TryGetValue(name, out var value)) mistakes.Add((name, "this setting is missing."));
            else if (FormMistake(forms.GetValueOrDefault(key), value) is { } wanted) mistakes.Add((name, $"\"{value}\" is not {wanted}."));
        }
        if (mistakes.Count > 0) return mistakes;

        var all = new Values(settings);
        foreach (var (key, wanted, holds) in rules)
            if (!holds(all)) mistakes.Add((key.ToString(), $"\"{settings[key.ToString()]}\" must be {wanted}."));
        return mistakes;
    }

    /// <summary>Returns what is wrong with a tunable of the card table, or null.</summary>
    public static string? MistakeIn(SolitaireArtConfigEnum key, string value)
    {
        var form = key switch
        {
            SolitaireArtConfigEnum.HitFinalAreaEffect => Form.Text,
            SolitaireArtConfigEnum.Design_DebugForceSeed or SolitaireArtConfigEnum.Design_DebugForceSeedList => Form.Ints,
            SolitaireArtConfigEnum.Design_DebugLookThrough => Form.Bool,
            SolitaireArtConfigEnum.Design_MaxHintSteps => Form.Int,
            _ => Form.Float,
        };
        return FormMistake(form, value) is { } wanted ? $"\"{value}\" is not {wanted}." : null;
    }

    static string? FormMistake(Form form, string value)
    {
        if (value.Length > MostCharacters) return "short enough";
        return form switch
        {
            Form.Int => IsInt(value) ? null : "a whole number from 0 on",
            Form.Bool => value is "0" or "1" ? null : "0 or 1",
            Form.Float => IsFloat(value) ? null : "a number",
            Form.Ints => AreInts(value) ? null : "a list of whole numbers with commas between them",
            Form.IntLists => value.Split(';').All(AreInts) ? null : "a list of lists, with semicolons between the lists and commas within",
            Form.Rewards => AreTuples(value, 2) ? null : "a list of rewards like 20001-100 with commas between them",
            Form.Sweets => AreTuples(value, 3) ? null : "a list of sweets with commas or bars between them, each a row, a level and a count like 0-1-5",
            Form.Address => value == "" || IsHttps(value) ? null : "an https address",
            _ => null,
        };
    }

    static bool IsFloat(string value) =>
        float.TryParse(value, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var number) && number <= LargestNumber;

    static bool IsHttps(string value) => Uri.TryCreate(value, UriKind.Absolute, out var address) && address.Scheme == Uri.UriSchemeHttps;

    static bool AreInts(string value) => value == "" || value.Split(',').All(IsInt);

    static bool AreTuples(string value, int length) =>
        value.Split(',', '|').All(part => part.Split('-') is var numbers && numbers.Length == length && numbers.All(IsInt));

    static bool IsInt(string value) => int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out var number) && number <= LargestNumber;

    static bool IsRankRule(int[][] lists) => lists.Length > 0 && lists.All(list => list is [var from, var to, ..] && from <= to);

    sealed class Values(IReadOnlyDictionary<string, string> settings)
    {
        public int Int(FeatureConfigEnum key) => int.Parse(settings[key.ToString()], CultureInfo.InvariantCulture);

        public int[] Ints(FeatureConfigEnum key) => ToInts(settings[key.ToString()]);

        public int[][] Lists(FeatureConfigEnum key) => Array.ConvertAll(settings[key.ToString()].Split(';'), ToInts);

        public string[] Texts(FeatureConfigEnum key) => settings[key.ToString()].Split(',', StringSplitOptions.RemoveEmptyEntries);

        public bool IsRange(FeatureConfigEnum key) => Ints(key) is [var from, var to] && from < to;

        static int[] ToInts(string text) =>
            Array.ConvertAll(text.Split(',', StringSplitOptions.RemoveEmptyEntries), part => int.Parse(part, CultureInfo.InvariantCulture));
    }
}
