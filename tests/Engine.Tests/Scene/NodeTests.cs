using System.Numerics;

namespace Coralby.Engine.Tests.Scene;

public class NodeTests
{
    sealed class Diary : Component, IFrame
    {
        public readonly List<string> Lines = [];
        public string? Field;

        protected override void Created() => Lines.Add($"created {Field}");
        protected override void Enabled() => Lines.Add("enabled");
        protected override void Started() => Lines.Add("started");
        protected override void Disabled() => Lines.Add("disabled");
        protected override void Destroyed() => Lines.Add("destroyed");
        public void Frame() => Lines.Add("frame");
    }

    [Fact]
    public void Callbacks_come_in_order_and_only_after_the_template_is_complete()
    {
        using var test = new TestWorld();
        var diary = test.World.Build(() =>
        {
            var made = test.World.Root.Add("A").Attach<Diary>();
            made.Field = "complete";
            return made;
        });
        test.Step();
        diary.Node.Active = false;
        diary.Node.Active = false;
        test.Step();
        diary.Node.Active = true;
        test.Step();
        diary.Node.Destroy();
        Assert.True(diary.Exists());
        test.Step();
        Assert.False(diary.Exists());
        Assert.Equal(["created complete", "enabled", "started", "frame", "disabled", "enabled", "frame", "frame", "disabled", "destroyed"], diary.Lines);
    }

    [Fact]
    public void Rectangles_follow_anchors_pivot_and_parents()
    {
        using var test = new TestWorld();
        var panel = test.World.Root.Add("Panel").Place((0, 1), (100, -50), (200, 100), pivot: (0, 1));
        var corner = panel.Add("Corner").Place((1, 0), (0, 0), (10, 10));
        Assert.Equal(new Vector2(-375 + 100, 667 - 50), panel.WorldPosition);
        Assert.Equal(new Vector2(-375 + 300, 667 - 150), corner.WorldPosition);

        var filled = panel.Add("Filled").Fill(left: 10, bottom: 20, right: 30, top: 40);
        Assert.Equal(new Vector2(160, 40), filled.Size);
        panel.Size = new(400, 100);
        Assert.Equal(new Vector2(360, 40), filled.Size);

        panel.Scale = new(2, 2);
        panel.Rotation = 90;
        var before = corner.WorldPosition;
        corner.MoveTo(test.World.Root, Keep.OnScreen);
        Assert.True(Vector2.Distance(before, corner.WorldPosition) < 0.01f);
        Assert.Equal(90, corner.Rotation, 0.01f);
        Assert.Equal(2, corner.Scale.X, 0.01f);
    }

    [Fact]
    public void A_callback_that_throws_is_named_and_its_neighbours_go_on()
    {
        using var test = new TestWorld { ExpectErrors = true };
        test.World.Root.Add("Bad").Attach<Thrower>();
        var diary = test.World.Root.Add("Good").Attach<Diary>();
        test.Step();
        Assert.Contains("frame", diary.Lines);
        Assert.Contains("Thrower on Root/Bad.Frame", Assert.Single(test.Errors).Text);
    }

    [Fact]
    public void The_other_components_are_disabled_too_if_one_destroys_itself_when_their_node_is_hidden()
    {
        using var test = new TestWorld();
        var node = test.World.Root.Add("Node");
        node.Attach<Fleeting>();
        var diary = node.Attach<Diary>();
        node.Active = false;
        Assert.Equal("disabled", diary.Lines[^1]);
    }

    sealed class Fleeting : Component
    {
        protected override void Disabled() => DestroyNow();
    }

    sealed class Thrower : Component, IFrame
    {
        public void Frame() => throw new InvalidOperationException();
    }
}
