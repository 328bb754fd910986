/*
 * Plays the gallery's preview pages as a user would, with taps, presses and drags, and checks the
 * nodes afterwards. The tests open a page by name and step the world between input and check where
 * an animation has to run.
 */
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Tests.Start;

public class GalleryTests
{
    /// <summary>
    /// Fails with a NullReferenceException if no button has this text.
    /// </summary>
    static Node FindButton(TestPlay play, string text) =>
        play.World.Root.FindAll<NormalButtonController>().Find(button => button.buttonInfoLabel?.Value == text)!.Node;

    [Fact]
    public void Tabs_and_toggles_react_to_taps()
    {
        using var play = Preview.Open("Gallery Tabs");
        play.Step(0.5);
        var tabs = play.World.Root.Find<Tabs>()!;
        play.PointerDown("Tabs/Tab3");
        play.Step(0.1);
        // Tab3 is the third tab, so its index is 2. The highlight must show while the finger is
        // still down.
        Assert.True(tabs.All[2].Node.Find("Touched")!.Active);
        play.PointerUp();
        play.Step(0.3);
        Assert.Equal((2, tabs.All[2].Node.Position), (tabs.SelectedIndex, tabs.SelectionMarker.Position));

        play.Tap("menu");
        play.Step(0.3);
        play.Tap(FindButton(play, "Toggles"));
        play.Step(0.3);
        var toggle = play.World.Root.Find<Toggle>()!;
        var before = toggle.Value;
        play.Tap(toggle.Node);
        Assert.NotEqual(before, toggle.Value);
    }

    [Fact]
    public void A_pressed_button_sinks_and_a_disabled_one_does_not()
    {
        using var play = Preview.Open("Gallery Buttons");
        play.Step(0.5);
        // Relies on the order of the page: the first button is active and the third disabled.
        var buttons = play.Find("Gallery/Buttons").FindAll<ButtonFace>();
        var (alive, disabled) = (buttons[0], buttons[2]);
        var clicks = 0;
        alive.Node.Get<NormalButtonController>()!.Init(() => clicks++);
        play.PointerDown(alive.Node);
        play.Step(0.1);
        Assert.True(alive.Content.Y < 0 && alive.Face.Node.Scale.X < 1);
        play.PointerUp();
        play.Step(0.3);
        // Face and content must be back exactly at rest, and the click has counted once.
        Assert.Equal((0, 1, 1), (alive.Content.Y, alive.Face.Node.Scale.X, clicks));

        play.Tap(disabled.Node);
        Assert.Equal((0, 1), (disabled.Content.Y, disabled.Face.Node.Scale.X));
    }

    [Fact]
    public void Objects_dropped_outside_the_panel_return_and_a_tapped_chest_pays_all_its_coins()
    {
        using var play = Preview.Open("Gallery Dragging");
        play.Step(0.3);
        var (star, gift, well) = (play.Find("Dragging/star"), play.Find("Dragging/gift"), play.Find("Dragging/Well"));
        var place = gift.Position;
        play.Drag(star, well);
        // Dropped away from where it lay, the gift must return exactly, while the star takes the
        // well's position.
        play.Drag(gift, place + new System.Numerics.Vector2(-60, -90));
        play.Step(0.5);
        Assert.Equal((well.Position, place), (star.Position, gift.Position));

        // The chest is found as the event button directly under Dragging.
        play.Tap(play.World.Root.FindAll<EventButtonController>().Find(static button => button.Node.Parent!.Name == "Dragging")!.Node);
        play.Step(3);
        Assert.Equal("60", play.World.Root.Find<Chip>()!.Text.Value);
    }

    [Theory]
    [InlineData("Effects")]
    [InlineData("Sounds")]
    public void The_arrow_leads_through_all_pages_of_a_chapter_and_back_to_the_first(string chapter)
    {
        using var play = Preview.Open($"Gallery {chapter}");
        play.Step(0.1);
        var gallery = play.Find("Gallery");
        var first = gallery.Children[0].Name;
        var seen = new HashSet<string>();
        // Add returns false at the first page name seen before. If the arrow led back to a page
        // other than the first, the loop would end there and the check below would fail.
        while (seen.Add(gallery.Children[0].Name))
        {
            if (chapter == "Sounds") play.Tap(FindButton(play, "Play"));
            play.Tap("right");
            play.Step(0.1);
        }
        Assert.Equal(first, gallery.Children[0].Name);
        Assert.InRange(seen.Count, 30, 200);
    }
}
