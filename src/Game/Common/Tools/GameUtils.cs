namespace Coralby.Game.Common;

/// <summary>Formats numbers in the player's language.</summary>
public static class GameUtils
{
    /// <summary>Returns "1,234,567" or "1.234.567", for example, depending on the player's language.</summary>
    public static string GetCommaFormat(long num) => num.ToString("N0", TextConfigManager.Culture);

    /// <summary>Returns "1,234" for 1234.5, for example: decimals are dropped.</summary>
    public static string GetCommaFormat(double num) => Math.Truncate(num).ToString("N0", TextConfigManager.Culture);
}
