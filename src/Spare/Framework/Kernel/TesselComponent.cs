using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>A part of the framework that sits on the game-entry object.</summary>
public abstract class TesselComponent : Component
{
    public virtual void Init() => GameEntry.RegisterComponent(this);
}
