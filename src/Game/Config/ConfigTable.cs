using System.Globalization;
using System.Reflection;

namespace Coralby.Game.Config;

/// <summary>The rows of one table, and where each of them stands.</summary>
public sealed partial class ConfigTable<T>(Func<T, int>? keyOf) : IConfigTable where T : class
{
    readonly List<T> rows = [];
    readonly List<(string File, int Row)> places = [];

    public string Name { get; } = typeof(T).Name + (typeof(T) == typeof(FeatureConfig) ? "" : keyOf == null ? "DataList" : "DataDictionary");
    public IReadOnlyList<T> Rows => rows;

    /// <summary>Adds the rows of a file. Its columns are the row type's fields, in any order; columns that begin with # are notes.</summary>
    public void Add(Csv csv, List<ConfigMistake> mistakes)
    {
        var constructor = typeof(T).GetConstructors()[0];
        var fields = constructor.GetParameters();
        var columns = Array.ConvertAll(fields, field => Array.IndexOf(csv.Header, field.Name));
        foreach (var field in fields)
            if (!csv.Header.Contains(field.Name)) mistakes.Add(new(csv.File, 1, field.Name!, "this column is missing."));
        foreach (var column in csv.Header)
            if (!column.StartsWith('#') && !Array.Exists(fields, field => field.Name == column))
                mistakes.Add(new(csv.File, 1, column, "the game knows no such column."));
        if (csv.UnclosedRow > 0) mistakes.Add(new(csv.File, csv.UnclosedRow, "", "a quote opens here and never closes."));
        if (Array.IndexOf(columns, -1) >= 0) return;

        var make = ConstructorInvoker.Create(constructor);
        var readers = Array.ConvertAll(fields, field => ReaderOf(field.ParameterType));
        var values = new object?[fields.Length];
        foreach (var row in csv.Rows)
        {
            if (row.Cells.Length > csv.Header.Length)
            {
                mistakes.Add(new(csv.File, row.Number, "",
                    $"{row.Cells.Length} cells, but only {csv.Header.Length} columns. A text with a comma needs quotes."));
                continue;
            }
            for (var i = 0; i < fields.Length; i++)
            {
                var cell = columns[i] < row.Cells.Length ? row.Cells[columns[i]] : "";
                values[i] = readers[i](cell);
                if (values[i] == null) mistakes.Add(new(csv.File, row.Number, fields[i].Name!, $"\"{cell}\" is not {Wanted(fields[i].ParameterType)}."));
            }
            if (Array.IndexOf(values, null) >= 0) continue;
            Add((T)make.Invoke(values.AsSpan()), csv.File, row.Number);
        }
    }

    /// <summary>Adds a row that was not read from a table file.</summary>
    public void Add(T row, string file, int number)
    {
        rows.Add(row);
        places.Add((file, number));
    }

    public IEnumerable<ConfigMistake> CheckRows(bool mayBeEmpty)
    {
        if (rows.Count == 0 && !mayBeEmpty) yield return new(Name + ".csv", 0, "", "this table needs rows.");
        var id = typeof(T).GetProperty(typeof(T).GetConstructors()[0].GetParameters()[0].Name!)!;
        var seen = new HashSet<object?>();
        for (var i = 0; i < rows.Count; i++)
            if (!seen.Add(id.GetValue(rows[i]))) yield return Mistake(i, id.Name, $"{id.GetValue(rows[i])} stands here twice.");
    }

    public object MakeHolder() => keyOf == null
        ? new BaseConfigDataList<T>(rows)
        : new BaseConfigDataDictionary<int, T> { DataMap = rows.ToDictionary(keyOf) };

    /// <summary>Turns a cell into a value, or into null when it is none. An empty cell is 0, no or nothing.</summary>
    static Func<string, object?> ReaderOf(Type type)
    {
        if (type == typeof(string)) return cell => cell;
        if (type == typeof(int)) return cell => Int(cell);
        if (type == typeof(float)) return cell => Float(cell);
        if (type == typeof(bool)) return cell => cell is "" or "0" ? false : cell == "1" ? true : null;
        if (type == typeof(IReadOnlyList<int>)) return cell => ListOf(cell, Int);
        if (type == typeof(IReadOnlyList<float>)) return cell => ListOf(cell, Float);
        if (type == typeof(IReadOnlyList<string>)) return Parts;
        return cell => Enum.TryParse(type, cell, out var value) && Enum.IsDefined(type, value!) ? value : null;
    }

    static string Wanted(Type type)
    {
        if (type == typeof(int)) return "a whole number";
        if (type == typeof(float)) return "a number";
        if (type == typeof(bool)) return "1 or 0";
        return type.IsEnum ? "a known name" : "a list of numbers with blanks between them";
    }

    static int? Int(string cell) =>
        cell == "" ? 0 : int.TryParse(cell, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value) ? value : null;

    // "NaN" and "Infinity" are numbers for .NET, whatever the style.
    static float? Float(string cell) =>
        cell == "" ? 0 : float.TryParse(cell, NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var value)
            && float.IsFinite(value) ? value : null;

    static string[] Parts(string cell) => cell.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    static object? ListOf<TValue>(string cell, Func<string, TValue?> read) where TValue : struct
    {
        var parts = Parts(cell);
        var list = new TValue[parts.Length];
        for (var i = 0; i < list.Length; i++)
        {
            if (read(parts[i]) is not { } value) return null;
            list[i] = value;
        }
        return list;
    }
}

/// <summary>A table of any row type.</summary>
public interface IConfigTable
{
    string Name { get; }

    /// <summary>Makes what one world's readers get.</summary>
    object MakeHolder();

    void Add(Csv csv, List<ConfigMistake> mistakes);

    /// <summary>A table needs rows, and each row a first cell that no other has: by that its readers find it.</summary>
    IEnumerable<ConfigMistake> CheckRows(bool mayBeEmpty);
}
