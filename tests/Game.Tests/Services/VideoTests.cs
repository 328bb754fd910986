/*
 * Follows a reward video through a whole game: asking, waiting, showing, closing and paying. The
 * ad service of the world is replaced by ScriptedVideos, where a test sets the outcome, or by
 * HouseVideos, which the test operates with taps. Ask and Hear write what the game reports into
 * heard, and the tests compare that list in order. Between actions they step the game, and a
 * status may appear only after enough steps.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Services;
using static Coralby.Game.Tests.Games;

namespace Coralby.Game.Tests.Services;

public class VideoTests
{
    /// <summary>
    /// Holds the display result and the statuses in one list, so that their order is checked too.
    /// It must be cleared before another video is asked for.
    /// </summary>
    readonly List<string> heard = [];

    [Fact]
    public void A_watched_video_pays_once_and_a_left_one_never()
    {
        using var play = new TestPlay(static world => Entry.Start(world, new()));
        var videos = new ScriptedVideos(play.World) { Revenue = 0.004 };
        play.ToDeal();
        Ask();
        play.Step(0.1);
        Assert.Equal(["shown True", "Successful", "Close"], heard);
        // The three numbers are requests, successes and failures.
        Assert.Equal((1, 1, 0), (Root.AdsCtrl.GetRequestRVAdCount(), Root.AdsCtrl.GetRVAdSuccessCount(), Root.AdsCtrl.GetRVAdFailCount()));

        heard.Clear();
        videos.Leave();
        Ask();
        play.Step(0.1);
        Assert.Equal(["shown True", "Close"], heard);
        // Leaving early raises the requests to 2, while the successes stay at 1 and "Successful"
        // is missing from the list.
        Assert.Equal((2, 1), (Root.AdsCtrl.GetRequestRVAdCount(), Root.AdsCtrl.GetRVAdSuccessCount()));

        heard.Clear();
        videos.Course = [AdNotice.DisplayFailed];
        Ask();
        play.Step(0.1);
        // If the video cannot be displayed, the caller hears Failed and no Close.
        Assert.Equal(["shown False", "Failed"], heard);
    }

    [Fact]
    public void A_player_who_waits_for_a_video_gets_it_or_is_told_that_there_is_none()
    {
        using var play = new TestPlay(static world => Entry.Start(world, new()));
        var videos = new ScriptedVideos(play.World) { IsReady = false };
        play.ToDeal();
        Ask();
        play.Step(3.5);
        // An empty list after 3.5 seconds means that the game is still waiting and has not given
        // up. Once a video is ready, 1.5 seconds must suffice to find and play it.
        Assert.Empty(heard);
        videos.IsReady = true;
        play.Step(1.5);
        Assert.Equal(["shown True", "Successful", "Close"], heard);
        Assert.Null(play.TryFind("RvLoadingUI"));

        videos.IsReady = false;
        heard.Clear();
        Ask();
        play.Step(1.5);
        // The player cancels the wait with Escape, which must be reported at once as NotReady.
        play.Key(Key.Escape);
        play.Step(0.1);
        Assert.Equal(["shown False", "NotReady"], heard);

        heard.Clear();
        play.Step(1);
        var loads = videos.Loads;
        Ask();
        play.Step(7);
        // This time nobody cancels, so the wait must end by itself within 7 seconds, with the same
        // reports as after Escape.
        Assert.Equal(["shown False", "NotReady"], heard);
        // The difference leaves out loads from the earlier waits. It allows for one attempt per
        // second, give or take one.
        Assert.InRange(videos.Loads - loads, 5, 7);
        play.Step(1);
        play.AssertNoLocks();
    }

    [Fact]
    public void A_video_that_comes_while_its_window_opens_leaves_nothing_behind()
    {
        using var play = new TestPlay(static world => Entry.Start(world, new()));
        _ = new ScriptedVideos(play.World);
        play.ToDeal();
        // Without a callback for the display, which is null here, the list holds the statuses
        // alone.
        GameViewController.Instance.ShowRewardAdLoading(RVAdsSourceType.daily_reward, Hear, null);
        play.Step(0.2);
        Assert.Equal(["Successful", "Close"], heard);
        Assert.Null(play.TryFind("RvLoadingUI"));
        // The check for locks comes a second later, when the animations of the window have had
        // time to end.
        play.Step(1);
        play.AssertNoLocks();
        // Closing the loading window must leave another view on top, or the player would face an
        // empty screen.
        Assert.NotNull(KvUIMgr.Instance!.GetTopShowView());
    }

    [Fact]
    public void A_video_freezes_the_game_asks_before_it_is_closed_and_pays_when_the_game_is_back()
    {
        using var play = new TestPlay(static world =>
        {
            // HouseVideos is set before Entry.Start, so the game finds it from the start.
            world.SetService<IAdMediation>(new HouseVideos { Seconds = 2 });
            Entry.Start(world, new());
        });
        play.ToDeal();
        play.StepUntil(Root.IsRewardVideoAvailable, atMost: 2);
        // The game's world is remembered, because another world is in front while the video runs.
        // Comparing it with Front tells which of the two the player sees.
        var game = play.World;
        var time = game.Time;

        // Two taps in one frame must start only one video.
        Ask();
        Ask();
        play.Step(0.3);
        Assert.NotSame(game, game.Front);
        play.Tap("Head/Close");
        play.Step(0.3);
        play.Tap("Stay");
        play.Step(0.1);
        play.Key(Key.Escape);
        play.Step(0.3);
        // Escape has asked the same question as the close button, and this time the player leaves,
        // so the list must end with Close and have no Successful.
        play.Tap("Leave");
        play.Step(1);
        Assert.Same(game, game.Front);
        Assert.Equal(["shown True", "Close"], heard);
        // About 2 seconds were stepped in total, of which the game may have seen 1.1 at most. The
        // rest was spent in the video while the game stood still.
        Assert.InRange(game.Time - time, 0.5, 1.1);

        heard.Clear();
        play.StepUntil(Root.IsRewardVideoAvailable, atMost: 2);
        Ask();
        play.Step(2.8);
        // 2.8 seconds outlast the video, but the reward is not reported before the player takes
        // it.
        Assert.Equal(["shown True"], heard);
        play.Tap("Take");
        play.Step(0.05);
        // Right after the tap, the game is not yet back in front, so a payment at this point would
        // come too early.
        Assert.Equal(["shown True"], heard);
        play.Step(0.4);
        Assert.Equal(["shown True", "Successful", "Close"], heard);
        Assert.Equal(1, Root.AdsCtrl.GetRVAdSuccessCount());
    }

    [Fact]
    public void The_chest_in_a_video_does_not_vanish_while_it_opens()
    {
        using var play = new TestPlay(static world =>
        {
            // Pictures are painted in advance here, so the test can check that the open chest is
            // ready before its turn.
            world.Renderer.PaintsAhead = true;
            Entry.Start(world, new() { Preview = "HouseClip chest" });
        });
        play.StepUntil(() => play.TryFind("HouseClip/Chest") != null);
        var open = play.World.Root.FindAll<Image>().Find(static image => image.Node.Name == "Open chest")!;
        // Nothing has been drawn yet, so the open chest must be painted ahead.
        play.Await(() => open.Picture!.IsReady);
        play.StepUntil(() => play.TryFind("HouseClip/Chest") == null, atMost: FilmStage.Length);
        // At the moment when the closed chest has gone, the open one must already be active, or
        // the player would see no chest at all.
        Assert.True(open.Node.ActiveInTree);
    }

    [Fact]
    public void A_watched_video_pays_even_if_the_program_is_closed_during_its_end()
    {
        using var play = new TestPlay(static world =>
        {
            world.SetService<IAdMediation>(new HouseVideos { Seconds = 1 });
            Entry.Start(world, new());
        });
        play.ToDeal();
        play.StepUntil(Root.IsRewardVideoAvailable, atMost: 2);
        GameViewController.Instance.ShowRewardVideoAd(RVAdsSourceType.home_free_coin, static status =>
        {
            if (status == RewardVideoStatus.Successful) Root.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, 100, ItemGotSourceType.rv_home, isAddTemp: true);
        });
        // Read before any step, so the reward is not included. After the restart, exactly 100 more
        // must be there, although Take was not tapped.
        var coins = Root.PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: true);
        play.Step(2);
        play.Restart();
        play.ToDeal();
        Assert.Equal(coins + 100, Root.PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: true));
    }

    [Fact]
    public void A_video_doubles_the_prize_of_the_wheel_once_however_hasty_the_taps()
    {
        using var play = new TestPlay(static world => Entry.Start(world, new()));
        _ = new ScriptedVideos(play.World);
        play.ToDeal();
        var (coins, prize) = (Coins, ConfigManager.GetWheelData()[0]);
        GameViewController.Instance.ShowLuckyWheelClaimUI(prize, hasRv: true, static _ => { });
        play.Step(1);
        // Both taps use these coordinates, since the button may no longer exist after the first.
        var button = play.Find("LuckyWheelClaimUI").Find("Panel/Panel/Body/Bottom/Video")!.WorldPosition;
        for (var i = 0; i < 2; i++)
        {
            play.Tap(button.X, button.Y);
            play.Step(.2);
        }
        // One request and one Reward_ItemNum are expected, so the second tap must have no effect.
        // The first prize has to be coins for this sum to hold.
        Assert.Equal((1, coins + prize.Reward_ItemNum), (Root.AdsCtrl.GetRequestRVAdCount(), Coins));
    }

    void Hear(RewardVideoStatus status) => heard.Add(status.ToString());

    void Ask() => GameViewController.Instance.ShowRewardVideoAd(RVAdsSourceType.home_free_coin, Hear, shown => heard.Add($"shown {shown}"));
}
