namespace Coralby.Game.Framework;

// What the game itself doesn't call.
partial class ToolDateTime
{
    public static int GetMonthID(DateTime dt) => GetMonthID(dt.Year, dt.Month);
}
