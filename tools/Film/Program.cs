using System.Globalization;
using Coralby.Film;
using Coralby.Game;

// film NAME [step ...] [option ...]: plays without a window and writes a contact sheet of the frames.
// NAME is a journey or any window that --preview knows. The steps are filmed: a number waits for that many seconds, a path
// ("NavigationUI/Play") is tapped, and "Self>Column1/Enemy2" drags from the middle of one node to that of another.
// --from S       leaves out the first seconds
// --every S      seconds between two pictures; the default is 0.1
// --size PART    scale of the pictures; the default is 0.3
// --columns N    the default is 10
// --window WxH   the default is 750x1334
// --out FILE     the default is NAME.jpg in the folder "films"
const int FramesASecond = 60;
SparePreviews.Show();
if (args is not [var name, .. var rest] || !Journeys.All.ContainsKey(name) && !Previews.Has(name))
{
    Console.Error.WriteLine($"usage: film NAME [step ...]; NAME is one of {string.Join(", ", Journeys.All.Keys)}, or a preview, as --preview shows them");
    return 2;
}
var options = new Dictionary<string, string> { ["--from"] = "0", ["--every"] = "0.1", ["--size"] = "0.3", ["--columns"] = "10", ["--window"] = "750x1334", ["--out"] = $"films/{name}.jpg" };
var steps = new List<string>();
for (var i = 0; i < rest.Length; i++)
{
    if (!rest[i].StartsWith("--", StringComparison.Ordinal)) steps.Add(rest[i]);
    else if (options.ContainsKey(rest[i]) && i + 1 < rest.Length) options[rest[i]] = rest[++i];
    else
    {
        Console.Error.WriteLine($"{rest[i]} is no option, or lacks its value; there are {string.Join(", ", options.Keys)}");
        return 2;
    }
}
if (steps.Count == 0) steps.Add("5");

var journey = Journeys.All.GetValueOrDefault(name);
var window = options["--window"].Split('x');
using var play = new Recorder(world =>
{
    world.Screen.Resize(Number(window[0]), Number(window[^1]));
    Entry.Start(world, new() { Preview = journey == null ? name : null });
});
journey?.Invoke(play);
play.Step(Number(options["--from"]));
play.Roll(Math.Max(1, (int)MathF.Round(Number(options["--every"]) * FramesASecond)), Number(options["--size"]));
foreach (var step in steps)
{
    if (float.TryParse(step, CultureInfo.InvariantCulture, out var seconds)) play.Step(seconds);
    else if (step.Split('>') is [var start, var end])
    {
        play.Down(play.Find(start).PointToWorld(default));
        play.MoveTo(play.Find(end).PointToWorld(default));
        play.Up();
    }
    else play.Tap(step);
}
play.Cut(options["--out"], (int)Number(options["--columns"]));
Console.WriteLine(Path.GetFullPath(options["--out"]));
// The recording may end in the middle of a touch.
play.World.Input.ReleaseAll();
return 0;

static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
