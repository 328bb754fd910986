using System.Globalization;
using Coralby.Soak;

// soak windows [seeds] [inputs]: a monkey plays with sample windows
// soak table [seeds] [inputs]: a monkey plays cards
// soak game [seeds] [inputs]: a monkey plays with the whole game
// soak night [seeds] [minutes]: the same for many days, with a player who wins deals
// soak kills [seeds] [kills]: the power fails at any moment of the whole game
// soak damage [seeds] [changes]: the disk changes bits and numbers in saved files
// soak deals [deals]: whole deals with taps and drags, every second with three cards
// soak figures: what opening a window costs
// soak breaks [days] [deals a day]: what holds a player up between two deals
if (args.FirstOrDefault() == "figures")
{
    WindowFigures.Print();
    return 0;
}
if (args.FirstOrDefault() == "breaks")
{
    PrintBreaks(Number(1, 10), Number(2, 10));
    return 0;
}
(Action<int, int>? soak, var amount, var unit) = args.FirstOrDefault() switch
{
    "windows" => (WindowMonkey.Play, 20_000, "inputs"),
    "table" => (TableMonkey.Play, 20_000, "inputs"),
    "game" => (GameMonkey.Play, 20_000, "inputs"),
    "night" => (NightMonkey.Play, 60, "minutes"),
    "kills" => (KillMonkey.Play, 100, "kills"),
    "damage" => (DamageMonkey.Play, 600, "changes"),
    "deals" => (static (seed, _) => DealPlayer.PlayWholeDeal(seed * 1000, isDraw3: seed % 2 == 0), 1, "deal"),
    _ => default((Action<int, int>?, int, string)),
};
if (soak == null)
{
    Console.Error.WriteLine("usage: soak windows|table|game|deals [seeds] [inputs] | soak night [seeds] [minutes] | soak kills [seeds] [kills] | soak damage [seeds] [changes] | soak figures | soak breaks [days] [deals a day]");
    return 2;
}
var seeds = Number(1, 5);
amount = Number(2, amount);
var failed = 0;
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
if (args[0] == "night") NightMonkey.OpenUnseen();
return failed == 0 ? 0 : 1;

int Number(int index, int otherwise) => args.Length > index ? int.Parse(args[index], CultureInfo.InvariantCulture) : otherwise;

static void PrintBreaks(int days, int deals)
{
    foreach (var hears in new[] { false, true })
    {
        Console.WriteLine(hears ? "\nHears all news out, closing each window at once" : "Taps on Play from the first moment");
        Console.WriteLine("day  deal    time  opened by itself");
        using var player = new HeldUp(hears);
        var breaks = new List<HeldUp.Break>();
        foreach (var one in player.Play(days, deals))
        {
            breaks.Add(one);
            Console.WriteLine(one);
        }
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{breaks.Count} breaks: {breaks.Average(static one => one.Seconds):0.0} s, longest {breaks.Max(static one => one.Seconds):0.0} s; more than two windows after {breaks.Count(static one => one.Opened.Length > 2)}, at most {breaks.Max(static one => one.Opened.Length)}"));
    }
}
