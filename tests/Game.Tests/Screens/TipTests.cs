/*
 * Checks the messages that lie over the windows: tips shown by CommonTipMgr, and the bubble of
 * GlobalRewardsTip. Both are singletons that exist once the world has been started. A test shows a
 * message, lets time pass with play.Step and then looks at callbacks, at active nodes or at the
 * bubble's AlphaGroup, where 1 means open and 0 closed.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Soak;

namespace Coralby.Game.Tests.Screens;

public sealed class TipTests : IDisposable
{
    readonly TestPlay play = new(WindowMonkeyTest.Start);

    public void Dispose() => play.Dispose();

    /// <summary>
    /// Searches anew at each use, so the result fits the current moment. The filter is needed
    /// because a tip that has ended can remain as an inactive node.
    /// </summary>
    CommonTipUI[] Tips => [.. CommonTipMgr.Instance!.Node.FindAll<CommonTipUI>().Where(tip => tip.Node.ActiveInTree)];

    [Fact]
    public void A_tip_stays_for_its_full_time_even_if_a_window_opens()
    {
        var ends = new List<string>();
        CommonTipMgr.Instance!.ShowTip(CommonTipType.Normal, "Hello", Vector2.Zero, 3, () => ends.Add("opened"), () => ends.Add("closed"));
        KvUIMgr.Instance!.Show(GameViewConfigEnum.ShopUI);
        // The tip is shown for 3 seconds. At 3.2 it has not reported its end yet, at 3.5 it has,
        // and the shop that opened meanwhile must not have shortened this.
        play.Step(3.2);
        Assert.Equal(["opened"], ends);
        play.Step(0.3);
        Assert.Equal(["opened", "closed"], ends);
        Assert.Empty(Tips);
    }

    [Fact]
    public void Newer_tips_lie_above_older_ones_and_only_important_ones_stay_when_the_player_acts()
    {
        for (var i = 0; i < 3; i++) CommonTipMgr.Instance!.ShowTip(CommonTipType.Normal, "Tip");
        // Although three tips are up, CurrentSortingOrder equals the order of the oldest, and each
        // newer one lies one higher.
        var first = CommonTipMgr.Instance!.CurrentSortingOrder;
        Assert.Equal([first, first + 1, first + 2], Tips.Select(tip => tip.GetSortingOrder()));
        // OpenView spares all tips. InterruptByOperation, further down, removes the three normal
        // ones and leaves the one with mustBeRead.
        CommonTipMgr.Instance.HideTip(CommonTipHideType.OpenView);
        play.Step(0.5);
        Assert.Equal(3, Tips.Length);
        CommonTipMgr.Instance.ShowTip(CommonTipType.Normal, "Disk full", 3, mustBeRead: true);
        CommonTipMgr.Instance.HideTip(CommonTipHideType.InterruptByOperation);
        play.Step(0.5);
        Assert.Single(Tips);
        // mustBeRead protects from interruption, not from time: 0.5 + 3.2 seconds are more than
        // the 3 it was given.
        play.Step(3.2);
        Assert.Empty(Tips);
    }

    [Fact]
    public void A_callback_that_waits_for_a_tip_runs_even_if_the_tip_cannot_be_shown()
    {
        play.MakeLoadingFail("CommonTipUI");
        var went = 0;
        CommonTipMgr.Instance!.ShowTip(CommonTipType.Normal, "Hello", () => went++);
        // There is no Step before this, so the callback must have run inside ShowTip. Otherwise
        // code that goes on after the tip would be stuck.
        Assert.Equal(1, went);
    }

    [Fact]
    public void The_arrow_of_a_tip_ends_at_the_middle_of_its_target()
    {
        var button = play.World.Root.Add("Button").Place(-200, 100, 80, 80);
        CommonTipMgr.Instance!.ShowArrowTip("A rather long text that tells what this is", CommonTipArrowPositionType.BottomRight, button, 900, 1);
        play.Step(0.5);
        // The tip is found below the button's node, so it moves, hides and reappears together with
        // its target.
        var tip = button.Find<CommonTipUI>()!;
        Assert.True(Vector2.Distance(button.WorldPosition, tip.Node.Find("Arrow")!.WorldPosition) < 0.1f);
        // BottomRight names where the tip lies as seen from the target: lower Y and higher X.
        Assert.True(tip.Node.WorldPosition.Y < button.WorldPosition.Y && tip.Node.WorldPosition.X > button.WorldPosition.X);
        play.Step(1.5);
        Assert.False(tip.Node.ActiveInTree);
    }

    /// <summary>A list reuses its rows, so a button may belong to something else when it is shown again.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_tip_does_not_come_back_when_the_button_that_it_pointed_at_is_shown_again(double hiddenSeconds)
    {
        var button = play.World.Root.Add("Button").Place(0, 100, 80, 80);
        var closed = 0;
        CommonTipMgr.Instance!.ShowArrowTip("Hello", CommonTipArrowPositionType.TopMiddle, button, 900, 1, onClosed: () => closed++);
        play.Step(0.5);
        button.Active = false;
        // With 0 seconds the button is back before any time has passed, so the tip can't rely on a
        // later frame to notice that it was hidden.
        play.Step(hiddenSeconds);
        button.Active = true;
        // As a child of the button, a tip that was merely hidden would reappear with it. It must
        // be detached, and its callback must have run exactly once.
        Assert.Null(button.Find<CommonTipUI>());
        Assert.Equal(1, closed);
    }

    [Fact]
    public void A_reward_without_a_picture_does_not_show_the_picture_of_the_previous_reward()
    {
        ItemConfigMgr.Init();
        // Keeps hold of one image across both calls, as the bubble reuses its items. The gold sets
        // a picture, and the dice, which has none, must clear it.
        var icon = GlobalRewardsTip.Instance!.Node.FindAll<GlobalRewardTipItem>()[0].iconImage;
        GlobalRewardsTip.Instance.ShowRewards(default, [new(ItemConst.GoldID, 5)], null, 0);
        Assert.NotNull(icon.Picture);
        GlobalRewardsTip.Instance.ShowRewards(default, [new(ItemConst.MiniGameDice, 1)], null, 0);
        Assert.Null(icon.Picture);
    }

    [Fact]
    public void A_touch_shorter_than_a_frame_opens_the_bubble_and_does_not_close_it()
    {
        var thing = GlobalRewardsTip.Instance!.Node.Parent!.Box(100, 100, 0, -600).Attach<TouchArea>();
        thing.Clicked += static _ => GlobalRewardsTip.Instance!.ShowTextContent(default, "A chest", null, 0);
        play.Step();
        play.World.Input.MovePointer(play.World.Screen.ToPixels(thing.Node.WorldPosition));
        // Press and release both happen before the next Step, so they are handled in the same
        // frame. A touch also closes an open bubble, so the one that opens it must not count as
        // that as well.
        play.World.Input.PressPointer();
        play.World.Input.ReleasePointer();
        play.Step(.5);
        Assert.Equal(1, GlobalRewardsTip.Instance!.Node.Get<AlphaGroup>()!.Alpha);
    }

    [Fact]
    public void The_tip_bubble_closes_when_the_player_turns_the_mouse_wheel()
    {
        GlobalRewardsTip.Instance!.ShowTextContent(default, "A chest", null, 0);
        play.Step(.5);
        play.World.Input.TurnWheel(0, -1);
        play.Step();
        Assert.Equal(0, GlobalRewardsTip.Instance.Node.Get<AlphaGroup>()!.Alpha);
    }

    /// <summary>
    /// The limit is half the window's width, since world X is 0 in the middle: 750 gives -375 to
    /// 375.
    /// </summary>
    [Theory]
    [InlineData(300, 750, 375)]
    [InlineData(-300, 750, 375)]
    [InlineData(0, 750, 375)]
    [InlineData(300, 1334, 667)]
    [InlineData(-600, 1334, 667)]
    public void The_bubble_stays_in_the_window_and_its_arrow_points_at_the_touched_item(float x, int windowWidth, float limit)
    {
        play.World.Screen.Resize(windowWidth, 1334);
        GlobalRewardsTip.Instance!.ShowRewards(new(x, 100), [new(ItemConst.GoldID, 5), new(ItemConst.Diamond, 1)], "A chest with a title", 0);
        play.Step(0.5);
        var body = GlobalRewardsTip.Instance.Node.Find("Body")!;
        Assert.All(body.GetWorldCorners(), corner => Assert.InRange(corner.X, -limit, limit));
        Assert.All(body.GetWorldCorners(), corner => Assert.True(corner.Y < 100));
        // It moves aside no further than it must.
        Assert.Equal(Math.Clamp(x, body.Width / 2 - limit, limit - body.Width / 2), body.WorldPosition.X, 10f);
        // The arrow doesn't move aside with the body. It stays exactly at the X of the item.
        Assert.Equal(x, GlobalRewardsTip.Instance.Node.Find("Arrow")!.WorldPosition.X);
        play.Tap(0, -600);
        Assert.Equal(0, GlobalRewardsTip.Instance.Node.Get<AlphaGroup>()!.Alpha);
    }
}
