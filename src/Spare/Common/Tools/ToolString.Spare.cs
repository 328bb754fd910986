using System.Text;
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Common;

public static class ToolStringExtensions
{
    const string charsForRandom = "0123456789abcdefghijklmnopqrstuvwxyz";

    extension(ToolString)
    {
        public static List<float> SplitStringToFloatList(string? strContent, string strSplit) => ToolString.Split<float>(strContent, strSplit);
        public static List<bool> SplitStringToBoolList(string? strContent, string strSplit) => ToolString.Split<bool>(strContent, strSplit);
        public static List<string> SplitStringToStringList(string? strContent, string strSplit) => ToolString.Split<string>(strContent, strSplit);

        /// <summary>Splits a string and appends its parts to a list.</summary>
        public static void SetValueListDataByString<T>(string? strContent, List<T> targetList, string splitChar) where T : IParsable<T> =>
            targetList.AddRange(ToolString.Split<T>(strContent, splitChar));

        /// <summary>Splits a string into a list of lists: "1,2;3" gives [1, 2] and [3].</summary>
        /// <exception cref="FormatException">A part can't be converted to this type.</exception>
        public static List<List<T>> GetListValueListByKey<T>(string? str, string layer0SplitChar, string layer1SplitChar) where T : IParsable<T>
        {
            var lists = ToolString.Split<string>(str, layer0SplitChar).ConvertAll(part => ToolString.Split<T>(part, layer1SplitChar));
            if (lists.Count == 0) Debugger.LogDWarningFormat("There are no lists in \"{0}\".", str);
            return lists;
        }

        public static string JoinToString<T>(IEnumerable<T> dataList, string strSplit) => string.Join(strSplit, dataList);

        public static string GetPrettyFormatStringOfList<T>(IEnumerable<T> list) => $"[{string.Join(", ", list)}]";

        public static double GetDouble(string? str, double defaultValue) => ToolString.ParseOrDefault(str, defaultValue);
        public static bool GetBool(string? str, bool defaultValue) => ToolString.ParseOrDefault(str, defaultValue);

        /// <summary>Parses a time. Returns the current time for an empty string, and DateTime.MinValue for an invalid one.</summary>
        public static DateTime GetDateTime(string? str) => string.IsNullOrEmpty(str) ? World.Current.Clock.Local
            : ToolString.ParseOrDefault(str, DateTime.MinValue);

        public static string GetStringFromUTF8Bytes(byte[] bytes) => Encoding.UTF8.GetString(bytes);

        public static string UTF8ByteArrayToString(byte[] bytes) => GetStringFromUTF8Bytes(bytes);

        public static byte[] StringToUTF8ByteArray(string pXmlString) => Encoding.UTF8.GetBytes(pXmlString);

        /// <summary>Packs four bytes into each number, lowest byte first. With includeLength, the number of bytes is appended.</summary>
        public static uint[]? Byte2Uint(byte[]? data, bool includeLength) => data == null ? null : EncryptUtility.Byte2Uint(data, includeLength);

        public static byte[]? Uint2Byte(uint[]? data, bool includeLength) => data == null ? null : EncryptUtility.Uint2Byte(data, includeLength);

        public static string GetDailyRewardMarkString() => TimeUtil.GetDateStringYear_Month_Day(World.Current.Clock.Local) + "/got";

        public static void ShowTimeStamp(string strTag) =>
            Debugger.LogDWarningFormat("{0} TimeStampInfo : {1:T} : {2}", strTag, World.Current.Clock.Local, (float)World.Current.RealTime);

        /// <summary>Returns "a" for 1 to "z" for 26.</summary>
        public static string GetASCIIStringLower(int UnitId) => ((char)(UnitId + 96)).ToString();

        public static string GetStringBySubwords(IEnumerable<string> subwords) => string.Concat(subwords);

        /// <summary>Converts a name to snake case: "ShowUI" becomes "show_ui".</summary>
        public static string ConverCamelStringToUnderLineString(string camelString)
        {
            var result = new StringBuilder();
            var isWord = false;
            foreach (var letter in camelString)
            {
                if (isWord && char.IsUpper(letter)) result.Append('_');
                isWord = !char.IsUpper(letter);
                result.Append(char.ToLowerInvariant(letter));
            }
            return result.ToString();
        }

        /// <summary>Converts a name to camel case: "score_item_id" becomes "scoreItemId".</summary>
        public static string ConverUnderLineStringToCamelString(string underLineString) =>
            string.Concat(underLineString.Select((letter, index) =>
                letter == '_' ? "" : (index > 0 && underLineString[index - 1] == '_' ? char.ToUpperInvariant(letter) : letter).ToString()));

        /// <summary>Removes tabs and line breaks, but not spaces.</summary>
        public static string RemoveSpace(string strContent) => strContent.Replace("\t", "").Replace("\n", "").Replace("\r", "");

        public static bool IsPalindromeString(string strContent) => strContent.SequenceEqual(strContent.Reverse());

        /// <summary>
        /// Compares only the first two numbers of versions. A version without a second number counts as older.
        /// Use <see cref="ToolApplication.CompareVersion"/> to compare all numbers.
        /// </summary>
        public static int CompareVersion(string firstVersion, string secondVersion)
        {
            var (a, b) = (ToolString.SplitStringToIntList(firstVersion, "."), ToolString.SplitStringToIntList(secondVersion, "."));
            if (a[0] != b[0]) return a[0] > b[0] ? 1 : -1;
            if (a.Count == 1) return -1;
            return b.Count == 1 ? 1 : Math.Sign(a[1].CompareTo(b[1]));
        }

        public static string GetRandString(int length) =>
            string.Create(length, World.Current.Random, static (letters, random) =>
            {
                foreach (ref var letter in letters) letter = charsForRandom[random.Next(charsForRandom.Length)];
            });
    }
}
