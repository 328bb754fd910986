using System.Globalization;

namespace Coralby.Game.Table;

// What the game itself doesn't call.
partial class GameUIMultiTimesRvLayer
{
    /// <summary>Shows a plain number in place of the multiplier.</summary>
    public void UpdateMultiTimesCount(int count) => rewardTimesText.Value = count.ToString(CultureInfo.InvariantCulture);
}
