namespace Coralby.Game.Framework;

/// <summary>A module of the framework, updated every frame. Those with a higher priority come first.</summary>
public abstract class TesselModule
{
    public virtual int Priority => 0;

    public abstract void Update(float elapseSeconds, float realElapseSeconds);

    public abstract void Shutdown();
}
