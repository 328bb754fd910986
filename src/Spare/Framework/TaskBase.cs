namespace Coralby.Game.Framework;

/// <summary>Work that waits for a free agent. Work with a higher priority comes first.</summary>
public abstract class TaskBase : IReference
{
    public const int DefaultPriority = 0;

    public int SerialId { get; private set; }

    public int Priority { get; private set; }

    /// <summary>Whether the task has finished. Set by the agent that works on it.</summary>
    public bool Done { get; set; }

    public virtual string? Description => null;

    public void Initialize(int serialId, int priority) => (SerialId, Priority, Done) = (serialId, priority, false);

    public virtual void Clear() => Initialize(0, 0);
}

public enum TaskStatus : byte { Todo, Doing, Done }

/// <summary>How an agent responds to a new task.</summary>
public enum StartTaskStatus : byte
{
    /// <summary>The task was finished at once.</summary>
    Done,

    /// <summary>The agent has begun, and goes on working on the task.</summary>
    CanResume,

    /// <summary>The task can't start now. It is tried again in the next frame, maybe by another agent.</summary>
    HasToWait,

    /// <summary>The task has failed and is dropped.</summary>
    UnknownError,
}

public readonly record struct TaskInfo(int SerialId, int Priority, TaskStatus Status, string? Description);

/// <summary>Works on one task at a time.</summary>
public interface ITaskAgent<T> where T : TaskBase
{
    T Task { get; }

    void Initialize();

    void Update(float elapseSeconds, float realElapseSeconds);

    void Shutdown();

    StartTaskStatus Start(T task);

    /// <summary>Drops the task.</summary>
    void Reset();
}
