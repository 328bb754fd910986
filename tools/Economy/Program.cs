/*
 * Simulates days of play and prints them, for three kinds of player or for one given by the
 * arguments. Each Player returns a history that prints itself, and then tells where its coins came
 * from.
 */
using System.Globalization;
using Coralby.Economy;

const string Help = """
    Simulates players with the game's current tables, and prints what they have day by day.

      Economy [DAYS] [all]               three players for 90 days or DAYS; "all" prints every day, not only some
      Economy DAYS DEALS VIDEOS [all]    one player who wins DEALS and watches up to VIDEOS a day
    """;

if (args.Any(static arg => arg != "all" && !int.TryParse(arg, CultureInfo.InvariantCulture, out _)))
{
    Console.Error.WriteLine(Help);
    return 2;
}
var numbers = args.Where(static arg => arg != "all").Select(static arg => int.Parse(arg, CultureInfo.InvariantCulture)).ToArray();
// Exactly three numbers replace the standard players: 30 4 2 plays 30 days with 4 deals and 2
// videos.
var days = numbers.Length > 0 ? numbers[0] : 90;
(int DealsPerDay, int VideosPerDay)[] players = numbers is [_, var ownDeals, var ownVideos] ? [(ownDeals, ownVideos)] : [(2, 1), (10, 3), (30, 5)];
foreach (var (deals, videos) in players)
{
    using var player = new Player(deals, videos);
    Console.WriteLine($"\n{deals} won deals a day, up to {videos} videos");
    // Without "all", this shows days 1 to 3, 5, 7 and then each tenth day.
    player.SimulateDays(days).Print(Console.Out, day => args.Contains("all") || day.Number is < 4 or 5 or 7 || day.Number % 10 == 0);
    var sources = player.CoinsBySource.OrderByDescending(static source => source.Value).Select(static source => $"{source.Key} {source.Value}");
    Console.WriteLine($"Coins came from: {string.Join(", ", sources)}");
}
return 0;
