using System.Globalization;
using Coralby.Soak;

// soak windows [seeds] [inputs]: random input on sample windows
// soak table [seeds] [inputs]: random input on the card table
// soak game [seeds] [inputs]: random input on the whole game
// soak night [seeds] [minutes]: like "game", but for many days, with a player who wins deals
// soak kills [seeds] [kills]: power failures at any moment of the whole game
// soak damage [seeds] [changes]: changed bits and numbers in saved files
// soak deals [deals]: whole deals with taps and drags, every second with three cards
// soak figures: what opening a window costs
// soak breaks [days] [deals a day]: what holds players up between two deals, and what they meet and earn, for those who tap on Play sooner or later
// soak heard [days]: which level the home screen announces, and how many runs of each event while these go on
if (args.FirstOrDefault() == "figures")
{
    WindowFigures.Print();
    return 0;
}
if (args.FirstOrDefault() == "breaks")
{
    HastyPlayers.Print(Number(1, 14), Number(2, 10));
    return 0;
}
if (args.FirstOrDefault() == "heard")
{
    HastyPlayers.PrintHeard(Number(1, 60));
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
    Console.Error.WriteLine("usage: soak windows|table|game|deals [seeds] [inputs] | soak night [seeds] [minutes] | soak kills [seeds] [kills] | soak damage [seeds] [changes] | soak figures | soak breaks [days] [deals a day] | soak heard [days]");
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
