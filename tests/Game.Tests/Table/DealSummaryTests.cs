/*
 * Opens the summary window of a won deal on a preview stage and checks what it shows and how often
 * it reports that the player leaves. CreateWinData supplies numbers and callbacks, Open shows
 * them, and the tests step the time and send input. The callbacks fill reportedRewards or set
 * onVideoEnded, which a test may call only after a tap on Video.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Services;
using Coralby.Game.Sounds;
using Coralby.Game.Table;

namespace Coralby.Game.Tests.Table;

public class DealSummaryTests
{
    /// <summary>
    /// Home and the back key both add here, so a second entry means leaving twice. xUnit creates
    /// the class anew for each case, so the list starts empty.
    /// </summary>
    readonly List<(int Coins, int Times, bool HasWatched)> reportedRewards = [];

    Action<RewardVideoStatus>? onVideoEnded;

    /// <summary>
    /// By default no record is beaten: the score only equals today's best, and time and moves are
    /// above both bests. Tests that need a celebration change this.
    /// </summary>
    MainCompleteUIData CreateWinData(bool withVideo) => new()
    {
        curLevelSummary = new() { score = 5000, timeInSecond = 90, moves = 130 },
        bestLevelSummary = new() { score = 9000, timeInSecond = 60, moves = 120 },
        bestLevelSummaryToday = new() { score = 5000, timeInSecond = 60, moves = 120 },
        addGoldCount = 40, rewardTimesByRv = 3, NeedShowRvBtn = withVideo,
        OnClickBackHome = summaryData => reportedRewards.Add((summaryData.addGoldCount, summaryData.rewardTimesByRv, summaryData.watchRv)),
        AndroidBackAction = summaryData => reportedRewards.Add((summaryData.addGoldCount, summaryData.rewardTimesByRv, summaryData.watchRv)),
        OnClickRewardVideo = (_, onStatus) => onVideoEnded = onStatus,
    };

    static TestPlay Open(BaseCompleteData data) => new(world =>
    {
        world.Sounds.Library = SoundCatalogue.Library;
        PreviewStage.CreatePreview(GameViewConfigEnum.LevelSummaryUI, () => data)(world);
    });

    [Theory]
    // One digit each for score, time and moves: 2 is an all-time record, 1 is today's best, 0 is neither. Then the expected banner and flags.
    [InlineData("000", "", "")]
    [InlineData("010", "Best today!", "Time")]
    [InlineData("201", "New record!", "Score")]
    [InlineData("222", "New record!", "Score Time Moves")]
    public void Only_the_greatest_new_records_are_celebrated_with_a_flag(string recordCodes, string banner, string flaggedRecords)
    {
        var data = CreateWinData(withVideo: false);
        LevelSummaryBaseData ever = data.bestLevelSummary = new(), today = data.bestLevelSummaryToday = new();
        // More points but less time and fewer moves are better, so a beaten record lies one below
        // the score or one above the others. An equal one is not beaten. For 201, both best scores
        // become 4999, both times 90, and the moves 130 ever and 131 today.
        var result = data.curLevelSummary;
        (ever.score, today.score) = (result.score - (recordCodes[0] == '2' ? 1 : 0), result.score - (recordCodes[0] > '0' ? 1 : 0));
        (ever.timeInSecond, today.timeInSecond) = (result.timeInSecond + (recordCodes[1] == '2' ? 1 : 0),
            result.timeInSecond + (recordCodes[1] > '0' ? 1 : 0));
        (ever.moves, today.moves) = (result.moves + (recordCodes[2] == '2' ? 1 : 0), result.moves + (recordCodes[2] > '0' ? 1 : 0));
        using var play = Open(data);
        play.Step(1);
        Assert.Equal(banner, play.TryFind("LevelSummaryUI/Record") is { } feast ? feast.Find<Text>()!.PlainText : "");
        play.Step(3);
        var rows = play.World.Root.FindAll<UILevelSummaryParamItem>().Where(static row =>
            row.imageFlag.Node.ActiveInTree).Select(static row => row.Node.Name["Summary_".Length..]);
        Assert.Equal(flaggedRecords.ToLowerInvariant(), string.Join(' ', rows));
    }

    [Theory]
    // The draw mode of each won deal (1 or 3), and the expected label of the last deal's score.
    [InlineData("1", "Score")]
    [InlineData("13", "Score (draw 3)")]
    [InlineData("31", "Score (draw 1)")]
    public void A_score_is_labelled_with_its_draw_mode_only_after_wins_in_both_modes(string drawModes, string name)
    {
        // The deals share one headless game, so the wins add up, but only the last result is
        // shown. For 13 that is a draw 3 deal after a draw 1 win, so the label names draw 3.
        var won = new MainCompleteUIData();
        using (HeadlessGame.Begin())
            foreach (var cards in drawModes)
            {
                HeadlessGame.Logic.BeginLevel(new());
                HeadlessGame.Logic.GetMainLevelPlayCtrl();
                won = HeadlessGame.Logic.MainLevelPassLevel(new() { isDraw3 = cards == '3' }, new(), new() { score = 100 });
            }
        using var play = Open(won);
        play.Step(3);
        Assert.Equal(name, play.World.First<LevelSummaryRewardLayer>()!.scoreInfoItem.nameText.PlainText);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Repeated_taps_lead_home_only_once(bool withVideo)
    {
        using var play = Open(CreateWinData(withVideo));
        var home = play.World.First<LevelSummaryUI>()!.Node.Find(withVideo ? "Page/Roll/Home" : "Page/Buttons/Home")!;
        // Kept as pixels because the taps go on after the window starts to leave. They go straight
        // to the input, as Tap would fail on a covered button.
        var place = play.World.Screen.ToPixels(home.WorldPosition);
        for (var i = 0; i < 40; i++)
        {
            play.World.Input.MovePointer(place);
            play.World.Input.PressPointer();
            play.Step();
            play.World.Input.ReleasePointer();
            play.Step(.1);
            // Falls in rounds 0, 5, 10 and so on, eight times, so that the back key competes with
            // the button.
            if (i % 5 == 0) play.Key(Key.Escape);
        }
        Assert.Equal([(40, 3, false)], reportedRewards);
    }

    [Fact]
    public void A_player_who_keeps_tapping_during_the_record_celebration_still_sees_the_results()
    {
        var data = CreateWinData(withVideo: false);
        // One move beats both bests of 120, which sets off the celebration.
        data.curLevelSummary.moves = 1;
        using var play = Open(data);
        var home = play.World.First<LevelSummaryUI>()!.Node.Find("Page/Buttons/Home")!;
        for (var i = 0; i < 14; i++)
        {
            play.PointerDown(home.WorldPosition);
            play.PointerUp();
            play.Step(.07);
        }
        Assert.Empty(reportedRewards);
        play.Step(.5);
        play.Tap(home);
        play.Step(.5);
        Assert.Single(reportedRewards);
    }

    [Fact]
    public void A_cancelled_video_can_be_retried_and_a_watched_one_leads_home_only_once()
    {
        using var play = Open(CreateWinData(withVideo: true));
        var roll = play.World.First<LevelSummaryRollLayer>()!;
        play.Step(2.2);
        play.Tap("Roll/Video");
        var stoppedAt = roll.arrowPos.X;
        play.Step(1);
        Assert.Equal(stoppedAt, roll.arrowPos.X);
        onVideoEnded!(RewardVideoStatus.Cancel);
        play.Step(.1);
        Assert.True(roll.arrowPos.X < -3 * roll.itemWidth);

        play.Step(.4);
        play.Tap("Roll/Video");
        // Read while the arrow stands still, since the reward must use the multiplier it stopped
        // at. Success, close and the key could then each lead home, but only one report may
        // arrive.
        var times = roll.GetTimes();
        onVideoEnded!(RewardVideoStatus.Successful);
        onVideoEnded!(RewardVideoStatus.Close);
        play.Key(Key.Escape);
        play.Step(2);
        Assert.Equal([(40, times, true)], reportedRewards);
    }
}
