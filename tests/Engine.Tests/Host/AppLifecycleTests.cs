/*
 * Checks when a world tells its listeners about focus, pause and saving, and in which order. Each
 * test builds its own TestWorld, drives it through SendFocusState, SendPauseState or Quit, and
 * compares what the callbacks recorded. Sending a state reaches the listeners before the call
 * returns, so only the posted work in the first test needs a Step. Listener covers the component
 * side by subscribing in Created and writing to the list its test passed in.
 */
namespace Coralby.Engine.Tests.Host;

public class AppLifecycleTests
{
    [Fact]
    public void Quitting_during_a_frame_also_saves_changes_made_later_in_that_frame()
    {
        using var fixture = new TestWorld();
        var (coins, saved) = (0, 0);
        fixture.World.Lifecycle.OnSave(() => saved = coins);
        // Quit is posted ahead of the change to coins, so a save made inside Quit would record 0.
        // Expecting 5 means that saving waits for the rest of the posted work.
        fixture.World.Post(fixture.World.Quit);
        fixture.World.Post(() => coins = 5);
        fixture.Step();
        Assert.True(fixture.World.HasQuit);
        Assert.Equal(5, saved);
    }

    [Fact]
    public void Each_lost_focus_and_each_pause_saves_the_game_once_and_so_does_quitting()
    {
        using var fixture = new TestWorld();
        var heard = new List<string>();
        var notices = fixture.World.Lifecycle;
        notices.OnSave(() => heard.Add("save"));
        notices.OnPause(200, paused => heard.Add($"late {paused}"));
        notices.OnPause(100, paused => heard.Add($"early {paused}"));
        notices.OnFocus(100, focused => heard.Add($"focus {focused}"));

        notices.SendFocusState(false);
        notices.SendPauseState(true);
        notices.SendPauseState(true);
        fixture.World.Quit();
        fixture.World.Quit();
        // Three saves come from the lost focus, the first pause and the first Quit. The repeated
        // pause and the repeated Quit add nothing, and 100 runs before 200 although it was
        // registered later.
        Assert.Equal(["focus False", "save", "early True", "late True", "save", "save"], heard);
    }

    [Fact]
    public void Only_active_components_are_notified_when_the_player_leaves()
    {
        using var fixture = new TestWorld();
        var heard = new List<string>();
        var (old, young) = (Add("old"), Add("young"));

        LeaveGame();
        Assert.Equal(["old focus False", "young focus False", "old focus True", "young focus True", "young pause True", "old pause True", "young pause False", "old pause False"], heard);

        old.Node.Active = false;
        young.DestroyNow();
        heard.Clear();
        LeaveGame();
        Assert.Empty(heard);

        // Subscriptions outlive a spell of inactivity, so old is heard again without a new
        // Created, while the destroyed young stays silent.
        old.Node.Active = true;
        fixture.World.Lifecycle.SendFocusState(false);
        Assert.Equal(["old focus False"], heard);

        Listener Add(string name) => fixture.World.Root.Add(name).Attach(new Listener(name, heard));

        void LeaveGame()
        {
            foreach (var here in new[] { false, true }) fixture.World.Lifecycle.SendFocusState(here);
            foreach (var paused in new[] { true, false }) fixture.World.Lifecycle.SendPauseState(paused);
        }
    }

    sealed class Listener(string name, List<string> calls) : Component
    {
        protected override void Created()
        {
            this.ListenToFocus(focused => calls.Add($"{name} focus {focused}"));
            this.ListenToPause(paused => calls.Add($"{name} pause {paused}"));
        }
    }
}
