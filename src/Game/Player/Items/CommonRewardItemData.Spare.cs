namespace Coralby.Game.Player;

// Unused by the game itself.
partial class CommonRewardItemData
{
    public bool IsNull => ID <= 0;
}
