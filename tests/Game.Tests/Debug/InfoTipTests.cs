/*
 * Checks two small windows on top of a previewed minigame screen: the developers' info panel and
 * the notice that no video is available. Preview.Open supplies a world with one screen, so the
 * game need not be played up to that point. Each action of the panel writes its result into one
 * text, and the tests compare the end of it.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Debug;
using Coralby.Game.Screens;
using Coralby.Game.Tests.Start;

namespace Coralby.Game.Tests.Debug;

public class InfoTipTests
{
    [Fact]
    public void The_info_panel_shows_settings_texts_and_network_errors()
    {
        using var play = Preview.Open("MiniGameMergeGameUI");
        var tip = play.World.Build(() => DebuggerInfoTip.Build(play.World.Root));
        // Reads the text anew on each call, since each action below changes it.
        string GetTipText() => tip.Node.Find<Text>()!.Value;
        tip.TestABConfig();
        Assert.EndsWith("RemoveThreeBallEnable:False", GetTipText());
        // The language has to change before the action, which looks up the text at that moment.
        play.World.Language = "de";
        tip.TestLocalization();
        Assert.EndsWith("success_captical:ERFOLG", GetTipText());
        tip.TestGuideConfig();
        Assert.EndsWith($": {ConfigManager.GetGuideData().Count}", GetTipText());
        // An empty address is answered at once with a hint, without a request.
        tip.NetworkTestAddress = "";
        tip.TestWWWRequest();
        Assert.EndsWith("testAddress in BuildSettings.json is empty", GetTipText());
        tip.NetworkTestAddress = "http://localhost";
        tip.TestWWWRequest();
        // The request finishes later, so the text is polled until the failure is shown.
        play.WaitUntil(() => GetTipText().EndsWith("There is no network."));
        tip.TestGuide();
        play.StepUntil(static () => KvUIMgr.Instance!.GetTargetUICtrl(GameViewConfigEnum.NotificationEnableFlowUI) != null);
    }

    [Fact]
    public void Closing_the_notice_that_no_video_is_available_runs_its_callback()
    {
        var isRead = false;
        using var play = Preview.Open("MiniGameMergeGameUI");
        GameViewController.Instance.ShowRVFail(() => isRead = true);
        play.StepUntil(() => play.TryFind("RvLoadFailUI/Bottom/Button") != null);
        // Gives the notice time to open before its button is tapped; the step after the tap lets
        // it close.
        play.Step(1);
        play.Tap("RvLoadFailUI/Bottom/Button");
        play.Step(1);
        Assert.True(isRead);
        Assert.Null(KvUIMgr.Instance!.GetTargetUICtrl(GameViewConfigEnum.RvLoadFailUI));
    }
}
