/*
 * Keeps waiting tasks in a list sorted by priority, and each agent either on the free stack or in
 * the working list. Update first serves the working agents and then hands waiting tasks to free
 * ones. A task leaves the waiting list when an agent goes on working on it, or when it is finished
 * or has failed at once. The pool releases tasks to ReferencePool itself, so callers must not keep
 * using them afterwards.
 */
namespace Coralby.Game.Framework;

/// <summary>Gives waiting tasks to free agents. Finished tasks go back to the reference pool.</summary>
public sealed class TaskPool<T> where T : TaskBase
{
    readonly Stack<ITaskAgent<T>> m_FreeAgents = new();
    readonly TesselLinkedList<ITaskAgent<T>> m_WorkingAgents = [];
    readonly TesselLinkedList<T> m_WaitingTasks = [];

    /// <summary>
    /// While this is set, Update does nothing at all, so finished tasks also keep their agents.
    /// </summary>
    public bool Paused { get; set; }

    public int TotalAgentCount => FreeAgentCount + WorkingAgentCount;

    public int FreeAgentCount => m_FreeAgents.Count;

    public int WorkingAgentCount => m_WorkingAgents.Count;

    public int WaitingTaskCount => m_WaitingTasks.Count;

    public void AddAgent(ITaskAgent<T> agent)
    {
        agent.Initialize();
        m_FreeAgents.Push(agent);
    }

    public void AddTask(T task)
    {
        // The search runs from the back and stops at the first task of equal or higher priority,
        // so equal priorities keep their order of arrival. Adding a 3 to 5, 3, 0 gives 5, 3, 3, 0,
        // with the new one third.
        var before = m_WaitingTasks.Last;
        while (before != null && before.Value.Priority < task.Priority) before = before.Previous;
        if (before == null) m_WaitingTasks.AddFirst(task);
        else m_WaitingTasks.AddAfter(before, task);
    }

    public bool RemoveTask(int serialId)
    {
        for (var node = m_WaitingTasks.First; node != null; node = node.Next)
            if (node.Value.SerialId == serialId)
            {
                Release(node);
                return true;
            }
        for (var node = m_WorkingAgents.First; node != null; node = node.Next)
            if (node.Value.Task.SerialId == serialId)
            {
                Finish(node);
                return true;
            }
        return false;
    }

    public void RemoveAllTasks()
    {
        while (m_WaitingTasks.First is { } waiting) Release(waiting);
        while (m_WorkingAgents.First is { } working) Finish(working);
    }

    public TaskInfo[] GetAllTaskInfos() =>
    [
        .. m_WorkingAgents.Select(agent => Info(agent.Task, agent.Task.Done ? TaskStatus.Done : TaskStatus.Doing)),
        .. m_WaitingTasks.Select(task => Info(task, TaskStatus.Todo)),
    ];

    public void Update(float elapseSeconds, float realElapseSeconds)
    {
        if (Paused) return;
        for (var node = m_WorkingAgents.First; node != null;)
        {
            // Finish takes the node out of the list, which clears its Next, so the successor is
            // read beforehand.
            var next = node.Next;
            if (node.Value.Task.Done) Finish(node);
            else node.Value.Update(elapseSeconds, realElapseSeconds);
            node = next;
        }
        // Agents freed by the loop above can take a task in the same frame. Their first Update for
        // it comes in the next one.
        for (var node = m_WaitingTasks.First; node != null && FreeAgentCount > 0;)
        {
            var next = node.Next;
            Begin(node);
            node = next;
        }
    }

    public void Shutdown()
    {
        // This also moves the working agents to the free stack, so the loop below reaches them
        // too.
        RemoveAllTasks();
        while (m_FreeAgents.TryPop(out var agent)) agent.Shutdown();
    }

    void Begin(LinkedListNode<T> taskNode)
    {
        var working = m_WorkingAgents.AddLast(m_FreeAgents.Pop());
        var answer = working.Value.Start(taskNode.Value);
        // Anything but CanResume frees the agent at once. With HasToWait the task keeps its place
        // in the waiting list; after Done or UnknownError it is released.
        if (answer != StartTaskStatus.CanResume) ReleaseAgent(working);
        if (answer == StartTaskStatus.CanResume) m_WaitingTasks.Remove(taskNode);
        else if (answer != StartTaskStatus.HasToWait) Release(taskNode);
    }

    void Finish(LinkedListNode<ITaskAgent<T>> agentNode)
    {
        // The task is read before the agent is reset, because Reset drops it.
        var task = agentNode.Value.Task;
        ReleaseAgent(agentNode);
        ReferencePool.Release(task);
    }

    void ReleaseAgent(LinkedListNode<ITaskAgent<T>> agentNode)
    {
        var agent = agentNode.Value;
        agent.Reset();
        m_FreeAgents.Push(agent);
        m_WorkingAgents.Remove(agentNode);
    }

    void Release(LinkedListNode<T> taskNode)
    {
        var task = taskNode.Value;
        m_WaitingTasks.Remove(taskNode);
        ReferencePool.Release(task);
    }

    static TaskInfo Info(T task, TaskStatus status) => new(task.SerialId, task.Priority, status, task.Description);
}
