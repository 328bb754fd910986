using System.Numerics;

namespace Coralby.Engine.Tests.Scene;

public class NodeTests
{
    sealed class Diary : Component, IUpdate
    {
        public readonly List<string> Lines = [];
        public string? Field;

        protected override void Created() => Lines.Add($"created {Field}");
        protected override void Enabled() => Lines.Add("enabled");
        protected override void Started() => Lines.Add("started");
        protected override void Disabled() => Lines.Add("disabled");
        protected override void Destroyed() => Lines.Add("destroyed");
        public void Update() => Lines.Add("frame");
    }

    [Fact]
    public void Callbacks_come_in_order_and_only_after_the_template_is_complete()
    {
        using var fixture = new TestWorld();
        var diary = fixture.World.Build(() =>
        {
            var made = fixture.World.Root.Add("A").Attach<Diary>();
            made.Field = "complete";
            return made;
        });
        fixture.Step();
        diary.Node.Active = false;
        diary.Node.Active = false;
        fixture.Step();
        diary.Node.Active = true;
        fixture.Step();
        diary.Node.Destroy();
        Assert.True(diary.Exists());
        fixture.Step();
        Assert.False(diary.Exists());
        Assert.Equal(["created complete", "enabled", "started", "frame", "disabled", "enabled", "frame", "frame", "disabled", "destroyed"], diary.Lines);
    }

    [Fact]
    public void Rectangles_follow_anchors_pivot_and_parents()
    {
        using var fixture = new TestWorld();
        var panel = fixture.World.Root.Add("Panel").Place((0, 1), (100, -50), (200, 100), pivot: (0, 1));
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
        corner.MoveTo(fixture.World.Root, KeptPlacement.OnScreen);
        Assert.True(Vector2.Distance(before, corner.WorldPosition) < 0.01f);
        Assert.Equal(90, corner.Rotation, 0.01f);
        Assert.Equal(2, corner.Scale.X, 0.01f);
    }

    [Fact]
    public void A_callback_that_throws_is_named_in_the_log_and_the_other_components_keep_running()
    {
        using var fixture = new TestWorld { ExpectErrors = true };
        fixture.World.Root.Add("Bad").Attach<ThrowingComponent>();
        var diary = fixture.World.Root.Add("Good").Attach<Diary>();
        fixture.Step();
        Assert.Contains("frame", diary.Lines);
        Assert.Contains("ThrowingComponent on Root/Bad.Update", Assert.Single(fixture.Errors).Text);
    }

    [Fact]
    public void If_one_component_destroys_itself_when_its_node_is_hidden_the_others_are_still_disabled()
    {
        using var fixture = new TestWorld();
        var node = fixture.World.Root.Add("Node");
        node.Attach<SelfDestroyingComponent>();
        var diary = node.Attach<Diary>();
        node.Active = false;
        Assert.Equal("disabled", diary.Lines[^1]);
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
