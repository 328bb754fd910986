/*
 * Gives the engine access to the machine: the language is read once in Find, while the network
 * check is handed over as a method and so reflects the moment of each call.
 */
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;
using Coralby.Engine;
using SDL;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>The services of the player's own machine.</summary>
static class SystemDevice
{
    public static DeviceSetup Find() => new()
    {
        Locale = Locale(),
        HasNetwork = NetworkInterface.GetIsNetworkAvailable,
        OpenAddress = static address => SDL_OpenURL(address),
        Http = new SocketsHttpHandler(),
    };

    static unsafe string Locale()
    {
        using var locales = SDL_GetPreferredLocales();
        // The player's most preferred language comes first. Its country is ignored, and without a
        // list the result is empty.
        return locales is { Count: > 0 } ? Marshal.PtrToStringUTF8((nint)locales[0].language) ?? "" : "";
    }
}
