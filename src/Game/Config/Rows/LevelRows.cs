namespace Coralby.Game.Config;

/// <summary>A difficulty and the pass rates that belong to it.</summary>
public sealed record HardLevelConfig(
    int Id, IntRange SeedsForDraw1, IntRange SeedsForDraw3, int NoRepeatCountDraw1, int NoRepeatCountDraw3);

/// <summary>Seeds chosen by hand for a difficulty.</summary>
public sealed record HardLevelSeedConfig(int Id, IReadOnlyList<int> SeedsForDraw1, IReadOnlyList<int> SeedsForDraw3);

/// <summary>A deal and its pass rate: the number of wins in 100 plays.</summary>
public sealed record SeedConfig(int Id, int IsDraw3, int PassRate);

/// <summary>The difficulty of a main level. Draw1 is the seed of its deal in draw one; 0 or 1 = any deal of that difficulty. Draw3 isn't used.</summary>
public sealed record MainLevelConfig(int Id, int Difficulty, int Draw1, int Draw3);

/// <summary>A deal laid out card by card.</summary>
public sealed record CardArrayConfig(int Id, IReadOnlyList<string> CardData);

/// <summary>The deals of a calendar day; the id is month x 100 + day.</summary>
public sealed record DailyChallengeLevelConfig(int Id, int Seed1, int Seed2, int Seed3, int Seed3ForDraw3);

/// <summary>A level of the bet map.</summary>
public sealed record BetLevelConfig(int Id, int Difficulty, int Draw1, int Draw3);
