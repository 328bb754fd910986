/*
 * Checks the helpers the game shares: number and text formats, random choices, colours, curves,
 * files, byte conversion, cloning, tips, view binding, tilt and fades. Most tests call a helper
 * directly and compare its result. Where a helper needs the current world, for its log, language,
 * data folder or nodes, the test first opens one with FrameworkTestWorld.Play, and effects that
 * take time are moved on with play.Step. Errors a test provokes are announced with
 * play.ExpectError beforehand.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Framework;
using Coralby.Game.Screens;
using Coralby.Game.Tests.Framework;
using SkiaSharp;

namespace Coralby.Game.Tests.Common;

public class UtilityTests
{
    /// <summary>
    /// Surplus digits are cut off, not rounded: 999999 becomes 999.99K, where rounding would give
    /// 1,000K. Trailing zeros and a leading zero are dropped, so 0.5 becomes .5. Q is the largest
    /// unit, so 1e18 stays at a thousand of them and gets a comma.
    /// </summary>
    [Theory]
    [InlineData(0, "0"), InlineData(0.5, ".5"), InlineData(0.001, "0"), InlineData(999, "999"), InlineData(1000, "1K"), InlineData(1500, "1.5K"),
        InlineData(-2500, "-2.5K")]
    [InlineData(1234567, "1.23M"), InlineData(2300000, "2.3M"), InlineData(999999, "999.99K"), InlineData(1e18, "1,000Q")]
    public void Large_numbers_are_abbreviated(double number, string text)
    {
        using var play = FrameworkTestWorld.Play();
        Assert.Equal(text, GameUtils.GetAbbreviationFormat(number, 2));
    }

    [Fact]
    public void Numbers_can_be_rounded_padded_and_grouped()
    {
        using var play = FrameworkTestWorld.Play();
        Assert.Equal("2K", GameUtils.GetAbbreviationFormat(1999, 0, roundingFunction: Math.Ceiling));
        // Rounding up turns 999.999K into 1000K, which must then move on to the next unit and read
        // 1M.
        Assert.Equal("1M", GameUtils.GetAbbreviationFormat(999999, 0, roundingFunction: Math.Ceiling));
        Assert.Equal("1.50K", GameUtils.GetAbbreviationFormat(1500, 2, needZeroPlaceHolder: true));
        // The fraction is cut off towards zero, so -1234.9 gives -1,234 and not -1,235.
        Assert.Equal("-1,234", GameUtils.GetCommaFormat(-1234.9));
        Assert.Equal(["999", "1.5K"], new[] { 999, 1500 }.Select(static number => GameUtils.GetCommaOrSimplify(number, 4)));
    }

    [Fact]
    public void Each_step_of_a_sequence_waits_for_the_one_before()
    {
        var (log, held) = ("", default(Action));
        // The first step only stores its continuation, so the sequence stands still until held is
        // called. Then b runs, followed by the final c. If IteratorInvoke didn't start the first
        // step, held would still be null and the call would throw.
        var steps = GameUtils.CreateInvokeSeq(next => held = next, null);
        steps.AddSynchronized(() => log += "b");
        steps.IteratorInvoke(() => log += "c");
        Assert.Equal("", log);
        held!();
        Assert.Equal("bc", log);
    }

    [Fact]
    public void Texts_are_split_into_lists_of_values()
    {
        using var play = FrameworkTestWorld.Play();
        // Empty pieces are left out, in lists as well as in lists of lists.
        Assert.Equal([3, 5], ToolString.SplitStringToIntList("3,,5,", ","));
        Assert.Equal([[1, 2], [3]], ToolString.GetListValueListByKey<int>("1,2;;3", ";", ","));
        // The header row and the blank line are dropped, and so are empty cells: 3,,4 gives two
        // values, so a value's position in the row need not match its column.
        Assert.Equal([["1", "2"], ["3", "4"]], ToolString.GetCsvData("a,b\r\n1,2\r\n\r\n3,,4"));
        // A list with a piece that is no number throws, whereas GetInt, GetFloat and GetBool
        // return the given default for a text they can't read.
        Assert.Throws<FormatException>(() => ToolString.SplitStringToIntList("3,x", ","));
        Assert.Equal((7, 0.5f, true), (ToolString.GetInt("seven", 7), ToolString.GetFloat("0.5", 1), ToolString.GetBool(null, true)));
    }

    [Fact]
    public void File_sizes_and_identifiers_are_formatted_and_versions_are_compared()
    {
        // A size moves to the next unit only above 102400 of the current one. So 102400 stays in
        // bytes and 102401 becomes 100 KB, and likewise 102400 KB stays while 102401 KB becomes
        // 100 MB. The fraction is cut off.
        Assert.Equal(["102400  Bytes", "100  KB", "102400  KB", "100  MB"],
            new long[] { 102400, 102401, 104857600, 102401 * 1024 }.Select(ToolString.GetSizeInfo));
        // A run of capitals counts as one word, so ShowUI gives show_ui and not show_u_i.
        Assert.Equal(["show_ui", "my_url", "abc"], new[] { "ShowUI", "myURL", "ABC" }.Select(ToolString.ConverCamelStringToUnderLineString));
        Assert.Equal("scoreItemId", ToolString.ConverUnderLineStringToCamelString("score_item_id"));
        Assert.Equal([-1, 1, 1, 0],
            new[] { ("2", "2"), ("2.0", "2"), ("1.10", "1.9"), ("1.2.3", "1.2.9") }.Select(static pair => ToolString.CompareVersion(pair.Item1, pair.Item2)));
    }

    [Fact]
    public void Every_installation_has_a_test_group()
    {
        using var play = FrameworkTestWorld.Play();
        play.ExpectError("installation");
        // The last character is read as a hexadecimal digit, and each four digits share a group: 3
        // gives 1, 4 gives 2, B (11) gives 3 and f (15) gives 4. A g is no such digit and falls
        // into group 1, as does an empty identifier.
        Assert.Equal([1, 2, 3, 4, 1, 1], new[] { "3", "x4", "B", "f", "g", "" }.Select(ToolString.GetGroupIdByClientId));
        Assert.InRange(ToolString.GetGroupIdByClientId("-"), 1, 4);
    }

    [Fact]
    public void Random_choices_follow_their_weights_and_shuffling_moves_every_item()
    {
        using var play = FrameworkTestWorld.Play();
        // Weights are percentages. The first set adds up to 101 and the second contains a negative
        // weight, so both give -1 instead of an index. In the third, index 1 holds all 100
        // percent.
        Assert.Equal([-1, -1, 1], new int[][] { [50, 50, 1], [101, -1], [0, 100] }.Select(static weights => ToolMath.GetRandomIndexByWeights(weights)));
        // The weight of 0 must keep index 1 from ever being drawn. Index 0 is expected 600 times
        // in 2000 draws, and the allowed range of 80 either way is almost four standard deviations
        // wide, so chance hardly ever leaves it.
        var drawn = Enumerable.Range(0, 2000).CountBy(static _ => ToolMath.GetRandomIndexByWeights([30, 0, 70])).ToDictionary();
        Assert.Equal([0, 2], drawn.Keys.Order());
        Assert.InRange(drawn[0], 520, 680);

        // An ordinary shuffle of four items leaves none in its place in 9 of 24 cases, so a single
        // run would prove little. Fifty runs in a row can't pass by luck.
        for (var i = 0; i < 50; i++)
            Assert.DoesNotContain(ToolMath.ShuffleArray([0, 1, 2, 3]).Index(), static item => item.Index == item.Item);
        // Must not hang if there are fewer different values than asked for.
        Assert.Equal([1, 2], ToolMath.GetRandomList([1, 1, 1, 2, 2], 4).Order());
    }

    [Fact]
    public void Colours_in_tables_are_parsed_and_invalid_ones_are_logged()
    {
        using var play = FrameworkTestWorld.Play();
        // The text has its alpha last, while SKColor takes it first: 0xFF000080 is red FF with
        // alpha 80 and becomes 0x80FF0000. Six digits mean full alpha, and both prefixes are
        // optional.
        Assert.Equal([SKColors.White, SKColors.Red, new(0x80FF0000), new(0xFF515A7B)],
            new[] { "None", "FF0000", "0xFF000080", "#515a7b" }.Select(ToolMath.GetColorByColorString));
        play.ExpectError("is no colour");
        // A text of the wrong length gives white. With six characters of which some are no digits,
        // the readable red part is kept and the rest, alpha included, is 0.
        Assert.Equal([SKColors.White, new(255, 0, 0, 0)], new[] { "#12345", "FFxx00" }.Select(ToolMath.GetColorByColorString));
    }

    [Fact]
    public void A_Bezier_curve_begins_at_its_first_point_and_ends_at_its_last()
    {
        // Halfway, three points weigh 1/4, 1/2 and 1/4: x is 0 + 5 + 2.5 = 7.5 and y is 0 + 0 +
        // 2.5 = 2.5.
        Assert.Equal(new Vector2(7.5f, 2.5f), new Bezier([new(0, 0), new(10, 0), new(10, 10)]).GetPoint(0.5f));
        var path = ToolMath.GetBezierMovePath(new(0, 0), new(100, 50), 30, BeizerCurveType.ScoreRight);
        Assert.Equal((20, Vector2.Zero, new Vector2(100, 50)), (path.Length, path[0], path[^1]));
        Assert.True(path[1].Y < 0, "It swings down first.");
    }

    [Fact]
    public void A_curve_follows_its_points_and_needs_at_least_two()
    {
        List<Vector2> points = [new(0, 0), new(1, 1), new(1, 1), new(4, 0)];
        // The curve works on the list it is given and not on a copy, so the removal shows in
        // points. Of the two equal points only one goes.
        var curve = new Bezier(points);
        curve.RemovePoint(new(1, 1));
        Assert.Equal([new(0, 0), new(1, 1), new(4, 0)], points);
        // The points are now -4, 0, 1 and 4 on the x axis. Removing index 2 and then index 1
        // leaves -4 and 4, and a quarter of the way between them is -2.
        curve.AddPointAt(0, new(-4, 0));
        curve.RemovePointAt(2);
        curve.RemovePointAt(1);
        Assert.Equal(new Vector2(-2, 0), curve.GetPoint(0.25f));
        // Two points are the minimum, so removing one of them is refused. Index 2 is refused as
        // well, because AddPointAt accepts no position behind the last point.
        Assert.Throws<InvalidOperationException>(() => curve.RemovePoint(new(4, 0)));
        Assert.Throws<ArgumentOutOfRangeException>(() => curve.AddPointAt(2, default));
    }

    [Fact]
    public void Offers_show_their_remaining_time_in_days_hours_or_minutes_and_in_the_players_language()
    {
        using var play = FrameworkTestWorld.Play();
        var spans = new[] { new TimeSpan(3, 17, 0, 0), TimeSpan.FromHours(1), new TimeSpan(0, 59, 59), new TimeSpan(0, 5, 40) };
        // Only the largest unit is shown and the rest is cut off: 3 days and 17 hours read 3 Day,
        // and 59:59 is still 59 Min. Minutes have at least two digits.
        Assert.Equal(["3 Day", "1 Hour", "59 Min", "05 Min"], spans.Select(ToolMath.GetCountDownTime));
        TextConfigManager.Language = LocalizationType.jp;
        Assert.Equal("3日", ToolMath.GetCountDownTime(spans[0]));
    }

    [Fact]
    public void Positions_count_from_the_middle_of_the_parent_whatever_the_anchors_are()
    {
        using var play = FrameworkTestWorld.Play();
        var node = play.World.Root.Add("Parent").Place(0, 0, 400, 300).Add("Child");
        // The child is now anchored to a corner of its parent, 200 units to the side of the
        // middle. The setters must make up for that, or the position would be counted from the
        // corner.
        node.AnchorMin = node.AnchorMax = new(0, 1);
        node.SetLocalPositionX(10);
        HostExtensions.SetLocalPositionY(node, 20);
        Assert.Equal(new(10, 20), node.WorldPosition);
    }

    [Fact]
    public void Only_the_last_of_several_animations_calls_back()
    {
        using var play = FrameworkTestWorld.Play();
        var (node, log) = (play.World.Root.Add("Door"), "");
        node.Animator.Add(new AnimationClip("Open", 1), new AnimationClip("Close", 2)).InitialClipName = "";
        node.Animator.PlayAnimator("Open", () => log += "open ");
        play.Step(.5);
        // Starting Close discards the callback of Open, which would have come at 1 second. After
        // 1.9 of its 2 seconds Close hasn't called back either, so the log is still empty.
        node.Animator.PlayAnimator("Close", () => log += "closed ");
        play.Step(1.9);
        Assert.Equal("", log);
        // An animation without a callback doesn't replace the one whose callback is awaited.
        node.Animator.PlayAnimator("Open");
        play.Step(2);
        Assert.Equal("closed ", log);
    }

    [Fact]
    public void Files_stay_in_the_data_folder()
    {
        using var play = FrameworkTestWorld.Play();
        ToolFile.WriteText("notes/old.txt", "old");
        ToolFile.WriteText("new.txt", "new");
        // Moving onto an existing file keeps the replaced one as a .bak file, and that lies
        // directly in the data folder, not in notes. Reading a file that doesn't exist gives an
        // empty text.
        ToolFile.MoveFile("new.txt", "notes/old.txt");
        Assert.Equal(("new", "old", ""), (ToolFile.ReadText("notes/old.txt"), ToolFile.ReadText("old.txt.bak"), ToolFile.ReadText("new.txt")));
        Assert.True(ToolFile.CopyDirectory("notes", "copy/of", overwriteexisting: false));
        Assert.Equal("new", ToolFile.ReadText("copy/of/old.txt"));
        // The data folder itself can't be deleted, nor can anything outside it. The last path
        // begins with the same letters as the data folder but is its neighbour, so comparing only
        // the beginnings of the paths would let it through.
        foreach (var path in new[] { "../other", "notes/../../other", "/", ".", play.DataFolder + "2" })
            Assert.Throws<UnauthorizedAccessException>(() => ToolFile.DeleteDirectory(path));

        // A slash at the end of the data folder's path must make no difference. ToolFile works in
        // the world that was entered last, so from here on it reads through sameFolder.
        using var sameFolder = new World(new() { DataFolder = play.DataFolder + "/" });
        using var here = sameFolder.Enter();
        Assert.Equal("new", ToolFile.ReadText("notes/old.txt"));
    }

    [Fact]
    public void Records_can_be_converted_to_bytes_and_back()
    {
        var bytes = new byte[9];
        // The record takes 8 bytes, so with one byte skipped it fills the 9 exactly.
        ToolMarshal.StructureToBytes((7, 5000), bytes, startIndex: 1);
        Assert.Equal((7, 5000), ToolMarshal.BytesToStructure<(int, int)>(bytes, startIndex: 1));
        // Reads only the first part of the record. The rest must be zero, although the same memory has just held a larger record.
        Assert.Equal((7, 0), ToolMarshal.BytesToStructure<(int, int)>(4, bytes, startIndex: 1));
        // The low byte comes first: 136 + 19 × 256 = 5000. The two bytes beyond the record are
        // filled with zeros.
        Assert.Equal([7, 0, 0, 0, 136, 19, 0, 0, 0, 0], ToolMarshal.StructureToBytes((7, 5000), structureSize: 10));
        // A long needs 8 bytes, but only 7 are left from index 2 on.
        Assert.Contains("Buffer length is not enough.",
            Assert.Throws<ArgumentException>(() => ToolMarshal.BytesToStructure<long>(bytes, startIndex: 2)).Message);
        // The cached memory grows in larger steps than asked for, so 5000 bytes make it 8192. It
        // stays allocated until FreeCachedHGlobal releases it.
        ToolMarshal.EnsureCachedHGlobalSize(5000);
        Assert.Equal(8192, ToolMarshal.CachedHGlobalSize);
        ToolMarshal.FreeCachedHGlobal();
        Assert.Equal(0, ToolMarshal.CachedHGlobalSize);
    }

    sealed class Shelf : IMyCloneable<Shelf>
    {
        public List<int> Books = [1, 2];
        public Shelf? ShelfBelow;
    }

    [Fact]
    public void A_cloned_object_has_equal_values_but_shares_no_references()
    {
        // The outer and the inner shelf begin with equal lists. Adding a book to the copy's inner
        // shelf must change neither the copy's own list nor the original's inner shelf, so both
        // levels have to be cloned.
        var shelf = new Shelf { ShelfBelow = new() };
        var copy = shelf.DeepClone();
        copy.ShelfBelow!.Books.Add(3);
        Assert.Equal([1, 2], copy.Books);
        Assert.Equal([1, 2], shelf.ShelfBelow.Books);
    }

    /// <summary>
    /// Line endings are unified first, so that the result is the same on each platform. The letters
    /// must come out as they are and not as escape codes.
    /// </summary>
    [Fact]
    public void Indenting_JSON_keeps_special_letters() =>
        Assert.Equal("{\n    \"name\": \"Zoë's 魚\"\n}", ToolJson.Convert2PrettyPrint("{\"name\":\"Zoë's 魚\"}").ReplaceLineEndings("\n"));

    [Fact]
    public void Text_files_of_the_game_are_found_only_by_their_exact_name()
    {
        using var play = FrameworkTestWorld.Play();
        Assert.Contains("distChannel", ToolFile.loadText("Settings/BuildSettings"));
        play.ExpectError("error in loadText file");
        // Names are given without an extension. A missing file, a step up to the parent folder and
        // a pattern each give null, so the star must not match any file.
        Assert.All(new[] { "Settings/None", "Settings/..", "Settings/*" }, static path => Assert.Null(ToolFile.loadText(path)));
    }

    [Fact]
    public void A_tip_disappears_after_its_time_or_at_a_touch_elsewhere()
    {
        using var play = FrameworkTestWorld.Play();
        var tip = play.World.Root.Add("Tip").Place(0, 0, 100, 100);
        var hidden = 0;
        UiUtils.ShowTip(tip, clickHide: true, autoHideTime: 2, hideCallback: () => hidden++);
        play.Step(1);
        Assert.Equal((Vector2.One, true), (tip.Scale, tip.Active));
        // By now 3.3 seconds have passed, which covers the 2 seconds of waiting and the closing
        // animation.
        play.Step(2.3);
        Assert.Equal((false, 1), (tip.Active, hidden));
        // With a time of 0 the tip never closes by itself. The touch at 0, 0 hits the tip, which
        // reaches 50 units to each side, and leaves it open. The touch at 300, 300 is outside and
        // closes it.
        UiUtils.ShowTip(tip, clickHide: true, autoHideTime: 0, hideCallback: () => hidden++);
        play.Step(1);
        play.Tap(0, 0);
        play.Step(1);
        Assert.Equal((true, 1), (tip.Active, hidden));
        play.Tap(300, 300);
        play.Step(1);
        Assert.Equal((false, 2), (tip.Active, hidden));
        UiUtils.ShowTip(tip, clickHide: true, autoHideTime: 0, hideCallback: () => hidden++);
        // Showing the tip again replaces the settings of the first call. The touch outside no
        // longer closes it, and the first callback isn't run, so hidden stays at 2.
        UiUtils.ShowTip(tip, clickHide: false, autoHideTime: 0);
        play.Step(1);
        play.Tap(300, 300);
        play.Step(1);
        Assert.Equal((true, 2), (tip.Active, hidden));
    }

    [Fact]
    public void A_tip_can_be_drawn_in_front_of_its_neighbours()
    {
        using var play = FrameworkTestWorld.Play();
        var window = play.World.Root.Add("Window").Fill();
        // The window has a drawing order of its own, so the tip must rise above 500 to get in
        // front.
        window.Attach<Canvas>().Order = 500;
        var touched = "";
        var tip = AddButton("tip");
        // Both buttons cover the same area and the later one lies in front. The tap reaches the
        // tip only if coversNeighbours has raised it.
        AddButton("neighbour");
        UiUtils.ShowTip(tip, clickHide: false, autoHideTime: 0, coversNeighbours: true);
        play.Step(1);
        play.Tap(0, 0);
        Assert.Equal("tip", touched);
        UiUtils.HideTip(tip);
        play.Step(1);
        // Shown without coversNeighbours, the tip must not keep its raised position from the last
        // time, so the neighbour gets the tap.
        UiUtils.ShowTip(tip, clickHide: false, autoHideTime: 0);
        play.Step(1);
        play.Tap(0, 0);
        Assert.Equal("neighbour", touched);

        Node AddButton(string name)
        {
            var node = window.Add(name).Place(0, 0, 100, 100);
            node.Attach<Button>().OnClick(() => touched = name);
            return node;
        }
    }

    sealed class View : Component
    {
        [Bind("Panel")] public Node? panel = null;
        [Bind("Panel/Close")] public Button? close = null;
        [Bind("None")] public Node? none = null;
        public int clicks;

        /// <summary>
        /// The weights tell the mistakes apart: 1 means one call with the bound button, 2 would
        /// mean that the handler was attached twice, and 100 that another button was passed.
        /// </summary>
        [Bind("Panel/Close")] void OnClose(Button button) => clicks += button == close ? 1 : 100;
    }

    [Fact]
    public void A_view_finds_its_parts_by_their_names()
    {
        using var play = FrameworkTestWorld.Play();
        var view = play.World.Root.Add("View").Attach<View>();
        view.Node.Add("Panel").Add("Close").Place(0, 0, 50, 50).Attach<Button>();
        // The parts must exist before they are bound. A name without a node, like None, leaves its
        // field null.
        AttributeExtend.BindAttributeVariable(view);
        play.Tap("Close");
        Assert.Equal(("Panel", null, 1), (view.panel?.Name, view.none, view.clicks));
    }

    [Fact]
    public void Gravity_follows_the_tilt_of_the_device()
    {
        using var play = FrameworkTestWorld.Play();
        var tilt = AccelerationMgr.Instance;
        Vector2 GetGravityForTilt(float x, float y, float z)
        {
            tilt.ReadAcceleration = () => new(x, y, z);
            // The manager reads the acceleration as time passes, so a new tilt takes effect only
            // after a step. Dividing by 9.81 gives gravity as a multiple of its normal strength.
            play.Step(0.1);
            return tilt.Gravity / 9.81f;
        }

        // With the whole pull along z, y is about -0.707, the sine of 45 degrees, and not 0.
        Assert.InRange(GetGravityForTilt(0, 0, -1).Y, -0.71f, -0.70f);
        Assert.Equal(new Vector2(0, 1), GetGravityForTilt(0, 1, 0));
        tilt.DisableDeviceAccerateInLevel(1, isUpsideDown: true);
        // With isUpsideDown the result is the reverse of the tilt: -1 gives 1 here, and 1 gives -1
        // after another second.
        Assert.Equal(new Vector2(0, 1), GetGravityForTilt(0, -1, 0));
        play.Step(1);
        Assert.Equal(new Vector2(0, -1), GetGravityForTilt(0, 1, 0));
    }

    [Fact]
    public void A_faded_group_is_switched_off_before_its_callback_runs()
    {
        using var play = FrameworkTestWorld.Play();
        var group = play.World.Root.Add("Group").Attach<AlphaGroup>();
        var wasActive = true;
        // The callback records whether the group is still active when it runs. As wasActive starts
        // as true, a callback that never runs fails the test too.
        ToolEffect.fadeFadeGroup(group, isFadeIn: false, 0.5f, disableAfterFadeOut: true, callBack: () => wasActive = group.Node.Active);
        play.Step(0.25);
        Assert.Equal(0.5f, group.Alpha, 0.05f);
        play.Step(0.3);
        Assert.Equal((0, false), (group.Alpha, wasActive));
        (group.Node.Active, group.Alpha) = (true, 1);
        // Fading in starts from 0 at once, before any step, although alpha was just set to 1.
        ToolEffect.fadeFadeGroup(group, isFadeIn: true, 0.5f);
        Assert.Equal(0, group.Alpha);
    }
}
