namespace Coralby.Game.Framework;

// The game doesn't use these members.
partial class ToolDateTime
{
    public static int GetMonthID(DateTime dateTime) => GetMonthID(dateTime.Year, dateTime.Month);
}
