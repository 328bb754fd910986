/*
 * Films a scene of the game into one sheet of pictures. The scene is either a setup from
 * FilmSetups or the name of a preview. The setup and the time of --from are played first, so that
 * they stay out of the film; then recording starts, and each step is played in turn while
 * FrameRecorder collects frames. EndRecording writes them all at the end.
 */
using System.Globalization;
using Coralby.Film;
using Coralby.Game;

var help = $"""
    Plays the game without a window, and saves its frames side by side in one picture.

      Film NAME [STEP ...] [OPTION ...]

    NAME is where to begin: {string.Join(", ", FilmSetups.All.Keys)}, or any name that --preview takes.
    Each STEP is filmed (5 if there is none):
      2.5                     waits for 2.5 seconds
      NavigationUI/Play       taps a node
      Self>Column1/Enemy2     drags from one node to another

      --from SECONDS    leave out the beginning (0)
      --every SECONDS   time between two frames (0.1)
      --size SCALE      size of the frames (0.3)
      --columns N       frames in a row (10)
      --window WxH      size of the game's window (750x1334)
      --out FILE        the picture (films/NAME.jpg)
    """;
const int FramesASecond = 60;
PreviewsOfUnusedCode.Register();
if (args is not [var name, .. var rest] || !FilmSetups.All.ContainsKey(name) && !PreviewCatalogue.Has(name))
{
    Console.Error.WriteLine(help);
    return 2;
}
// The keys also serve as the list of valid options, so a new option needs a default here.
var options = new Dictionary<string, string> { ["--from"] = "0", ["--every"] = "0.1", ["--size"] = "0.3", ["--columns"] = "10", ["--window"] = "750x1334", ["--out"] = $"films/{name}.jpg" };
var steps = new List<string>();
for (var i = 0; i < rest.Length; i++)
{
    if (!rest[i].StartsWith("--", StringComparison.Ordinal)) steps.Add(rest[i]);
    else if (options.ContainsKey(rest[i]) && i + 1 < rest.Length) options[rest[i]] = rest[++i];
    else
    {
        Console.Error.WriteLine($"{rest[i]} is not an option, or its value is missing. The options are {string.Join(", ", options.Keys)}.");
        return 2;
    }
}
if (steps.Count == 0) steps.Add("5");

var setup = FilmSetups.All.GetValueOrDefault(name);
var window = options["--window"].Split('x');
using var play = new FrameRecorder(world =>
{
    // A size without an x, such as 500, gives a square, because its first and last part are the
    // same.
    world.Screen.Resize(ParseNumber(window[0]), ParseNumber(window[^1]));
    GameLauncher.Start(world, new() { PreviewName = setup == null ? name : null });
});
setup?.Invoke(play);
play.Step(ParseNumber(options["--from"]));
// The default of 0.1 seconds becomes 6 frames. The minimum is 1, because the recorder takes 0 to
// mean that it isn't recording.
play.BeginRecording(Math.Max(1, (int)MathF.Round(ParseNumber(options["--every"]) * FramesASecond)), ParseNumber(options["--size"]));
foreach (var step in steps)
{
    // Numbers are tried first, so a step such as 2.5 is a wait and never the path of a node.
    if (float.TryParse(step, CultureInfo.InvariantCulture, out var seconds)) play.Step(seconds);
    else if (step.Split('>') is [var start, var end])
    {
        play.PointerDown(play.Find(start).PointToWorld(default));
        play.MovePointerTo(play.Find(end).PointToWorld(default));
        play.PointerUp();
    }
    else play.Tap(step);
}
play.EndRecording(options["--out"], (int)ParseNumber(options["--columns"]));
Console.WriteLine(Path.GetFullPath(options["--out"]));
// The recording may end in the middle of a touch.
play.World.Input.ReleaseLocks();
return 0;

static float ParseNumber(string text) => float.Parse(text, CultureInfo.InvariantCulture);
