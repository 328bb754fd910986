/*
 * Tests the merge mini-game on its board and in its controller. Tests that open a Preview tap and
 * drag on the screen and step the play until a lesson, a view or a number of sweets appears. Tests
 * that call Begin work on MiniGameMergeCtrl without the board. FindSweets tells what the board
 * displays and MergeGame what the model holds, so the two can be compared after a move.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Debug;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Tests.Start;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.MiniGames;

public class MergeTests
{
    static MiniGameMergeCtrl MergeGame => Logic.MiniGameMergeCtrl;

    /// <summary>
    /// Searches the tree anew at each call, because jars, merges and sales change which sweets
    /// exist. Call it again after a step instead of keeping an older list.
    /// </summary>
    static List<MiniGameMergeCellItem> FindSweets(TestPlay play) => play.World.Root.FindAll<MiniGameMergeCellItem>();

    [Fact]
    public void Lessons_lead_from_the_first_jar_to_the_first_pair_and_on_to_the_gifts()
    {
        using var play = Preview.Open("MiniGameMergeGameUI lesson");
        play.StepUntil(() => GuideCtrl.Instance.CurrentEventType == GuideEventType.MiniGameMergeUserJar);
        play.Step(1);
        // This is the last jar. A double click on it must not lead to the next deal.
        var jar = play.Find("Bottom/jar").WorldPosition;
        // Taps a position instead of a named node, so the second tap hits whatever has taken the
        // place of the jar by then.
        play.Tap(jar.X, jar.Y);
        play.Step(.5);
        play.Tap(jar.X, jar.Y);
        play.StepUntil(() => GuideCtrl.Instance.CurrentEventType == GuideEventType.MiniGameMergeFinishOneMerge);
        play.Step(1);
        Assert.Equal(4, FindSweets(play).Count);
        var pair = FindSweets(play).FindAll(static sweet => sweet.Data.pos == MiniGameMergeCtrl.guidePosLeft
            || sweet.Data.pos == MiniGameMergeCtrl.guidePosRight);
        // The pair can't be moved away while the lesson points at it.
        play.Drag(pair[0].Node, pair[0].Node.WorldPosition + new Vector2(0, 200));
        play.Step(1);
        Assert.Equal(4, FindSweets(play).Count);
        // The two places of the lesson are in the same row, so equal heights show that the dragged
        // sweet has returned.
        Assert.Equal(pair[0].Node.Y, pair[1].Node.Y);
        // A sweet that is dropped near the other one is merged, too.
        play.Drag(pair[0].Node, pair[1].Node.WorldPosition + new Vector2(50, 30));
        play.StepUntil(() => FindSweets(play).Count == 3);
        // The merged sweet stays where the other one was dropped, now with level 2, and the merge
        // is counted once.
        Assert.Equal((1, 2), (MergeGame.SaveData.mergeTimes, MergeGame.GetCellDataByGridPos(pair[1].Data.pos)!.cellContent.level));
        play.StepUntil(() => GuideCtrl.Instance.CurrentEventType == GuideEventType.MiniGameMergeProgressBar);
        play.Step(1);
        play.Tap("GuideUI/Button");
        play.StepUntil(() => KvUIMgr.Instance!.GetTopShowView() is MiniGameMergeHelpUI);
        play.Step(1);
        // A lesson that ended without releasing its lock would leave the player unable to do
        // anything.
        play.AssertInputUnlocked();
    }

    [Fact]
    public void A_player_with_neither_jars_nor_matching_sweets_is_told_where_jars_come_from()
    {
        using var play = Preview.Open("MessageUI jars");
        play.StepUntil(() => KvUIMgr.Instance!.GetTopShowView() is MessageDialogUIController);
        play.Step(1);
        play.Tap("MessageUI/Panel/Close");
        play.StepUntil(() => KvUIMgr.Instance!.GetTopShowView() is MiniGameMergeGameUI);
        play.Step(1);
        // A tap on the prize at the end of the way shows the fish, but doesn't give it to the player.
        var fish = Logic.AquariumController.GetTotalFishCountIncludeCache();
        play.Tap("Way/Prize");
        play.StepUntil(() => KvUIMgr.Instance!.GetTopShowView() is DailyRewardFishUIController);
        play.Step(1);
        KvUIMgr.Instance!.GetTopShowView()!.CloseView();
        play.Step(1);
        Assert.Equal(fish, Logic.AquariumController.GetTotalFishCountIncludeCache());
    }

    [Fact]
    public void Developers_can_clear_the_board_while_it_is_shown()
    {
        using var play = Preview.Open("MiniGameMergeGameUI");
        play.Step(1);
        play.Tap("jar");
        play.StepUntil(() => FindSweets(play).Count == 5);
        play.Step(1);
        var options = new DevOptions(Logic);
        options.AddMiniGameMergeMergeTimes();
        Assert.Equal(10, MergeGame.SaveData.mergeTimes);
        options.RemoveAllMiniGameMergeMaterial();
        play.Step(.1);
        // The options change the model, and the open board has to follow without being opened
        // again. The next jar then shows that the cleared board still accepts sweets.
        Assert.Empty(FindSweets(play));
        play.Tap("jar");
        play.StepUntil(() => FindSweets(play).Count > 0);
    }

    [Fact]
    public void Whatever_is_done_to_the_board_each_sweet_has_a_place_and_each_box_pays_once()
    {
        using var play = Preview.Open("MiniGameMergeGameUI");
        play.Step(1);
        // The fixed seed makes a failure repeatable.
        var random = new RandomGenerator(3);
        var boxes = 0;
        // The loop normally ends when the second box has been claimed. The limit of 400 moves
        // turns a game that gets stuck into a failure instead of an endless loop.
        for (var move = 0; move < 400; move++)
        {
            // Another view on top of the board means that the last move opened a box. Its button
            // may appear before it can be used, so the test waits for both the button and the
            // release of the lock.
            if (KvUIMgr.Instance!.GetTopShowView() is not MiniGameMergeGameUI)
            {
                boxes++;
                play.StepUntil(() => play.TryFind("ClaimUI/Claim") != null && KvUIMgr.Instance!.GetTopShowView() is { CurrentButtonLockState: false });
                play.Tap("ClaimUI/Claim");
                play.StepUntil(() => KvUIMgr.Instance!.GetTopShowView() is MiniGameMergeGameUI && !play.World.Input.IsLocked);
            }
            var sweets = FindSweets(play);
            // Prefers a merge, which takes a tap on each of the two sweets. Without a pair it
            // opens a jar if at least five places are free, and otherwise sells a random sweet.
            // This way there is a move in each situation, even on a full board.
            if (MergeGame.GetAutoTipMatchPair() is var (one, other))
            {
                play.Tap(sweets.Find(sweet => sweet.Data == one)!.Node);
                play.Tap(sweets.Find(sweet => sweet.Data == other)!.Node);
            }
            else if (MergeGame.GetEmptyPoses().Count >= 5) play.Tap(play.TryFind("Bottom/jar") ?? play.Find("Bottom/full jar"));
            else
            {
                play.Tap(random.Pick(sweets).Node);
                play.Tap("Sale/Button");
            }
            // Gives the move time to finish, since the board is compared with the model right
            // after it.
            play.Step(.8);
            // Fewer distinct places than cells would mean that two sweets share a place.
            Assert.Equal(MergeGame.GetAllCellDatas().Count, MergeGame.GetAllCellDatas().Select(static cell => cell.pos).Distinct().Count());
            Assert.Equal(MergeGame.GetAllCellDatas().Count, FindSweets(play).Count);
            if (boxes == 2) return;
        }
        Assert.Fail($"{MergeGame.SaveData.mergeTimes} merges opened {boxes} boxes");
    }

    [Fact]
    public void While_the_board_is_full_no_jar_opens_but_points_still_earn_new_jars()
    {
        using var play = Begin();
        MergeGame.StartNewMiniGameCycle();
        Assert.True(MergeGame.GetJarCount(isSuper: false) > 0);
        // The board has 49 places and each opened jar fills at least one. With 50 more jars, the
        // loop below therefore ends for lack of room and not for lack of jars.
        Logic.PlayerPropertyCtrl.AddItem(ItemConst.MiniGameMergeNormalJar, 50, ItemGotSourceType.init, isAddTemp: false);
        while (MergeGame.UseMergeJar(isSuper: false).Count > 0) { }
        var jars = MergeGame.GetJarCount(isSuper: false);
        // A jar needs room for the largest number of sweets it can hold, so a few places may stay
        // empty.
        Assert.InRange(MergeGame.GetEmptyPoses().Count, 0, MergeGame.Config.Normal.MaxSweets - 1);
        Assert.Empty(MergeGame.UseMergeJar(isSuper: false));
        for (var point = 0; point < 25; point++) MergeGame.AddBottlePointInLevel();
        MergeGame.OnLevelPass();
        // The 25 points have become two jars with 5 points left over, so a jar costs ten points.
        Assert.Equal((jars + 2, 5), (MergeGame.GetJarCount(isSuper: false),
            Logic.PlayerPropertyCtrl.GetItemCount(ItemConst.MiniGameMergeNormalJarPoint, isAddTemp: true)));
        MergeGame.FinishCurMiniGameCycle();
        // The end of the cycle takes the unused jars and empties all 49 places.
        Assert.Equal((0, 49), (MergeGame.GetJarCount(isSuper: false), MergeGame.GetEmptyPoses().Count));
    }

    [Theory]
    [InlineData(109, 0, 0)]
    [InlineData(110, 3, 2)]
    public void Boards_of_the_first_versions_are_cleared(int version, int mergeCount, int highestLevel)
    {
        using var play = Begin();
        Logic.AppService.GetAppServiceData().installVer = 105;
        Assert.True(MergeGame.RecoverSaveData(
            $$"""{"version":{{version}},"mergeTimes":3,"unlockCellRewards":[{"lineId":1,"level":2},{"lineId":3,"level":1}]}"""));
        // Data of version 109 are accepted, but their merges and unlocked sweets are dropped. Data
        // of version 110 keep the 3 merges, and of the unlocked levels 2 and 1 the higher one is
        // returned.
        Assert.Equal((mergeCount, highestLevel), (MergeGame.GetMergeTimes(), MergeGame.GetMaxLevelOfUnlockCellItem()));
    }
}
