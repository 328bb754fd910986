/*
 * Checks the pig's window and its button on the home screen: the gain it shows, when it moves, and
 * how it treats input while opening. The tests start from a preview and then set the state, either
 * through Logic.MiniGamePigCtrl or with a hand-made MiniGamePigUIData. The home button follows the
 * controller only after the refresh event is broadcast, so a change of coins alone isn't enough.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;
using Coralby.Game.Screens;
using Coralby.Game.Tests.Start;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.MiniGames;

public class PigTests
{
    /// <summary>
    /// The label is the gain relative to the starting coins, rounded down: (1470 - 740) / 740 =
    /// 0.986 gives 98%. The bar runs from the starting coins to the maximum: 730 / 1460 = 0.5. A
    /// gain of 19% is too small for a label, and a start of 0 has none, as there is nothing to
    /// divide by.
    /// </summary>
    [Theory]
    [InlineData(740, 2200, 2200, "197% more!", 1)]
    [InlineData(740, 1470, 2200, "98% more!", .5)]
    [InlineData(100, 119, 200, null, .19)]
    [InlineData(0, 500, 500, null, 1)]
    public void The_piggy_bank_shows_how_many_coins_it_has_gained(int startingCoins, int coins, int maxCoins, string? label, float progress)
    {
        using var play = Preview.Open("MiniGamePigUI more");
        play.Step(1);
        // Replaces the preview's window with one whose numbers come from the test case.
        KvUIMgr.Instance!.CloseImmediately(GameViewConfigEnum.MiniGamePigUI);
        KvUIMgr.Instance.Show(GameViewConfigEnum.MiniGamePigUI, new MiniGamePigUIData
        {
            coin = coins, startingCoins = startingCoins, maxCoins = maxCoins, finishTime = play.World.Clock.Local.AddHours(1),
            creditNewCoins = static () => { }, breakPigAction = static () => { }, playAction = static () => { },
        });
        play.StepUntil(() => KvUIMgr.Instance.GetTopShowView() is MiniGamePigUI);
        play.Step(1);
        var window = KvUIMgr.Instance.GetTopShowView()!.Node;
        // A missing label makes the whole expression null, which is what the cases without a label
        // expect.
        Assert.Equal(label, play.TryFind("Stage/More")?.Find<Text>()!.Value);
        Assert.Equal(progress, window.Find<ProgressBar>()!.Value, .001f);
    }

    [Fact]
    public void The_button_of_the_pig_moves_only_while_the_pig_is_full()
    {
        using var play = Preview.Open("HomeUI");
        var pig = Logic.MiniGamePigCtrl;
        pig.StartNewMiniGameCycle();
        pig.SetCoin(pig.MaxCoins);
        GameMain.Event.Broadcast(MessageEventName.UI_HOME_REFRESH_EVENT_BUTTONS);
        // Single fails unless exactly one player on the home screen has this animation. The same
        // player is checked before and after the reward.
        var motion = play.World.First<HomeUI>()!.Node.FindAll<AnimationPlayer>().Single(static player => player.Has("savefull"));
        Assert.True(motion.IsEndless);
        pig.AddReward();
        GameMain.Event.Broadcast(MessageEventName.UI_HOME_REFRESH_EVENT_BUTTONS);
        Assert.False(motion.IsEndless);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void While_the_pig_opens_its_button_looks_disabled_only_below_flying_rewards(bool isFlying)
    {
        using var play = Preview.Open("HomeUI");
        Logic.MiniGamePigCtrl.StartNewMiniGameCycle();
        Logic.MiniGamePigCtrl.SetCoin(40);
        // Holds an input lock on the home screen, as flying rewards would, until the test ends.
        // Without them there is nothing to dispose, which using allows.
        using var rewards = isFlying ? play.World.Input.Lock(play.World.First<HomeUI>()!) : null;
        GameViewController.Instance.ShowMiniGamePigUI(isAuto: true);
        play.StepUntil(static () => KvUIMgr.Instance!.GetTopShowView() is MiniGamePigUI { ViewLifeState: ViewLifeState.PlayInAnimation });
        var face = play.Find("MiniGamePigUI/Page/Bottom/Button").Get<ButtonFace>()!;
        // Checks each step of the opening rather than only its end, so a brief flicker of the
        // disabled look fails too. A null state means that no look is forced on the button.
        for (var frame = 0; frame < 30; frame++)
        {
            play.Step();
            Assert.Equal(isFlying ? WidgetState.Disabled : null, face.FixedState);
        }
    }

    [Fact]
    public void A_hasty_tap_on_Play_does_not_break_a_pig_whose_window_has_just_opened()
    {
        using var play = Preview.Open("HomeUI");
        var button = play.Find("NavigationUI/Play");
        // The bounds are in the button's own coordinates, so the points below are converted to
        // world coordinates before tapping.
        var (low, high) = button.Bounds;
        Logic.MiniGamePigCtrl.StartNewMiniGameCycle();
        Logic.MiniGamePigCtrl.SetCoin(40);
        GameViewController.Instance.ShowMiniGamePigUI(isAuto: true);
        play.StepUntil(static () => KvUIMgr.Instance!.GetTopShowView() is MiniGamePigUI { CurrentButtonLockState: false, ViewLifeState: ViewLifeState.Normal });
        play.Step(1);
        // Taps near the lower edge, in the middle and near the upper edge of where Play lies,
        // since the pig's window may have different things above each.
        foreach (var height in new[] { .05f, .5f, .95f })
        {
            var place = button.PointToWorld(new((low.X + high.X) / 2, low.Y + (high.Y - low.Y) * height));
            play.Tap(place.X, place.Y);
            play.Step(1);
        }
        // The count includes cached coins, so 40 shows that no tap has broken the pig.
        Assert.Equal(40, Logic.MiniGamePigCtrl.GetCoinCount(withCache: true));
    }
}
