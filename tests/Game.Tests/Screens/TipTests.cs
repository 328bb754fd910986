using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Soak;

namespace Coralby.Game.Tests.Screens;

public sealed class TipTests : IDisposable
{
    readonly TestPlay play = new(WindowMonkey.Start);

    public void Dispose() => play.Dispose();

    CommonTipUI[] Tips => [.. CommonTipMgr.Instance!.Node.FindAll<CommonTipUI>().Where(tip => tip.Node.ActiveInTree)];

    [Fact]
    public void A_tip_stays_for_its_time_after_it_has_come_in_and_windows_do_not_matter()
    {
        var ends = new List<string>();
        CommonTipMgr.Instance!.ShowTip(CommonTipType.Normal, "Hello", Vector2.Zero, 3, () => ends.Add("opened"), () => ends.Add("closed"));
        KvUIMgr.Instance!.Show(GameViewConfigEnum.ShopUI);
        play.Step(3.2);
        Assert.Equal(["opened"], ends);
        play.Step(0.3);
        Assert.Equal(["opened", "closed"], ends);
        Assert.Empty(Tips);
    }

    [Fact]
    public void Newer_tips_lie_above_older_ones_and_go_when_the_player_acts_except_what_must_be_read()
    {
        for (var i = 0; i < 3; i++) CommonTipMgr.Instance!.ShowTip(CommonTipType.Normal, "Tip");
        var first = CommonTipMgr.Instance!.CurrentSortingOrder;
        Assert.Equal([first, first + 1, first + 2], Tips.Select(tip => tip.GetSortingOrder()));
        CommonTipMgr.Instance.HideTip(CommonTipHideType.OpenView);
        play.Step(0.5);
        Assert.Equal(3, Tips.Length);
        CommonTipMgr.Instance.ShowTip(CommonTipType.Normal, "Disk full", 3, mustBeRead: true);
        CommonTipMgr.Instance.HideTip(CommonTipHideType.InterruptByOperation);
        play.Step(0.5);
        Assert.Single(Tips);
        play.Step(3.2);
        Assert.Empty(Tips);
    }

    [Fact]
    public void A_flow_that_waits_for_a_tip_goes_on_when_it_cannot_be_shown()
    {
        play.Fail("CommonTipUI");
        var went = 0;
        CommonTipMgr.Instance!.ShowTip(CommonTipType.Normal, "Hello", () => went++);
        Assert.Equal(1, went);
    }

    [Fact]
    public void An_arrow_tip_ends_at_the_middle_of_what_it_points_at()
    {
        var button = play.World.Root.Add("Button").Place(-200, 100, 80, 80);
        CommonTipMgr.Instance!.ShowArrowTip("A rather long text that tells what this is", CommonTipArrowPositionType.BottomRight, button, 900, 1);
        play.Step(0.5);
        var tip = button.Find<CommonTipUI>()!;
        Assert.True(Vector2.Distance(button.WorldPosition, tip.Node.Find("Arrow")!.WorldPosition) < 0.1f);
        Assert.True(tip.Node.WorldPosition.Y < button.WorldPosition.Y && tip.Node.WorldPosition.X > button.WorldPosition.X);
        play.Step(1.5);
        Assert.False(tip.Node.ActiveInTree);
    }

    /// <summary>A row of a list may contain something else when it is shown again.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_tip_does_not_come_back_when_the_button_that_it_pointed_at_is_shown_again(double hiddenFor)
    {
        var button = play.World.Root.Add("Button").Place(0, 100, 80, 80);
        var closed = 0;
        CommonTipMgr.Instance!.ShowArrowTip("Hello", CommonTipArrowPositionType.TopMiddle, button, 900, 1, closed: () => closed++);
        play.Step(0.5);
        button.Active = false;
        play.Step(hiddenFor);
        button.Active = true;
        Assert.Null(button.Find<CommonTipUI>());
        Assert.Equal(1, closed);
    }

    [Fact]
    public void A_reward_without_a_picture_does_not_show_the_last_one()
    {
        ItemConfigMgr.Init();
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
        play.World.Input.PointerMoved(play.World.Screen.ToPixels(thing.Node.WorldPosition));
        play.World.Input.PointerDown();
        play.World.Input.PointerUp();
        play.Step(.5);
        Assert.Equal(1, GlobalRewardsTip.Instance!.Node.Get<Group>()!.Alpha);
    }

    [Fact]
    public void The_bubble_goes_when_the_wheel_may_take_away_its_thing()
    {
        GlobalRewardsTip.Instance!.ShowTextContent(default, "A chest", null, 0);
        play.Step(.5);
        play.World.Input.Wheel(0, -1);
        play.Step();
        Assert.Equal(0, GlobalRewardsTip.Instance.Node.Get<Group>()!.Alpha);
    }

    [Theory]
    [InlineData(300)]
    [InlineData(-300)]
    [InlineData(0)]
    public void The_bubble_stays_on_the_screen_and_its_arrow_at_what_was_touched(float x)
    {
        GlobalRewardsTip.Instance!.ShowRewards(new(x, 100), [new(ItemConst.GoldID, 5), new(ItemConst.Diamond, 1)], "A chest with a title", 0);
        play.Step(0.5);
        var body = GlobalRewardsTip.Instance.Node.Find("Body")!;
        Assert.All(body.WorldCorners(), corner => Assert.InRange(corner.X, -375, 375));
        Assert.All(body.WorldCorners(), corner => Assert.True(corner.Y < 100));
        Assert.Equal(x, GlobalRewardsTip.Instance.Node.Find("Arrow")!.WorldPosition.X);
        play.Tap(0, -600);
        Assert.Equal(0, GlobalRewardsTip.Instance.Node.Get<Group>()!.Alpha);
    }
}
