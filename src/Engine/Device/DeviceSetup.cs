using System.Runtime.InteropServices;

namespace Coralby.Engine;

/// <param name="Megahertz">0 if the system doesn't report it.</param>
public sealed record Processor(string Name, int Megahertz);

/// <summary>
/// Describes the player's machine. The default is an English one that counts as online, but neither opens addresses nor sends requests.
/// </summary>
public sealed record DeviceSetup
{
    /// <summary>The player's languages as the system names them, the preferred one first: "de", "pt-BR", "ja_JP.UTF-8".</summary>
    public IReadOnlyList<string> Locales { get; init; } = ["en"];

    /// <summary>Whether the available fonts can show all characters of a text.</summary>
    public Func<string, bool> CanShowText { get; init; } = Fonts.CanShow;

    public Func<Processor> Processor { get; init; } = static () => new(RuntimeInformation.ProcessArchitecture.ToString(), 0);

    public Func<bool> HasNetwork { get; init; } = static () => true;

    /// <summary>
    /// Opens an address in the system's browser or mail program. Returns false if there is none. Only called with checked and encoded addresses.
    /// Null: nothing is opened, but callers get true.
    /// </summary>
    public Func<string, bool>? OpenUrl { get; init; }

    /// <summary>The desktop's notifications, if it has any.</summary>
    public IReminders? Reminders { get; init; }

    /// <summary>Sends HTTP requests. Null: there is no network.</summary>
    public HttpMessageHandler? HttpHandler { get; init; }
}
