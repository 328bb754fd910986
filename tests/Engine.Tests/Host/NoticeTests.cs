/*
 * Checks the notices a world sends on lost focus, pause and quitting, and the saves that go with
 * them. The tests call SendFocus, SendPause and Quit directly and compare the recorded strings in
 * exact order, so a missing, doubled or misplaced call fails. Plain callbacks are ordered by the
 * number given at registration. Components subscribe through Listener, and whether they hear
 * anything depends on their node being active and not destroyed.
 */
namespace Coralby.Engine.Tests.Host;

public class NoticeTests
{
    [Fact]
    public void Quitting_within_a_frame_saves_what_the_rest_of_the_frame_changes()
    {
        using var test = new TestWorld();
        var (coins, saved) = (0, 0);
        test.World.Notices.OnSave(() => saved = coins);
        test.World.Post(test.World.Quit);
        // This runs after the posted Quit in the same Step. The save has to come later still, or
        // saved would stay 0.
        test.World.Post(() => coins = 5);
        test.Step();
        Assert.True(test.World.HasQuit);
        Assert.Equal(5, saved);
    }

    [Fact]
    public void Losing_the_focus_pausing_and_quitting_each_save_once()
    {
        using var test = new TestWorld();
        var heard = new List<string>();
        var notices = test.World.Notices;
        notices.OnSave(() => heard.Add("save"));
        notices.OnPause(200, paused => heard.Add($"late {paused}"));
        notices.OnPause(100, paused => heard.Add($"early {paused}"));
        notices.OnFocus(100, focused => heard.Add($"focus {focused}"));

        notices.SendFocus(false);
        notices.SendPause(true);
        // A second True changes no state, so it brings neither a notice nor another save.
        notices.SendPause(true);
        test.World.Quit();
        test.World.Quit();
        Assert.Equal(["focus False", "save", "early True", "late True", "save", "save"], heard);
    }

    [Fact]
    public void Only_active_components_are_notified_when_the_player_leaves()
    {
        using var test = new TestWorld();
        var heard = new List<string>();
        var (old, young) = (Add("old"), Add("young"));

        Leave();
        // Focus goes to the older component first, but pause goes to the younger one first, both
        // when pausing and when resuming.
        Assert.Equal(["old focus False", "young focus False", "old focus True", "young focus True", "young pause True", "old pause True", "young pause False", "old pause False"], heard);

        old.Node.Active = false;
        // The two ways of falling silent are tested together: old is merely inactive, and young is
        // gone for good.
        young.DestroyNow();
        heard.Clear();
        Leave();
        Assert.Empty(heard);

        old.Node.Active = true;
        test.World.Notices.SendFocus(false);
        Assert.Equal(["old focus False"], heard);

        Listener Add(string name) => test.World.Root.Add(name).Attach(new Listener(name, heard));

        void Leave()
        {
            foreach (var here in new[] { false, true }) test.World.Notices.SendFocus(here);
            foreach (var paused in new[] { true, false }) test.World.Notices.SendPause(paused);
        }
    }

    sealed class Listener(string name, List<string> heard) : Component
    {
        protected override void Created()
        {
            this.ListenToFocus(focused => heard.Add($"{name} focus {focused}"));
            this.ListenToPause(paused => heard.Add($"{name} pause {paused}"));
        }
    }
}
