/*
 * Tests reward videos from the request to the payment, in a complete game without a real ad
 * service. A test puts ScriptedVideos or HouseAdMediation into the world as its IAdMediation, goes
 * to the deal and requests a video. The callbacks write into reportedStatuses, whose order shows
 * whether the video was displayed, paid and closed. Time moves on when a test steps the game, so
 * the lengths of the steps decide which stage of a video or window is checked.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Services;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Services;

public class RewardVideoTests
{
    /// <summary>
    /// xUnit creates a new instance for each test, so the list starts empty. Within a test it is
    /// cleared before the next video, as the assertions compare the whole list.
    /// </summary>
    readonly List<string> reportedStatuses = [];

    [Fact]
    public void A_watched_video_pays_once_and_one_that_was_left_early_never()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        // Revenue above zero makes the script raise RevenuePaid right after Displayed. The
        // expected list below has no entry for it, so that event must not reach the caller as a
        // status.
        var videos = new ScriptedVideos(play.World) { Revenue = 0.004 };
        play.GoToDeal();
        RequestVideo();
        play.Step(0.1);
        // The script raises its events one frame after Show, so a tenth of a second covers the
        // whole video.
        Assert.Equal(["shown True", "Successful", "Close"], reportedStatuses);
        Assert.Equal((1, 1, 0), (Logic.AdsCtrl.GetRequestRVAdCount(), Logic.AdsCtrl.GetRVAdSuccessCount(), Logic.AdsCtrl.GetRVAdFailCount()));

        reportedStatuses.Clear();
        videos.ScriptEarlyExit();
        RequestVideo();
        play.Step(0.1);
        Assert.Equal(["shown True", "Close"], reportedStatuses);
        // A video that is left early still counts as a request, but the number of successes stays
        // at 1.
        Assert.Equal((2, 1), (Logic.AdsCtrl.GetRequestRVAdCount(), Logic.AdsCtrl.GetRVAdSuccessCount()));

        reportedStatuses.Clear();
        // A video that fails to appear ends with Failed alone: without Hidden, there is no Close
        // either.
        videos.EventSequence = [AdEvent.DisplayFailed];
        RequestVideo();
        play.Step(0.1);
        Assert.Equal(["shown False", "Failed"], reportedStatuses);
    }

    [Fact]
    public void A_player_who_waits_for_a_video_gets_it_or_is_told_that_there_is_none()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        var videos = new ScriptedVideos(play.World) { IsReady = false };
        play.GoToDeal();
        RequestVideo();
        play.Step(3.5);
        // After 3.5 seconds the request must still be open, so nothing may be reported yet. The
        // video that becomes ready then has to start within the next 1.5 seconds.
        Assert.Empty(reportedStatuses);
        videos.IsReady = true;
        play.Step(1.5);
        Assert.Equal(["shown True", "Successful", "Close"], reportedStatuses);
        Assert.Null(play.TryFind("RvLoadingUI"));

        videos.IsReady = false;
        reportedStatuses.Clear();
        RequestVideo();
        play.Step(1.5);
        // Escape gives up the wait after 1.5 seconds. The caller gets the same two reports as
        // after the full wait below.
        play.Key(Key.Escape);
        play.Step(0.1);
        Assert.Equal(["shown False", "NotReady"], reportedStatuses);

        reportedStatuses.Clear();
        play.Step(1);
        // TimesLoaded counts from the beginning of the test, so the difference is taken. Five to
        // seven loads in 7 seconds mean about one new attempt per second while the player waits.
        var loads = videos.TimesLoaded;
        RequestVideo();
        play.Step(7);
        Assert.Equal(["shown False", "NotReady"], reportedStatuses);
        Assert.InRange(videos.TimesLoaded - loads, 5, 7);
        // The extra second lets the window finish closing, since input may be locked until then.
        play.Step(1);
        play.AssertInputUnlocked();
    }

    [Fact]
    public void A_loading_window_closes_when_its_video_starts_even_if_it_is_still_opening()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        _ = new ScriptedVideos(play.World);
        play.GoToDeal();
        // This opens the loading window directly. The last argument is null, so the list gets no
        // "shown" entry, unlike after RequestVideo.
        GameViewController.Instance.ShowRewardAdLoading(RVAdsSourceType.daily_reward, RecordStatus, null);
        play.Step(0.2);
        Assert.Equal(["Successful", "Close"], reportedStatuses);
        Assert.Null(play.TryFind("RvLoadingUI"));
        play.Step(1);
        play.AssertInputUnlocked();
        Assert.NotNull(KvUIMgr.Instance!.GetTopShowView());
    }

    [Fact]
    public void A_video_pauses_the_game_and_pays_only_if_the_player_stays_to_the_end()
    {
        using var play = new TestPlay(static world =>
        {
            // The service must be in place before the game starts. Its videos run for 2 seconds in
            // a world of their own, which is in front of the game meanwhile.
            world.SetService<IAdMediation>(new HouseAdMediation { VideoSeconds = 2 });
            GameLauncher.Start(world, new());
        });
        play.GoToDeal();
        play.StepUntil(Logic.IsRewardVideoAvailable, timeout: 2);
        var game = play.World;
        var time = game.Time;

        // Two taps in one frame must start only one video.
        RequestVideo();
        RequestVideo();
        play.Step(0.3);
        Assert.NotSame(game, game.FrontWorld);
        // Closing asks for confirmation first: Stay returns to the video, while Escape brings the
        // question up again and Leave ends the video without a reward.
        play.Tap("Head/Close");
        play.Step(0.3);
        play.Tap("Stay");
        play.Step(0.1);
        play.Key(Key.Escape);
        play.Step(0.3);
        play.Tap("Leave");
        play.Step(1);
        Assert.Same(game, game.FrontWorld);
        Assert.Equal(["shown True", "Close"], reportedStatuses);
        // The steps since the request add up to 2 seconds, but the game may have advanced by 1.1
        // at most, so its time stood still during the video.
        Assert.InRange(game.Time - time, 0.5, 1.1);

        reportedStatuses.Clear();
        play.StepUntil(Logic.IsRewardVideoAvailable, timeout: 2);
        RequestVideo();
        play.Step(2.8);
        // The 2 seconds of the video are over, yet nothing is paid until the player taps Take and
        // the game is back. Hence 0.05 seconds after the tap the list is still unchanged.
        Assert.Equal(["shown True"], reportedStatuses);
        play.Tap("Take");
        play.Step(0.05);
        Assert.Equal(["shown True"], reportedStatuses);
        play.Step(0.4);
        Assert.Equal(["shown True", "Successful", "Close"], reportedStatuses);
        Assert.Equal(1, Logic.AdsCtrl.GetRVAdSuccessCount());
    }

    [Fact]
    public void A_treasure_chest_shown_in_a_video_stays_visible_while_it_opens()
    {
        using var play = new TestPlay(static world =>
        {
            // Painting on worker threads means that a picture can be unfinished when its node
            // appears, which is the case that this test is about.
            world.Renderer.PaintsOnWorkerThreads = true;
            GameLauncher.Start(world, new() { PreviewName = "HouseClip chest" });
        });
        play.StepUntil(() => play.TryFind("HouseClip/Chest") != null);
        var open = play.World.Root.FindAll<Image>().Find(static image => image.Node.Name == "Open chest")!;
        // Nothing has been drawn yet, so the open chest must be painted in advance.
        play.WaitUntil(() => open.Picture!.IsReady);
        play.StepUntil(() => play.TryFind("HouseClip/Chest") == null, timeout: FilmStage.FilmSeconds);
        // The loop above stops as soon as the closed chest is gone, so a gap before the open one
        // appears would be noticed here.
        Assert.True(open.Node.ActiveInTree);
    }

    [Fact]
    public void A_fully_watched_video_pays_even_if_the_player_quits_before_taking_the_reward()
    {
        using var play = new TestPlay(static world =>
        {
            world.SetService<IAdMediation>(new HouseAdMediation { VideoSeconds = 1 });
            GameLauncher.Start(world, new());
        });
        play.GoToDeal();
        play.StepUntil(Logic.IsRewardVideoAvailable, timeout: 2);
        GameViewController.Instance.ShowRewardVideoAd(RVAdsSourceType.home_free_coin, static status =>
        {
            if (status == RewardVideoStatus.Successful)
                Logic.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, 100, ItemGotSourceType.rv_home, isAddTemp: true);
        });
        // The count is taken before the first step, so it does not contain the reward. The 2
        // seconds that follow outlast the video of 1 second, but nobody taps Take before the
        // restart.
        var coins = Logic.PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: true);
        play.Step(2);
        play.Restart();
        play.GoToDeal();
        Assert.Equal(coins + 100, Logic.PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: true));
    }

    [Fact]
    public void A_video_doubles_the_prize_of_the_wheel_once_however_hasty_the_taps()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        _ = new ScriptedVideos(play.World);
        play.GoToDeal();
        var (coins, prize) = (Coins, ConfigManager.GetWheelData()[0]);
        GameViewController.Instance.ShowLuckyWheelClaimUI(prize, hasRv: true, static _ => KvUIMgr.Instance!.Close(GameViewConfigEnum.LuckyWheelClaimUI));
        play.Step(1);
        // The position is stored before the first tap, because the window may be gone by the
        // second one, which must then hit the same spot.
        var button = play.Find("LuckyWheelClaimUI").Find("Panel/Panel/Body/Bottom/Video")!.WorldPosition;
        for (var i = 0; i < 2; i++)
        {
            play.Tap(button.X, button.Y);
            play.Step(.2);
        }
        // Two taps 0.2 seconds apart must lead to one request and add Reward_ItemNum once. The
        // comparison relies on the first prize of the wheel being coins.
        Assert.Equal((1, coins + prize.Reward_ItemNum), (Logic.AdsCtrl.GetRequestRVAdCount(), Coins));
    }

    void RecordStatus(RewardVideoStatus status) => reportedStatuses.Add(status.ToString());

    void RequestVideo() => GameViewController.Instance.ShowRewardVideoAd(RVAdsSourceType.home_free_coin, RecordStatus, isDisplayed =>
        reportedStatuses.Add($"shown {isDisplayed}"));
}
