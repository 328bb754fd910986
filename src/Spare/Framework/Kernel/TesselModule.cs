namespace Coralby.Game.Framework;

/// <summary>A part of the framework that works each frame, those with a higher priority first.</summary>
public abstract class TesselModule
{
    public virtual int Priority => 0;

    public abstract void Update(float elapseSeconds, float realElapseSeconds);

    public abstract void Shutdown();
}
