/*
 * Takes the month's id straight from a date: 2026-12-24 gives 202612.
 */
namespace Coralby.Game.Framework;

partial class ToolDateTime
{
    public static int GetMonthID(DateTime dateTime) => GetMonthID(dateTime.Year, dateTime.Month);
}
