using System.Runtime.InteropServices;

namespace Coralby.Engine;

/// <param name="Megahertz">0 when the system does not tell.</param>
public sealed record Processor(string Name, int Megahertz);

/// <summary>What the machine offers. As it stands: an English machine that says it is online, but neither opens addresses nor fetches anything.</summary>
public sealed record DeviceSetup
{
    /// <summary>The player's languages as the system names them, the dearest first: "de", "pt-BR", "ja_JP.UTF-8".</summary>
    public IReadOnlyList<string> Locales { get; init; } = ["en"];

    /// <summary>Whether the system's fonts have all letters of a text.</summary>
    public Func<string, bool> HasLetters { get; init; } = Fonts.CanShow;

    public Func<Processor> Processor { get; init; } = static () => new(RuntimeInformation.ProcessArchitecture.ToString(), 0);

    public Func<bool> HasNetwork { get; init; } = static () => true;

    /// <summary>Hands an address to the system's browser or mail program; false when there is none. It gets checked and encoded ones only.</summary>
    public Func<string, bool>? OpenAddress { get; init; }

    /// <summary>The desktop's notifications, if it has any.</summary>
    public IReminders? Reminders { get; init; }

    /// <summary>Carries HTTP requests.</summary>
    public HttpMessageHandler? Http { get; init; }
}
