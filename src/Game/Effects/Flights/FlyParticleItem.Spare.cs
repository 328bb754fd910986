namespace Coralby.Game.Effects;

// Unused by the game itself.
partial class FlyParticleItem
{
    /// <summary>Flies between the two nodes whose places the window has set.</summary>
    public void Fly(Action<int, int>? finishFly, int flyItemCount, float delayFlyTime, int showAddNum) =>
        Run(Fly(finishFly, flyItemCount, delayFlyTime, showAddNum, 0, isFromPool: false));
}
