/*
 * Checks that ItemHelper turns a text with items and counts into rewards and leaves out what it
 * can't use, down to an empty list for null.
 */
using Coralby.Game.Player;
using Coralby.Game.Tests.Config;

namespace Coralby.Game.Tests.Player;

public class RewardListTests
{
    /// <summary>
    /// A third number is ignored, so 20001-5-7 still gives a count of 5.
    /// </summary>
    [Theory]
    [InlineData("20001-100|21001-2", "20001x100 21001x2")]
    [InlineData("|20001-100|", "20001x100")]
    [InlineData("20001-5-7|20001|20001-|x-1", "20001x5")]
    [InlineData("20001--5", "")]
    [InlineData(null, "")]
    public void Reward_lists_are_read_without_their_invalid_entries(string? text, string expected) => ConfigTestWorld.Run(() =>
        Assert.Equal(expected,
            string.Join(' ', ItemHelper.ParseStringToRewardData(text).Select(reward => $"{reward.ID}x{reward.Count}"))));
}
