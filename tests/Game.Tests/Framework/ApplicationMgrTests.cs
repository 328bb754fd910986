/*
 * Tests how `ApplicationMgr` passes on pauses and changes of focus to its listeners, which the
 * test world triggers. The two kinds follow different rules: a pause reaches the newest listener
 * first, while a change of focus goes through the listeners in the order of registration. Both
 * must cope with listeners that change the list while it is being worked through.
 */
using Coralby.Game.Framework;

namespace Coralby.Game.Tests.Framework;

public class ApplicationMgrTests
{
    [Fact]
    public void The_newest_listener_is_told_of_a_pause_first_and_may_remove_others()
    {
        using var play = FrameworkTestWorld.Play();
        var heard = new List<string>();
        var application = ApplicationMgr.Instance;
        Action<bool> old = _ => heard.Add("old");
        application.RegisterApplicationPause(old);
        // Although `old` is registered twice, it is heard once in the first pause and not at all
        // when the game resumes, because the newest listener runs before it and unregisters it
        // each time.
        application.RegisterApplicationPause(old);
        // This listener stands between the newest and `old`, so "old" is heard only if its
        // exception does not end the notice.
        application.RegisterApplicationPause(_ => throw new InvalidOperationException("broken"));
        application.RegisterApplicationPause(paused =>
        {
            heard.Add($"new {paused}");
            application.UnregisterApplicationPause(old);
        });
        play.ExpectError("failed on a notice");
        play.Pause();
        play.Pause(false);
        Assert.Equal(["new True", "old", "new False"], heard);
    }

    [Fact]
    public void Focus_listeners_are_called_in_order_and_as_often_as_they_are_registered()
    {
        using var play = FrameworkTestWorld.Play();
        var heard = new List<string>();
        Action<bool> first = _ => heard.Add("first");
        ApplicationMgr.Instance.RegisterApplicationFocus(first);
        ApplicationMgr.Instance.RegisterApplicationFocus(_ => heard.Add("second"));
        ApplicationMgr.Instance.RegisterApplicationFocus(first);
        play.SetFocus(false);
        Assert.Equal(["first", "second", "first"], heard);
    }

    [Fact]
    public void A_listener_that_removes_itself_when_the_focus_changes_does_not_stop_the_others()
    {
        using var play = FrameworkTestWorld.Play();
        var heard = new List<string>();
        var application = ApplicationMgr.Instance;
        // `Once` removes itself while the notice is under way. "second" must not be skipped when
        // the list shrinks, and the listener added meanwhile is still called in the same notice.
        application.RegisterApplicationFocus(Once);
        application.RegisterApplicationFocus(_ => heard.Add("second"));
        play.SetFocus(false);
        Assert.Equal(["once", "second", "late"], heard);

        void Once(bool focus)
        {
            heard.Add("once");
            application.UnregisterApplicationFocus(Once);
            application.RegisterApplicationFocus(_ => heard.Add("late"));
        }
    }
}
