using System.Globalization;
using System.Text;

namespace Coralby.SeedGrader;

/// <summary>
/// Writes rows in the format of the game's tables: a line of field names, the line of notes if the file already has one, then one line per row.
/// </summary>
static class ConfigTableFile
{
    public static void Write<T>(string tablesFolder, IReadOnlyList<T> rows) =>
        WriteTo(Path.Combine(tablesFolder, typeof(T).Name + "DataList.csv"), rows);

    public static void WriteTo<T>(string filePath, IReadOnlyList<T> rows)
    {
        var fields = typeof(T).GetConstructors()[0].GetParameters().Select(field => typeof(T).GetProperty(field.Name!)!).ToList();
        var text = new StringBuilder();
        text.AppendJoin(',', fields.Select(field => field.Name)).Append('\n');
        if (File.Exists(filePath) && File.ReadLines(filePath).Skip(1).FirstOrDefault() is { } notes && notes.TrimStart('"').StartsWith('#'))
            text.Append(notes).Append('\n');
        foreach (var row in rows) text.AppendJoin(',', fields.Select(field => FormatCell(field.GetValue(row)))).Append('\n');
        File.WriteAllText(filePath, text.ToString());
    }

    static string FormatCell(object? value)
    {
        var text = value is IEnumerable<int> list ? string.Join(',', list) : Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
        return text.Contains(',') ? $"\"{text}\"" : text;
    }
}
