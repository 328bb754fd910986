using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Debug;
using Coralby.Game.Screens;
using Coralby.Game.Tests.Start;

namespace Coralby.Game.Tests.Debug;

public class InfoTipTests
{
    [Fact]
    public void Developers_see_what_the_game_answers()
    {
        using var play = Preview.Open("MiniGameMergeGameUI");
        var tip = play.World.Build(() => DebuggerInfoTip.Build(play.World.Root));
        string Says() => tip.Node.Find<Text>()!.Value;
        tip.TestABConfig();
        Assert.EndsWith("RemoveThreeBallEnable:False", Says());
        play.World.Language = "de";
        tip.TestLocalization();
        Assert.EndsWith("success_captical:ERFOLG", Says());
        tip.TestGuideConfig();
        Assert.EndsWith($": {ConfigManager.GetGuideData().Count}", Says());
        tip.TestAddress = "";
        tip.TestWWWRequest();
        Assert.EndsWith("testAddress in BuildSettings.json is empty", Says());
        tip.TestAddress = "http://localhost";
        tip.TestWWWRequest();
        play.Await(() => Says().EndsWith("There is no network."));
        tip.TestGuide();
        play.StepUntil(static () => KvUIMgr.Instance!.GetTargetUICtrl(GameViewConfigEnum.NotificationEnableFlowUI) != null);
    }

    [Fact]
    public void The_notice_of_a_missing_video_goes_on_once_it_is_read()
    {
        var isRead = false;
        using var play = Preview.Open("MiniGameMergeGameUI");
        GameViewController.Instance.ShowRVFail(() => isRead = true);
        play.StepUntil(() => play.TryFind("RvLoadFailUI/Bottom/Button") != null);
        play.Step(1);
        play.Tap("RvLoadFailUI/Bottom/Button");
        play.Step(1);
        Assert.True(isRead);
        Assert.Null(KvUIMgr.Instance!.GetTargetUICtrl(GameViewConfigEnum.RvLoadFailUI));
    }
}
