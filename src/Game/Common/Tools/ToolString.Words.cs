using System.Globalization;
using System.Text;
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Common;

// Words, names and numbers for people and for reports.
partial class ToolString
{
    const string charsForRandom = "0123456789abcdefghijklmnopqrstuvwxyz";

    static readonly string[] SizeSuffixes = ["Bytes", "KB", "MB", "GB", "TB", "PB", "EB", "ZB", "YB"];

    /// <summary>"812  Bytes", "100  KB": a unit changes only above a hundred thousand.</summary>
    public static string GetSizeInfo(long len)
    {
        var unit = 0;
        for (; len > 102400; len /= 1024) unit++;
        return string.Create(CultureInfo.InvariantCulture, $"{len}  {SizeSuffixes[unit]}");
    }

    public static string GetTextWithSprite(string strContent) => $"<sprite name=\"{strContent}\">";

    public static string GetDailyRewardMarkString() => TimeUtil.GetDateStringYear_Month_Day(World.Current.Clock.Local) + "/got";

    public static void ShowTimeStamp(string strTag) =>
        Debugger.LogDWarningFormat("{0} TimeStampInfo : {1:T} : {2}", strTag, World.Current.Clock.Local, (float)World.Current.RealTime);

    /// <summary>1 is a, 26 is z.</summary>
    public static string GetASCIIStringLower(int UnitId) => ((char)(UnitId + 96)).ToString();

    public static string GetStringBySubwords(IEnumerable<string> subwords) => string.Concat(subwords);

    /// <summary>"ShowUI" becomes "show_ui".</summary>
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

    /// <summary>"score_item_id" becomes "scoreItemId".</summary>
    public static string ConverUnderLineStringToCamelString(string underLineString) =>
        string.Concat(underLineString.Select((letter, index) =>
            letter == '_' ? "" : (index > 0 && underLineString[index - 1] == '_' ? char.ToUpperInvariant(letter) : letter).ToString()));

    /// <summary>Takes out tabs and line ends; blanks stay.</summary>
    public static string RemoveSpace(string strContent) => strContent.Replace("\t", "").Replace("\n", "").Replace("\r", "");

    public static bool IsPalindromeString(string strContent) => strContent.SequenceEqual(strContent.Reverse());

    /// <summary>Compares the first two numbers of versions; one without a second number is the older one.</summary>
    public static int CompareVersion(string value0, string value1)
    {
        var (a, b) = (SplitStringToIntList(value0, "."), SplitStringToIntList(value1, "."));
        if (a[0] != b[0]) return a[0] > b[0] ? 1 : -1;
        if (a.Count == 1) return -1;
        return b.Count == 1 ? 1 : Math.Sign(a[1].CompareTo(b[1]));
    }

    public static string GetUuid() => Guid.NewGuid().ToString();

    public static string GetRandString(int length) =>
        string.Create(length, World.Current.Chance, static (letters, chance) =>
        {
            foreach (ref var letter in letters) letter = charsForRandom[chance.Next(charsForRandom.Length)];
        });

    /// <summary>The test group, 1 to 4, by the last digit of an installation's id.</summary>
    public static int GetGroupIdByClientId(string? clientId)
    {
        if (string.IsNullOrEmpty(clientId))
        {
            Debugger.LogDError("error in GetGroupIdByClientId null");
            return 1;
        }
        var last = char.ToLowerInvariant(clientId[^1]);
        if (char.IsAsciiHexDigit(last)) return Convert.ToInt32(last.ToString(), 16) / 4 + 1;
        Debugger.LogDError("error in GetGroupIdByClientId not hex string");
        return Math.Abs(last - 'g') % 4 + 1;
    }
}
