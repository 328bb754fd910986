using Coralby.Soak;

namespace Coralby.Game.Tests.Table;

public class WholeDealTests
{
    [Theory]
    [InlineData(1, false)]
    [InlineData(100, false)]
    [InlineData(200, true)]
    public void A_deal_is_played_by_hand_to_its_end(int seed, bool isDraw3) => DealPlayer.PlayWholeDeal(seed, isDraw3);
}
