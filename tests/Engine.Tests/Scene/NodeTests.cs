/*
 * Checks the order of component callbacks, the placing of nodes and what happens when a component
 * fails or destroys itself. Small private components serve as probes: one records its callbacks as
 * lines of text, the others throw or destroy themselves. The tests build nodes in a TestWorld,
 * change or step them, and then read the recorded lines, the positions or the logged errors.
 */
using System.Numerics;

namespace Coralby.Engine.Tests.Scene;

public class NodeTests
{
    sealed class CallbackRecorder : Component, IUpdate
    {
        public readonly List<string> Lines = [];
        public string? Label;

        /// <summary>
        /// Writes down the label as it is at this moment, which shows whether the code that built
        /// the node had finished.
        /// </summary>
        protected override void Created() => Lines.Add($"created {Label}");
        protected override void Enabled() => Lines.Add("enabled");
        protected override void Started() => Lines.Add("started");
        protected override void Disabled() => Lines.Add("disabled");
        protected override void Destroyed() => Lines.Add("destroyed");
        public void Update() => Lines.Add("frame");
    }

    [Fact]
    public void Component_callbacks_run_in_order_and_only_after_the_whole_template_is_built()
    {
        using var fixture = new TestWorld();
        var recorder = fixture.World.Build(() =>
        {
            var made = fixture.World.Root.Add("A").Attach<CallbackRecorder>();
            made.Label = "complete";
            return made;
        });
        fixture.Step();
        recorder.Node.Active = false;
        // Hiding a hidden node must not disable its components again; the list below has one
        // "disabled" for both lines.
        recorder.Node.Active = false;
        fixture.Step();
        recorder.Node.Active = true;
        fixture.Step();
        recorder.Node.Destroy();
        // Destroy takes effect during the next step. Until then the component exists and even gets
        // one more "frame".
        Assert.True(recorder.Exists());
        fixture.Step();
        Assert.False(recorder.Exists());
        // "started" comes once, before the first frame, and is not repeated when the node is shown
        // again.
        Assert.Equal(["created complete", "enabled", "started", "frame", "disabled", "enabled", "frame", "frame", "disabled", "destroyed"],
            recorder.Lines);
    }

    [Fact]
    public void Rectangles_follow_anchors_pivot_and_parents()
    {
        using var fixture = new TestWorld();
        var panel = fixture.World.Root.Add("Panel").Place((0, 1), (100, -50), (200, 100), pivot: (0, 1));
        var corner = panel.Add("Corner").Place((1, 0), (0, 0), (10, 10));
        // The root is 750 by 1334 with its centre at 0 and y pointing up, so its top left corner
        // is (-375, 667).
        Assert.Equal(new Vector2(-375 + 100, 667 - 50), panel.WorldPosition);
        // The corner hangs on the panel's lower right: 100 + 200 across, 50 + 100 down.
        Assert.Equal(new Vector2(-375 + 300, 667 - 150), corner.WorldPosition);

        var filled = panel.Add("Filled").Fill(left: 10, bottom: 20, right: 30, top: 40);
        // A filled node takes the parent's size less the margins: 200 - 10 - 30 and 100 - 20 - 40.
        // It follows when the parent is resized.
        Assert.Equal(new Vector2(160, 40), filled.Size);
        panel.Size = new(400, 100);
        Assert.Equal(new Vector2(360, 40), filled.Size);

        panel.Scale = new(2, 2);
        panel.Rotation = 90;
        var before = corner.WorldPosition;
        corner.SetParent(fixture.World.Root, PlacementToKeep.World);
        Assert.True(Vector2.Distance(before, corner.WorldPosition) < 0.01f);
        // To stay put in the world, the corner takes over the turn and scale it had from the
        // panel.
        Assert.Equal(90, corner.Rotation, 0.01f);
        Assert.Equal(2, corner.Scale.X, 0.01f);
    }

    [Fact]
    public void A_callback_that_throws_is_named_in_the_log_and_the_other_components_keep_running()
    {
        using var fixture = new TestWorld { ExpectErrors = true };
        fixture.World.Root.Add("Bad").Attach<ThrowingComponent>();
        var recorder = fixture.World.Root.Add("Good").Attach<CallbackRecorder>();
        fixture.Step();
        Assert.Contains("frame", recorder.Lines);
        // The entry names the component, the path of its node and the callback. One step gives one
        // error.
        Assert.Contains("ThrowingComponent on Root/Bad.Update", Assert.Single(fixture.Errors).Text);
    }

    [Fact]
    public void If_one_component_destroys_itself_when_its_node_is_hidden_the_others_are_still_disabled()
    {
        using var fixture = new TestWorld();
        var node = fixture.World.Root.Add("Node");
        node.Attach<SelfDestroyingComponent>();
        // Attached after the component that removes itself, so it would be the one skipped if that
        // removal upset the loop over the components.
        var recorder = node.Attach<CallbackRecorder>();
        node.Active = false;
        Assert.Equal("disabled", recorder.Lines[^1]);
    }

    sealed class SelfDestroyingComponent : Component
    {
        protected override void Disabled() => DestroyNow();
    }

    sealed class ThrowingComponent : Component, IUpdate
    {
        public void Update() => throw new InvalidOperationException();
    }
}
