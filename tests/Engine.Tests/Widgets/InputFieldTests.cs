/*
 * Tests an input field through the whole path from a tap that selects it, over typed text, keys
 * and unfinished composition text, to its value, caret and events. Add builds the same field for
 * each test, with a touch area called Elsewhere that serves to deselect it. Typing needs a
 * selected field, so the tests tap Name first. Characters pass the filter, then the length limit,
 * before they reach the value.
 */
using System.Numerics;

namespace Coralby.Engine.Tests.Widgets;

public class InputFieldTests
{
    static InputField Add(World world)
    {
        var node = world.Root.Add("Name").Place(0, 0, 300, 60);
        world.Root.Add("Elsewhere").Place(0, 300, 100, 100).Attach<TouchArea>();
        // The field spans x from -150 to 150, and the insets of 10 leave -140 to 140 for the text.
        // The caret tests rely on these numbers.
        var text = node.Add("Text").Fill(10, 0, 10, 0).Attach(new Text { Alignment = Alignment.Left });
        return node.Attach(new InputField { Text = text, Caret = node.Add("Caret").Place(0, 0, 2, 40), MaxLength = 8, CharacterFilter = rune =>
            rune.Value != ' ' });
    }

    [Fact]
    public void Text_is_filtered_before_its_length_is_limited_wherever_it_is_typed()
    {
        InputField field = null!;
        using var play = new TestPlay(world => field = Add(world));
        // No field is selected yet, so these letters must go nowhere.
        play.Type("lost");
        play.Tap("Name");
        play.Type("a b c 🐟 def");
        // Without its spaces the text just fits the limit of 8, as the fish takes two UTF-16
        // units. Had the spaces been counted first, the end would have been cut off.
        Assert.Equal("abc🐟def", field.Value);
        play.Key(Key.Backspace);
        play.Key(Key.Home);
        play.Key(Key.Right);
        // After the Backspace one unit is free, so only the 1 gets in, behind the a.
        play.Type("12345");
        Assert.Equal("a1bc🐟de", field.Value);
        play.Key(Key.End);
        // The three presses remove e, d and the whole fish, never half of its surrogate pair.
        for (var i = 0; i < 3; i++) play.Key(Key.Backspace);
        Assert.Equal("a1bc", field.Value);
    }

    [Fact]
    public void The_first_typed_letter_replaces_the_old_text_unless_the_player_taps_into_it_again()
    {
        InputField field = null!;
        using var play = new TestPlay(world => field = Add(world));
        field.Value = "Marina";
        play.Tap("Name");
        // The filter refuses the space, so it must not count as the first letter and wipe out the
        // old name.
        play.Type(" ");
        Assert.Equal("Marina", field.Value);
        play.Type("Bo");
        play.Type("b");
        Assert.Equal("Bob", field.Value);
        play.Tap("Elsewhere");
        Assert.Equal("Bob", field.Value);
        play.Tap("Name");
        // The second tap gives up replacing the text, so the next letters are added at its end.
        play.Tap("Name");
        play.Type("by");
        Assert.Equal("Bobby", field.Value);
        play.Tap("Elsewhere");
        play.Tap("Name");
        // After a single tap the whole text is still marked for replacement, and one Backspace
        // clears it.
        play.Key(Key.Backspace);
        Assert.Equal("", field.Value);
    }

    [Fact]
    public void Letters_go_only_to_the_selected_field_until_a_touch_elsewhere()
    {
        var keys = new List<Key>();
        var notices = new List<string>();
        InputField field = null!;
        using var play = new TestPlay(world => field = Add(world));
        play.World.Input.Keys.Down += keys.Add;
        field.Selected += () => notices.Add("selected");
        field.Deselected += () => notices.Add("deselected");
        play.Tap("Name");
        play.Key(Key.H);
        play.World.Input.SetCompositionText("か", 1);
        play.Step();
        // Composition text is shown in the field but isn't part of its value until it is
        // committed, here by the touch elsewhere.
        Assert.Equal(("", "か"), (field.Value, field.Text.PlainText));
        play.Tap("Elsewhere");
        play.Key(Key.H);
        Assert.Equal("か", field.Value);
        play.Tap("Name");
        play.Key(Key.Escape);
        play.Key(Key.Escape);
        Assert.Equal(["selected", "deselected", "selected", "deselected"], notices);
        // The field keeps the first H and the first Escape to itself, and that Escape deselects
        // it. Only the keys pressed while nothing is selected reach the general listener.
        Assert.Equal([Key.H, Key.Escape], keys);
    }

    [Fact]
    public void An_input_field_deselected_by_its_own_listener_reports_it_once()
    {
        var ends = 0;
        InputField field = null!;
        using var play = new TestPlay(world => field = Add(world));
        // Deselecting commits the composition text, which raises Changed, whose listener deselects
        // again while the first call is still under way. Deselected must still be raised only
        // once.
        field.Changed += _ => field.Deselect();
        field.Deselected += () => ends++;
        play.Tap("Name");
        play.World.Input.SetCompositionText("か", 1);
        play.Tap("Elsewhere");
        Assert.Equal(("か", 1), (field.Value, ends));
    }

    [Fact]
    public void A_listener_that_throws_does_not_stop_the_typing()
    {
        InputField field = null!;
        using var play = new TestPlay(world => field = Add(world));
        // Each of the two letters and the Enter key makes a listener throw. Without this line the
        // logged errors would fail the test at its end.
        play.ExpectError("no such name");
        field.Changed += _ => throw new InvalidOperationException("no such name");
        field.Submitted += () => throw new InvalidOperationException("no such name");
        play.Tap("Name");
        play.Type("a");
        play.Type("b");
        play.Key(Key.Enter);
        Assert.Equal(("ab", false), (field.Value, field.IsSelected));
    }

    [Fact]
    public void Spaces_and_the_Home_key_move_the_caret()
    {
        InputField field = null!;
        using var play = new TestPlay(world => field = Add(world));
        // The filter from Add refuses spaces, which this test needs.
        field.CharacterFilter = _ => true;
        play.Tap("Name");
        var start = field.Caret!.WorldPosition;
        Assert.Equal(new Vector2(-140, 0), start);
        play.Type("ab");
        var before = field.Caret.WorldPosition.X;
        play.Type(" ");
        // A space at the end of a line must count in the caret's position, though nothing is drawn
        // for it.
        Assert.InRange(field.Caret.WorldPosition.X, before + 3, before + 20);
        play.Key(Key.Home);
        Assert.Equal(start.X, field.Caret.WorldPosition.X, 0.5f);
    }

    [Fact]
    public void Text_longer_than_its_field_stays_on_one_line_and_scrolls_with_the_caret()
    {
        InputField field = null!;
        using var play = new TestPlay(world => field = Add(world));
        // Zero means no limit.
        field.MaxLength = 0;
        play.Tap("Name");
        play.Type(new string('w', 60));
        // The text moves left so that the caret stays at the right end of the text area, 150 - 10
        // = 140.
        Assert.Equal(140, field.Caret!.WorldPosition.X, 0.5f);
        play.Tap("Elsewhere");
        // A field that is no longer selected shows the beginning of its text again.
        Assert.Equal(0, field.Text.Node.PositionOffset.X, 0.5f);
        play.Tap("Name");
        play.Key(Key.Home);
        Assert.Equal(-140, field.Caret.WorldPosition.X, 0.5f);
    }
}
