using System.Globalization;
using System.Runtime.CompilerServices;
using Coralby.Desktop;
using Coralby.Game;
using Coralby.Game.Config;
using SDL;
using static SDL.SDL3;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;

Terminal.Join();
if (args is ["--help"] or ["-h"])
{
    Console.WriteLine(Options.Help);
    return 0;
}
Upkeep.Begin();
if (args.Contains("--preview")) ShowSpareParts();
var (options, problem) = Options.Read(args);
if (options == null) return Fail(problem!);

// They are read while the window opens.
ConfigTables.Prepare();

var (folder, trouble) = DataFolder.Open(options);
// It is free again before a message waits for its button: a start after the mend must not hear that the game is running.
if (folder != null)
{
    using (folder) trouble = Play(options, folder);
}
return trouble == null ? 0 : Fail(trouble);

// Answers with what ended the game, unless it was the player.
static string? Play(Options options, DataFolder folder)
{
    // Otherwise some desktops switch all their effects off while the game is open.
    SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");
    // The click that brings the window back counts, too, except on macOS, where no program does that.
    if (!OperatingSystem.IsMacOS()) SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
    // An input method shows in the field what it composes. In a window of its own, the last letters would be missing when a name is confirmed.
    SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition");
    SDL_SetAppMetadata(GameWindow.Title, "1.0.0", GameWindow.Id);
    if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) return $"There is no display to open a window on: {SDL_GetError()}";
    try
    {
        using var runner = new Runner(options, folder);
        while (runner.Run()) { }
        return null;
    }
    catch (Exception error) when (error is InvalidOperationException or IOException or UnauthorizedAccessException)
    {
        return error.Message;
    }
    catch (Exception error)
    {
        Terminal.Write(error);
        return $"Solitaire Coralby had to stop: {error.GetBaseException().Message.Split('\n')[0]}";
    }
    finally
    {
        // Not all of SDL: that would wait for a sound device that stands still.
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }
}

// On its own, so that the game runs without their assembly.
[MethodImpl(MethodImplOptions.NoInlining)]
static void ShowSpareParts() => SparePreviews.Show();

int Fail(string text)
{
    Terminal.Write(text);
    // Started by its icon, the game has no terminal.
    if (args.Length == 0) MessageBox.Show(text);
    return 2;
}
