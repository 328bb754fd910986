using Coralby.Game.Config;
using Coralby.Game.Solitaire;

namespace Coralby.SeedGrader;

/// <summary>Chooses the deals that ship and writes their tables. No deal is chosen twice.</summary>
public sealed class SeedTableWriter(IReadOnlyList<SeedGrade> grades)
{
    /// <summary>
    /// A difficulty: its pass rates in both draw modes, its number of deals, and how many of them are played before one may be repeated.
    /// </summary>
    sealed record DifficultyBand(SolitaireHardLevel Difficulty, IntRange Draw1, IntRange Draw3, int Count, int MinDealsBeforeRepeat)
    {
        public bool Contains(SeedGrade grade)
        {
            var (low, high) = grade.IsDraw3 ? Draw3 : Draw1;
            return grade.PassRate >= low && grade.PassRate <= high;
        }

        public HardLevelConfig ConfigRow => new((int)Difficulty, Draw1, Draw3, MinDealsBeforeRepeat, MinDealsBeforeRepeat);
    }

    static readonly DifficultyBand[] difficultyBands =
    [
        new(SolitaireHardLevel.FirstLevel, new(100, 100), new(96, 100), Count: 20, MinDealsBeforeRepeat: 12),
        new(SolitaireHardLevel.Easy, new(80, 99), new(70, 95), Count: 250, MinDealsBeforeRepeat: 150),
        new(SolitaireHardLevel.Medium, new(55, 79), new(40, 69), Count: 250, MinDealsBeforeRepeat: 150),
        new(SolitaireHardLevel.Hard, new(35, 54), new(25, 39), Count: 100, MinDealsBeforeRepeat: 60),
        new(SolitaireHardLevel.Expert, new(20, 34), new(12, 24), Count: 100, MinDealsBeforeRepeat: 60),
        new(SolitaireHardLevel.Master, new(8, 19), new(5, 11), Count: 100, MinDealsBeforeRepeat: 60),
    ];

    // The game doesn't choose deals of these two difficulties by pass rate: the first has a table of its own, and the second takes any seed. So
    // their pass rates match no deal in the table.
    static readonly DifficultyBand sureWinBand = new(SolitaireHardLevel.OldSolitaireAllWin, new(101, 101), new(101, 101), Count: 60,
        MinDealsBeforeRepeat: 40);
    static readonly DifficultyBand randomDealsBand = new(SolitaireHardLevel.Random, new(0, 0), new(0, 0), Count: 0, MinDealsBeforeRepeat: 0);

    // The difficulties of the main levels, ten per line. Each line is a little harder than the one before. It begins with an easy
    // deal and ends with its hardest.
    static readonly string[] levelDifficultyCodes =
    [
        "1222222223", "2222322223", "2223222323", "2232232323", "2232323233",
        "2332323233", "2332332333", "2332332334", "2332333334", "2333332434",
        "2333333434", "2334333434", "2343343434", "2343434344", "2343443435",
        "2443443435", "2443444435", "2453444435", "2453445435", "2453445436",
    ];

    readonly HashSet<int> usedSeeds = [];
    readonly List<SeedGrade> chosenGrades = [];

    /// <summary>Writes the tables, or throws and writes none when a deal is missing or can't be won.</summary>
    public void Write(string tablesFolder)
    {
        // Easy deals are rare in draw three, so it chooses first.
        var draw3 = new ChosenDeals(this, isDraw3: true, dealsPerDay: 1);
        var draw1 = new ChosenDeals(this, isDraw3: false, dealsPerDay: 2);
        Parallel.ForEach(chosenGrades, grade =>
        {
            if (!DealSolver.CanWin(grade.Seed, grade.IsDraw3))
                throw new InvalidOperationException($"Seed {grade.Seed} was graded as won, but the rules engine can't win it.");
        });

        ConfigTableFile.Write(tablesFolder, [.. difficultyBands.Append(sureWinBand).Append(randomDealsBand).Select(band => band.ConfigRow)]);
        ConfigTableFile.Write<HardLevelSeedConfig>(tablesFolder, [new((int)sureWinBand.Difficulty, draw1.SureWinSeeds, draw3.SureWinSeeds)]);
        ConfigTableFile.Write(tablesFolder, [.. draw1.DealPool.Concat(draw3.DealPool).Select(grade =>
            new SeedConfig(grade.Seed, grade.IsDraw3 ? 1 : 0, grade.PassRate))]);
        ConfigTableFile.Write(tablesFolder, [.. LevelDifficulties.Select((difficulty, i) =>
            new MainLevelConfig(i + 1, (int)difficulty, draw1.LevelSeeds[i], draw3.LevelSeeds[i]))]);
        ConfigTableFile.Write(tablesFolder, [.. Days.Select((day, i) =>
            new DailyChallengeLevelConfig(day, draw1.Days[i * 2], draw1.Days[i * 2 + 1], 0, draw3.Days[i]))]);
    }

    static IEnumerable<SolitaireHardLevel> LevelDifficulties =>
        levelDifficultyCodes.SelectMany(line => line).Select(code => (SolitaireHardLevel)(code - '0'));

    // Every day that a year can have, as month * 100 + day.
    static IEnumerable<int> Days =>
        from month in Enumerable.Range(1, 12)
        from day in Enumerable.Range(1, DateTime.DaysInMonth(2024, month))
        select month * 100 + day;

    /// <summary>The deals of one draw mode.</summary>
    sealed class ChosenDeals
    {
        public List<SeedGrade> DealPool { get; } = [];
        public List<int> SureWinSeeds { get; }
        public List<int> LevelSeeds { get; }
        public List<int> Days { get; }

        public ChosenDeals(SeedTableWriter writer, bool isDraw3, int dealsPerDay)
        {
            var ofLevels = difficultyBands.ToDictionary(band => band.Difficulty, band =>
            {
                var count = SeedTableWriter.LevelDifficulties.Count(difficulty => difficulty == band.Difficulty);
                return new Queue<SeedGrade>(writer.ChooseDeals(band, isDraw3, count).OrderByDescending(grade => grade.PassRate));
            });
            LevelSeeds = [.. SeedTableWriter.LevelDifficulties.Select(difficulty => ofLevels[difficulty].Dequeue().Seed)];
            foreach (var band in difficultyBands) DealPool.AddRange(writer.ChooseDeals(band, isDraw3, band.Count));
            SureWinSeeds = GetSeeds(writer.ChooseDeals(difficultyBands[0], isDraw3, sureWinBand.Count));
            Days = GetSeeds(writer.ChooseDeals(difficultyBands[2], isDraw3, SeedTableWriter.Days.Count() * dealsPerDay));
        }

        static List<int> GetSeeds(List<SeedGrade> grades) => grades.ConvertAll(grade => grade.Seed);
    }

    List<SeedGrade> ChooseDeals(DifficultyBand band, bool isDraw3, int count)
    {
        var fitting = grades.Where(grade => grade.IsDraw3 == isDraw3 && band.Contains(grade) && !usedSeeds.Contains(grade.Seed));
        // A first deal should also be a short one.
        if (band.Difficulty == SolitaireHardLevel.FirstLevel) fitting = fitting.Where(grade => grade.Steps > 0).OrderBy(grade => grade.Steps);
        var result = fitting.Take(count).ToList();
        if (result.Count < count)
            throw new InvalidOperationException($"{band.Difficulty}, draw {(isDraw3 ? 3 : 1)}: {count} deals are needed, but only {result.Count} are left. Grade more seeds.");
        usedSeeds.UnionWith(result.Select(grade => grade.Seed));
        chosenGrades.AddRange(result);
        return result;
    }
}
