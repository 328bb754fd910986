using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Debug;
using Coralby.Game.Screens;
using Coralby.Game.Tests.Start;

namespace Coralby.Game.Tests.Debug;

public class InfoTipTests
{
    [Fact]
    public void Developers_can_check_settings_texts_lessons_and_the_network()
    {
        using var play = Preview.Open("MiniGameMergeGameUI");
        var tip = play.World.Build(() => DebuggerInfoTip.Build(play.World.Root));
        string GetTipText() => tip.Node.Find<Text>()!.Value;
        tip.TestABConfig();
        Assert.EndsWith("RemoveThreeBallEnable:False", GetTipText());
        play.World.Language = "de";
        tip.TestLocalization();
        Assert.EndsWith("success_captical:ERFOLG", GetTipText());
        tip.TestGuideConfig();
        Assert.EndsWith($": {ConfigManager.GetGuideData().Count}", GetTipText());
        tip.TestRequestAddress = "";
        tip.TestWWWRequest();
        Assert.EndsWith("testAddress in BuildSettings.json is empty", GetTipText());
        tip.TestRequestAddress = "http://localhost";
        tip.TestWWWRequest();
        play.Await(() => GetTipText().EndsWith("There is no network."));
        tip.TestGuide();
        play.StepUntil(static () => KvUIMgr.Instance!.GetTargetUICtrl(GameViewConfigEnum.NotificationEnableFlowUI) != null);
    }

    [Fact]
    public void The_notice_that_there_is_no_video_calls_back_when_it_is_closed()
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
