using System.Runtime.InteropServices;

namespace Coralby.Desktop;

static class Terminal
{
    /// <summary>
    /// Connects the program to the console from which it was started. Windows doesn't do that by itself for a program without its own console.
    /// </summary>
    public static void AttachToParent()
    {
        const int Parent = -1;
        if (OperatingSystem.IsWindows()) _ = AttachConsole(Parent);
    }

    /// <summary>Writes to the error stream. Does nothing if the terminal is gone, or if the game was started with that stream closed.</summary>
    public static void Write(object message)
    {
        try { Console.Error.WriteLine(message); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }

    [DllImport("kernel32.dll")]
    static extern int AttachConsole(int processId);
}
