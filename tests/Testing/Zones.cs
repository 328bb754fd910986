namespace Coralby.Engine;

/// <summary>Time zones with rules of their own here, since not every system knows them by name.</summary>
public static class Zones
{
    public static TimeZoneInfo Find(string name) => name switch
    {
        "UTC" => TimeZoneInfo.Utc,
        "Asia/Tokyo" => Make(name, 9),
        "Europe/Berlin" => Make(name, 1, Sunday(3, 5, 2), Sunday(10, 5, 3)),
        "America/Los_Angeles" => Make(name, -8, Sunday(3, 2, 2), Sunday(11, 1, 2)),
        "Pacific/Auckland" => Make(name, 12, Sunday(9, 5, 2), Sunday(4, 1, 3)),
        _ => throw new TestFailure($"There are no rules for the time zone {name}."),
    };

    /// <param name="week">Which Sunday of the month; 5 is the last one.</param>
    static TimeZoneInfo.TransitionTime Sunday(int month, int week, int hour) =>
        TimeZoneInfo.TransitionTime.CreateFloatingDateRule(new(1, 1, 1, hour, 0, 0), month, week, DayOfWeek.Sunday);

    static TimeZoneInfo Make(string name, int hours, params TimeZoneInfo.TransitionTime[] summer) =>
        TimeZoneInfo.CreateCustomTimeZone(name, TimeSpan.FromHours(hours), name, name, name,
            summer is [var begin, var end]
                ? [TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(DateTime.MinValue.Date, DateTime.MaxValue.Date, TimeSpan.FromHours(1), begin, end)]
                : []);
}
