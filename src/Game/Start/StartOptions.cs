namespace Coralby.Game;

/// <summary>What the program was asked for on its command line, as far as the game cares.</summary>
public sealed record StartOptions
{
    /// <summary>One window with sample data in place of the whole game.</summary>
    public string? Preview { get; init; }

    /// <summary>A language code in place of the system's.</summary>
    public string? Language { get; init; }
}
