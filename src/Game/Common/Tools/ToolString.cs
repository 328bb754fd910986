using System.Globalization;
using System.Text;
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Common;

/// <summary>Texts of tables cut into values. Parts without a sign in them are left out.</summary>
public static partial class ToolString
{
    public static List<int> SplitStringToIntList(string? strContent, string strSplit) => Split<int>(strContent, strSplit);
    public static List<float> SplitStringToFloatList(string? strContent, string strSplit) => Split<float>(strContent, strSplit);
    public static List<bool> SplitStringToBoolList(string? strContent, string strSplit) => Split<bool>(strContent, strSplit);
    public static List<string> SplitStringToStringList(string? strContent, string strSplit) => Split<string>(strContent, strSplit);

    /// <summary>Appends the parts of a text to a list.</summary>
    public static void SetValueListDataByString<T>(string? strContent, List<T> targetList, string splitChar) where T : IParsable<T> =>
        targetList.AddRange(Split<T>(strContent, splitChar));

    /// <summary>"1,2;3" gives the lists 1 2 and 3.</summary>
    /// <exception cref="FormatException">A part is no such value.</exception>
    public static List<List<T>> GetListValueListByKey<T>(string? str, string layer0SplitChar, string layer1SplitChar) where T : IParsable<T>
    {
        var lists = Split<string>(str, layer0SplitChar).ConvertAll(part => Split<T>(part, layer1SplitChar));
        if (lists.Count == 0) Debugger.LogDWarningFormat("error in ToolString.GetListValueListByKey At least one must be supported name:{0}", str);
        return lists;
    }

    public static string JoinToString<T>(IEnumerable<T> dataList, string strSplit) => string.Join(strSplit, dataList);

    public static string GetPrettyFormatStringOfList<T>(IEnumerable<T> list) => $"[{string.Join(", ", list)}]";

    /// <summary>Rows of cells from a line on; 1 leaves out the names of the columns. A comma always ends a cell.</summary>
    public static List<List<string>> GetCsvData(string? info, int beginIndex = 1) =>
        [.. Split<string>(info?.Replace("\r\n", "\n"), "\n").Skip(beginIndex).Where(static line =>
            !string.IsNullOrWhiteSpace(line)).Select(static line => Split<string>(line, ","))];

    public static int GetInt(string? str, int defult) => Get(str, defult);
    public static float GetFloat(string? str, float defult) => Get(str, defult);
    public static double GetDouble(string? str, double defult) => Get(str, defult);
    public static bool GetBool(string? str, bool defult) => Get(str, defult);

    /// <summary>Now for an empty text, the first of all days for one that is no time.</summary>
    public static DateTime GetDateTime(string? str) => string.IsNullOrEmpty(str) ? World.Current.Clock.Local : Get(str, DateTime.MinValue);

    public static string GetStringFromUTF8Bytes(byte[] bytes) => Encoding.UTF8.GetString(bytes);

    public static string UTF8ByteArrayToString(byte[] characters) => GetStringFromUTF8Bytes(characters);

    public static byte[] StringToUTF8ByteArray(string pXmlString) => Encoding.UTF8.GetBytes(pXmlString);

    /// <summary>Four bytes a number, the lowest first; the count of bytes may follow.</summary>
    public static uint[]? Byte2Uint(byte[]? data, bool includeLength) => data == null ? null : EncryptUtility.Byte2Uint(data, includeLength);

    public static byte[]? Uint2Byte(uint[]? data, bool includeLength) => data == null ? null : EncryptUtility.Uint2Byte(data, includeLength);

    static List<T> Split<T>(string? text, string split) where T : IParsable<T> =>
        [.. (text ?? "").Split(split, StringSplitOptions.RemoveEmptyEntries).Select(static part => T.Parse(part, CultureInfo.InvariantCulture))];

    static T Get<T>(string? text, T otherwise) where T : IParsable<T> => T.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : otherwise;
}
