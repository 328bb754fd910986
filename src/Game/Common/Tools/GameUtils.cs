using System.Globalization;

namespace Coralby.Game.Common;

public static partial class GameUtils
{
    /// <summary>Returns "1,234" for 1234.5, for example: decimals are dropped.</summary>
    public static string GetCommaFormat(double num) => Math.Truncate(num).ToString("N0", CultureInfo.InvariantCulture);
}
