/*
 * Checks the order in which a TaskPool hands its tasks to agents. The pool has a single Agent,
 * which writes the id of each task it is offered into a list shared with the test, so the list
 * shows the order of the attempts, including those that ended in waiting.
 */
using Coralby.Game.Framework;


namespace Coralby.Game.Tests.Framework;

public class TaskTests
{
    sealed class SampleTask : TaskBase
    {
        public StartTaskStatus StartStatus = StartTaskStatus.CanResume;
        public SampleTask() { }
        public SampleTask(int id, int priority) => Initialize(id, priority);
    }

    sealed class Agent(List<int> startedTaskIds) : ITaskAgent<SampleTask>
    {
        public SampleTask Task { get; private set; } = null!;
        public void Initialize() { }
        /// <summary>
        /// One update is enough to finish a task, so the pool can free the agent soon after.
        /// </summary>
        public void Update(float elapseSeconds, float realElapseSeconds) => Task.Done = true;
        /// <summary>
        /// The -1 marks the shutdown in the same list as the ids.
        /// </summary>
        public void Shutdown() => startedTaskIds.Add(-1);
        public void Reset() => Task = null!;

        public StartTaskStatus Start(SampleTask task)
        {
            startedTaskIds.Add(task.SerialId);
            Task = task;
            return task.StartStatus;
        }
    }

    [Fact]
    public void Agents_take_urgent_tasks_first_and_a_task_that_has_to_wait_keeps_its_place()
    {
        using var play = FrameworkTestWorld.Play();
        var startedTaskIds = new List<int>();
        var pool = new TaskPool<SampleTask>();
        pool.AddAgent(new Agent(startedTaskIds));
        foreach (var work in (SampleTask[])[new(1, 1), new(2, 5) { StartStatus = StartTaskStatus.HasToWait }, new(3, 5), new(4, 3)])
            pool.AddTask(work);
        // Task 2 comes before 3, as both have priority 5 and 2 was added first. It has to wait, so
        // the agent is offered 3 in the same update.
        pool.Update(0, 0);
        Assert.Equal([2, 3], startedTaskIds);
        Assert.Equal([3, 2, 4, 1], pool.GetAllTaskInfos().Select(info => info.SerialId));
        Assert.True(pool.RemoveTask(2));
        pool.Update(0, 0);
        // Task 3 is finished and 4 started within these two updates. Task 1 is still waiting.
        pool.Update(0, 0);
        Assert.Equal([2, 3, 4], startedTaskIds);
        pool.Shutdown();
        Assert.Equal((0, -1), (pool.TotalAgentCount, startedTaskIds[^1]));
    }
}
