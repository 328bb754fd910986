namespace Coralby.Game.Player;

partial class LevelSaveData
{
    /// <summary>Whether more than one deal of the level got stuck.</summary>
    public bool IsTooHardForPlayer() => seedStuckDatas.Count(static deal => deal.stuckTimes > 0) > 1;
}
