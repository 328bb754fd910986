/*
 * Collects what the engine needs to know of the machine into one DeviceSetup. The languages are
 * read at once, while processor and network are handed over as methods that run when called. Linux
 * has its own ways to find languages and processor; elsewhere SDL gives the languages, and only
 * Windows has a further processor query.
 */
using System.Globalization;
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;
using Coralby.Engine;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>Describes the player's machine and gives access to its services.</summary>
static class DeviceSetupFactory
{
    public static DeviceSetup Find(IReminders? reminders) => new()
    {
        Locales = ReadLocales(),
        Processor = ReadProcessor,
        HasNetwork = NetworkInterface.GetIsNetworkAvailable,
        OpenUrl = static url => SDL_OpenURL(url),
        Reminders = reminders,
        HttpHandler = new SocketsHttpHandler(),
    };

    /// <summary>Returns the player's languages in order of preference, by the same rules as other programs of a Linux desktop.</summary>
    internal static string[] ReadLinuxLocales(Func<string, string?> getVariable)
    {
        // An empty variable counts as unset, so the next one decides.
        var own = ((string[])["LC_ALL", "LC_MESSAGES", "LANG"]).Select(getVariable).FirstOrDefault(static value => !string.IsNullOrEmpty(value))
            ?? "C";
        // A player whose locale is "C" wants no translation at all, whatever LANGUAGE lists.
        if (own.Split('.')[0] is "C" or "POSIX") return [];
        // LANGUAGE "de:fr" with LANG "de_DE.UTF-8" gives de, fr, de_DE.UTF-8: the encoding stays
        // on.
        return [.. (getVariable("LANGUAGE") ?? "").Split(':', StringSplitOptions.RemoveEmptyEntries), own];
    }

    static Processor ReadProcessor()
    {
        if (OperatingSystem.IsLinux())
        {
            // An empty line ends the first core's block, so the other cores aren't read.
            var firstCore = File.ReadLines("/proc/cpuinfo").TakeWhile(static line => line != "");
            // A lookup accepts repeated keys and gives an empty sequence for a missing one.
            var values = firstCore.Select(static line => line.Split(':', 2)).ToLookup(static pair => pair[0].Trim(), static pair => pair[^1].Trim());
            return CreateProcessor(values["model name"].FirstOrDefault(),
                float.TryParse(values["cpu MHz"].FirstOrDefault(), CultureInfo.InvariantCulture, out var speed) ? (int)speed : 0);
        }
        if (!OperatingSystem.IsWindows()) return new DeviceSetup().Processor();
        using var key = Microsoft.Win32.Registry.LocalMachine.OpenSubKey(@"HARDWARE\DESCRIPTION\System\CentralProcessor\0");
        // A missing key or value leads to the default name and 0 megahertz.
        return CreateProcessor(key?.GetValue("ProcessorNameString") as string, key?.GetValue("~MHz") as int? ?? 0);

        static Processor CreateProcessor(string? name, int megahertz) => new(name ?? new DeviceSetup().Processor().Name, megahertz);
    }

    static unsafe string[] ReadLocales()
    {
        if (OperatingSystem.IsLinux()) return ReadLinuxLocales(Environment.GetEnvironmentVariable);
        using var locales = SDL_GetPreferredLocales();
        // Without a list from SDL the array is empty and the loop doesn't run.
        var names = new string[locales?.Count ?? 0];
        for (var i = 0; i < names.Length; i++) names[i] = Marshal.PtrToStringUTF8((nint)locales![i].language) ?? "";
        return names;
    }
}
