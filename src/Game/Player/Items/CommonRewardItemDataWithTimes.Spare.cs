namespace Coralby.Game.Player;

// The game doesn't use these members.
partial class CommonRewardItemDataWithTimes
{
    public bool IsNull => ID <= 0;
}
