/*
 * Tests the core of the framework: the modules that `TesselEntry` creates and finds by type, the
 * single game entry object, the game speed and the reference pool. The worlds come from
 * `FrameworkTestWorld`, and two tests also create a `GameMain` in them because they need its
 * running loop or its `Base` component.
 */
using Coralby.Game.Framework;

namespace Coralby.Game.Tests.Framework;

public class FrameworkKernelTests
{
    /// <summary>
    /// Shared and static because `TesselEntry` creates the modules from their type alone, so a test
    /// cannot hand them a list. It has to be cleared before use.
    /// </summary>
    static readonly List<string> calls = [];

    abstract class RecordingModule(int priority) : TesselModule
    {
        public override int Priority => priority;
        public override void Update(float elapseSeconds, float realElapseSeconds) => calls.Add($"{priority}");
        public override void Shutdown() => calls.Add($"end {priority}");
    }

    sealed class LowPriorityModule() : RecordingModule(-20);

    sealed class HighPriorityModule() : RecordingModule(200);

    sealed class Coin : IReference
    {
        /// <summary>
        /// Starts at 1 so that the 0 set by `Clear` shows that the pool has reset the object.
        /// </summary>
        public int Value = 1;
        public void Clear() => Value = 0;
    }

    [Fact]
    public void Modules_update_by_priority_and_shut_down_in_reverse_order()
    {
        using var play = FrameworkTestWorld.Play(start: _ => GameMain.Create().Init());
        calls.Clear();
        // The module with the lower priority is requested first, so the expected order can only
        // come from the priorities and not from the order of creation.
        var lowPriorityModule = TesselEntry.GetModule(typeof(LowPriorityModule));
        TesselEntry.GetModule(typeof(HighPriorityModule));
        Assert.Same(lowPriorityModule, TesselEntry.GetModule(typeof(LowPriorityModule)));
        play.Step();
        GameEntry.Shutdown(ShutdownType.Quit);
        play.World.Dispose();
        Assert.Equal(["200", "-20", "end -20", "end 200"], calls);
        Assert.True(play.World.HasQuit);
    }

    [Fact]
    public void Modules_are_found_by_their_interface()
    {
        using var play = FrameworkTestWorld.Play();
        Assert.IsType<EventManager>(TesselEntry.GetModule<IEventManager>());
        // Each of the three failures has its own message: a class instead of an interface, an
        // interface from outside the framework, and a framework interface without a module.
        Assert.StartsWith("You must get module by interface", Assert.Throws<TesselException>(TesselEntry.GetModule<EventManager>).Message);
        Assert.StartsWith("You must get a Tessel module", Assert.Throws<TesselException>(TesselEntry.GetModule<IDisposable>).Message);
        Assert.StartsWith("Can not find Tessel module", Assert.Throws<TesselException>(TesselEntry.GetModule<IEventObserver>).Message);
    }

    [Fact]
    public void The_game_entry_object_is_made_once()
    {
        using var play = FrameworkTestWorld.Play();
        // Two launchers start with the same template. Only one object named "GameEntry" may
        // result, and no node may keep the name of the template.
        for (var start = 0; start < 2; start++)
            play.World.Build(() => play.World.Root.Add("Start").Attach<Launcher>().gameEntryTemplate = static root => root.Add("Template").Attach<GameMain>());
        play.Step();
        Assert.Single(play.World.Root.Children, static node => node.Get<GameMain>() != null && node.Name == "GameEntry");
        Assert.Null(play.World.Root.Find("Template"));
    }

    [Fact]
    public void The_speed_of_the_game_is_restored_after_a_pause()
    {
        using var play = FrameworkTestWorld.Play(start: _ => GameMain.Create().Init());
        GameMain.Base.GameSpeed = 2;
        GameMain.Base.PauseGame();
        // The second pause must not store the current speed of 0 as the one to return to, or
        // `ResumeGame` would leave the game standing.
        GameMain.Base.PauseGame();
        Assert.Equal(0, play.World.TimeScale);
        GameMain.Base.ResumeGame();
        Assert.Equal(2, play.World.TimeScale);
        // A negative speed counts as a pause.
        GameMain.Base.GameSpeed = -2;
        Assert.True(GameMain.Base.IsGamePaused);
    }

    [Fact]
    public void Pooled_objects_are_reset_and_cannot_be_released_twice()
    {
        using var play = FrameworkTestWorld.Play();
        var coin = ReferencePool.Acquire<Coin>();
        ReferencePool.Release(coin);
        Assert.Same(coin, ReferencePool.Acquire(typeof(Coin)));
        Assert.Equal(0, coin.Value);
        // The strict check makes the pool notice that the same object is released a second time.
        ReferencePool.EnableStrictCheck = true;
        ReferencePool.Release(coin);
        Assert.Equal("The reference has been released.", Assert.Throws<TesselException>(() => ReferencePool.Release(coin)).Message);
        Assert.Throws<TesselException>(() => ReferencePool.Acquire(typeof(string)));
        ReferencePool.Remove<Coin>(9);
        // Asks for nine to be removed though only one is free. The figures add up to two
        // acquisitions, two releases, one object made and one removed, with none left. The refused
        // release is not counted, and the refused `string` gets no pool.
        Assert.Equal(new ReferencePoolInfo(typeof(Coin), 0, 0, 2, 2, 1, 1), Assert.Single(ReferencePool.GetAllReferencePoolInfos()));
    }
}
