using System.Globalization;

namespace Coralby.Game.Table;

partial class GameUIMultiTimesRvLayer
{
    /// <summary>Shows a plain number in place of the multiplier.</summary>
    public void UpdateMultiTimesCount(int count) => rewardTimesText.Value = count.ToString(CultureInfo.InvariantCulture);
}
