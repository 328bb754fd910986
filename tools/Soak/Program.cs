/*
 * Picks a soak test or a report by the first argument and runs it. The three report commands print
 * their figures and leave with 0 before the table of tests is reached. A test runs once per seed,
 * up to four seeds at a time, and a seed fails by throwing. The exit code is 0 when all seeds
 * pass, 1 when at least one fails and 2 when the command is missing or unknown.
 */
using System.Globalization;
using Coralby.Soak;

const string Help = """
    Plays the game for a long time without a window, and looks for errors. SEEDS is the number of different plays (5).

      Soak windows [SEEDS] [INPUTS]    random input on windows with sample data
      Soak table [SEEDS] [INPUTS]      random input on the card table
      Soak game [SEEDS] [INPUTS]       random input on the whole game
      Soak night [SEEDS] [MINUTES]     the same over many days, with a player who wins deals
      Soak kills [SEEDS] [KILLS]       power failures at random moments
      Soak damage [SEEDS] [CHANGES]    changed bits and numbers in saved files
      Soak deals [DEALS]               whole deals with taps and drags

    These print figures instead:
      Soak figures                     what opening a window costs
      Soak breaks [DAYS] [DEALS]       what players meet and earn between deals, depending on how soon they tap Play
      Soak heard [DAYS]                how many events, levels and prizes the home screen announces in time
    """;

if (args.FirstOrDefault() == "figures")
{
    WindowBenchmark.Print();
    return 0;
}
if (args.FirstOrDefault() == "breaks")
{
    PlayerPaceComparison.Print(ParseNumber(1, 14), ParseNumber(2, 10));
    return 0;
}
if (args.FirstOrDefault() == "heard")
{
    PlayerPaceComparison.PrintAnnouncements(ParseNumber(1, 60));
    return 0;
}
(Action<int, int>? soak, var amount, var unit) = args.FirstOrDefault() switch
{
    "windows" => (WindowMonkeyTest.Play, 20_000, "inputs"),
    "table" => (CardTableMonkeyTest.Play, 20_000, "inputs"),
    "game" => (GameMonkeyTest.Play, 20_000, "inputs"),
    "night" => (ManyDaysMonkeyTest.Play, 60, "minutes"),
    "kills" => (PowerFailureTest.Play, 100, "kills"),
    "damage" => (SaveCorruptionTest.Play, 600, "changes"),
    "deals" => (static (seed, _) => AutomaticDealPlayer.PlayWholeDeal(seed * 1000, isDraw3: seed % 2 == 0), 1, "deal"),
    _ => default((Action<int, int>?, int, string)),
};
if (soak == null)
{
    Console.Error.WriteLine(Help);
    return 2;
}
var seeds = ParseNumber(1, 5);
// For "deals" this changes only the printed amount, since that test ignores its second parameter.
amount = ParseNumber(2, amount);
var failed = 0;
// The upper bound is exclusive, so 5 seeds run as 1 to 5. Errors are caught per seed, so that one
// failure doesn't stop the others.
Parallel.For(1, seeds + 1, new() { MaxDegreeOfParallelism = 4 }, seed =>
{
    try
    {
        soak(seed, amount);
        Console.WriteLine($"seed {seed}: {amount} {unit}, all well");
    }
    catch (Exception error)
    {
        Interlocked.Increment(ref failed);
        Console.WriteLine(error.Message);
    }
});
// Runs once, after all seeds have ended. An error here isn't caught and ends the program.
if (args[0] == "night") ManyDaysMonkeyTest.OpenUnseenWindows();
return failed == 0 ? 0 : 1;

int ParseNumber(int index, int defaultValue) => args.Length > index ? int.Parse(args[index], CultureInfo.InvariantCulture) : defaultValue;
