using System.Reflection;

namespace Coralby.Game.Config;

/// <summary>The rows of one table, each with its file and row number.</summary>
public sealed partial class ConfigTable<T>(Func<T, int>? keySelector) : IConfigTable where T : class
{
    readonly List<T> rows = [];
    readonly List<(string File, int Row)> rowLocations = [];

    public string Name { get; } = typeof(T).Name + (typeof(T) == typeof(FeatureConfig) ? "" : keySelector == null ? "DataList" : "DataDictionary");
    public IReadOnlyList<T> Rows => rows;

    /// <summary>Adds the rows of a file. Its columns are the row type's fields, in any order; columns that begin with # are notes.</summary>
    public void Add(Csv csv, List<ConfigError> errors)
    {
        var constructor = typeof(T).GetConstructors()[0];
        var fields = constructor.GetParameters();
        var columns = Array.ConvertAll(fields, field => Array.IndexOf(csv.Header, field.Name));
        foreach (var field in fields)
            if (!csv.Header.Contains(field.Name)) errors.Add(new(csv.File, 1, field.Name!, "this column is missing."));
        foreach (var column in csv.Header)
            if (!column.StartsWith('#') && !Array.Exists(fields, field => field.Name == column))
                errors.Add(new(csv.File, 1, column, "the game knows no such column."));
        if (csv.UnclosedQuoteRow > 0) errors.Add(new(csv.File, csv.UnclosedQuoteRow, "", "a quote opens here and never closes."));
        if (Array.IndexOf(columns, -1) >= 0) return;

        var make = ConstructorInvoker.Create(constructor);
        var forms = Array.ConvertAll(fields, static field => CellParsers.GetParser(field.ParameterType));
        var values = new object?[fields.Length];
        foreach (var row in csv.Rows)
        {
            if (row.Cells.Length > csv.Header.Length)
            {
                errors.Add(new(csv.File, row.Number, "",
                    $"{row.Cells.Length} cells, but only {csv.Header.Length} columns. A text with a comma needs quotes."));
                continue;
            }
            for (var i = 0; i < fields.Length; i++)
            {
                var cell = columns[i] < row.Cells.Length ? row.Cells[columns[i]] : "";
                values[i] = forms[i].Read(cell);
                if (values[i] == null) errors.Add(new(csv.File, row.Number, fields[i].Name!, $"\"{cell}\" is not {forms[i].Requirement}."));
            }
            if (Array.IndexOf(values, null) >= 0) continue;
            var made = (T)make.Invoke(values.AsSpan());
            if (made is IValidatableRow fits)
                foreach (var (column, text) in fits.FindErrors()) errors.Add(new(csv.File, row.Number, column, text));
            Add(made, csv.File, row.Number);
        }
    }

    /// <summary>Adds one row. Error messages name its file and number.</summary>
    public void Add(T row, string fileName, int number)
    {
        rows.Add(row);
        rowLocations.Add((fileName, number));
    }

    public object CreateRowCollection() => keySelector == null
        ? new BaseConfigDataList<T>(rows)
        : new BaseConfigDataDictionary<int, T> { DataMap = rows.ToDictionary(keySelector) };
}

/// <summary>A table of any row type.</summary>
public interface IConfigTable
{
    string Name { get; }

    /// <summary>Creates the list or dictionary of rows that all readers of a world share.</summary>
    object CreateRowCollection();

    void Add(Csv csv, List<ConfigError> errors);

    /// <summary>Returns errors for an empty table, and for rows whose first cell isn't unique, since rows are looked up by it.</summary>
    IEnumerable<ConfigError> CheckRows(bool allowEmpty);
}
