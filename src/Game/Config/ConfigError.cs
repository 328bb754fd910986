namespace Coralby.Game.Config;

/// <summary>An error in a table and its place. Row 0 stands for the whole file, an empty column for the whole row.</summary>
public sealed record ConfigError(string File, int Row, string Column, string Text)
{
    public override string ToString() => (Row, Column) switch
    {
        (0, _) => $"{File}: {Text}",
        (_, "") => $"{File}, row {Row}: {Text}",
        _ => $"{File}, row {Row}, column {Column}: {Text}",
    };
}

/// <summary>Thrown when the tables have errors. The message lists the first 20.</summary>
public sealed class ConfigException(IReadOnlyList<ConfigError> errors)
    : InvalidOperationException("The game can't start, because its tables have mistakes:\n" + string.Join('\n', errors.Take(20)));
