/*
 * Plays simulated players with different habits through many days and checks the history against
 * limits on waiting times, unspent coins and the length of the ocean tour. Both tests go through
 * SimulatePlayer, which also prints each fifth day, so that a missed limit can be compared with
 * the numbers.
 */
using Coralby.Economy;
using Coralby.Game.Config;
using Xunit.Abstractions;

namespace Coralby.Game.Tests.Player;

/// <summary>Simulated players test the prices and rewards in the configuration tables.</summary>
public class EconomyTests(ITestOutputHelper output)
{
    [Theory]
    [InlineData(2, 1)]
    [InlineData(10, 3)]
    [InlineData(30, 5)]
    public void Players_soon_afford_the_next_purchase_and_always_have_a_use_for_their_coins(int dealsPerDay, int videosPerDay)
    {
        const int days = 45;
        var history = SimulatePlayer(dealsPerDay, videosPerDay, days);
        Assert.InRange(history.LongestWaitForNews.Days, 0, 6);
        Assert.InRange(history.LongestWaitBetweenPurchases.Days, 0, 10);
        Assert.Null(history.FirstDayWithoutOffers);
        // The second argument is a count: 45 - 14 = 31 days from day 15 reach day 45. The first
        // two weeks have no limit.
        Assert.All(Enumerable.Range(15, days - 14), day => Assert.InRange(history.GetUnspentCoinShare(day), 0, .35));
    }

    [Fact]
    public void The_ocean_tour_takes_about_four_months()
    {
        var goals = ConfigTables.Shipped.GetRows<OceanTourConfig>().Count;
        var end = SimulatePlayer(dealsPerDay: 5, videosPerDay: 2, dayCount: 125).Days.FirstOrDefault(day => day.ReachedGoalCount == goals);
        // If the goals aren't reached within 125 days, end is null and counts as day 0, which
        // fails the range.
        Assert.InRange(end?.Number ?? 0, 110, 125);
    }

    PlayerHistory SimulatePlayer(int dealsPerDay, int videosPerDay, int dayCount)
    {
        using var player = new Economy.Player(dealsPerDay, videosPerDay);
        var history = player.SimulateDays(dayCount);
        using var table = new StringWriter();
        history.Print(table, static day => day.Number % 5 == 0);
        output.WriteLine(table.ToString());
        return history;
    }
}
