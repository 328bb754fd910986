using Coralby.Engine;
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
    [Theory]
    [InlineData(740, 2200, 2200, "197% more!", 1)]
    [InlineData(740, 1470, 2200, "98% more!", .5)]
    [InlineData(100, 119, 200, null, .19)]
    [InlineData(0, 500, 500, null, 1)]
    public void The_piggy_bank_shows_how_many_coins_it_has_gained(int startingCoins, int coins, int maxCoins, string? label, float progress)
    {
        using var play = Preview.Open("MiniGamePigUI more");
        play.Step(1);
        KvUIMgr.Instance!.CloseImmediately(GameViewConfigEnum.MiniGamePigUI);
        KvUIMgr.Instance.Show(GameViewConfigEnum.MiniGamePigUI, new MiniGamePigUIData
        {
            coin = coins, startingCoins = startingCoins, maxCoins = maxCoins, finishTime = play.World.Clock.Local.AddHours(1),
            creditNewCoins = static () => { }, breakPigAction = static () => { }, playAction = static () => { },
        });
        play.StepUntil(() => KvUIMgr.Instance.GetTopShowView() is MiniGamePigUI);
        play.Step(1);
        var window = KvUIMgr.Instance.GetTopShowView()!.Node;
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
        var motion = play.World.First<HomeUI>()!.Node.FindAll<AnimationPlayer>().Single(static player => player.Has("savefull"));
        Assert.True(motion.IsEndless);
        pig.AddReward();
        GameMain.Event.Broadcast(MessageEventName.UI_HOME_REFRESH_EVENT_BUTTONS);
        Assert.False(motion.IsEndless);
    }
}
