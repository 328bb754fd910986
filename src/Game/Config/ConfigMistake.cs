namespace Coralby.Game.Config;

/// <summary>Something wrong in a table, said so that the designer finds the cell.</summary>
public sealed record ConfigMistake(string File, int Row, string Column, string Text)
{
    public override string ToString() => (Row, Column) switch
    {
        (0, _) => $"{File}: {Text}",
        (_, "") => $"{File}, row {Row}: {Text}",
        _ => $"{File}, row {Row}, column {Column}: {Text}",
    };
}

/// <summary>The tables can't be used. The message lists what to mend.</summary>
public sealed class ConfigException(IReadOnlyList<ConfigMistake> mistakes)
    : InvalidOperationException("The game can't start, because its tables have mistakes:\n" + string.Join('\n', mistakes.Take(20)));
