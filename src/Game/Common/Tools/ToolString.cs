using System.Globalization;

namespace Coralby.Game.Common;

/// <summary>Splits texts into values. Empty parts are left out.</summary>
public static partial class ToolString
{
    public static List<int> SplitStringToIntList(string? strContent, string strSplit) => Split<int>(strContent, strSplit);

    /// <summary>Splits a table into rows of cells. A beginIndex of 1 skips the header. Quotes are not supported: a comma always ends a cell.</summary>
    public static List<List<string>> GetCsvData(string? info, int beginIndex = 1) =>
        [.. Split<string>(info?.Replace("\r\n", "\n"), "\n").Skip(beginIndex).Where(static line =>
            !string.IsNullOrWhiteSpace(line)).Select(static line => Split<string>(line, ","))];
    public static float GetFloat(string? str, float defaultValue) => ParseOrDefault(str, defaultValue);

    internal static List<T> Split<T>(string? text, string separator) where T : IParsable<T> =>
        [.. (text ?? "").Split(separator, StringSplitOptions.RemoveEmptyEntries).Select(static part => T.Parse(part, CultureInfo.InvariantCulture))];

    internal static T ParseOrDefault<T>(string? text, T defaultValue) where T : IParsable<T> =>
        T.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : defaultValue;
}
