namespace Coralby.Game.Home;

// What the game itself doesn't call.
partial class LoadingProcessItem
{
    /// <summary>How much of the bar is filled, from 0 to 1.</summary>
    public float Shown => cur;
}
