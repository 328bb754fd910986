using System.Globalization;

namespace Coralby.Game.Config;

/// <summary>A reward, written as "20001-100": an item id and a count.</summary>
public readonly record struct ItemReward(int Item, int Count);

/// <summary>The smallest and the largest value, written as "80-99".</summary>
public readonly record struct IntRange(int Least, int Most)
{
    public override string ToString() => $"{Least}-{Most}";
}

/// <summary>The start value of an animation: a number, or "cur" for the value shown at that moment.</summary>
public readonly record struct StartCell(bool IsCurrent, float Value);

/// <summary>A config row with rules for its cells that go beyond their types.</summary>
public interface IValidatableRow
{
    /// <summary>Returns the columns that can be read but have invalid values, each with an error message.</summary>
    IEnumerable<(string Column, string Text)> FindErrors();
}

/// <summary>
/// Parses cells by the type of their column. An empty cell is 0, false, an empty string or an empty list. Ranges and enum names can't be empty.
/// </summary>
static class CellParsers
{
    const char Bar = '|', Comma = ',', Dash = '-';

    static readonly Dictionary<Type, (string Requirement, Func<string, object?> Read)> parsers = new()
    {
        [typeof(string)] = ("a text", static cell => cell),
        [typeof(int)] = ("a whole number", static cell => ParseInt(cell)),
        [typeof(float)] = ("a number", static cell => ParseFloat(cell)),
        [typeof(bool)] = ("1 or 0", static cell => cell is "" or "0" ? false : cell == "1" ? true : null),
        [typeof(IReadOnlyList<string>)] = ("a list", static cell => SplitList(cell)),
        [typeof(IReadOnlyList<int>)] = ("a list of whole numbers", static cell => ParseList(SplitList(cell), ParseInt)),
        [typeof(IReadOnlyList<float>)] = ("a list of numbers", static cell => ParseList(SplitList(cell), ParseFloat)),
        [typeof(IntRange)] = ("two whole numbers with a dash between them", static cell => ParsePair(cell) is var (least, most)
            ? new IntRange(least, most) : null),
        [typeof(StartCell)] = ("a number or \"cur\"", static cell => Start(cell)),
        [typeof(IReadOnlyList<ItemReward>)] = ("a list of rewards like 20001-100|20004-5", static cell => ParseRewards(cell)),
        [typeof(IReadOnlyList<IReadOnlyList<ItemReward>>)] = ("lists of rewards like 20001-100|20004-5, with commas between the lists", static cell =>
            Array.ConvertAll(cell.Split(Comma), ParseRewards) is var lists && Array.IndexOf(lists, null) < 0 ? lists : null),
    };

    /// <summary>Returns a description of valid cells for a column type, and a parser that returns null for an invalid cell.</summary>
    public static (string Requirement, Func<string, object?> Read) GetParser(Type type) => parsers.TryGetValue(type, out var form) ? form
        : ("a known name", cell => Enum.TryParse(type, cell, out var value) && Enum.IsDefined(type, value!) ? value : null);

    static int? ParseInt(string cell)
    {
        if (cell == "") return 0;
        return int.TryParse(cell, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value) ? value : null;
    }

    // TryParse also accepts "NaN" and "Infinity", whatever the style.
    static float? ParseFloat(string cell)
    {
        const NumberStyles style = NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint;
        if (cell == "") return 0;
        return float.TryParse(cell, style, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value) ? value : null;
    }

    static StartCell? Start(string cell)
    {
        if (cell == "cur") return new(true, 0);
        return ParseFloat(cell) is { } start ? new(false, start) : null;
    }

    static (int, int)? ParsePair(string cell) =>
        cell.Split(Dash) is [not "" and var first, not "" and var second] && ParseInt(first) is { } from && ParseInt(second) is { } to ? (from, to)
        : null;

    static IReadOnlyList<ItemReward>? ParseRewards(string cell) =>
        cell == "" ? [] : ParseList(cell.Split(Bar), static part => ParsePair(part) is (var item, > 0 and var count) ? new ItemReward(item, count)
            : (ItemReward?)null);

    static string[] SplitList(string cell) => cell.Split([' ', Comma], StringSplitOptions.RemoveEmptyEntries);

    static TValue[]? ParseList<TValue>(string[] texts, Func<string, TValue?> read) where TValue : struct
    {
        var list = new TValue[texts.Length];
        for (var i = 0; i < list.Length; i++)
        {
            if (read(texts[i]) is not { } value) return null;
            list[i] = value;
        }
        return list;
    }
}
