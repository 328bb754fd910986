/*
 * Tests what lies between the desktop system and the game: window size, single instance, data
 * folder, exit codes, driver crashes, languages, messages and frame times. Tests that need a
 * folder create one of their own, so that they don't meet the data of a game or of each other. Two
 * start the program as a separate process, because they check its exit code. Where two instances
 * meet, tasks play the later starts, and the order of waiting and disposing decides the outcome.
 */
using System.Diagnostics;
using Coralby.Desktop;
using Coralby.Engine;
using Coralby.Game.Table;

namespace Coralby.Game.Tests.Start;

public class DesktopTests
{
    [Theory]
    [InlineData(1366, 728, 1.3f)]
    [InlineData(1920, 1040, 1.3f)]
    [InlineData(1080, 1880, 1)]
    public void The_window_opens_with_the_largest_cards_that_fit_the_display(int displayWidth, int displayHeight, float cardScale)
    {
        var (width, height) = GameWindow.GetDefaultSize(displayWidth, displayHeight);
        Assert.InRange(width, 1, displayWidth);
        Assert.InRange(height, 1, displayHeight);
        using var world = new World(new() { DataFolder = "" });
        world.Screen.Resize(width, height);
        Assert.Equal(cardScale, TableScaler.GetScale(world.Screen));
    }

    [Fact]
    public async Task A_second_start_brings_the_running_game_to_the_front_unless_it_is_closing()
    {
        var folder = Guid.NewGuid().ToString();
        Assert.False(GameInstancePipe.BringToFront(folder));
        using var pipe = new GameInstancePipe(folder);
        // Players click again if a start takes long.
        var clicks = Enumerable.Range(0, 3).Select(_ => Task.Run(() => GameInstancePipe.BringToFront(folder))).ToArray();
        await Task.Delay(100);
        // BringToFront waits for an answer, which the running game gives by polling. The loop
        // plays that game until all three starts have returned.
        while (!clicks.All(static click => click.IsCompleted))
        {
            pipe.TryAnswerNewInstances();
            await Task.Delay(1);
        }
        Assert.All(clicks, static click => Assert.True(click.Result));
        // Nobody answers this start; disposing of the pipe must end its wait with false.
        var start = Task.Run(() => GameInstancePipe.BringToFront(folder));
        await Task.Delay(50);
        pipe.Dispose();
        Assert.False(await start);
    }

    [Fact]
    public async Task The_next_start_waits_until_a_closed_game_has_saved()
    {
        var path = Directory.CreateTempSubdirectory("coralby-late-").FullName;
        var options = CommandLineOptions.Read(["--data", path]).Options!;
        using var first = DataFolder.Open(options).Folder!;
        var next = Task.Run(() => DataFolder.Open(options));
        // Keeps the next start waiting while the pipe still exists, then 200 ms more while only
        // the folder is held. Both waits must end in a folder, not in a refusal.
        await Task.Delay(2500);
        first.GameInstancePipe.Dispose();
        // The first game is still saving. Sleeps instead of awaiting a delay, which could end seconds late on a busy machine.
        Thread.Sleep(200);
        first.Dispose();
        using (var folder = (await next).Folder) Assert.NotNull(folder);
        Directory.Delete(path, recursive: true);
    }

    [Fact]
    public void No_game_begins_if_its_folder_disappears_before_it_is_read()
    {
        // On Windows, a folder can't be deleted while a file in it is open.
        if (OperatingSystem.IsWindows()) return;
        var path = Directory.CreateTempSubdirectory("coralby-gone-").FullName;
        using var folder = DataFolder.Open(CommandLineOptions.Read(["--data", path]).Options!).Folder!;
        using var runner = new GameRunner(CommandLineOptions.Read([]).Options!, folder);
        // The runner exists already, so the loss of the folder shows only in Run. The exception
        // must name the path.
        Directory.Delete(path, recursive: true);
        Assert.Contains(path, Assert.Throws<IOException>(() => runner.Run()).Message);
    }

    [Fact]
    public void A_closed_error_output_does_not_change_the_exit_code()
    {
        if (OperatingSystem.IsWindows()) return;
        // The shell's 2>&- closes the error output. The assembly's path goes in as $0, so spaces
        // in it need no escaping.
        using var game = Process.Start("sh", ["-c", "dotnet \"$0\" --wrong 2>&-", typeof(CommandLineOptions).Assembly.Location]);
        game.WaitForExit();
        Assert.Equal(2, game.ExitCode);
    }

    [Fact]
    public async Task A_preview_names_a_mistake_in_the_tables_instead_of_crashing()
    {
        // Works on a copy, since the broken row would otherwise spoil the tables for other tests.
        var program = Directory.CreateTempSubdirectory("coralby-mistake-").FullName;
        foreach (var file in Directory.GetFiles(AppContext.BaseDirectory, "*.dll").Concat(Directory.GetFiles(AppContext.BaseDirectory, "Coralby.*.json"))
            .Concat(Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "content"), "*", SearchOption.AllDirectories)))
        {
            var copy = Path.Combine(program, Path.GetRelativePath(AppContext.BaseDirectory, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        File.AppendAllText(Path.Combine(program, "content", "tables", "FishConfigDataList.csv"), "cheap\n");
        using var game = Process.Start(new ProcessStartInfo("dotnet", [Path.Combine(program, "Coralby.dll"), "--preview", "FishShopUI"])
            { RedirectStandardError = true })!;
        // Reads to the end before waiting for the exit, as a process blocks once the pipe for its
        // output is full.
        var message = await game.StandardError.ReadToEndAsync();
        await game.WaitForExitAsync();
        Assert.Equal(2, game.ExitCode);
        Assert.StartsWith("The game can't start, because its tables have mistakes:", message);
        Directory.Delete(program, recursive: true);
    }

    [Fact]
    public void A_graphics_driver_that_crashes_a_start_is_not_used_for_a_week()
    {
        var folder = Directory.CreateTempSubdirectory("coralby-driver-").FullName;
        using (var good = new DriverCrashDetector(folder)) Assert.False(good.HasDriverFailed);
        // This detector is never disposed of, as after a crash.
        Assert.False(new DriverCrashDetector(folder).HasDriverFailed);
        // Both starts are disposed of properly, and still the second reports the failure: a good
        // start after a crash doesn't clear it.
        for (var start = 0; start < 2; start++)
            using (var next = new DriverCrashDetector(folder)) Assert.True(next.HasDriverFailed);
        // Eight days exceed the week, so the driver gets another chance. That start isn't disposed
        // of either, and the next one reports a failure again.
        File.SetLastWriteTimeUtc(Directory.GetFiles(folder).Single(), DateTime.UtcNow.AddDays(-8));
        Assert.False(new DriverCrashDetector(folder).HasDriverFailed);
        Assert.True(new DriverCrashDetector(folder).HasDriverFailed);
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("LANGUAGE=fr:en LANG=en_US.UTF-8", "fr en en_US.UTF-8")]
    [InlineData("LC_ALL=de_DE LC_MESSAGES=it_IT LANG=en_US", "de_DE")]
    [InlineData("LC_ALL= LC_MESSAGES=it_IT LANG=en_US", "it_IT")]
    [InlineData("LANGUAGE=fr LC_ALL=C.UTF-8 LANG=de_DE", "")]
    [InlineData("LANGUAGE=fr", "")]
    public void Languages_come_in_the_order_of_a_Linux_desktop(string environmentVariables, string locales)
    {
        // "LC_ALL=" splits into a name and an empty value, which must count like an unset
        // variable.
        var set = environmentVariables.Split(' ').Select(static variable => variable.Split('=')).ToDictionary(static variable => variable[0],
            static variable => variable[1]);
        Assert.Equal(locales, string.Join(' ', DeviceSetupFactory.ReadLinuxLocales(set.GetValueOrDefault)));
    }

    [Fact]
    public void A_message_breaks_into_short_lines_but_never_within_a_path()
    {
        var folder = "/" + new string('x', 90);
        // 60 numbers of five digits and 59 commas make 359 characters without a space, so this
        // list must be broken inside, while the path of 91 characters must stay whole.
        var list = string.Join(',', Enumerable.Range(10000, 60));
        var text = $"The tables have mistakes:\nSeeds.csv: \"{list}\" is no list, and {folder} cannot be written.";
        var lines = MessageBox.WrapLines(text).Split('\n');
        Assert.Equal("The tables have mistakes:", lines[0]);
        Assert.Contains(folder, lines);
        Assert.All(lines, line => Assert.True(line == folder || line.Length <= 70, line));
        // Spaces and line breaks aside, no character may be lost or added.
        Assert.Equal(text.Replace("\n", "").Replace(" ", ""), string.Concat(lines).Replace(" ", ""));
    }

    [Theory]
    [InlineData(50)]
    [InlineData(59.94)]
    [InlineData(60)]
    public void The_game_keeps_up_with_real_time_in_steps_of_nearly_equal_length(double refreshRate)
    {
        const double frame = 1 / 60.0;
        var smoother = new FrameTimeSmoother();
        var (real, game) = (0.0, 0.0);
        for (var i = 0; i < 600; i++)
        {
            // The system's timer is a millisecond early or late, and one frame is late because the machine is busy with something else.
            var seconds = i == 300 ? 0.12 : 1 / refreshRate + (i % 3 - 1) * 0.001;
            var step = smoother.Next(seconds, frame);
            if (i == 300) Assert.Equal(seconds, step);
            else if (i > 100) Assert.InRange(step, 0.985 / refreshRate, 1.015 / refreshRate);
            (real, game) = (real + seconds, game + step);
        }
        // Smoothing may shift time but not lose it: after 600 frames the sums differ by at most 60
        // ms.
        Assert.InRange(game, real - 0.06, real + 0.06);
    }
}
