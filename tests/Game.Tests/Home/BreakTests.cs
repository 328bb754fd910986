using Coralby.Soak;

namespace Coralby.Game.Tests.Home;

public class BreakTests
{
    [Theory]
    [InlineData(false, 7)]
    [InlineData(true, 16)]
    public void Nobody_is_held_up_for_long_between_two_deals(bool hears, double longest)
    {
        using var player = new HeldUp(hears);
        var breaks = player.Play(days: 3, dealsPerDay: 5).ToList();
        // A window may lead to another: a gift to its fish, a new game to its rules.
        Assert.All(breaks, one => Assert.True(one.Seconds <= longest && one.Opened.Length <= 4, $"{one}"));
        Assert.InRange(breaks.Count(static one => one.Opened.Length > 2), 0, breaks.Count / 5);
    }
}
