using System.Globalization;

namespace Coralby.Game.Common;

/// <summary>Texts of tables cut into values. Parts without a sign in them are left out.</summary>
public static partial class ToolString
{
    public static List<int> SplitStringToIntList(string? strContent, string strSplit) => Split<int>(strContent, strSplit);

    /// <summary>Rows of cells from a line on; 1 leaves out the names of the columns. A comma always ends a cell.</summary>
    public static List<List<string>> GetCsvData(string? info, int beginIndex = 1) =>
        [.. Split<string>(info?.Replace("\r\n", "\n"), "\n").Skip(beginIndex).Where(static line =>
            !string.IsNullOrWhiteSpace(line)).Select(static line => Split<string>(line, ","))];
    public static float GetFloat(string? str, float defult) => Get(str, defult);

    internal static List<T> Split<T>(string? text, string split) where T : IParsable<T> =>
        [.. (text ?? "").Split(split, StringSplitOptions.RemoveEmptyEntries).Select(static part => T.Parse(part, CultureInfo.InvariantCulture))];

    internal static T Get<T>(string? text, T otherwise) where T : IParsable<T> => T.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : otherwise;
}
