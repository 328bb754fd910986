using System.Globalization;
using System.Text;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Services;

namespace Coralby.Game.Debug;

/// <summary>A small board with facts and a state to turn, for developers who try something out. The buttons do what their owner makes of them.</summary>
public sealed class DebuggerInfoTip : Component
{
    const int States = 4, LongestAnswer = 500;

    Text textInfo = null!, textState = null!;

    public int stateValue { get; private set; }

    public string TestAddress { get; set; } = GameBuildSettings.TestAddress;

    public static DebuggerInfoTip Build(Node parent)
    {
        var tip = new DebuggerInfoTip();
        var panel = parent.Panel(520, 480);
        panel.Name = nameof(DebuggerInfoTip);
        tip.textInfo = panel.Text("", 470, 9, y: 50, size: 24);
        tip.textState = panel.Heading("", 90, x: -180, y: -180);
        panel.Button("Next state", Role.Second, 300, 76, 60, -180).Init(tip.NextState);
        tip.ShowState();
        return panel.Attach(tip);
    }

    public void UpdateInfoContent(string content) => textInfo.PlainText = content;

    /// <summary>The system's version, and how the game compares others, one line each.</summary>
    public void TestVersionCompare()
    {
        (string, string)[] pairs = [("10.1.2", "9.8.2"), ("10.1.2", "9.8"), ("10.1.2", "10.1"), ("10", "7")];
        UpdateInfoContent(string.Join('\n', pairs.Concat(pairs.Select(static pair => (pair.Item2, pair.Item1)))
            .Select(static pair => FormattableString.Invariant($"{pair.Item1} vs {pair.Item2} : {ToolApplication.CompareVersion(pair.Item1, pair.Item2)}"))
            .Prepend($"osversion: {ToolApplication.GetDeviceOSVerionAsString()}")));
    }

    /// <summary>What the machine says about its network and its notices.</summary>
    public void TestSelfSDK() => UpdateInfoContent($"""
        GetNetworkPermissionState: {PlatformUtilEditor.GetNetworkPermissionState()}
        GetNotificationPermissionState: {PlatformUtilEditor.GetNotificationPermissionState()}
        CheckNotificationState: {PlatformManager.Instance.CheckNotificationState()}
        IsInternetReachability: {PlatformManager.Instance.IsInternetReachability()}
        """);

    /// <summary>Asks <see cref="TestAddress"/>, and shows how its answer begins.</summary>
    public void TestWWWRequest()
    {
        if (TestAddress == "") UpdateInfoContent("TestWWWRequest : testAddress in BuildSettings.json is empty");
        else World.Device.Fetch(TestAddress, answer =>
        {
            var said = answer.Error == "" ? Encoding.UTF8.GetString([.. answer.Body.Take(LongestAnswer)]) : answer.Error;
            if (this.Exists()) UpdateInfoContent($"TestWWWRequest : {said}");
        });
    }

    /// <summary>Which groups change what is taught.</summary>
    public void TestABConfig() => UpdateInfoContent($"Tutor  RemoveThreeBallEnable:{GuideCtrl.Instance.IsRemoveThreeBallTutorEnable}");

    /// <summary>A word in the player's language.</summary>
    public void TestLocalization() => UpdateInfoContent($"Localization success_captical:{TextConfigManager.GetText("success_captical")}");

    /// <summary>Reads the table of lessons anew, for somebody who is writing it.</summary>
    public void TestGuideConfig()
    {
        GuideConfigMgr.Instance.LoadDictConfig();
        UpdateInfoContent(string.Create(CultureInfo.InvariantCulture, $"GuideConfig: {GuideConfigMgr.Instance.GetAllGuideConfigs().Count}"));
    }

    public void TestGuide() => GuideCtrl.Instance.ShowEnableNotificationGuide();

    void NextState()
    {
        stateValue = (stateValue + 1) % States;
        ShowState();
    }

    void ShowState() => textState.PlainText = stateValue.ToString(CultureInfo.InvariantCulture);
}
