/*
 * Chooses seeds and draw modes for whole deals and random input; the called players do the playing
 * and checking.
 */
using Coralby.Soak;

namespace Coralby.Game.Tests.Table;

public class WholeDealTests
{
    /// <summary>
    /// Deal 1 gives (100, false) and deal 10 gives (1000, true), so the modes alternate.
    /// </summary>
    public static IEnumerable<object[]> SeedsAndDrawModes =>
        Enumerable.Range(1, 10).Select(static deal => new object[] { deal * 100, deal % 2 == 0 });

    [Theory]
    [MemberData(nameof(SeedsAndDrawModes))]
    public void A_whole_deal_can_be_played_with_taps_and_drags(int seed, bool isDraw3) => AutomaticDealPlayer.PlayWholeDeal(seed, isDraw3);

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Random_inputs_leave_a_playable_table(int seed) => CardTableMonkeyTest.Play(seed, inputCount: 1000);
}
