/*
 * Treats an entry without a positive id as empty, whatever its Count and Times.
 */
namespace Coralby.Game.Player;

partial class CommonRewardItemDataWithTimes
{
    public bool IsNull => ID <= 0;
}
