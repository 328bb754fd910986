using System.Globalization;
using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Player;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Tools;

/// <summary>What one day brought.</summary>
sealed class Day
{
    public readonly Dictionary<string, int> Coins = [];
    public readonly List<string> News = [];
    public int Diamonds;

    public void Earn(string source, double coins) => Coins[source] = Coins.GetValueOrDefault(source) + (int)coins;
}

/// <summary>
/// An average player: chance counts with its mean. He buys what is new to him, saves for it when it is near,
/// and spends the rest on more fish of the kinds that he knows. Fish, tanks and tour are the game's own.
/// </summary>
sealed class Player(ConfigTables tables, GameCtrl root, int winsADay)
{
    const int CoinId = 20001;
    const int ShellId = 20004;

    // Coins that a player keeps for a helping hand in the next deals.
    const int Reserve = 200;

    // He saves for something new that he can have in so many days.
    const int Patience = 3;

    readonly Dictionary<string, string> settings = tables.Rows<FeatureConfig>().ToDictionary(row => row.Key, row => row.Value);
    readonly HashSet<int> flights = [], owned = [];
    int day, wins, exp, wheelTurns, clashRound, nextClash, rewardDays, savedFish, scissors, cosmetics;
    double coins, diamonds, missionItems, piggy;

    public int Level { get; private set; } = 1;
    public int FishCount => Sea.GetHistoryMaxFishCount();
    public int TourGoals { get; private set; }
    public int Coins => (int)coins;
    public int Diamonds => (int)diamonds;
    public int Kinds => owned.Count;
    public int Tanks => OpenTanks.Count();

    AquariumController Sea => root.AquariumController;

    IEnumerable<int> OpenTanks => Sea.GetAquariumDatas().SelectMany(static row => row)
        .Where(static tank => tank.state is AquariumState.eUnlocked or AquariumState.eCurrentSelected).Select(static tank => tank.config!.ID);

    public Day LiveOneDay()
    {
        var report = new Day();
        if (day++ == 0) (coins, diamonds) = (Int(CommonConst_InitCoin), Int(CommonConst_InitDiamond));
        for (var deal = 0; deal < winsADay; deal++) Win(report);
        ComeBack(report);
        Events(report);
        coins += report.Coins.Values.Sum();
        diamonds += report.Diamonds;
        Spend(report);
        return report;
    }

    void Win(Day report)
    {
        wins++;
        report.Earn("deals", Int(CommonLevel_RewardGold));
        if (wins > Int(DiamondFish_EnableLevel)) report.Diamonds += Int(CommonLevel_RewardDiamond);
        if (wins >= Int(Piggy_EnableLevel)) piggy += Int(Piggy_SavedCoins);
        if (wins >= Int(FishClash_EnableLevel)) Clash(report);

        exp += Int(CommonLevel_RewardExp);
        var levels = tables.Rows<PlayerLevelConfig>();
        while (exp >= levels[Math.Min(Level, levels.Count - 1)].ExpCost)
        {
            exp -= levels[Math.Min(Level, levels.Count - 1)].ExpCost;
            Level++;
            if (tables.Rows<PlayerLevelRewardConfig>().FirstOrDefault(row => row.LevelCost == Level) is { } reward)
            {
                Sea.UnlockAFish(reward.FishReward);
                report.News.Add($"fish {reward.FishReward} in the shop");
                report.Earn("new fish", tables.Rows<FishConfig>().First(fish => fish.ID == reward.FishReward).UnlockCoinReward);
            }
            else if (Level > tables.Rows<PlayerLevelRewardConfig>()[^1].LevelCost) report.Earn("levels", Int(PlayerLevelReward_GoldCount));
        }
    }

    void Clash(Day report)
    {
        var rounds = tables.Rows<FishClashConfig>();
        var waits = Ints(FishClash_DealInter);
        if (clashRound >= rounds.Count || wins < nextClash) return;
        nextClash = wins + waits[Math.Min(clashRound, waits.Length - 1)];
        report.Earn("fish clash", rounds[clashRound++].reward);
        report.News.Add($"fish clash {clashRound}");
    }

    /// <summary>The day's gifts: reward, wheel, submarine.</summary>
    void ComeBack(Day report)
    {
        if (wins >= Int(DailyReward_EnableLevel))
        {
            var rows = tables.Rows<DailyRewardConfig>();
            var row = rows[rewardDays < rows.Count ? rewardDays : 7 + (rewardDays - 7) % (rows.Count - 7)];
            rewardDays++;
            report.Earn("daily reward", row.Coins);
            report.Diamonds += row.Diamond;
            if (row.FishID > 0) GetFish(row.FishID, report);
        }
        if (wins >= Int(LuckyWheel_EnableLevel))
            for (var turn = 0; turn < Int(LuckyWheel_DailyTimes); turn++)
            {
                var order = Ints(LuckyWheel_RewardOrder);
                var field = tables.Rows<LuckyWheelConfig>()[order[wheelTurns++ % order.Length] - 1];
                Get(report, "wheel", field.Reward_ItemID, field.Reward_ItemNum);
            }
        if (Level >= Int(Submarine_EnableLevel)) report.Earn("submarine", Int(Submarine_GoldReward));
    }

    void Events(Day report)
    {
        if (wins >= Int(CollectMission_EnableLevel)) CollectMission(report);
        if (piggy > 0 && day % 3 == 0)
        {
            report.Earn("piggy bank", Math.Min(piggy, Int(Piggy_MaxCoins)));
            piggy = 0;
        }
        if (wins >= Int(StarRank_EnableLevel) && day % 2 == 0) report.Earn("tournament", Lists(StarRank_ReawrdList)[3][2]);
        if (wins >= Int(WeeklyChallenge_UnlockLevel) && day % 7 == 0)
        {
            report.Earn("weekly challenge", Int(WeeklyChallenge_SmallRewardGoldCount));
            GetFish(Ints(WeeklyChallenge_FinalRewardFishIds)[day / 7 % Ints(WeeklyChallenge_FinalRewardFishIds).Length], report);
        }
        if (wins >= Int(MiniGameSaveFish_EnableLevel)) SaveFish(report);
        if (wins >= Int(MiniGamePuzzle_EnableLevel)) Rotation(report);
        if (wins >= Int(MiniGameOceanPass_EnableLevel) && day % 9 == 0) OceanPass(report);
    }

    void CollectMission(Day report)
    {
        var mission = tables.Rows<CollectMissionConfig>()[day % 2];
        missionItems = winsADay * mission.CountInLevelInfo.Average() + day % 5 - 2;
        var rewards = mission.SegmentRewardInfo.Split(',');
        for (var goal = 0; goal < rewards.Length && missionItems >= mission.SegmentCostInfo[goal]; goal++)
        {
            missionItems -= mission.SegmentCostInfo[goal];
            foreach (var reward in rewards[goal].Split('|').Select(text => text.Split('-')))
            {
                var id = int.Parse(reward[0], CultureInfo.InvariantCulture);
                if (id / 1000 is 11 or 12)
                {
                    if (cosmetics >= tables.Rows<CardBackSourceConfig>().Count + tables.Rows<CardDeckConfig>().Count - 2) continue;
                    cosmetics++;
                    report.News.Add("a card back or deck");
                }
                else Get(report, "collect mission", id, int.Parse(reward[1], CultureInfo.InvariantCulture));
            }
        }
    }

    void SaveFish(Day report)
    {
        var costs = Ints(MiniGameSaveFish_ScissorCosts);
        scissors += winsADay;
        if (savedFish >= costs.Length || scissors < costs[savedFish]) return;
        scissors = 0;
        GetFish(Ints(MiniGameSaveFish_RewardFishIds)[savedFish++], report);
    }

    /// <summary>Puzzle, dice and bingo take turns: 8, 3 and 3 days.</summary>
    void Rotation(Day report)
    {
        var cycle = day / 14;
        switch (day % 14)
        {
            case 8:
                var puzzle = tables.Rows<MiniGamePuzzleConfig>()[0];
                Get(report, "puzzle", puzzle.Reward1);
                Get(report, "puzzle", puzzle.Reward2);
                GetFish(puzzle.FishRewardId, report);
                break;
            case 11:
                var board = tables.Rows<MiniGameDiceConfig>()[cycle % tables.Rows<MiniGameDiceConfig>().Count];
                for (var i = 0; i < board.FinalRewardId1.Count; i++) Get(report, "dice", board.FinalRewardId1[i], board.FinalRewardNum1[i]);
                for (var i = 0; i < board.FinalRewardId2.Count; i++) Get(report, "dice", board.FinalRewardId2[i], board.FinalRewardNum2[i]);
                GetFish(board.FinalRewardId3, report);
                break;
            case 0:
                var cards = tables.Rows<MiniGameBingoConfig>();
                foreach (var card in cards.Skip(cycle * 4 % cards.Count).Take(4))
                {
                    report.Earn("bingo", card.CoinNum * card.CoinIndex.Count);
                    if (card.RewardId1 / 1000 == 40) GetFish(card.RewardId1, report);
                    else Get(report, "bingo", card.RewardId1, card.RewardNum1);
                }
                break;
        }
    }

    void OceanPass(Day report)
    {
        var passes = tables.Rows<MiniGameOceanPassConfig>();
        var pass = passes[day / 9 % passes.Count];
        foreach (var step in tables.Rows<MiniGameOceanPassRewardConfig>().Where(step => pass.RewardIds.Contains(step.Id)))
            Get(report, "ocean pass", step.FreeRewardId, step.FreeRewardNum);
    }

    void Spend(Day report)
    {
        coins -= Math.Min(coins, winsADay / 3 * Int(MagicStick_Cost));
        var income = report.Coins.Values.Sum();
        while (true)
        {
            var fish = Cheapest(1, isNew: true);
            var flight = tables.Rows<WinAniPathConfig>().Where(row => row.Cost > 0 && !flights.Contains(row.Id)).MinBy(row => row.Cost);
            var price = Math.Min(fish == null ? int.MaxValue : PriceOf(fish), flight?.Cost ?? int.MaxValue);
            if (price > coins - Reserve)
            {
                // Small fish are bought on the way all the same.
                var spare = price <= coins - Reserve + Patience * income ? (coins - Reserve) / 4 : coins - Reserve;
                if (Cheapest(1, isNew: false) is not { } more || PriceOf(more) > spare) break;
                Buy(more, ref coins, report);
            }
            else if (fish != null && PriceOf(fish) == price) Buy(fish, ref coins, report);
            else
            {
                coins -= price;
                flights.Add(flight!.Id);
                report.News.Add($"win animation {flight.Id}");
            }
        }
        while (wins >= Int(DiamondFish_EnableLevel) && (Cheapest(2, isNew: true) ?? Cheapest(2, isNew: false)) is { } fish && diamonds >= PriceOf(fish))
            Buy(fish, ref diamonds, report);
    }

    /// <summary>The cheapest fish that he lacks, or of those that he has while there is room for it somewhere.</summary>
    FishConfig? Cheapest(int type, bool isNew) => Sea.GetFishDatas()
        .Where(fish => fish.config.FishType == type && fish.config.Order > 0 && fish.state == FishState.eUnlocked && owned.Contains(fish.config.ID) != isNew
            && Sea.GetBoughtFromShopNum(fish.config.ID) < fish.config.MaxNum && RoomFor(fish.config.ID) > 0)
        .Select(static fish => fish.config).MinBy(PriceOf);

    int RoomFor(int fish) => OpenTanks.FirstOrDefault(tank => Sea.CanAddFishInAquarium(fish, tank));

    int PriceOf(FishConfig fish) => Sea.GetCurrentBoughtPrice(fish.ID);

    void Buy(FishConfig fish, ref double purse, Day report)
    {
        purse -= PriceOf(fish);
        GetFish(fish.ID, report, fish.FishType == 1 ? FishGotSourceType.from_fishshop : FishGotSourceType.from_fishshop_unique);
    }

    void GetFish(int id, Day report, FishGotSourceType source = FishGotSourceType.from_dailyreward)
    {
        var tank = RoomFor(id) is > 0 and var free ? free : Sea.CurrentAquariumID;
        Sea.GetNewFish(id, source, tank);
        Sea.CleanFishCache(tank, -1);
        if (owned.Add(id)) report.News.Add($"fish {id}");
        root.OceanTourCtrl.OnBuyNewFish();
        foreach (var goal in root.OceanTourCtrl.GetStateDataList().Where(root.OceanTourCtrl.Claim).ToList())
        {
            TourGoals++;
            report.News.Add(goal.aquariumConfig != null ? $"tank {goal.aquariumConfig.ID}" : $"decoration {goal.config!.RewardID}");
            if (goal.aquariumConfig != null) Sea.OnAquarStressOver(goal.aquariumConfig.ID);
        }
    }

    void Get(Day report, string source, string rewards)
    {
        foreach (var reward in rewards.Split('|').Select(text => text.Split('-')))
            Get(report, source, int.Parse(reward[0], CultureInfo.InvariantCulture), int.Parse(reward[1], CultureInfo.InvariantCulture));
    }

    static void Get(Day report, string source, int id, int count)
    {
        if (id == CoinId) report.Earn(source, count);
        else if (id == ShellId) report.Diamonds += count;
    }

    int Int(FeatureConfigEnum key) => int.Parse(settings[key.ToString()], CultureInfo.InvariantCulture);

    int[] Ints(FeatureConfigEnum key) => Ints(settings[key.ToString()]);

    int[][] Lists(FeatureConfigEnum key) => Array.ConvertAll(settings[key.ToString()].Split(';'), Ints);

    static int[] Ints(string text) => Array.ConvertAll(text.Split(','), part => int.Parse(part, CultureInfo.InvariantCulture));
}
