using Coralby.Economy;
using Xunit.Abstractions;

namespace Coralby.Game.Tests.Player;

/// <summary>The tables as a player feels them.</summary>
public class EconomyTests(ITestOutputHelper report)
{
    /// <summary>Videos a day, and the longest that anybody should wait or save for something new in these days.</summary>
    [Theory]
    [InlineData(2, 1, 5, 9)]
    [InlineData(10, 3, 5, 9)]
    [InlineData(30, 5, 5, 10)]
    public void There_is_always_something_almost_within_reach_and_nobody_drowns_in_coins(int deals, int videos, int wait, int saving)
    {
        const int days = 45;
        using var player = new Economy.Player(deals, videos);
        var diary = player.Live(days);
        using var table = new StringWriter();
        diary.Print(table, static day => day.Number % 5 == 0);
        report.WriteLine(table.ToString());
        Assert.InRange(diary.LongestWait.Days, 0, wait);
        Assert.InRange(diary.LongestSaving.Days, 0, saving);
        Assert.All(diary.Days, static day => Assert.True(day.NextPrice > 0));
        Assert.All(Enumerable.Range(15, days - 14), day => Assert.InRange(diary.Unspent(day), 0, .35));
    }
}
