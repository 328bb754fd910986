namespace Coralby.Game.Player;

// Members that only previews or planned features need.
partial class CommonRewardItemData
{
    public bool IsNull => ID <= 0;
}
