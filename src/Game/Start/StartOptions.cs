namespace Coralby.Game;

/// <summary>The command-line options that concern the game.</summary>
public sealed record StartOptions
{
    /// <summary>The preview to show instead of the game.</summary>
    public string? PreviewName { get; init; }

    /// <summary>A language code to use instead of the system's.</summary>
    public string? Language { get; init; }
}
