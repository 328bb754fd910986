using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.MiniGames;

/// <summary>A number of sweets of one upgrade line and level. Line 0 stands for a random line.</summary>
public readonly record struct MiniGameMergeMaterialReward(int lineId, int levelId, int count);

/// <summary>The settings of the merge game: contents of jars, rewards for merges, and prices of sweets.</summary>
public sealed class MiniGameMergeConfigMgr
{
    readonly List<List<int>> coinsForNewSweets = [];

    public Jar Normal { get; } = new(MiniGameMerge_NormalJar_Materials, MiniGameMerge_NormalJar_MaterialsWeight);

    public Jar SuperJar { get; } = new(MiniGameMerge_SuperJar_Materials, MiniGameMerge_SuperJar_MaterialsWeight);

    /// <summary>Numbers of merges that open the four boxes, and the rewards in these boxes. The last reward is a fish.</summary>
    public List<int> RequiredMergeCounts { get; } = FeatureConfigMgr.GetValueListByKey<int>(MiniGameMerge_MergeTimeRewardCosts);
    public List<CommonRewardItemData> RewardsForMerges { get; } =
        ItemHelper.ParseStringToRewardData(FeatureConfigMgr.GetValueByKey<string>(MiniGameMerge_MergeTimeRewards).Replace(',', '|'));

    /// <summary>Coins for a sold sweet, by its level.</summary>
    public List<int> SalePrices { get; } = FeatureConfigMgr.GetValueListByKey<int>(MiniGameMerge_Material_SalePrice);

    /// <summary>The smallest and the largest number of jar points that a deal carries.</summary>
    public List<int> JarPointRange { get; } = FeatureConfigMgr.GetValueListByKey<int>(MiniGameMerge_JarPointRangeFromLevel);

    public MiniGameMergeConfigMgr()
    {
        foreach (var line in new[] { MiniGameMerge_UpgradeLine1_Rewards, MiniGameMerge_UpgradeLine2_Rewards, MiniGameMerge_UpgradeLine3_Rewards })
            coinsForNewSweets.Add(FeatureConfigMgr.GetValueListByKey<int>(line));
        if (JarPointRange.Count != 2) Debugger.LogDError("The setting for the points of a jar needs two numbers.");
        if (RewardsForMerges.Count != MiniGameMergeCtrl.MERGE_TIME_REWARD_COUNT || RequiredMergeCounts.Count != RewardsForMerges.Count)
            Debugger.LogDError("The settings for gifts and their merges differ in length.");
        if (SalePrices.Count != MiniGameMergeCtrl.LEVEL_MAX) Debugger.LogDError("The setting for sale prices needs one for each level.");
    }

    /// <summary>Returns the coins for the first sweet of a kind; 0 = none.</summary>
    public int GetUpgradeLineReward(MiniGameMergeCellContent content) => coinsForNewSweets[content.lineId - 1].ElementAtOrDefault(content.level - 1);

    /// <summary>The sweets of the very first jar: a pair that can be merged, and a few others.</summary>
    public List<MiniGameMergeCellContent> GetJarFirstTimeMaterialRewards()
    {
        var more = FeatureConfigMgr.GetValueByKey<int>(MiniGameMerge_MaterialCountOnFirstTime) - 2;
        return [new(1, 1), new(1, 1), .. Enumerable.Range(0, Math.Max(0, more)).Select(static _ =>
            new MiniGameMergeCellContent(Jar.GetRandomUpgradeLineId(), 1))];
    }

    /// <summary>A jar holds one of several groups of sweets, each with its chance in percent.</summary>
    public sealed class Jar
    {
        readonly List<List<MiniGameMergeMaterialReward>> possibleContents;
        readonly List<int> weights;

        internal Jar(FeatureConfigEnum contentsKey, FeatureConfigEnum weightsKey)
        {
            possibleContents = [.. FeatureConfigMgr.GetValueByKey<string>(contentsKey).Split(',').Select(static group =>
                group.Split('|').Select(Read).ToList())];
            weights = FeatureConfigMgr.GetValueListByKey<int>(weightsKey);
            MaxSweets = possibleContents.Max(static group => group.Sum(static entry => entry.count));
            if (possibleContents.Count != weights.Count) Debugger.LogDError("The settings for a jar's sweets and their chances differ in length.");
        }

        /// <summary>The most sweets that one jar can hold. Opening a jar needs as many free cells.</summary>
        public int MaxSweets { get; }

        public List<MiniGameMergeCellContent> Open()
        {
            var sweets = new List<MiniGameMergeCellContent>();
            foreach (var entry in possibleContents[Math.Max(0, ToolMath.GetRandomIndexByWeights(weights))])
                for (var i = 0; i < entry.count; i++)
                    sweets.Add(new(entry.lineId == 0 ? GetRandomUpgradeLineId() : entry.lineId, entry.levelId));
            return sweets;
        }

        internal static int GetRandomUpgradeLineId() => ToolMath.GetRandom(1, MiniGameMergeCtrl.LINE_COUNT + 1);

        static MiniGameMergeMaterialReward Read(string entry)
        {
            if (ToolString.SplitStringToIntList(entry, "-") is [var line, var level, var count]) return new(line, level, count);
            Debugger.LogDError($"\"{entry}\" doesn't describe sweets: it needs a line, a level and a count.");
            return default;
        }
    }
}
