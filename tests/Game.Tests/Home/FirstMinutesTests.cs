using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Table;
using Coralby.Soak;
using static Coralby.Game.Tests.Games;

namespace Coralby.Game.Tests.Home;

/// <summary>What a new player meets, from an empty folder to the second deal.</summary>
public class FirstMinutesTests
{
    static GuideEventType Lesson => GuideCtrl.Instance.CurrentEventType;

    [Fact]
    public void A_new_player_is_led_from_the_first_win_to_the_first_fish_and_back_to_the_cards()
    {
        using var play = Start();
        WinFirstDeal(play);
        // Whoever plays on first finds two fish in the shop. One hand at a time: the second fish is pointed out on the next visit.
        Root.AquariumController.UnlockAFish(40002);
        BuyFirstFish(play);
        Assert.False(Root.OneOffEventCtrl.CheckEventTriggered(OneOffEventType.GuideBuy2ndFish));
        Assert.Equal(550, Coins);
        play.StepUntil(() => play.World.First<AquariumUI>() != null && Root.AquariumController.GetTotalFishCount() == 1, atMost: 15);
        play.StepUntil(play.IsHome, atMost: 10);
        play.Tap("NavigationUI/Play");
        play.StepUntil(play.IsDealt, atMost: 15);
        Assert.Equal(2, Root.MainMaxLevel);
    }

    [Fact]
    public void A_new_player_who_plays_on_at_once_is_led_to_the_first_fish_all_the_same()
    {
        using var play = Start();
        WinFirstDeal(play);
        play.StepUntil(static () => World.Current.First<HomeUI>() is { ViewLifeState: ViewLifeState.Normal });
        play.Step(1);
        play.Key(Key.Enter);
        BuyFirstFish(play);
        play.StepUntil(static () => Root.AquariumController.GetTotalFishCount() == 1, atMost: 15);
        play.Key(Key.Enter);
        play.StepUntil(play.IsDealt, atMost: 15);
    }

    [Fact]
    public void A_new_player_who_leaves_the_shop_for_a_night_is_led_there_again()
    {
        using var play = Start();
        WinFirstDeal(play);
        FollowTheHandIntoTheShop(play);
        play.Pause();
        play.Clock.Advance(8 * 3600);
        play.Pause(false);
        BuyFirstFish(play);
        play.StepUntil(static () => Root.AquariumController.GetTotalFishCount() == 1, atMost: 15);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void A_lesson_between_Play_and_the_deal_can_be_put_off_until_tomorrow(bool isInShop, bool byKey)
    {
        using var play = Start();
        WinFirstDeal(play);
        WaitForLesson(play, isInHaste: true);
        if (isInShop)
        {
            play.Tap("NavigationUI/Navigation_shop");
            play.StepUntil(() => Lesson == GuideEventType.EnterFishShopBuyUI && IsShown(play));
        }
        if (byKey) play.Key(Key.Escape);
        else play.Tap("GuideUI/Words/Link");
        play.StepUntil(() => play.World.First<BaseGameUI>() is { GameLifeState: GameLevelLifeState.InGame });
        GameViewController.Instance.ShowHomeUI();
        play.Step(5);
        Assert.Equal(GuideEventType.None, Lesson);
        play.Days(1);
        Assert.Equal(GuideEventType.EnterFishShop, GuideCtrl.Instance.GetEventTypeInHome(static _ => true));
    }

    /// <summary>Whenever the program is closed or dies, nothing is lost and nothing comes twice.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Ten_restarts_on_the_way_change_nothing_in_the_end(int seed)
    {
        var chance = new Random(seed);
        using var play = Start();
        for (var i = 0; i < 2; i++) Restart();
        WinFirstDeal(play, home: false);
        for (var i = 0; i < 6; i++) Restart();
        if (Root.AquariumController.GetTotalFishCountIncludeCache() == 0) BuyFirstFish(play);
        for (var i = 0; i < 2; i++) Restart();
        play.ToDeal();
        Assert.Equal((550, 1, 2, 2),
            (Coins, Root.AquariumController.GetTotalFishCountIncludeCache(), Root.PlayerInfoCtrl.GetPlayerLevel(), Root.MainMaxLevel));

        void Restart()
        {
            play.Step(chance.NextDouble() * 8);
            if (chance.Next(2) == 0) play.Restart();
            else play.Kill();
            play.StepUntil(() => play.World.First<BaseGameUI>() is { GameLifeState: GameLevelLifeState.InGame } || play.World.First<HomeUI>() != null,
                atMost: 30);
        }
    }

    static TestPlay Start() => new(static world => Entry.Start(world, new()));

    internal static void WinFirstDeal(TestPlay play, bool home = true)
    {
        play.ToDeal();
        var player = new DealPlayer(play, Root.GetMainLevelPlayCtrl());
        foreach (var step in DealPlayer.FindDeal(player.Level.solitaireParam.curSeed, isDraw3: false).Steps)
        {
            if (player.Window.GameLifeState != GameLevelLifeState.InGame) break;
            player.Make(step);
        }
        play.StepUntil(static () => Root.MainMaxLevel == 2, atMost: 20);
        if (!home) return;
        play.ToResults();
        play.Tap("LevelSummaryUI/Home");
    }

    /// <summary>Does what the hand points at, from the home screen on.</summary>
    internal static void BuyFirstFish(TestPlay play)
    {
        FollowTheHandIntoTheShop(play);
        play.Tap("FishShopUI/Cell");
        play.StepUntil(() => Lesson == GuideEventType.BuyFish && IsShown(play));
        play.Tap("FishShopBuyUI/Panel/Panel/Button");
    }

    static void WaitForLesson(TestPlay play, bool isInHaste = false) => play.StepUntil(() =>
    {
        if (isInHaste && Lesson == GuideEventType.None && KvUIMgr.Instance?.GetTopShowView() is HomeUI) play.Key(Key.Enter);
        if (KvUIMgr.Instance?.GetTopShowView() is PlayerLevelRewardUI { CurrentButtonLockState: false, ViewLifeState: ViewLifeState.Normal })
            play.Key(Key.Escape);
        return Lesson == GuideEventType.EnterFishShop && IsShown(play);
    }, atMost: 30);

    static void FollowTheHandIntoTheShop(TestPlay play)
    {
        WaitForLesson(play);
        play.Tap("NavigationUI/Navigation_shop");
        play.StepUntil(() => Lesson == GuideEventType.EnterFishShopBuyUI && IsShown(play));
    }

    static bool IsShown(TestPlay play) =>
        play.TryFind("GuideUI/Words") != null && !play.World.Input.IsLocked && play.World.First<NavigationUI>() is { CurrentButtonLockState: false };

    [Fact]
    public void A_lesson_whose_second_half_was_missed_comes_again_and_its_record_says_so()
    {
        using var play = Games.Begin();
        var guide = GuideCtrl.Instance;
        guide.StartGuideStep(guide.GetFirstStepIDOfEventType(GuideEventType.EnterFishShop));
        while (guide.IsGuidingNow) guide.FinishGuideStep();
        play.Restart();
        // Fails when the record has changed unmarked.
        play.Load();
        Assert.False(GuideCtrl.Instance.CheckFinishedByEventType(GuideEventType.EnterFishShop));
    }
}
