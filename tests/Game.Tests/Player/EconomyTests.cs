using Coralby.Economy;
using Coralby.Game.Config;
using Xunit.Abstractions;

namespace Coralby.Game.Tests.Player;

/// <summary>The economy of the tables, tested with simulated players.</summary>
public class EconomyTests(ITestOutputHelper report)
{
    [Theory]
    [InlineData(2, 1)]
    [InlineData(10, 3)]
    [InlineData(30, 5)]
    public void Players_never_save_long_for_the_next_purchase_nor_have_coins_without_a_use(int deals, int videos)
    {
        const int days = 45;
        var diary = Live(deals, videos, days);
        Assert.InRange(diary.LongestWait.Days, 0, 6);
        Assert.InRange(diary.LongestSaving.Days, 0, 10);
        Assert.Null(diary.AllBoughtDay);
        Assert.All(Enumerable.Range(15, days - 14), day => Assert.InRange(diary.GetUnspentShare(day), 0, .35));
    }

    [Fact]
    public void The_ocean_tour_leads_through_four_months()
    {
        var goals = ConfigTables.Shipped.GetRows<OceanTourConfig>().Count;
        var end = Live(deals: 5, videos: 2, days: 125).Days.FirstOrDefault(day => day.ReachedGoals == goals);
        Assert.InRange(end?.Number ?? 0, 110, 125);
    }

    Diary Live(int deals, int videos, int days)
    {
        using var player = new Economy.Player(deals, videos);
        var diary = player.SimulateDays(days);
        using var table = new StringWriter();
        diary.Print(table, static day => day.Number % 5 == 0);
        report.WriteLine(table.ToString());
        return diary;
    }
}
