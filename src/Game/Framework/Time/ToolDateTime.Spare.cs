namespace Coralby.Game.Framework;

// Members that only previews or planned features need.
partial class ToolDateTime
{
    public static int GetMonthID(DateTime dateTime) => GetMonthID(dateTime.Year, dateTime.Month);
}
