namespace Coralby.Game.Framework;

/// <summary>What an event has to say, in an object that is used again and again.</summary>
public abstract class TesselEventArgs : EventArgs, IReference
{
    public abstract void Clear();
}
