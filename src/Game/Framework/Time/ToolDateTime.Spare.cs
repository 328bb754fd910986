namespace Coralby.Game.Framework;

// Unused by the game itself.
partial class ToolDateTime
{
    public static int GetMonthID(DateTime dateTime) => GetMonthID(dateTime.Year, dateTime.Month);
}
