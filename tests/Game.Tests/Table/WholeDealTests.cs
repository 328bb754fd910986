using Coralby.Soak;

namespace Coralby.Game.Tests.Table;

public class WholeDealTests
{
    public static IEnumerable<object[]> Deals => Enumerable.Range(1, 10).Select(static deal => new object[] { deal * 100, deal % 2 == 0 });

    [Theory]
    [MemberData(nameof(Deals))]
    public void A_deal_is_played_by_hand_to_its_end(int seed, bool isDraw3) => DealPlayer.PlayWholeDeal(seed, isDraw3);

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Random_inputs_leave_a_playable_table(int seed) => TableMonkey.Play(seed, inputCount: 1000);
}
