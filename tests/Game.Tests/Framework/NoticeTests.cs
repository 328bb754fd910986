/*
 * Tests the notices that `ApplicationMgr` sends when the game is paused or its focus changes.
 * Listeners write to a list, and its final content shows who was called, in which order and how
 * often. The cases cover listeners that throw, register more than once, or add and remove
 * listeners in the middle of a notice.
 */
using Coralby.Game.Framework;

namespace Coralby.Game.Tests.Framework;

public class NoticeTests
{
    [Fact]
    public void The_last_listener_hears_of_a_pause_first_and_may_send_others_away()
    {
        using var play = FrameworkWorld.Play();
        var heard = new List<string>();
        var application = ApplicationMgr.Instance;
        Action<bool> old = _ => heard.Add("old");
        application.RegisterApplicationPause(old);
        application.RegisterApplicationPause(old);
        application.RegisterApplicationPause(_ => throw new InvalidOperationException("broken"));
        // Registered last and therefore called first. It removes `old` on each notice, yet `old`
        // still hears the first one. By the second it is gone, so only "new False" follows.
        application.RegisterApplicationPause(paused =>
        {
            heard.Add($"new {paused}");
            application.UnregisterApplicationPause(old);
        });
        play.Expect("failed on a notice");
        play.Pause();
        play.Pause(false);
        Assert.Equal(["new True", "old", "new False"], heard);
    }

    [Fact]
    public void Listeners_to_the_focus_are_called_in_order_and_as_often_as_they_registered()
    {
        using var play = FrameworkWorld.Play();
        var heard = new List<string>();
        Action<bool> first = _ => heard.Add("first");
        ApplicationMgr.Instance.RegisterApplicationFocus(first);
        ApplicationMgr.Instance.RegisterApplicationFocus(_ => heard.Add("second"));
        // A repeated registration is kept as an entry of its own, so `first` is called both before
        // and after "second".
        ApplicationMgr.Instance.RegisterApplicationFocus(first);
        play.Focus(false);
        Assert.Equal(["first", "second", "first"], heard);
    }

    [Fact]
    public void A_listener_that_leaves_when_it_hears_of_the_focus_keeps_no_other_from_hearing()
    {
        using var play = FrameworkWorld.Play();
        var heard = new List<string>();
        var application = ApplicationMgr.Instance;
        application.RegisterApplicationFocus(Once);
        application.RegisterApplicationFocus(_ => heard.Add("second"));
        play.Focus(false);
        Assert.Equal(["once", "second", "late"], heard);

        // Leaves and adds a newcomer within the same call. The newcomer goes to the end of the
        // list and is reached by the notice that is still running, hence "late" after "second".
        void Once(bool focus)
        {
            heard.Add("once");
            application.UnregisterApplicationFocus(Once);
            application.RegisterApplicationFocus(_ => heard.Add("late"));
        }
    }
}
