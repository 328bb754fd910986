/*
 * Picks the seed, difficulty and optional card layout of a main level, and remembers which seeds
 * were dealt. The base class calls ChooseDeal before the cards are dealt and UseSeed afterwards.
 * ChooseDeal gets fresh parameters from InitSolitaireParams, then lets a replay or a forced seed
 * override them. GetSeedByHardLevel avoids the seeds that UseSeed has recorded, and both use the
 * same list for each difficulty and draw mode.
 */
using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Debug;
using Coralby.Game.Framework;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Player;

// Chooses the next deal: for new players from the table of levels, later an easy one at the start of a day or after a stuck deal,
// otherwise a medium one.
partial class MainLevelPlayCtrl
{
    /// <summary>
    /// Counts the seeds taken from the designer's list. It grows with every pick, replays included,
    /// because the parameters are built before the replay is considered.
    /// </summary>
    int debugForceSeedIndex;

    protected override SolitaireParam ChooseDeal(BaseGameUIData uiData)
    {
        var last = solitaireParam;
        // Built even for a replay, so the draw mode and debug switches come from the current
        // settings, not from the last deal.
        var param = InitSolitaireParams();
        if (uiData.isReplaySameLevel && last.curSeed > 0)
        {
            param.isReplaySameLevel = true;
            param.curSeed = last.curSeed;
            // For a deal from the last run, only the seed is known.
            if (last.hareLevel != SolitaireHardLevel.None)
            {
                param.hareLevel = last.hareLevel;
                param.isLevelConfigSeed = last.isLevelConfigSeed;
                param.cardArray = last.cardArray;
            }
        }
        // Comes after the replay block, so a forced seed wins over a replayed one.
        if (param.debugForceSeed > 0) param.curSeed = param.debugForceSeed;
        if (!HasCurrentSeed) saveData.topLevelData.CleanOnFirstEnterLevel(param.curSeed);
        saveData.topLevelData.CleanOnEnterLevel(param.curSeed);
        return param;
    }

    protected override void UseSeed(int seed, SolitaireHardLevel hardLevel, bool isDraw3)
    {
        base.UseSeed(seed, hardLevel, isDraw3);
        var used = saveData.GetUsedSeeds(hardLevel, isDraw3);
        // A replayed seed that is still in the list keeps its old place, so it is forgotten no
        // later than if it had been played once.
        if (!used.Contains(seed)) used.Add(seed);
        var memory = Math.Max(GamePlayConst.MIN_NO_REPEAT_SEED_COUNT, HardLevelConfigMgr.Instance.GetNoRepeatCount(hardLevel, isDraw3));
        // New seeds go to the end, so the oldest are dropped first: with a memory of 50 and 51
        // seeds, one is removed from the front.
        if (used.Count > memory) used.RemoveRange(0, used.Count - memory);
    }

    SolitaireParam InitSolitaireParams()
    {
        var profile = gameCtrl.PlayerInfoCtrl;
        var skippedDeals = profile.GetMainLevelDraw1SkipTimes();
        // Skipped deals move the player further down the table: level 5 with 2 skipped deals reads
        // the entry of level 7.
        var levelConfig = GetLevelConfig(gameCtrl.MainMaxLevel + skippedDeals);
        var param = new SolitaireParam
        {
            isDraw3 = gameCtrl.PlayerSettingCtrl.IsDraw3,
            hareLevel = (SolitaireHardLevel)(levelConfig?.Difficulty ?? 0),
            debugForceSeed = GetNextForcedSeed(),
            debugRapidPass = BackDoorCtrl.Instance.GetIsRapidPass(),
            debugRapidStuck = BackDoorCtrl.Instance.GetIsRapidStuck(),
        };
        // Draw three has its own count of wins, so its progress through the table is separate from
        // draw one's.
        var wins = param.isDraw3 ? profile.GetWinTotalCount(SolitaireMode.Main, isDraw3: true) : gameCtrl.MainMaxFinishedLevelId;
        var levelsInTable = MainLevelConfigMgr.Instance.GetMainLevelCountInConfig();
        if (param.isDraw3 && wins < levelsInTable)
        {
            // The entry follows the draw three wins instead of the level reached: after 4 wins, it
            // is that of level 5.
            levelConfig = GetLevelConfig(wins + 1);
            var difficulty = (SolitaireHardLevel)(levelConfig?.Difficulty ?? 0);
            // The very first deals are chosen for draw one only.
            param.hareLevel = difficulty == SolitaireHardLevel.FirstLevel ? SolitaireHardLevel.Easy : difficulty;
        }
        if (!param.isDraw3) param.cardArray = GetFixedLayout(wins, skippedDeals);

        // Past the end of the table, this replaces the difficulty that was set above.
        if (wins + skippedDeals >= levelsInTable)
        {
            var needsEasyOne = profile.GetNewDealCountToday() == 0 || profile.IsGameStuckJustNow();
            param.hareLevel = needsEasyOne ? SolitaireHardLevel.Easy : SolitaireHardLevel.Medium;
        }
        else if (!param.isDraw3 && levelConfig?.Draw1 >= 2 && UsesSeedFromConfig(wins))
        {
            // Returns early, since the pick by difficulty below would overwrite the seed. Without
            // an entry, or with a Draw1 below 2, the comparison is false and that pick is used.
            param.isLevelConfigSeed = true;
            param.curSeed = levelConfig.Draw1;
            return param;
        }
        param.curSeed = GetSeedByHardLevel(param.hareLevel, param.isDraw3);
        return param;
    }

    /// <summary>
    /// The very first win is played with the table's seed in every test group; the group matters
    /// only from then on.
    /// </summary>
    bool UsesSeedFromConfig(int wins) =>
        wins == 0 || gameCtrl.AbTestCtrl.GetConfigSeedLogicGroup() == (int)ABLogicValue_ConfigSeed.UseConfigSeed;

    static MainLevelConfig? GetLevelConfig(int levelId) => MainLevelConfigMgr.Instance.GetMainLevelConfigData(levelId);

    /// <summary>Returns cards that are laid out by hand, for players of one test group; null for all others.</summary>
    List<string>? GetFixedLayout(int wins, int skippedDeals)
    {
        var layouts = ConfigManager.GetCardArrayConfig();
        if (wins + skippedDeals >= layouts.Count || gameCtrl.AbTestCtrl.GetCardArrayLogicGroup() != (int)ABLogicValue_CardArray.UseCardArray)
            return null;
        // The index starts at 0, so 3 wins and 1 skipped deal take the fifth layout.
        var cards = layouts[wins + skippedDeals].CardData;
        if (cards.Count == PokerConst.POKER_COUNT) return [.. cards];
        Debugger.LogDError($"CardArrayConfig size is: {cards.Count} != {PokerConst.POKER_COUNT} level: {wins} ");
        return null;
    }

    /// <summary>Returns the seed of a deal of this difficulty that hasn't been played recently.</summary>
    int GetSeedByHardLevel(SolitaireHardLevel hardLevel, bool isDraw3)
    {
        var random = World.Current.Random;
        // Needs no pool, which also ends the recursion from the fallback at the bottom.
        if (hardLevel == SolitaireHardLevel.Random) return random.Next(SolitaireConst.MaxSeedRandom);
        var level = HardLevelConfigMgr.Instance.GetHardLevelConfigData(hardLevel);
        var pool = (isDraw3 ? level?.seedsDraw3 : level?.seedsDraw1) ?? [];
        var used = saveData.GetUsedSeeds(hardLevel, isDraw3);
        // If the pool is larger than the used list, at least one seed is left: 100 different seeds
        // minus 30 used leave 70 or more. Otherwise the whole pool is open again and repeats are
        // allowed.
        var available = pool.Count > used.Count ? [.. pool.Except(used)] : pool;
        if (available.Count > 0) return random.Pick(available);
        Debugger.LogDError($"The difficulty {hardLevel} has no deals; a random one comes in their place.");
        return GetSeedByHardLevel(SolitaireHardLevel.Random, isDraw3);
    }

    /// <summary>Returns the seed that a designer has set, or the next one of a list of seeds; 0 = none.</summary>
    int GetNextForcedSeed()
    {
        if (BackDoorCtrl.Instance.GetForceSeed() is > 0 and var forced) return forced;
        var one = SolitaireArtConfigMgr.GetValueByKey<string>(SolitaireArtConfigEnum.Design_DebugForceSeed);
        if (one != "")
        {
            // Text that isn't a whole number above 0 forces nothing, and the list of seeds isn't
            // tried either.
            if (!int.TryParse(one, NumberStyles.Integer, CultureInfo.InvariantCulture, out var seed) || seed < 1) return 0;
            Debugger.LogDWarning("use force seed in artconfig");
            return seed;
        }
        if (SolitaireArtConfigMgr.GetValueByKey<string>(SolitaireArtConfigEnum.Design_DebugForceSeedList) == "") return 0;
        var seeds = SolitaireArtConfigMgr.GetValueListByKey<int>(SolitaireArtConfigEnum.Design_DebugForceSeedList);
        if (seeds.Count < 2) return 0;
        // Wraps around: three seeds give the indexes 0, 1, 2, 0.
        var index = debugForceSeedIndex++ % seeds.Count;
        return seeds[index];
    }
}
