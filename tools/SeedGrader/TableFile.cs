using System.Globalization;
using System.Text;

namespace Coralby.SeedGrader;

/// <summary>
/// Writes rows in the format of the game's tables: a line of field names, the line of notes if the file already has one, then one line per row.
/// </summary>
static class TableFile
{
    public static void Write<T>(string folder, IReadOnlyList<T> rows) => WriteTo(Path.Combine(folder, typeof(T).Name + "DataList.csv"), rows);

    public static void WriteTo<T>(string file, IReadOnlyList<T> rows)
    {
        var fields = typeof(T).GetConstructors()[0].GetParameters().Select(field => typeof(T).GetProperty(field.Name!)!).ToList();
        var text = new StringBuilder();
        text.AppendJoin(',', fields.Select(field => field.Name)).Append('\n');
        if (File.Exists(file) && File.ReadLines(file).Skip(1).FirstOrDefault() is { } notes && notes.TrimStart('"').StartsWith('#')) text.Append(notes).Append('\n');
        foreach (var row in rows) text.AppendJoin(',', fields.Select(field => Cell(field.GetValue(row)))).Append('\n');
        File.WriteAllText(file, text.ToString());
    }

    static string Cell(object? value)
    {
        var text = value is IEnumerable<int> list ? string.Join(',', list) : Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
        return text.Contains(',') ? $"\"{text}\"" : text;
    }
}
