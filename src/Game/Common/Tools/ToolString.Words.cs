using System.Globalization;
using Coralby.Game.Framework;

namespace Coralby.Game.Common;

// Sizes and icons as text, and the test group of an installation.
partial class ToolString
{
    static readonly string[] SizeSuffixes = ["Bytes", "KB", "MB", "GB", "TB", "PB", "EB", "ZB", "YB"];

    /// <summary>Returns "812  Bytes" or "100  KB", for example. The next unit is only used above a hundred thousand.</summary>
    public static string GetSizeInfo(long size)
    {
        var unit = 0;
        for (; size > 102400; size /= 1024) unit++;
        return string.Create(CultureInfo.InvariantCulture, $"{size}  {SizeSuffixes[unit]}");
    }

    public static string GetTextWithSprite(string strContent) => $"<sprite name=\"{strContent}\">";

    /// <summary>Returns the test group, 1 to 4, for the last digit of an installation's ID.</summary>
    public static int GetGroupIdByClientId(string? clientId)
    {
        if (string.IsNullOrEmpty(clientId))
        {
            Debugger.LogDError("An installation without an id belongs to the first group.");
            return 1;
        }
        var last = char.ToLowerInvariant(clientId[^1]);
        if (char.IsAsciiHexDigit(last)) return Convert.ToInt32(last.ToString(), 16) / 4 + 1;
        Debugger.LogDError($"The id of the installation doesn't end with a hex digit: {clientId}");
        return Math.Abs(last - 'g') % 4 + 1;
    }
}
