/*
 * Plays whole deals without a screen to check the extra rewards that a deal can bring. Start
 * launches the game, lets the test switch features on, and returns once a new deal accepts input.
 * Features that shape the deal are set in the prepare callback, because it runs before that deal
 * is requested. The tests then act through taps and keys on TestPlay, while they read results from
 * the static Logic controllers and sometimes change state there to save time.
 */
using Coralby.Engine;
using Coralby.Game.Debug;
using Coralby.Game.Events;
using Coralby.Game.MiniGames;
using Coralby.Game.Screens;
using Coralby.Game.Services;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;
using Coralby.Game.Tests.Services;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Table;

/// <summary>Tests what a deal gives besides its score: items on cards, multiplied rewards, a submarine.</summary>
public class DealBonusTests
{
    /// <summary>
    /// Waits for the deal that the game opens by itself, counts 12 won levels, runs prepare and
    /// only then requests another deal, so prepare can still influence what the returned deal
    /// contains.
    /// </summary>
    static TestPlay Start(Action prepare)
    {
        var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        _ = new ScriptedVideos(play);
        play.StepUntil(() => play.World.First<BaseGameUI>() is { GameLifeState: not GameLevelLifeState.Empty }, timeout: 20);
        for (var i = 0; i < 12; i++) Logic.PlayerInfoCtrl.OnLevelPass(SolitaireMode.Main, isDraw3: false);
        prepare();
        GameViewController.Instance.StartMainGame(GameStartType.Home, isReplaySameLevel: false);
        // InGame alone is not enough, since a tap sent while input is still locked could be lost.
        play.StepUntil(() => play.World.First<BaseGameUI>() is { GameLifeState: GameLevelLifeState.InGame } && !play.World.Input.IsLocked, timeout: 15);
        return play;
    }

    [Fact]
    public void All_items_on_the_cards_are_found_by_the_end_of_a_deal_and_multiplied_by_a_watched_video()
    {
        using var play = Start(static () =>
        {
            Logic.collectMissionCtrl.StartNewCollectMission(EnterNewCollectMissionType.UnlockForFirstTime);
            BackDoorCtrl.Instance.IsRapidRvInLevel = true;
        });
        // Sets the multiplier directly instead of showing a video, so every item found has to
        // count three times.
        Logic.MultiTimesRvInLevelController.RewardTimes = 3;
        var deal = Logic.GetMainLevelPlayCtrl();
        var mission = Logic.collectMissionCtrl.GetSaveData(forView: false).missionId;
        // Counted before auto-collect, while the items are still on the cards. At least one is
        // required, because with none the final comparison would hold even if nothing were
        // multiplied.
        var items = Enumerable.Range(SolitaireConst.CARD_ID_MIN, PokerConst.POKER_COUNT).Count(card => deal.GetBonusCardData(card, mission, true) != null);
        Assert.True(items > 0);
        deal.solitaireParam.debugRapidPass = true;
        play.World.First<BaseGameUI>()!.OnClickAutoCollect();
        play.StepUntil(deal.IsLevelFinished, timeout: 20);
        play.Step(1);
        var found = Logic.collectMissionCtrl.GetSaveData(forView: false);
        // Finished segments have used up items, so their costs are added back to the unclaimed
        // rest. With 4 items on the cards 12 must be found: if the first segment cost 5, that
        // would be 5 paid and 7 unclaimed.
        var paid = Logic.collectMissionCtrl.GetCurrentEasyConfig(forView: false)!.config.SegmentCostInfo
            .Take(found.finishedSegmentCountInCurMission).Sum();
        Assert.Equal(3 * items, found.unClaimedCount + paid);
    }

    [Fact]
    public void A_video_multiplies_the_diamonds_of_the_deal_and_a_declined_offer_comes_back()
    {
        using var play = Start(static () =>
        {
            Logic.AquariumController.SetDiamondFishEnabled(true);
            BackDoorCtrl.Instance.IsRapidRvInLevel = true;
        });
        var offer = Logic.MultiTimesRvInLevelController;
        Assert.Equal(MultiTimesRvInLevelRewardType.Diamond, offer.RewardType);
        // The offer must stay hidden until PosInCloseArea cards are drawn. If that is 3, its
        // absence is checked before draws 1, 2 and 3, and it is tapped only after the third.
        for (var draw = 0; draw < offer.PosInCloseArea; draw++)
        {
            Assert.Null(play.TryFind("ShowOffer"));
            play.Tap("StockArea");
            play.Step(.4);
        }
        play.Step(1);
        play.Tap("ShowOffer");
        play.Step(1);
        // Escape declines the offer: the multiplier stays 1, and ShowOffer must exist again for
        // the second tap below.
        play.Key(Key.Escape);
        play.Step(1);
        Assert.Equal(1, offer.GetMultiplier(MultiTimesRvInLevelRewardType.Diamond));

        play.Tap("ShowOffer");
        play.Step(1);
        play.Tap("MultiTimesRewardRvInLevelUI/Start");
        // Read before Click is tapped, since the field is already settled when the roll starts. It
        // later selects the expected multiplier from the list of reward times.
        var field = play.World.First<MultiTimesRewardRvInLevelUI>()!.GetRollIndex();
        play.Step(1);
        play.Tap("MultiTimesRewardRvInLevelUI/Click");
        play.Step(1);
        var times = offer.GetCurrentRewardTimesForView()[field];
        Assert.Equal((times, true), (offer.GetMultiplier(MultiTimesRvInLevelRewardType.Diamond), play.TryFind("ShowDetails") != null));

        var diamonds = Diamonds;
        var deal = Logic.GetMainLevelPlayCtrl();
        deal.solitaireParam.debugRapidPass = true;
        play.World.First<BaseGameUI>()!.OnClickAutoCollect();
        play.StepUntil(deal.IsLevelFinished, timeout: 20);
        play.Step(1);
        // The deal brings 5 diamonds by itself, so a multiplier of 3 would have to add 15.
        Assert.Equal(diamonds + 5 * times, Diamonds);
    }

    [Theory]
    [InlineData(2, MultiTimesRvInLevelRewardType.PuzzleFragment)]
    [InlineData(1, MultiTimesRvInLevelRewardType.Diamond)]
    public void Puzzle_pieces_are_multiplied_only_while_more_than_one_is_missing(int missing, MultiTimesRvInLevelRewardType offered)
    {
        using var play = Start(() =>
        {
            Logic.AquariumController.SetDiamondFishEnabled(true);
            Logic.MiniGamePuzzleCtrl.StartNewMiniGameCycle();
            // Fills the puzzle up to the given gap. With 2 pieces missing the offer is for pieces;
            // with 1 it falls to diamonds, which needs the diamond fish enabled above.
            Logic.MiniGamePuzzleCtrl.BD_AddFragment(MiniGamePuzzleCtrl.TOTAL_FRAGMENT_COUNT - missing, toCache: false);
            BackDoorCtrl.Instance.IsRapidRvInLevel = true;
        });
        Assert.Equal(offered, Logic.MultiTimesRvInLevelController.RewardType);
    }

    [Fact]
    public void A_submarine_brings_coins_once_and_never_stays()
    {
        using var play = Start(static () => { });
        var coins = Coins;
        play.Tap("StockArea");
        // Moving the deal's duration to 200 avoids a long wait; the submarine then has to appear
        // within the 5 seconds stepped next.
        Logic.GetMainLevelPlayCtrl().levelDealLogDataInBase.levelDuration = 200;
        play.Step(5);
        var videos = (ScriptedVideos)play.World.FindService<IAdMediation>()!;
        var watched = videos.EventSequence;
        // An abandoned video must pay nothing and leave the submarine there for another try. The
        // event sequence saved above is put back before that second tap.
        videos.ScriptEarlyExit();
        play.Tap("SubmarineLayer/Button");
        play.Step(1);
        Assert.Equal(coins, Coins);
        videos.EventSequence = watched;
        play.Tap("SubmarineLayer/Button");
        play.Step(1);
        // A completed video pays 50 coins and removes the submarine at once; the 20 seconds after
        // it show that it does not return.
        Assert.Equal((coins + 50, null), (Coins, play.TryFind("SubmarineLayer/Submarine")));
        play.Step(20);
        Assert.Null(play.TryFind("SubmarineLayer/Submarine"));
    }
}
