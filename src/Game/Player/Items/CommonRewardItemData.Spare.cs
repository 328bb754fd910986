namespace Coralby.Game.Player;

// What the game itself doesn't call.
partial class CommonRewardItemData
{
    public bool IsNull => ID <= 0;
}
