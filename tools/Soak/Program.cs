using System.Globalization;
using Coralby.Soak;

// soak windows [seeds] [inputs]: a monkey plays with sample windows
// soak table [seeds] [inputs]: a monkey plays cards
// soak game [seeds] [inputs]: a monkey plays with the whole game
// soak deals [deals]: whole deals with taps and drags, every second with three cards
// soak figures: what opening a window costs
if (args.FirstOrDefault() == "figures")
{
    WindowFigures.Print();
    return 0;
}
Action<int, int>? soak = args.FirstOrDefault() switch
{
    "windows" => WindowMonkey.Play,
    "table" => TableMonkey.Play,
    "game" => GameMonkey.Play,
    "deals" => static (seed, _) => DealPlayer.PlayWholeDeal(seed * 1000, isDraw3: seed % 2 == 0),
    _ => null,
};
if (soak == null)
{
    Console.Error.WriteLine("usage: soak windows|table|game|deals [seeds] [inputs] | soak figures");
    return 2;
}
var seeds = args.Length > 1 ? int.Parse(args[1], CultureInfo.InvariantCulture) : 5;
var inputs = args.Length > 2 ? int.Parse(args[2], CultureInfo.InvariantCulture) : 20_000;
var failed = 0;
Parallel.For(1, seeds + 1, new() { MaxDegreeOfParallelism = 4 }, seed =>
{
    try
    {
        soak(seed, inputs);
        Console.WriteLine($"seed {seed}: {inputs} inputs, all well");
    }
    catch (Exception error)
    {
        Interlocked.Increment(ref failed);
        Console.WriteLine(error.Message);
    }
});
return failed == 0 ? 0 : 1;
