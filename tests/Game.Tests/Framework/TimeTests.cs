/*
 * Checks the helpers for dates, countdowns, version numbers, timers and waits. Tests that need a
 * clock or running timers open a FrameworkTestWorld first, because the helpers read the time from
 * static members and not from a parameter. They then move time on with Step, or change the clock
 * or the time scale, and look at what has run.
 */
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Tests.Framework;

public class TimeTests
{
    /// <summary>
    /// At exactly 04:00:00 the result is 0, and a second later it is a whole day less one second,
    /// 86399. At 23:00 there are 5 hours left, or 18000 seconds.
    /// </summary>
    [Theory]
    [InlineData("2026-03-01 03:59:59", 1)]
    [InlineData("2026-03-01 04:00:00", 0)]
    [InlineData("2026-03-01 04:00:01", 86399)]
    [InlineData("2026-03-01 23:00:00", 18000)]
    public void The_day_in_the_game_ends_at_four_in_the_morning(string localTime, int secondsUntilDayEnd)
    {
        using var play = FrameworkTestWorld.Play(localTime);
        Assert.Equal(secondsUntilDayEnd, TimeUtil.GetSecondsToTomorrowVeryMorning());
    }

    /// <summary>
    /// In March, 22:00 UTC is 23:00 in Berlin, and the skipped hour leaves 4 hours until four
    /// o'clock. In October, 21:00 UTC is also 23:00 there, but the repeated hour makes it 6.
    /// </summary>
    [Theory]
    [InlineData("2026-03-28 22:00:00", 4)]
    [InlineData("2026-10-24 21:00:00", 6)]
    public void The_day_in_the_game_also_ends_at_four_on_nights_when_the_clocks_change(string utcTime, int hoursUntilDayEnd)
    {
        using var play = FrameworkTestWorld.Play(utcTime);
        play.Clock.TimeZone = TimeZones.Find("Europe/Berlin");
        Assert.Equal(hoursUntilDayEnd * 3600, TimeUtil.GetSecondsToTomorrowVeryMorning());
    }

    /// <summary>
    /// The result has no sign: going from March 31 back to March 30 gives 1, just like going
    /// forward by a day. Only the date counts, so two minutes across midnight are a new day, and
    /// 23:59 hours within one date are not.
    /// </summary>
    [Theory]
    [InlineData("2024-03-02 00:01", "2024-03-01 23:59", 1)]
    [InlineData("2024-03-30", "2024-03-31", 1)]
    [InlineData("2024-03-15", "2024-04-15", 0)]
    [InlineData("2024-03-15 23:59", "2024-03-15 00:00", 0)]
    public void A_clock_set_back_to_another_day_counts_as_a_new_day(string to, string from, int dayDifference) =>
        Assert.Equal(dayDifference, TimeUtil.DiffDays(DateTime.Parse(to), DateTime.Parse(from)));

    /// <summary>
    /// Hours are shown only from one hour on, a part of zero hours is left out after the days, and
    /// a time that has run out stays at 00:00.
    /// </summary>
    [Theory]
    [InlineData("01:02:03", "01:02:03", "01:02:03")]
    [InlineData("1.01:00:00", "01:00:00", "1d 1h")]
    [InlineData("3.00:00:00", "00:00:00", "3d")]
    [InlineData("00:59:59", "59:59", "59:59")]
    [InlineData("-00:00:01", "00:00", "00:00")]
    public void Countdowns_show_the_remaining_time(string remainingTime, string text, string textWithDays)
    {
        using var play = FrameworkTestWorld.Play();
        Assert.Equal(text, ToolDateTime.GetTimeCountDownString(TimeSpan.Parse(remainingTime)));
        Assert.Equal(textWithDays, ToolDateTime.GetTimeCountDownStringWithDay(TimeSpan.Parse(remainingTime)));
    }

    /// <summary>
    /// Parts compare as numbers, so 10 is above 9. A missing part ranks below an existing 2, a
    /// trailing dot adds nothing, and a part that isn't a number equals 0.
    /// </summary>
    [Theory]
    [InlineData("10.1.2", "9.8", 1)]
    [InlineData("10.1", "10.1.2", -1)]
    [InlineData("10.1", "10.1", 0)]
    [InlineData("1.2.", "1.2", 0)]
    [InlineData("1.2.x", "1.2.0", 0)]
    public void Versions_compare_by_their_numbers(string current, string otherVersion, int result) =>
        Assert.Equal(result, ToolApplication.CompareVersion(current, otherVersion));

    [Fact]
    public void Timers_continue_after_a_failed_tick_and_when_the_clock_is_set_back()
    {
        using var play = FrameworkTestWorld.Play();
        var ticks = 0;
        // The failing handler is added before the counter, so the count also shows that its
        // exception doesn't keep other timers from running.
        TimeUpdateMgr.Instance.secondUpdateArray += () => throw new InvalidOperationException("broken");
        TimeUpdateMgr.Instance.AddUpdateToArray(() => ticks++, UpdateFunType.second);
        play.ExpectError("failed on a tick");
        play.Step(2.5);
        play.SetClock("2026-12-01");
        play.Step(2);
        // The steps add up to 4.5 seconds, which makes four full seconds in spite of the changed
        // clock.
        Assert.Equal(4, ticks);
    }

    [Fact]
    public void Reused_waits_last_as_long_as_requested()
    {
        using var play = FrameworkTestWorld.Play();
        // Waits that differ by a microsecond share one object, but long ones must not be merged,
        // or a wait would end hours too early or too late.
        Assert.Same(Yielders.GetWaitForSeconds(0.5f), Yielders.GetWaitForSeconds(0.500001f));
        Assert.NotSame(Yielders.GetWaitForSeconds(30_000), Yielders.GetWaitForSeconds(86_400));
        var steps = 0;
        RoutineStarter.StartRoutine(Count());
        play.Step(1);
        Assert.InRange(steps, 48, 50);

        IEnumerator<Wait> Count()
        {
            // The counter rises only when the routine resumes after a wait, so it counts the fixed
            // updates that have passed, about 50 a second.
            for (; ; steps++) yield return Yielders.NextFixedUpdate;
        }
    }

    [Fact]
    public void Delayed_calls_follow_game_time_unless_they_use_real_time()
    {
        using var play = FrameworkTestWorld.Play();
        var calls = new List<string>();
        // A delay of zero frames runs the action before the call returns, which the next line
        // checks without a step.
        TimeUpdateMgr.Instance.AddWaitFrameToPlay(0, () => calls.Add("now"));
        Assert.Equal(["now"], calls);
        play.World.TimeScale = 0;
        TimeUpdateMgr.Instance.AddWaitSecondToPlay(0.5f, () => calls.Add("game"));
        // The action runs twice in the two seconds although game time stands still. The delay in
        // game time starts to elapse only when the scale is 1 again.
        TimeUtil.WaitForSecondsRealtime(0.5f, () => calls.Add("real"), 2);
        play.Step(2);
        Assert.Equal(["now", "real", "real"], calls);
        play.World.TimeScale = 1;
        play.Step(1);
        Assert.Equal("game", calls[^1]);
    }
}
