using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Services;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Services;

public class RewardVideoTests
{
    readonly List<string> reports = [];

    [Fact]
    public void A_watched_video_pays_once_and_one_that_was_left_early_never()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        var videos = new ScriptedVideos(play.World) { Revenue = 0.004 };
        play.GoToDeal();
        RequestVideo();
        play.Step(0.1);
        Assert.Equal(["shown True", "Successful", "Close"], reports);
        Assert.Equal((1, 1, 0), (Root.AdsCtrl.GetRequestRVAdCount(), Root.AdsCtrl.GetRVAdSuccessCount(), Root.AdsCtrl.GetRVAdFailCount()));

        reports.Clear();
        videos.LeaveEarly();
        RequestVideo();
        play.Step(0.1);
        Assert.Equal(["shown True", "Close"], reports);
        Assert.Equal((2, 1), (Root.AdsCtrl.GetRequestRVAdCount(), Root.AdsCtrl.GetRVAdSuccessCount()));

        reports.Clear();
        videos.Script = [AdEvent.DisplayFailed];
        RequestVideo();
        play.Step(0.1);
        Assert.Equal(["shown False", "Failed"], reports);
    }

    [Fact]
    public void A_player_who_waits_for_a_video_gets_it_or_is_told_that_there_is_none()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        var videos = new ScriptedVideos(play.World) { IsReady = false };
        play.GoToDeal();
        RequestVideo();
        play.Step(3.5);
        Assert.Empty(reports);
        videos.IsReady = true;
        play.Step(1.5);
        Assert.Equal(["shown True", "Successful", "Close"], reports);
        Assert.Null(play.TryFind("RvLoadingUI"));

        videos.IsReady = false;
        reports.Clear();
        RequestVideo();
        play.Step(1.5);
        play.Key(Key.Escape);
        play.Step(0.1);
        Assert.Equal(["shown False", "NotReady"], reports);

        reports.Clear();
        play.Step(1);
        var loads = videos.TimesLoaded;
        RequestVideo();
        play.Step(7);
        Assert.Equal(["shown False", "NotReady"], reports);
        Assert.InRange(videos.TimesLoaded - loads, 5, 7);
        play.Step(1);
        play.AssertNoLocks();
    }

    [Fact]
    public void A_video_that_starts_while_its_loading_window_opens_closes_that_window()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        _ = new ScriptedVideos(play.World);
        play.GoToDeal();
        GameViewController.Instance.ShowRewardAdLoading(RVAdsSourceType.daily_reward, RecordStatus, null);
        play.Step(0.2);
        Assert.Equal(["Successful", "Close"], reports);
        Assert.Null(play.TryFind("RvLoadingUI"));
        play.Step(1);
        play.AssertNoLocks();
        Assert.NotNull(KvUIMgr.Instance!.GetTopShowView());
    }

    [Fact]
    public void A_video_freezes_the_game_asks_before_it_is_closed_and_pays_when_the_game_is_back()
    {
        using var play = new TestPlay(static world =>
        {
            world.SetService<IAdMediation>(new HouseAdMediation { Seconds = 2 });
            GameLauncher.Start(world, new());
        });
        play.GoToDeal();
        play.StepUntil(Root.IsRewardVideoAvailable, timeout: 2);
        var game = play.World;
        var time = game.Time;

        // Two taps in one frame must start only one video.
        RequestVideo();
        RequestVideo();
        play.Step(0.3);
        Assert.NotSame(game, game.FrontWorld);
        play.Tap("Head/Close");
        play.Step(0.3);
        play.Tap("Stay");
        play.Step(0.1);
        play.Key(Key.Escape);
        play.Step(0.3);
        play.Tap("Leave");
        play.Step(1);
        Assert.Same(game, game.FrontWorld);
        Assert.Equal(["shown True", "Close"], reports);
        Assert.InRange(game.Time - time, 0.5, 1.1);

        reports.Clear();
        play.StepUntil(Root.IsRewardVideoAvailable, timeout: 2);
        RequestVideo();
        play.Step(2.8);
        Assert.Equal(["shown True"], reports);
        play.Tap("Take");
        play.Step(0.05);
        Assert.Equal(["shown True"], reports);
        play.Step(0.4);
        Assert.Equal(["shown True", "Successful", "Close"], reports);
        Assert.Equal(1, Root.AdsCtrl.GetRVAdSuccessCount());
    }

    [Fact]
    public void The_chest_in_a_video_does_not_vanish_while_it_opens()
    {
        using var play = new TestPlay(static world =>
        {
            world.Renderer.PaintsPicturesAhead = true;
            GameLauncher.Start(world, new() { Preview = "HouseClip chest" });
        });
        play.StepUntil(() => play.TryFind("HouseClip/Chest") != null);
        var open = play.World.Root.FindAll<Image>().Find(static image => image.Node.Name == "Open chest")!;
        // Nothing has been drawn yet, so the open chest must be painted ahead.
        play.Await(() => open.Picture!.IsReady);
        play.StepUntil(() => play.TryFind("HouseClip/Chest") == null, timeout: FilmStage.Length);
        Assert.True(open.Node.ActiveInTree);
    }

    [Fact]
    public void A_watched_video_pays_even_if_the_program_is_closed_during_its_end()
    {
        using var play = new TestPlay(static world =>
        {
            world.SetService<IAdMediation>(new HouseAdMediation { Seconds = 1 });
            GameLauncher.Start(world, new());
        });
        play.GoToDeal();
        play.StepUntil(Root.IsRewardVideoAvailable, timeout: 2);
        GameViewController.Instance.ShowRewardVideoAd(RVAdsSourceType.home_free_coin, static status =>
        {
            if (status == RewardVideoStatus.Successful) Root.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, 100, ItemGotSourceType.rv_home, isAddTemp: true);
        });
        var coins = Root.PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: true);
        play.Step(2);
        play.Restart();
        play.GoToDeal();
        Assert.Equal(coins + 100, Root.PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: true));
    }

    [Fact]
    public void A_video_doubles_the_prize_of_the_wheel_once_however_hasty_the_taps()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        _ = new ScriptedVideos(play.World);
        play.GoToDeal();
        var (coins, prize) = (Coins, ConfigManager.GetWheelData()[0]);
        GameViewController.Instance.ShowLuckyWheelClaimUI(prize, hasRv: true, static _ => { });
        play.Step(1);
        var button = play.Find("LuckyWheelClaimUI").Find("Panel/Panel/Body/Bottom/Video")!.WorldPosition;
        for (var i = 0; i < 2; i++)
        {
            play.Tap(button.X, button.Y);
            play.Step(.2);
        }
        Assert.Equal((1, coins + prize.Reward_ItemNum), (Root.AdsCtrl.GetRequestRVAdCount(), Coins));
    }

    void RecordStatus(RewardVideoStatus status) => reports.Add(status.ToString());

    void RequestVideo() => GameViewController.Instance.ShowRewardVideoAd(RVAdsSourceType.home_free_coin, RecordStatus, shown =>
        reports.Add($"shown {shown}"));
}
