namespace Coralby.Game.Player;

// What the game itself doesn't call.
partial class LevelSaveData
{
    /// <summary>More than one deal of the level got stuck.</summary>
    public bool IsTooHardForPlayer() => seedStuckDatas.Count(static deal => deal.stuckTimes > 0) > 1;
}
