using System.Text;

namespace Coralby.Game.Config;

/// <summary>A table as a spreadsheet saves it: a line of column names, then one line a row.</summary>
public sealed class Csv(string file, string[] header, List<Csv.Row> rows)
{
    /// <summary>The number is the one that a spreadsheet shows beside the row.</summary>
    public sealed record Row(int Number, string[] Cells);

    public string File { get; } = file;
    public string[] Header { get; } = header;
    public IReadOnlyList<Row> Rows { get; } = rows;

    /// <summary>The number of the row with a quote that never closes, which swallows the rest of the file; 0 = none.</summary>
    public int UnclosedQuoteRow { get; private init; }

    /// <summary>Reads a table. Skips empty rows, and rows that begin with #: those are notes.</summary>
    public static Csv Read(string file, string text)
    {
        var rows = new List<Row>();
        var cells = new List<string>();
        int number = 0, unclosed = 0;
        var at = text.StartsWith('\uFEFF') ? 1 : 0;
        while (at < text.Length)
        {
            at = ReadRow(text, at, cells);
            number++;
            if (at > text.Length) unclosed = number;
            if (cells[0].StartsWith('#') || cells.TrueForAll(string.IsNullOrWhiteSpace)) continue;
            rows.Add(new(number, [.. cells]));
        }
        if (rows.Count == 0) return new(file, [], rows);
        var header = rows[0].Cells;
        rows.RemoveAt(0);
        return new(file, header, rows) { UnclosedQuoteRow = unclosed };
    }

    static int ReadRow(string text, int at, List<string> cells)
    {
        cells.Clear();
        while (true)
        {
            if (at < text.Length && text[at] == '"') at = ReadQuotedCell(text, at + 1, cells);
            else
            {
                var end = text.AsSpan(at).IndexOfAny(',', '\n');
                end = end < 0 ? text.Length : at + end;
                cells.Add(text.AsSpan(at, end - at).Trim().ToString());
                at = end;
            }
            if (at >= text.Length) return at;
            var isEnd = text[at] == '\n';
            at++;
            if (isEnd) return at;
        }
    }

    /// <summary>Returns the index of the comma or line end after the closing quote; text.Length + 1 if the quote never closes.</summary>
    static int ReadQuotedCell(string text, int at, List<string> cells)
    {
        var cell = new StringBuilder();
        while (true)
        {
            var end = text.IndexOf('"', at);
            if (end < 0) end = text.Length;
            cell.Append(text, at, end - at);
            at = end + 1;
            if (at >= text.Length || text[at] != '"') break;
            cell.Append('"');
            at++;
        }
        cells.Add(cell.ToString());
        while (at < text.Length && text[at] is not (',' or '\n')) at++;
        return at;
    }
}
