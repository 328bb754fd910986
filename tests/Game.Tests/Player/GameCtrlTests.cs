using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Tests.Player;

public class GameCtrlTests
{
    [Fact]
    public void The_game_starts_with_its_own_logic_and_reaches_the_main_scene()
    {
        using var play = new TestPlay(static world => Entry.Start(world, new()));
        play.StepUntil(() => play.World.SceneName == "Main");
        Assert.Same(GameViewController.Instance.GetGameCtrl(), GameCtrl.Instance);
        Assert.NotNull(KvUIMgr.Instance);
    }

    [Fact]
    public void The_second_stage_never_reports_the_end_before_it_is_there_and_runs_short_afterwards()
    {
        using var play = new TestPlay(static world =>
        {
            world.Sounds.Library = Game.Sounds.SoundBook.Library;
            ConfigManager.LoadAllConfig();
        });
        var root = new GameCtrl();
        root.Init();
        root.InitNecessaryData();
        new GameCtrl().Init();
        Assert.Same(root, GameCtrl.Instance);

        var reports = new List<int>();
        var first = play.World.Routines.Run(root.InitData((done, _) => reports.Add(done)));
        while (!first.HasEnded)
        {
            Assert.DoesNotContain(100, reports);
            play.Step();
        }
        Assert.Equal(reports.Order(), reports);
        Assert.Equal(100, reports[^1]);
        Assert.True(play.World.Routines.Run(root.InitData()).HasEnded);
    }
}
