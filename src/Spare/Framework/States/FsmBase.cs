namespace Coralby.Game.Framework;

/// <summary>The base of all state machines, whatever the type of their owner.</summary>
public abstract class FsmBase
{
    public string Name { get; protected set; } = "";

    /// <summary>The name, prefixed with the owner's type.</summary>
    public string FullName => new TypeNamePair(OwnerType, Name).ToString();

    public abstract Type OwnerType { get; }

    public abstract int FsmStateCount { get; }

    public abstract bool IsRunning { get; }

    public bool IsDestroyed { get; protected set; } = true;

    public abstract string? CurrentStateName { get; }

    /// <summary>Game seconds since the current state was entered.</summary>
    public float CurrentStateTime { get; protected set; }

    public abstract void Update(float elapseSeconds, float realElapseSeconds);

    public abstract void Shutdown();
}
