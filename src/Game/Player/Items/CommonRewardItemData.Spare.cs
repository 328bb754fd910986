namespace Coralby.Game.Player;

// The game doesn't use these members.
partial class CommonRewardItemData
{
    public bool IsNull => ID <= 0;
}
