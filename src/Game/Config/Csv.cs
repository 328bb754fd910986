using System.Text;

namespace Coralby.Game.Config;

/// <summary>A table as a spreadsheet saves it: a line of column names, then one line per row.</summary>
public sealed class Csv(string fileName, string[] header, List<Csv.Row> rows)
{
    /// <summary>A row with its 1-based number in the file, as spreadsheets show it.</summary>
    public sealed record Row(int Number, string[] Cells);

    public string File { get; } = fileName;
    public string[] Header { get; } = header;
    public IReadOnlyList<Row> Rows { get; } = rows;

    /// <summary>The number of the row with a quote that never closes, which swallows the rest of the file; 0 = none.</summary>
    public int UnclosedQuoteRow { get; private init; }

    /// <summary>Reads a table. Skips empty rows, and rows that begin with #: those are notes.</summary>
    public static Csv Read(string fileName, string text)
    {
        var rows = new List<Row>();
        var cells = new List<string>();
        int number = 0, unclosed = 0;
        var index = text.StartsWith('\uFEFF') ? 1 : 0;
        while (index < text.Length)
        {
            index = ReadRow(text, index, cells);
            number++;
            if (index > text.Length) unclosed = number;
            if (cells[0].StartsWith('#') || cells.TrueForAll(string.IsNullOrWhiteSpace)) continue;
            rows.Add(new(number, [.. cells]));
        }
        if (rows.Count == 0) return new(fileName, [], rows);
        var header = rows[0].Cells;
        rows.RemoveAt(0);
        return new(fileName, header, rows) { UnclosedQuoteRow = unclosed };
    }

    static int ReadRow(string text, int index, List<string> cells)
    {
        cells.Clear();
        while (true)
        {
            if (index < text.Length && text[index] == '"') index = ReadQuotedCell(text, index + 1, cells);
            else
            {
                var end = text.AsSpan(index).IndexOfAny(',', '\n');
                end = end < 0 ? text.Length : index + end;
                cells.Add(text.AsSpan(index, end - index).Trim().ToString());
                index = end;
            }
            if (index >= text.Length) return index;
            var isEnd = text[index] == '\n';
            index++;
            if (isEnd) return index;
        }
    }

    /// <summary>Reads a quoted cell. Returns the index of the comma or line end after it; text.Length + 1 if the quote never closes.</summary>
    static int ReadQuotedCell(string text, int index, List<string> cells)
    {
        var cell = new StringBuilder();
        while (true)
        {
            var end = text.IndexOf('"', index);
            if (end < 0) end = text.Length;
            cell.Append(text, index, end - index);
            index = end + 1;
            if (index >= text.Length || text[index] != '"') break;
            cell.Append('"');
            index++;
        }
        cells.Add(cell.ToString());
        while (index < text.Length && text[index] is not (',' or '\n')) index++;
        return index;
    }
}
