namespace Coralby.Game.Effects;

partial class FlyParticleItem
{
    /// <summary>Flies from <see cref="startGo"/> to <see cref="endGo"/>. The caller has placed both.</summary>
    public void Fly(Action<int, int>? finishFly, int flyItemCount, float delayFlyTime, int showAddNum) =>
        Run(Fly(finishFly, flyItemCount, delayFlyTime, showAddNum, 0, isFromPool: false));
}
