/*
 * Keeps settings as raw text and converts them at each read, so a bad value is logged whenever
 * it's requested, not when it's added. Single values go straight to Convert; lists are first split
 * by AddParsedValues, which then converts each part the same way. Failures never throw here:
 * they're logged and replaced.
 */
using System.Globalization;
using Coralby.Game.Framework;

namespace Coralby.Game.Config;

/// <summary>
/// Settings stored as text by name, and converted to the requested type. Invalid ones are logged and read as 0 or empty, and whole numbers that are
/// too large as int.MaxValue.
/// </summary>
public sealed class KeyedSettings
{
    readonly Dictionary<string, string> values = [];

    /// <summary>
    /// A live view, not a copy: settings added later appear in it.
    /// </summary>
    public IReadOnlyDictionary<string, string> All => values;

    /// <summary>Adds a setting. An existing value is only overwritten if canOverwrite is true.</summary>
    public void Add(string name, string value, bool canOverwrite)
    {
        if (canOverwrite) values[name] = value;
        else values.TryAdd(name, value);
    }

    public T GetValue<T>(string name)
    {
        if (values.TryGetValue(name, out var text)) return Convert<T>(text, name);
        Debugger.LogDError($"There is no setting {name}; an empty value is used.");
        return GetEmptyValue<T>();
    }

    /// <summary>
    /// A missing name and a text without entries both give an empty list and the same warning.
    /// </summary>
    public List<T> GetList<T>(string name)
    {
        var list = new List<T>();
        if (values.TryGetValue(name, out var text)) AddParsedValues(text, name, list);
        if (list.Count == 0) WarnOfEmptyList(name);
        return list;
    }

    /// <summary>
    /// Splits twice: "1,2;3" with ";" outside and "," inside gives [1, 2] and [3]. A part with
    /// nothing but inner separators still adds an empty list.
    /// </summary>
    public List<List<T>> GetLists<T>(string name, string outerSeparator, string innerSeparator)
    {
        var lists = new List<List<T>>();
        if (values.TryGetValue(name, out var text))
            foreach (var part in text.Split(outerSeparator, StringSplitOptions.RemoveEmptyEntries))
            {
                var list = new List<T>();
                AddParsedValues(part, name, list, innerSeparator);
                lists.Add(list);
            }
        if (lists.Count == 0) WarnOfEmptyList(name);
        return lists;
    }

    /// <summary>Appends the parts of a text to the list. Returns true on failure: only lists of texts and numbers are supported.</summary>
    public static bool AddParsedValues<T>(string text, string name, List<T> list, string separator = ",")
    {
        if (typeof(T) != typeof(int) && typeof(T) != typeof(float) && typeof(T) != typeof(string))
        {
            Debugger.LogDError($"The setting {name} can be a list of texts or numbers, but not of {typeof(T).Name}.");
            return true;
        }
        // Empty parts are skipped but invalid ones become 0, so "1,,x,3" gives 1, 0, 3.
        foreach (var part in text.Split(separator, StringSplitOptions.RemoveEmptyEntries)) list.Add(Convert<T>(part, name));
        return false;
    }

    /// <summary>
    /// The casts go through object because C# has no direct cast from these types to T.
    /// </summary>
    static T Convert<T>(string text, string name)
    {
        if (typeof(T) == typeof(string)) return (T)(object)text;
        if (typeof(T) == typeof(int)) return (T)(object)ParseInt(text, name);
        // Switches are numbers: "1" is true, "0" is false, and the word "true" is logged as
        // invalid and read as false.
        if (typeof(T) == typeof(bool)) return (T)(object)(ParseInt(text, name) > 0);
        if (typeof(T) == typeof(float)) return (T)(object)ParseFloat(text, name);
        Debugger.LogDError($"The setting {name} can be a text, a number or a switch, but no {typeof(T).Name}.");
        return GetEmptyValue<T>();
    }

    /// <summary>
    /// The default of string would be null, so texts get "" instead.
    /// </summary>
    static T GetEmptyValue<T>() => typeof(T) == typeof(string) ? (T)(object)"" : default!;

    static int ParseInt(string text, string name)
    {
        if (int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value)) return value;
        var digits = text.AsSpan().Trim().TrimStart("+-");
        // Reached only after parsing failed, so digits alone mean an overflow: "3000000000"
        // becomes int.MaxValue, "12x" becomes 0. The length check keeps an empty text from
        // counting as too large.
        var isTooLarge = digits.Length > 0 && !digits.ContainsAnyExceptInRange('0', '9');
        Debugger.LogDError($"The setting {name} is \"{text}\", which is {(isTooLarge ? "too large" : "no whole number")}.");
        return isTooLarge ? int.MaxValue : 0;
    }

    static float ParseFloat(string text, string name)
    {
        // TryParse also accepts "NaN" and turns "1e99" into infinity, so both need the finite
        // check.
        if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value)) return value;
        Debugger.LogDError($"The setting {name} is \"{text}\", which is not a number; 0 is used.");
        return 0;
    }

    static void WarnOfEmptyList(string name) =>
        Debugger.LogDWarning($"The setting {name} is an empty list.");
}
