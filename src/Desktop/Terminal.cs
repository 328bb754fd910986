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

    /// <summary>The game goes on without a reader: the terminal may have gone, or the game was started with its errors closed.</summary>
    public static void Write(object line)
    {
        try { Console.Error.WriteLine(line); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }

    [DllImport("kernel32.dll")]
    static extern int AttachConsole(int process);
}
