using System.Globalization;

namespace Coralby.Game.Table;

// Members that only previews or planned features need.
partial class GameUIMultiTimesRvLayer
{
    /// <summary>Shows a plain number in place of the multiplier.</summary>
    public void UpdateMultiTimesCount(int count) => rewardTimesText.Value = count.ToString(CultureInfo.InvariantCulture);
}
