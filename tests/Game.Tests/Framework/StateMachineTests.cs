/*
 * Checks the order of state callbacks, the clock of a state, the shutdown and the refusal of wrong
 * calls for the state machines behind GameMain.Fsm. GameMain must be initialised before a machine
 * is created. RecordingState writes its callbacks into a list shared with the test, so one
 * comparison covers both which calls came and in what order.
 */
using Coralby.Game.Framework;

namespace Coralby.Game.Tests.Framework;

public class StateMachineTests
{
    sealed class Owner;

    abstract class RecordingState(List<string> calls) : FsmState<Owner>
    {
        /// <summary>
        /// GetType gives the concrete class, so entries read "enter Red" or "enter Green".
        /// </summary>
        public override void OnEnter(IFsm<Owner> fsm) => calls.Add($"enter {GetType().Name}");
        public override void OnLeave(IFsm<Owner> fsm, bool isShutdown) => calls.Add($"leave {GetType().Name} {isShutdown}");
        public override void OnDestroy(IFsm<Owner> fsm) => calls.Add($"end {GetType().Name}");
    }

    sealed class Red(List<string> calls) : RecordingState(calls);

    sealed class Green(List<string> calls) : RecordingState(calls);

    [Fact]
    public void A_state_machine_leaves_one_state_before_it_enters_the_next_and_ends_properly()
    {
        using var play = FrameworkTestWorld.Play(start: _ => GameMain.Create().Init());
        var calls = new List<string>();
        var machine = GameMain.Fsm.CreateFsm("lamp", new Owner(), [new Red(calls), new Green(calls)]);
        machine.Start<Red>();
        // State time follows the scaled game time: at scale 0 a whole second adds nothing.
        play.World.TimeScale = 0;
        play.Step(1);
        Assert.Equal(0, machine.CurrentStateTime);
        play.World.TimeScale = 1;
        play.Step(1);
        Assert.Equal(1, machine.CurrentStateTime, 2);
        machine.ChangeState<Green>();
        // Changing to the current state is a real change: it is left and entered again, and its
        // time restarts at 0.
        machine.ChangeState<Green>();
        Assert.Equal(0, machine.CurrentStateTime);
        Assert.True(GameMain.Fsm.DestroyFsm(machine));
        Assert.False(GameMain.Fsm.DestroyFsm(machine));
        // Destroying leaves the active state with isShutdown true, then calls OnDestroy on both
        // states in the order they were given, including Red, which is no longer active.
        Assert.Equal(["enter Red", "leave Red False", "enter Green", "leave Green False", "enter Green", "leave Green True", "end Red", "end Green"], calls);
    }

    sealed class ParentState(Func<bool> tryDestroyChild) : FsmState<Owner>
    {
        /// <summary>
        /// Removes another machine while the shutdown is working through them, which would upset a
        /// plain walk over the collection.
        /// </summary>
        public override void OnDestroy(IFsm<Owner> fsm) => tryDestroyChild();
    }

    [Fact]
    public void A_state_machine_that_destroys_another_does_not_disturb_the_shutdown()
    {
        using var play = FrameworkTestWorld.Play(start: _ => GameMain.Create().Init());
        var calls = new List<string>();
        GameMain.Fsm.CreateFsm("parent", new Owner(), new ParentState(static () => GameMain.Fsm.DestroyFsm<Owner>("child")));
        GameMain.Fsm.CreateFsm("child", new Owner(), new Red(calls));
        GameMain.Fsm.CreateFsm("last", new Owner(), new Green(calls));
        TesselEntry.Shutdown();
        // Red ends once although the parent destroys its machine early, and the machine after it
        // is still reached. No machine was started, so there are no leave entries.
        Assert.Equal(["end Red", "end Green"], calls);
    }

    [Fact]
    public void A_wrong_scene_name_enters_no_scene()
    {
        // The name has to be added before Init. Create is called again below and must give the
        // same GameMain, or the entry would be lost.
        using var play = FrameworkTestWorld.Play(start: _ =>
            GameMain.Create().Node.Attach<SceneComponent>().m_AvailableSceneTypeNames.Add("Nowhere"));
        GameMain.Create().Init();
        Assert.Equal("You must initialize scene first.", Assert.Throws<TesselException>(() => GameMain.Scene.CurrentScene).Message);
        // The failed scene does not stop the procedure from starting.
        Assert.IsType<ProcedureLaunch>(GameMain.Procedure.CurrentProcedure);
    }

    [Fact]
    public void Misuse_of_state_machines_is_refused()
    {
        using var play = FrameworkTestWorld.Play(start: _ => GameMain.Create().Init());
        var manager = GameMain.Fsm;
        // An empty name is allowed, but it can be taken once for the same owner type.
        var machine = manager.CreateFsm("", new Owner(), [new Red([])]);
        Assert.StartsWith("Already exist FSM", Assert.Throws<TesselException>(() => manager.CreateFsm("", new Owner(), [new Red([])])).Message);
        // Changing needs a running machine, starting needs a state the machine was given, and a
        // second start is refused.
        Assert.Throws<TesselException>(machine.ChangeState<Red>);
        Assert.Throws<TesselException>(machine.Start<Green>);
        machine.Start<Red>();
        Assert.Equal("FSM is running, can not start again.", Assert.Throws<TesselException>(machine.Start<Red>).Message);
    }
}
