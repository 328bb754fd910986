namespace Coralby.Game.Framework;

// Unused by the game itself.
partial class ToolDateTime
{
    public static int GetMonthID(DateTime dt) => GetMonthID(dt.Year, dt.Month);
}
