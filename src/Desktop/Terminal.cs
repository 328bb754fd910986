using System.Runtime.InteropServices;

namespace Coralby.Desktop;

static class Terminal
{
    /// <summary>A program without a console of its own writes to the one it was started from. Windows must be asked for it.</summary>
    public static void Join()
    {
        const int Parent = -1;
        if (OperatingSystem.IsWindows()) _ = AttachConsole(Parent);
    }

    /// <summary>Does nothing if the terminal has gone, or if the game was started with its error stream closed.</summary>
    public static void Write(object line)
    {
        try { Console.Error.WriteLine(line); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }

    [DllImport("kernel32.dll")]
    static extern int AttachConsole(int process);
}
