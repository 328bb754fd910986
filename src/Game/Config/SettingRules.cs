/*
 * Checks settings in two stages. Check goes through the members of FeatureConfigEnum, looks up the
 * text of each and tests it with FindFormatError against the format that the table formats gives
 * for it. If all texts pass, it wraps them in SettingValues, which parses them, and runs the
 * conditions in rules, which hold values to limits and to one another. This order has to stay,
 * since the parsing in SettingValues throws on missing or malformed text. FindError reuses the
 * format tests for single settings of the card table, without any such conditions. Errors go back
 * to the caller as texts, and nothing is stored.
 */
using System.Globalization;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.Config;

/// <summary>Checks the feature settings: the shipped ones and those from a server.</summary>
public static class SettingRules
{
    /// <summary>
    /// Int has to stay first: its value is 0, the default of the enum, and GetValueOrDefault
    /// returns that for a setting that isn't in formats. With another member in front, the unlisted
    /// settings would be checked as that format instead.
    /// </summary>
    enum Format { Int, Text, Bool, Float, Ints, Texts, IntLists, Rewards, SweetCounts, Address }

    /// <summary>
    /// Counts the characters of the whole text, not the entries of a list: 2000 pass and 2001 fail,
    /// whatever the format.
    /// </summary>
    const int MaxSettingLength = 2000;
    /// <summary>
    /// The highest number allowed, alone or within a list. It lies below int.MaxValue,
    /// 2,147,483,647, so the sum of two such numbers still fits in an int.
    /// </summary>
    const int MaxSettingValue = 1_000_000_000;

    /// <summary>The format of each setting. Settings that aren't listed are whole numbers.</summary>
    static readonly Dictionary<FeatureConfigEnum, Format> formats = new()
    {
        [AppConfig_CompanyName] = Format.Text, [AppConfig_PackageIDGoogle] = Format.Text, [AppConfig_PackageIDApple] = Format.Text,
        [AppConfig_DisplayName] = Format.Text, [AppConfig_VersionGoogle] = Format.Text, [AppConfig_VersionApple] = Format.Text,
        [AdMobSDK_Key_Google] = Format.Text, [AdMobSDK_RewardID_Google] = Format.Text, [AdMobSDK_InterstitialID_Google] = Format.Text,
        [AdMobSDK_BannerID_Google] = Format.Text, [AdMobSDK_TestKey_Google] = Format.Text, [AdMobSDK_RewardTestID_Google] = Format.Text,
        [AdMobSDK_InterstitialTestID_Google] = Format.Text, [AdMobSDK_BannerTestID_Google] = Format.Text,
        [Helpshift_IsEnable] = Format.Bool, [Helpshift_ApiKey] = Format.Text, [Helpshift_Domain] = Format.Text, [Helpshift_AppId] = Format.Text,
        [Facebook_AppId] = Format.Text, [Adjust_GoogleAppToken] = Format.Text, [Adjust_GoogleAppSecret] = Format.Text,
        [Adjust_AppleAppToken] = Format.Text, [Adjust_AppleAppSecret] = Format.Text, [Bugly_GoogleAppId] = Format.Text,
        [Bugly_AppleAppId] = Format.Text, [TA_AppID] = Format.Text, [TA_ServerURL] = Format.Address, [TA_Timezone] = Format.Text,
        [CommonConst_InitChooseCardAni] = Format.Ints, [CommonConst_InitDefaultCardDeck] = Format.Ints,
        [InterstitialAds_BlockLevelArray] = Format.Ints, [InterstitialAds_BlockViewArray] = Format.Texts,
        [DailyReward_IsEnable] = Format.Bool, [LuckyWheel_RewardOrder] = Format.Ints,
        [MultiTimesRewardRvInLevel_CollectMissionTimes] = Format.Ints, [MultiTimesRewardRvInLevel_DiamondTimes] = Format.Ints,
        [MultiTimesRewardRvInLevel_PuzzleTimes] = Format.Ints, [MultiTimesRewardRvInLevel_PosRange] = Format.Ints,
        [MainLevel_DefaultHardLevels] = Format.Ints, [MainLevel_RewardGoldTimesArrayByRV] = Format.Ints,
        [DailyChallenge_CrownArray] = Format.Ints, [DailyChallenge_CoinRewardArray] = Format.Ints, [WeeklyChallenge_FinalRewardFishIds] = Format.Ints,
        [RateUs_GoogleUrl] = Format.Address, [RateUs_AppleUrl] = Format.Address, [GDPR_IsEnable] = Format.Bool, [GDPR_PrivacyUrl] = Format.Address,
        [AutoRemindTapCard_ShowStayDuration] = Format.Float, [BackDoor_Code] = Format.Ints, [DrawCardFromDeck_CostArray] = Format.Ints,
        [StarRank_TimeRange] = Format.Ints, [StarRank_ReawrdList] = Format.IntLists, [StarRank_ChoosActiveAI_Rule] = Format.IntLists,
        [StarRank_ChoosActiveAI_Rule_Midnight] = Format.IntLists, [StarRank_Settlement_TimeRange] = Format.Ints,
        [StarRank_AIActiveDurationRange] = Format.Ints, [StarRank_RobotName_Range] = Format.Text,
        [Notification_Days] = Format.Ints, [Notification_Content_Keys] = Format.Texts, [Notification_Picture_Interval] = Format.Ints,
        [AB_PauseUIReplay_Stay] = Format.Text, [AB_PauseUIReplay_Stay_GroupB] = Format.Ints, [AB_PauseUIReplay_Stay_InstallVersionB] = Format.Ints,
        [AB_FishPrice] = Format.Text, [AB_FishPrice_GroupB] = Format.Ints, [AB_FishPrice_InstallVersionB] = Format.Ints,
        [AB_QuickPlay] = Format.Text, [AB_QuickPlay_GroupB] = Format.Ints, [AB_QuickPlay_InstallVersionB] = Format.Ints,
        [AB_ConfigSeed] = Format.Text, [AB_ConfigSeed_GroupB] = Format.Ints, [AB_ConfigSeed_InstallVersionB] = Format.Ints,
        [AB_CardArray] = Format.Text, [AB_CardArray_GroupB] = Format.Ints, [AB_CardArray_InstallVersionB] = Format.Ints,
        [Fish_Init_Interval] = Format.Ints, [Fish_LayersWeight] = Format.Ints, [MiniGamePuzzle_NInMInfoFromLevel] = Format.Ints,
        [MiniGameSaveFish_ScissorCosts] = Format.Ints, [MiniGameSaveFish_RewardFishIds] = Format.Ints, [MiniGameBingo_BallPerLevel] = Format.Ints,
        [LevelSummaryRoll_Enable] = Format.Bool, [LevelSummaryRoll_Duration] = Format.Float,
        [MiniGameMerge_JarPointRangeFromLevel] = Format.Ints, [MiniGameMerge_MergeTimeRewardCosts] = Format.Ints,
            [MiniGameMerge_MergeTimeRewards] = Format.Rewards,
        [MiniGameMerge_NormalJar_Materials] = Format.SweetCounts, [MiniGameMerge_NormalJar_MaterialsWeight] = Format.Ints,
        [MiniGameMerge_SuperJar_Materials] = Format.SweetCounts, [MiniGameMerge_SuperJar_MaterialsWeight] = Format.Ints,
            [MiniGameMerge_Material_SalePrice] = Format.Ints,
        [MiniGameMerge_UpgradeLine1_Rewards] = Format.Ints, [MiniGameMerge_UpgradeLine2_Rewards] = Format.Ints,
            [MiniGameMerge_UpgradeLine3_Rewards] = Format.Ints,
        [Bet_MapRewardData] = Format.Texts, [Bet_MapRewardPos] = Format.Ints, [Bet_BetTimeArray] = Format.Ints, [Bet_WinRateMin] = Format.Float,
        [Bet_WinRateMax] = Format.Float, [Bet_LevelCompleteRvReward] = Format.Texts,
        [DailyMissionReward] = Format.IntLists, [Submarine_AppearTime] = Format.Ints, [FishClash_DealInter] = Format.Ints,
    };

    /// <summary>
    /// Conditions that a format alone can't express. Key is the setting that the error names, even
    /// if Holds reads others too: with score bar values of 10, 30 and 20, the error goes to
    /// GamePlay_ScoreBarValue3. Requirement ends a sentence that starts with the value and "must
    /// be", so it has to read well there. Holds may parse without care, because Check runs it after
    /// the format tests. That is also why Notification_Hour needs no test for negative numbers. A
    /// new rule must use a getter that suits the setting's entry in formats.
    /// </summary>
    static readonly (FeatureConfigEnum Key, string Requirement, Func<SettingValues, bool> Holds)[] rules =
    [
        (AppConfig_VersionCodeGoogle, "above 120, or every start is taken for an old version's", settings =>
            settings.GetInt(AppConfig_VersionCodeGoogle) > 120),
        (AppConfig_VersionCodeApple, "above 120, or every start is taken for an old version's", settings =>
            settings.GetInt(AppConfig_VersionCodeApple) > 120),
        (CommonConst_InitLevel, "above 0", settings => settings.GetInt(CommonConst_InitLevel) > 0),
        (CommonConst_InitChooseCardDeck, "one of CommonConst_InitDefaultCardDeck",
            settings => settings.GetInts(CommonConst_InitDefaultCardDeck).Contains(settings.GetInt(CommonConst_InitChooseCardDeck))),
        (CommonConst_InitChooseCardAni, "a list with 50001", settings => settings.GetInts(CommonConst_InitChooseCardAni).Contains(50001)),
        (RVAds_Double_Reward, "more than RVAds_Reward", settings => settings.GetInt(RVAds_Double_Reward) > settings.GetInt(RVAds_Reward)),
        (RVAds_LoadingWaitTime, "above 0", settings => settings.GetInt(RVAds_LoadingWaitTime) > 0),
        (LuckyWheel_RewardOrder, "a list of fields from 1 to 6",
            settings => settings.GetInts(LuckyWheel_RewardOrder) is { Length: > 0 } rewardNumbers
            && rewardNumbers.All(rewardNumber => rewardNumber is >= 1 and <= 6)),
        (MultiTimesRewardRvInLevel_CollectMissionTimes, "at least 5 numbers", settings =>
            settings.GetInts(MultiTimesRewardRvInLevel_CollectMissionTimes).Length >= 5),
        (MultiTimesRewardRvInLevel_DiamondTimes, "at least 5 numbers", settings =>
            settings.GetInts(MultiTimesRewardRvInLevel_DiamondTimes).Length >= 5),
        (MultiTimesRewardRvInLevel_PuzzleTimes, "at least 5 numbers", settings =>
            settings.GetInts(MultiTimesRewardRvInLevel_PuzzleTimes).Length >= 5),
        (MultiTimesRewardRvInLevel_PosRange, "two rising numbers", settings => settings.IsRange(MultiTimesRewardRvInLevel_PosRange)),
        (CommonLevel_RewardExp, "above 0", settings => settings.GetInt(CommonLevel_RewardExp) > 0),
        (MainLevel_DefaultHardLevels, "10 difficulties from 1 to 6",
            settings => settings.GetInts(MainLevel_DefaultHardLevels) is { Length: 10 } levels && levels.All(level => level is >= 1 and <= 6)),
        (MainLevel_RewardGoldTimesArrayByRV, "at least one number", settings => settings.GetInts(MainLevel_RewardGoldTimesArrayByRV).Length > 0),
        (DailyChallenge_CoinRewardArray, "as many numbers as DailyChallenge_CrownArray",
            settings => settings.GetInts(DailyChallenge_CoinRewardArray).Length == settings.GetInts(DailyChallenge_CrownArray).Length),
        (WeeklyChallenge_UnlockLevel, "the same as DailyChallenge_UnlockLevel",
            settings => settings.GetInt(WeeklyChallenge_UnlockLevel) == settings.GetInt(DailyChallenge_UnlockLevel)),
        (WeeklyChallenge_FinalRewardCost, "from WeeklyChallenge_SmallRewardCost to 7",
            settings => settings.GetInt(WeeklyChallenge_FinalRewardCost) is var days && days <= 7
            && days >= settings.GetInt(WeeklyChallenge_SmallRewardCost)),
        (WeeklyChallenge_FinalRewardFishIds, "at least one fish", settings => settings.GetInts(WeeklyChallenge_FinalRewardFishIds).Length > 0),
        (PlayerLevelReward_LevelCost, "1", settings => settings.GetInt(PlayerLevelReward_LevelCost) == 1),
        (StarRank_TimeRange, "two rising hours", settings => settings.IsRange(StarRank_TimeRange)),
        (StarRank_Player_Num, "50", settings => settings.GetInt(StarRank_Player_Num) == 50),
        (StarRank_ReawrdList, "groups of three: from, to, coins",
            settings => settings.GetIntLists(StarRank_ReawrdList) is { Length: > 0 } lists && lists.All(list => list.Length == 3)),
        (StarRank_ChoosActiveAI_Rule, "groups of: from, to, least, most", settings =>
            AreRankRangesValid(settings.GetIntLists(StarRank_ChoosActiveAI_Rule))),
        (StarRank_ChoosActiveAI_Rule_Midnight, "groups of: from, to, least, most", settings =>
            AreRankRangesValid(settings.GetIntLists(StarRank_ChoosActiveAI_Rule_Midnight))),
        (StarRank_Settlement_TimeRange, "two rising hours", settings => settings.IsRange(StarRank_Settlement_TimeRange)),
        (StarRank_AIActiveDurationRange, "two rising numbers", settings => settings.IsRange(StarRank_AIActiveDurationRange)),
        (StarRank_Home_Rank_Refresh_Interval, "above 0", settings => settings.GetInt(StarRank_Home_Rank_Refresh_Interval) > 0),
        (Notification_Days, "days from 1 on", settings => settings.GetInts(Notification_Days) is { Length: > 0 } days && days.All(day => day > 0)),
        (Notification_Content_Keys, "at least 2 texts", settings => settings.GetTexts(Notification_Content_Keys).Length >= 2),
        (Notification_Hour, "an hour", settings => settings.GetInt(Notification_Hour) < 24),
        (Notification_Min, "a minute", settings => settings.GetInt(Notification_Min) < 60),
        (Profile_Name_Range_Max, "more than Profile_Name_Range_Min", settings =>
            settings.GetInt(Profile_Name_Range_Max) > settings.GetInt(Profile_Name_Range_Min)),
        (Profile_Name_CharLimit, "above 0", settings => settings.GetInt(Profile_Name_CharLimit) > 0),
        (Fish_Init_Interval, "two rising numbers", settings => settings.IsRange(Fish_Init_Interval)),
        (Fish_LayersWeight, "four numbers with the sum 100", settings => settings.GetInts(Fish_LayersWeight) is { Length: 4 } weights
            && weights.Sum() == 100),
        (MiniGamePuzzle_NInMInfoFromLevel, "two rising numbers", settings => settings.IsRange(MiniGamePuzzle_NInMInfoFromLevel)),
        (MiniGameSaveFish_RewardFishIds, "at least as many fish as MiniGameSaveFish_ScissorCosts has costs",
            settings => settings.GetInts(MiniGameSaveFish_ScissorCosts).Length is > 0 and var costs
            && settings.GetInts(MiniGameSaveFish_RewardFishIds).Length >= costs),
        (MiniGameBingo_BallPerLevel, "at least one number", settings => settings.GetInts(MiniGameBingo_BallPerLevel).Length > 0),
        (MiniGameMerge_MergeTimeRewardCosts, "four numbers", settings => settings.GetInts(MiniGameMerge_MergeTimeRewardCosts).Length == 4),
        (MiniGameMerge_Material_SalePrice, "ten numbers", settings => settings.GetInts(MiniGameMerge_Material_SalePrice).Length == 10),
        (Bet_MapRewardData, "as many rewards as Bet_MapRewardPos has places", settings =>
            settings.GetTexts(Bet_MapRewardData).Length == settings.GetInts(Bet_MapRewardPos).Length),
        (GamePlay_ScoreBarValue3, "more than the two values before it",
            settings => settings.GetInt(GamePlay_ScoreBarValue1) is > 0 and var first && settings.GetInt(GamePlay_ScoreBarValue2) is var second
            && first < second && second < settings.GetInt(GamePlay_ScoreBarValue3)),
        (Piggy_MinCoins, "0, for a pig is broken without a price", settings => settings.GetInt(Piggy_MinCoins) == 0),
        (Piggy_MaxCoins, "above 0", settings => settings.GetInt(Piggy_MaxCoins) > 0),
        (Submarine_AppearTime, "two rising numbers", settings => settings.IsRange(Submarine_AppearTime)),
        (Submarine_Duration, "above 0", settings => settings.GetInt(Submarine_Duration) > 0),
        (FishClash_DealInter, "at least one number", settings => settings.GetInts(FishClash_DealInter).Length > 0),
    ];

    /// <summary>Returns the invalid settings, each with an error message.</summary>
    public static List<(string Key, string Text)> Check(IReadOnlyDictionary<string, string> settings)
    {
        // Gathers the errors of a stage instead of stopping at the first. The loop follows the
        // enum and not the dictionary: that is how a missing setting gets noticed, while an entry
        // whose name isn't in the enum isn't looked at.
        var mistakes = new List<(string, string)>();
        foreach (var key in Enum.GetValues<FeatureConfigEnum>())
        {
            // Entries are found by the name of the enum member, so renaming a member without its
            // entry in the settings makes it count as missing.
            var name = key.ToString();
            if (!settings.TryGetValue(name, out var value)) mistakes.Add((name, "this setting is missing."));
            else if (FindFormatError(formats.GetValueOrDefault(key), value) is { } requirement)
                mistakes.Add((name, $"\"{value}\" is not {requirement}."));
        }
        // The rules can't run after a format error: a rule might read the very setting that is
        // missing or malformed, and its getter would throw. A caller may therefore see new errors
        // from the rules once the format errors are gone.
        if (mistakes.Count > 0) return mistakes;

        // From here on, all settings exist and have their format, which the getters of
        // SettingValues rely on. The rules don't depend on one another, so their order affects
        // just the order of the errors.
        var settingValues = new SettingValues(settings);
        foreach (var (key, requirement, holds) in rules)
            if (!holds(settingValues)) mistakes.Add((key.ToString(), $"\"{settings[key.ToString()]}\" must be {requirement}."));
        // An empty list means that both stages passed.
        return mistakes;
    }

    /// <summary>Returns the error in a tunable setting of the card table; null if it is valid.</summary>
    public static string? FindError(SolitaireArtConfigEnum key, string value)
    {
        // The fallback here is Float, unlike in Check, where unlisted settings are whole numbers.
        // A new key that holds text, a list or a switch needs its own line, or its value is
        // refused unless it happens to be a number.
        var format = key switch
        {
            SolitaireArtConfigEnum.HitFinalAreaEffect => Format.Text,
            SolitaireArtConfigEnum.Design_DebugForceSeed or SolitaireArtConfigEnum.Design_DebugForceSeedList => Format.Ints,
            SolitaireArtConfigEnum.Design_DebugLookThrough => Format.Bool,
            SolitaireArtConfigEnum.Design_MaxHintSteps => Format.Int,
            _ => Format.Float,
        };
        // The pattern is true when FindFormatError returns a text, so null, its sign for a valid
        // value, is passed on as null. For Design_DebugLookThrough, "2" gives: "2" is not 0 or 1.
        return FindFormatError(format, value) is { } requirement ? $"\"{value}\" is not {requirement}." : null;
    }

    /// <summary>
    /// Returns null for a valid value, or else the end of a sentence that the callers begin with
    /// the value and "is not". A text for a new format has to fit that sentence.
    /// </summary>
    static string? FindFormatError(Format format, string value)
    {
        // Comes before the formats so that it holds for plain texts as well, and so that overlong
        // lists are refused before they are split.
        if (value.Length > MaxSettingLength) return "short enough";
        // Text and Texts reach the last case, where any content passes. An empty value is valid
        // for Ints, IntLists and Address, but not for Int, Bool, Float, Rewards or SweetCounts.
        // Where an empty list would do harm, a rule has to ask for entries.
        return format switch
        {
            Format.Int => IsInt(value) ? null : "a whole number from 0 on",
            Format.Bool => value is "0" or "1" ? null : "0 or 1",
            Format.Float => IsFloat(value) ? null : "a number",
            Format.Ints => AreInts(value) ? null : "a list of whole numbers with commas between them",
            Format.IntLists => value.Split(';').All(AreInts) ? null : "a list of lists, with semicolons between the lists and commas within",
            Format.Rewards => AreTuples(value, 2) ? null : "a list of rewards like 20001-100 with commas between them",
            Format.SweetCounts => AreTuples(value, 3) ? null
            : "a list of sweets with commas or bars between them, each a row, a level and a count like 0-1-5",
            Format.Address => value == "" || IsHttpsAddress(value) ? null : "an https address",
            _ => null,
        };
    }

    /// <summary>
    /// The style allows digits and a decimal point but no exponent, spaces or thousands separators:
    /// "0.5" passes, while "1e3" and "0,5" fail. The invariant culture keeps the point as the
    /// decimal sign on devices with other regional settings. "NaN" fails too, since its comparison
    /// with the limit is false.
    /// </summary>
    static bool IsFloat(string value) =>
        float.TryParse(value, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var number) && number <= MaxSettingValue;

    /// <summary>
    /// A relative address fails at TryCreate, and an absolute one with another scheme, such as
    /// http, fails at the comparison.
    /// </summary>
    static bool IsHttpsAddress(string value) => Uri.TryCreate(value, UriKind.Absolute, out var address) && address.Scheme == Uri.UriSchemeHttps;

    /// <summary>
    /// Empty text stands for an empty list and needs its own test, because Split would turn it into
    /// one empty part, which IsInt refuses. For the same reason "1,,2" and "1,2," fail.
    /// </summary>
    static bool AreInts(string value) => value == "" || value.Split(',').All(IsInt);

    /// <summary>
    /// Each part must consist of exactly length whole numbers. With length 2, "20001-100" splits
    /// into 20001 and 100 and passes, while "20001" gives one number and fails. Empty text fails as
    /// well, being a single part with one empty number. Since the hyphen separates, a negative
    /// number can't be written.
    /// </summary>
    static bool AreTuples(string value, int length) =>
        value.Split(',', '|').All(part => part.Split('-') is var numbers && numbers.Length == length && numbers.All(IsInt));

    /// <summary>
    /// NumberStyles.None accepts digits alone, so signs, spaces and separators fail, as does empty
    /// text. Numbers too large for an int make TryParse return false, and those between
    /// MaxSettingValue and int.MaxValue fail at the comparison.
    /// </summary>
    static bool IsInt(string value) => int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out var number)
        && number <= MaxSettingValue;

    /// <summary>
    /// The two ends may be equal, so a range of a single rank such as 5 to 5 is valid, unlike in
    /// IsRange. An empty setting is parsed as one list without numbers, which doesn't match the
    /// pattern and is refused.
    /// </summary>
    static bool AreRankRangesValid(int[][] rankRanges) => rankRanges.Length > 0
        && rankRanges.All(range => range is [var from, var to, ..] && from <= to);

    /// <summary>
    /// Parses at each call and keeps no results. Create it after the format tests: its getters
    /// throw if a setting is missing or isn't of the format they read.
    /// </summary>
    sealed class SettingValues(IReadOnlyDictionary<string, string> settings)
    {
        /// <summary>
        /// Suits settings of the format Int, whose values IsInt has already limited to what an int
        /// can hold.
        /// </summary>
        public int GetInt(FeatureConfigEnum key) => int.Parse(settings[key.ToString()], CultureInfo.InvariantCulture);

        /// <summary>
        /// Gives an empty array for an empty setting, so rules can test Length without a special
        /// case.
        /// </summary>
        public int[] GetInts(FeatureConfigEnum key) => ParseInts(settings[key.ToString()]);

        /// <summary>
        /// The result has at least one list, even for an empty setting, so a rule must look at the
        /// lists' own lengths to find out whether there are numbers. "1,3,500;4,10,200" gives two
        /// lists of three.
        /// </summary>
        public int[][] GetIntLists(FeatureConfigEnum key) => Array.ConvertAll(settings[key.ToString()].Split(';'), ParseInts);

        /// <summary>
        /// Empty entries are dropped and don't count: "a,,b" gives two texts. Rules that compare
        /// the number of texts with another list rely on that count.
        /// </summary>
        public string[] GetTexts(FeatureConfigEnum key) => settings[key.ToString()].Split(',', StringSplitOptions.RemoveEmptyEntries);

        /// <summary>
        /// Needs exactly two numbers, the first below the second: "3,5" is a range, but "5,5",
        /// "5,3" and "3" are not.
        /// </summary>
        public bool IsRange(FeatureConfigEnum key) => GetInts(key) is [var from, var to] && from < to;

        /// <summary>
        /// Dropping empty entries turns empty text into an empty array. Without it, Split would
        /// return one empty part and int.Parse would throw.
        /// </summary>
        static int[] ParseInts(string text) =>
            Array.ConvertAll(text.Split(',', StringSplitOptions.RemoveEmptyEntries), part => int.Parse(part, CultureInfo.InvariantCulture));
    }
}
