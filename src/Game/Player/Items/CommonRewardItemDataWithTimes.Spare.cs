namespace Coralby.Game.Player;

// Unused by the game itself.
partial class CommonRewardItemDataWithTimes
{
    public bool IsNull => ID <= 0;
}
