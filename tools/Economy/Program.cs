using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Tools;

// Shows what a player earns and can buy, day by day, with the tables as they stand.
// Economy [WINS_A_DAY] [DAYS]

var wins = args.Length > 0 ? int.Parse(args[0], CultureInfo.InvariantCulture) : 5;
var days = args.Length > 1 ? int.Parse(args[1], CultureInfo.InvariantCulture) : 90;
var folder = Directory.CreateTempSubdirectory("coralby-economy-").FullName;
using var world = new World(new() { DataFolder = folder, Seed = 1 });
using var here = world.Enter();
ConfigManager.LoadAllConfig();
var root = new GameCtrl();
root.Init();
root.InitNecessaryData();
var player = new Player(ConfigTables.Shipped, root, wins);

Console.WriteLine($"A player who wins {wins} deals a day and watches no videos.");
Console.WriteLine(" day level  coins+ diamonds+   coins diamonds   fish kinds tanks tour  new that day");
var dull = new List<int>();
var sources = new SortedDictionary<string, int>();
for (var day = 1; day <= days; day++)
{
    var report = player.LiveOneDay();
    foreach (var (source, coins) in report.Coins) sources[source] = sources.GetValueOrDefault(source) + coins;
    if (report.News.Count == 0) dull.Add(day);
    if (day is 1 or 2 or 3 or 7 or 14 || day % 30 == 0 || day == days)
        Console.WriteLine($"{day,4} {player.Level,5} {report.Coins.Values.Sum(),7} {report.Diamonds,9} {player.Coins,7} {player.Diamonds,8} {player.FishCount,6} {player.Kinds,5} {player.Tanks,5} {player.TourGoals,4}  {string.Join(", ", report.News)}");
}
Console.WriteLine($"Days that brought nothing new: {dull.Count} ({string.Join(", ", dull)})");
Console.WriteLine("Coins earned by source: "
    + string.Join(", ", sources.OrderByDescending(source => source.Value).Select(source => $"{source.Key} {source.Value}")));
Directory.Delete(folder, recursive: true);
