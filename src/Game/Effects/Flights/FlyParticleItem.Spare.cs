namespace Coralby.Game.Effects;

// What the game itself doesn't call.
partial class FlyParticleItem
{
    /// <summary>Between the two places that its window has given it.</summary>
    public void Fly(Action<int, int>? finishFly, int flyItemCount, float delayFlyTime, int showAddNum) =>
        Run(Fly(finishFly, flyItemCount, delayFlyTime, showAddNum, 0, isFromPool: false));
}
