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

    [DllImport("kernel32.dll")]
    static extern int AttachConsole(int process);
}
