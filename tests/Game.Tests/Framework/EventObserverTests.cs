/*
 * Tests how events reach their receivers: observers registered with `GameMain.Event`, components
 * that listen through `ListenTo`, and touch handlers of a `PointerEventDispatcher`. Most tests
 * collect what was heard in a list and compare the whole of it, so a call that is missing,
 * repeated or out of order fails the test.
 */
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Tests.Framework;

public class EventObserverTests
{
    sealed class Observer(string name, List<string> calls, Action<EventData>? action = null) : IEventObserver
    {
        public IReadOnlyList<string> ListEventInterests() => ["one", "two"];

        public void HandleEvent(EventData e)
        {
            // The call is recorded before the action runs, so an observer that throws or
            // broadcasts again still appears first.
            calls.Add(name + e.Name);
            action?.Invoke(e);
        }
    }

    [Fact]
    public void Adding_or_removing_observers_during_an_event_affects_only_later_events()
    {
        using var play = FrameworkTestWorld.Play();
        var heard = new List<string>();
        var last = new Observer("C", heard);
        var late = new Observer("D", heard);
        // During "one", A removes C, adds D and broadcasts "two" at once. That inner event goes to
        // A, B and D, and is finished before "one" goes on to B and C, who were registered when it
        // began. D never hears "one".
        GameMain.Event.RegisterObserver(new Observer("A", heard, e =>
        {
            GameMain.Event.RemoveObserver(last);
            GameMain.Event.RegisterObserver(late);
            // Without this condition A would answer "two" with another "two" and never come to an
            // end.
            if (e.Name == "one") GameMain.Event.Broadcast("two");
        }));
        GameMain.Event.RegisterObserver(new Observer("B", heard));
        GameMain.Event.RegisterObserver(last);
        GameMain.Event.Broadcast("one");
        Assert.Equal(["Aone", "Atwo", "Btwo", "Dtwo", "Bone", "Cone"], heard);
    }

    [Fact]
    public void One_failing_observer_does_not_keep_events_from_the_others()
    {
        using var play = FrameworkTestWorld.Play();
        var heard = new List<string>();
        GameMain.Event.RegisterObserver(new Observer("A", heard, _ => throw new InvalidOperationException("broken")));
        GameMain.Event.RegisterObserver(new Observer("B", heard));
        play.ExpectError("failed on the event \"one\"");
        GameMain.Event.Broadcast("one");
        Assert.Equal(["Aone", "Bone"], heard);
    }

    [Fact]
    public void A_component_receives_events_only_while_it_is_shown()
    {
        using var play = FrameworkTestWorld.Play();
        var heard = new List<int>();
        var listener = play.World.Root.Add("Listener").Attach<Image>();
        listener.ListenTo<int>("fish", heard.Add);
        GameMain.Event.Broadcast("fish", 1);
        // A value of the wrong type is reported as an error and does not reach the listener, which
        // goes on to receive the 3 later.
        play.ExpectError("\"no number\" instead of Int32");
        GameMain.Event.Broadcast("fish", "no number");
        // Events sent while the node is inactive are lost rather than kept: 2 does not turn up
        // after the node is shown again.
        listener.Node.Active = false;
        GameMain.Event.Broadcast("fish", 2);
        listener.Node.Active = true;
        GameMain.Event.Broadcast("fish", 3);
        listener.Node.DestroyNow();
        GameMain.Event.Broadcast("fish", 4);
        Assert.Equal([1, 3], heard);
        // Destroying the node must also take its listener off the event, or the count would stay
        // at 1.
        Assert.Equal(0, GameMain.Event.EventObserverCount("fish"));
    }

    [Fact]
    public void Touch_handlers_of_one_kind_can_be_removed_together()
    {
        using var play = FrameworkTestWorld.Play();
        var heard = "";
        var dispatcher = play.World.Root.Add("Touched").Place(0, 0, 100, 100).Attach<PointerEventDispatcher>();
        dispatcher.AddListener(PointerEvent.Down, _ => heard += "d");
        dispatcher.AddListener(PointerEvent.Clicked, _ => heard += "a");
        dispatcher.AddListener(PointerEvent.Clicked, _ => heard += "b");
        play.Tap("Touched");
        // Removes both handlers for clicks but not the one for `Down`: the first tap adds "dab",
        // the second only "d".
        dispatcher.RemoveListener(PointerEvent.Clicked);
        play.Tap("Touched");
        Assert.Equal("dabd", heard);
    }
}
