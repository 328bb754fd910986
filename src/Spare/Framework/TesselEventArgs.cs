namespace Coralby.Game.Framework;

/// <summary>The data of an event, in an object that can be pooled.</summary>
public abstract class TesselEventArgs : EventArgs, IReference
{
    public abstract void Clear();
}
