using System.Globalization;
using System.Runtime.CompilerServices;
using Coralby.Desktop;
using Coralby.Game;
using Coralby.Game.Config;
using SDL;
using static SDL.SDL3;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;

Terminal.AttachToParent();
if (args.Contains("--help") || args.Contains("-h"))
{
    Console.WriteLine(CommandLineOptions.Help);
    return 0;
}
MemoryTrimmer.Begin();
if (args.Contains("--preview"))
{
    // The gallery needs the tables, and so finds their mistakes before the game does.
    try { AddPreviewsOfUnusedCode(); }
    catch (TypeInitializationException error) when (error.GetBaseException() is ConfigException mistakes) { return Fail(mistakes.Message); }
}
var (options, problem) = CommandLineOptions.Read(args);
if (options == null) return Fail(problem!);

// The tables are read in the background while the window opens.
ConfigTables.Preload();

var (folder, trouble) = DataFolder.Open(options);
// The folder is released before a message box waits for the player: if they solve the problem and start the game again, it must not
// say that it is already running.
if (folder != null)
{
    using (folder) trouble = Play(options, folder);
}
return trouble == null ? 0 : Fail(trouble);

// Returns a message about the error that ended the game, or null if there was none.
static string? Play(CommandLineOptions options, DataFolder folder)
{
    // Keeps some desktops from switching off all their effects while the game is open.
    SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");
    // The click that brings the window to the front also counts in the game, except on macOS, where no program does that.
    if (!OperatingSystem.IsMacOS()) SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
    // Input methods compose text inside the field. If they did so in a window of their own, a name would lack its last letters when it is confirmed.
    SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition");
    SDL_SetAppMetadata(GameWindow.Title, "1.0.0", GameWindow.Id);
    if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) return $"The game can't open a window, because it has found no display: {SDL_GetError()}";
    try
    {
        using var runner = new GameRunner(options, folder);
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
        // Not SDL_Quit: it would wait for a sound device that hangs.
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }
}

// A method of its own, so that the assembly of the unused code is only loaded if it is called.
[MethodImpl(MethodImplOptions.NoInlining)]
static void AddPreviewsOfUnusedCode() => PreviewsOfUnusedCode.Register();

int Fail(string text)
{
    Terminal.Write(text);
    // Without arguments the game was probably started by its icon, and has no terminal.
    if (args.Length == 0) MessageBox.Show(text);
    return 2;
}
