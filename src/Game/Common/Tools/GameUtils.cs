namespace Coralby.Game.Common;

/// <summary>Numbers as players read them, and steps that follow each other.</summary>
public static class GameUtils
{
    /// <summary>"1,234,567", or "1.234.567" where the player's language writes it so.</summary>
    public static string GetCommaFormat(long num) => num.ToString("N0", TextConfigManager.Culture);

    /// <summary>"1,234", also for 1234.5.</summary>
    public static string GetCommaFormat(double num) => Math.Truncate(num).ToString("N0", TextConfigManager.Culture);
}
