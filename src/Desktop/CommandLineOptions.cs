/*
 * Turns the developer's arguments into an immutable record, or into a sentence that tells what is
 * wrong with them. Read takes the arguments in pairs of name and value. For each pair it asks
 * DescribeValue whether the name is known, then lets Set check the value and return a changed copy
 * of the record. The first failure ends the reading, so a caller gets either complete options or
 * only a problem.
 */
using System.Globalization;

namespace Coralby.Desktop;

/// <summary>The options of the command line, all of which are for developers.</summary>
sealed record CommandLineOptions
{
    public const string Help = """
        Solitaire Coralby

        Start it without options to play. These are for developers:
          --preview NAME    open one window with sample data ("windows" opens all in turn; without NAME, lists the names)
          --shot FILE       save a screenshot as PNG, then quit
          --after SECONDS   when to take the screenshot, or how long to show each window (2)
          --data FOLDER     folder for the saved game (a preview or screenshot has a temporary one)
          --window WxH      size of the window, for example 540x960
          --language CODE   en, de, fr, es, pt, it, jp or kr
          --time TIME       local time at the start, for example 2026-12-24T23:59:00
          --seed NUMBER     make the random numbers the same in every run
          --draw HOW        opengl or processor (opengl if there is a graphics card)
        """;

    const string All = "windows";

    public string? DataFolder { get; private init; }
    public (int Width, int Height)? Window { get; private init; }
    /// <summary>
    /// Local time without an offset; GameRunner converts it to UTC with the time zone of its clock.
    /// </summary>
    public DateTime? Time { get; private init; }
    public int? Seed { get; private init; }
    public string? PreviewName { get; private init; }
    public string? ScreenshotFile { get; private init; }
    /// <summary>
    /// Compared with the world's own time, so 0 is reached at the first frame shown.
    /// </summary>
    public double DisplaySeconds { get; private init; } = 2;
    public string? Language { get; private init; }
    /// <summary>
    /// Null leaves the choice to GameRunner. Either explicit value skips its driver trial, so true
    /// uses OpenGL even after a recent crash.
    /// </summary>
    public bool? UsesOpenGL { get; private init; }

    /// <summary>Whether all windows are shown one after the other.</summary>
    public bool ShowsAllWindows => PreviewName == All;

    /// <summary>Whether the saved files go to a temporary folder: a preview or a screenshot must not touch the player's own game.</summary>
    public bool UsesTemporaryFolder => DataFolder == null && (PreviewName != null || ScreenshotFile != null);

    /// <summary>Reads the arguments. Returns either the options, or a message that says what is wrong with the arguments.</summary>
    public static (CommandLineOptions? Options, string? Problem) Read(string[] args)
    {
        var options = new CommandLineOptions();
        // With "--seed 7 --after", the first round sets Seed to 7, and the second finds no value
        // at index 3 and reports it. A repeated option overwrites the earlier one.
        for (var i = 0; i < args.Length; i += 2)
        {
            var name = args[i];
            if (DescribeValue(name) is not { } need) return (null, $"Unknown option \"{name}\". --help lists all options.");
            // This is also how --preview without a name lists the names: they are part of its
            // description.
            if (i + 1 == args.Length) return (null, $"{name} needs a value: {need}.");
            if (Set(options, name, args[i + 1]) is not { } next) return (null, $"{name} can't be \"{args[i + 1]}\". It needs {need}.");
            options = next;
        }
        return (options, null);
    }

    /// <summary>
    /// Null marks an unknown name. A new option needs a case here and in Set: without this one it
    /// is unknown, without the other each value is refused.
    /// </summary>
    static string? DescribeValue(string name) => name switch
    {
        "--data" => "a folder",
        "--window" => "a size like 540x960",
        "--time" => "a time like 2026-12-24T23:59:00",
        "--seed" => "a whole number",
        "--preview" => $"\"{All}\" or one of these names: {string.Join(", ", Game.PreviewCatalogue.Names)}",
        "--shot" => "a file",
        "--after" => "a number of seconds",
        "--language" => "en, de, fr, es, pt, it, jp or kr",
        "--draw" => "opengl or processor",
        _ => null,
    };

    /// <summary>
    /// A value that fails its condition falls through to the last case, and the null makes Read
    /// report it. The record passed in stays unchanged.
    /// </summary>
    static CommandLineOptions? Set(CommandLineOptions options, string name, string value) => name switch
    {
        "--data" when value != "" => options with { DataFolder = value },
        "--window" when ParseSize(value) is { } size => options with { Window = size },
        // The range is smaller than that of DateTime, since the game also counts days and weeks before and after this time.
        "--time" when DateTime.TryParse(value, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time) && time.Year is >= 1900 and < 9000
            => options with { Time = time },
        "--seed" when int.TryParse(value, out var seed) => options with { Seed = seed },
        "--preview" when value == All || Game.PreviewCatalogue.Has(value) => options with { PreviewName = value },
        "--shot" when value != "" => options with { ScreenshotFile = value },
        "--after" when double.TryParse(value, CultureInfo.InvariantCulture, out var after) && after >= 0 => options with { DisplaySeconds = after },
        "--language" when value is "en" or "de" or "fr" or "es" or "pt" or "it" or "jp" or "kr" => options with { Language = value },
        "--draw" when value is "opengl" or "processor" => options with { UsesOpenGL = value == "opengl" },
        _ => null,
    };

    /// <param name="text">Such as "540x960".</param>
    static (int Width, int Height)? ParseSize(string text)
    {
        // Both limits are exclusive, so each side may be 1 to 16383.
        const int tooLarge = 16384;
        // "540x960" gives two parts. "540" gives one and "540x960x2" three, and both are refused.
        if (text.Split('x') is not [var first, var second]) return null;
        if (!int.TryParse(first, out var width) || !int.TryParse(second, out var height)) return null;
        return width is > 0 and < tooLarge && height is > 0 and < tooLarge ? (width, height) : null;
    }
}
