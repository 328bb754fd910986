namespace Coralby.Game.Player;

// Members that only previews or planned features need.
partial class CommonRewardItemDataWithTimes
{
    public bool IsNull => ID <= 0;
}
