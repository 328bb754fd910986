using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Tests.Home;

/// <summary>
/// When memory is short, pictures that aren't in use are dropped. All worlds share them,
/// and other tests may be waiting for theirs, so no other test runs at the same time.
/// </summary>
[CollectionDefinition(nameof(LowMemoryTests), DisableParallelization = true)]
[Collection(nameof(LowMemoryTests))]
public class LowMemoryTests
{
    [Fact]
    public void A_closed_window_kept_for_reuse_is_freed_when_memory_is_low_and_can_be_opened_again()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        play.GoToDeal();
        GameViewController.Instance.ShowHomeUI();
        play.GoToHome();
        for (var times = 0; times < 2; times++)
        {
            play.Key(Key.Escape);
            play.StepUntil(() => !play.World.Input.IsLocked
                && KvUIMgr.Instance!.GetTargetUICtrl(GameViewConfigEnum.MessageUI) is { ViewLifeState: ViewLifeState.Normal });
            play.Key(Key.Escape);
            play.StepUntil(static () => World.Current.Pool.CountIdleNodes("MessageUI") == 1);
            play.World.Lifecycle.SendLowMemory();
            Assert.Equal(0, play.World.Pool.CountIdleNodes("MessageUI"));
        }
        play.GoToDeal();
    }
}
