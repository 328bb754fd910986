/*
 * Builds time zones from rules held in the code, so that local times don't depend on what the
 * system knows. Find hands CreateZone a standard offset and either no transitions or a start and
 * an end of summer time; an unlisted name fails with a TestFailure.
 */
namespace Coralby.Engine;

/// <summary>Time zones with their rules, since not every system knows them by name.</summary>
public static class TimeZones
{
    public static TimeZoneInfo Find(string name) => name switch
    {
        "UTC" => TimeZoneInfo.Utc,
        "Asia/Tokyo" => CreateZone(name, 9),
        "Europe/Berlin" => CreateZone(name, 1, CreateSundayTransition(3, 5, 2), CreateSundayTransition(10, 5, 3)),
        "America/Los_Angeles" => CreateZone(name, -8, CreateSundayTransition(3, 2, 2), CreateSundayTransition(11, 1, 2)),
        "Pacific/Auckland" => CreateZone(name, 12, CreateSundayTransition(9, 5, 2), CreateSundayTransition(4, 1, 3)),
        _ => throw new TestFailure($"There are no rules for the time zone {name}."),
    };

    /// <param name="week">Which Sunday of the month; 5 is the last one.</param>
    static TimeZoneInfo.TransitionTime CreateSundayTransition(int month, int week, int hour) =>
        TimeZoneInfo.TransitionTime.CreateFloatingDateRule(new(1, 1, 1, hour, 0, 0), month, week, DayOfWeek.Sunday);

    /// <summary>
    /// Only exactly two transitions, start before end, give summer time; otherwise the offset stays
    /// constant. The single rule adds one hour in every year: Berlin has UTC+1, and UTC+2 between
    /// its two Sundays.
    /// </summary>
    static TimeZoneInfo CreateZone(string name, int utcOffsetHours, params TimeZoneInfo.TransitionTime[] summerTimeChanges) =>
        TimeZoneInfo.CreateCustomTimeZone(name, TimeSpan.FromHours(utcOffsetHours), name, name, name,
            summerTimeChanges is [var begin, var end]
                ? [TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(DateTime.MinValue.Date, DateTime.MaxValue.Date, TimeSpan.FromHours(1), begin, end)]
                : []);
}
