namespace Coralby.Game.Framework;

/// <summary>A machine of any owner.</summary>
public abstract class FsmBase
{
    public string Name { get; protected set; } = "";

    /// <summary>With the type of the owner.</summary>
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
