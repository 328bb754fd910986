using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Tests.Start;

public class GalleryTests
{
    [Fact]
    public void Widgets_answer_to_the_finger()
    {
        using var play = Preview.Open("Gallery Values");
        play.Step(0.5);
        var tabs = play.World.Root.Below<Tabs>()!;
        play.Tap("Tabs/Tab3");
        play.Step(0.3);
        Assert.Equal((2, tabs.All[2].Node.Position), (tabs.Chosen, tabs.Marker.Position));

        var toggle = play.Find("Gallery/Values/Toggle").Get<Toggle>()!;
        var before = toggle.Value;
        play.Tap(toggle.Node);
        Assert.NotEqual(before, toggle.Value);

        play.Tap("Input");
        play.Type("Coral");
        Assert.Equal("Coral", play.World.Root.Below<InputField>()!.Value);
    }

    [Fact]
    public void A_pressed_face_sinks_and_a_disabled_button_stays()
    {
        using var play = Preview.Open("Gallery Buttons");
        play.Step(0.5);
        var buttons = play.Find("Gallery/Buttons").AllBelow<ButtonLook>();
        var clicks = 0;
        buttons[0].Node.Get<NormalButtonController>()!.Init(() => clicks++);
        play.Down(buttons[0].Node);
        play.Step(0.1);
        Assert.True(buttons[0].Content.Y < 0 && buttons[0].Face.Node.Scale.X < 1);
        play.Up();
        play.Step(0.3);
        Assert.Equal((0, 1, 1), (buttons[0].Content.Y, buttons[0].Face.Node.Scale.X, clicks));

        play.Tap(buttons[1].Node);
        Assert.Equal((0, 1), (buttons[1].Content.Y, buttons[1].Face.Node.Scale.X));
    }

    [Fact]
    public void Things_stay_where_they_are_dropped_and_every_coin_arrives()
    {
        using var play = Preview.Open("Gallery Hands");
        play.Step(0.3);
        var (star, gift, well) = (play.Find("Hands/star"), play.Find("Hands/gift"), play.Find("Hands/Well"));
        var place = gift.Position;
        play.Drag(star, well);
        play.Drag(gift, place + new System.Numerics.Vector2(-60, -90));
        play.Step(0.5);
        Assert.Equal((well.Position, place), (star.Position, gift.Position));

        play.Tap(play.World.Root.AllBelow<EventButtonController>().Find(static button => button.Node.Parent!.Name == "Hands")!.Node);
        play.Step(3);
        Assert.Equal("60", play.World.Root.Below<Chip>()!.Text.Value);
    }
}
