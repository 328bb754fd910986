namespace Coralby.Game.Config;

/// <summary>A mistake in a table and its place. Row 0 stands for the whole file, an empty column for the whole row.</summary>
public sealed record ConfigMistake(string File, int Row, string Column, string Text)
{
    public override string ToString() => (Row, Column) switch
    {
        (0, _) => $"{File}: {Text}",
        (_, "") => $"{File}, row {Row}: {Text}",
        _ => $"{File}, row {Row}, column {Column}: {Text}",
    };
}

/// <summary>Thrown when the tables have mistakes. The message lists the first 20.</summary>
public sealed class ConfigException(IReadOnlyList<ConfigMistake> mistakes)
    : InvalidOperationException("The game can't start, because its tables have mistakes:\n" + string.Join('\n', mistakes.Take(20)));
