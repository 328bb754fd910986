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

/// <summary>A small test panel for developers. Shows a text, and a number from 0 to 3 that a button changes.</summary>
public sealed class DebuggerInfoTip : Component
{
    const int StateValueCount = 4, MaxAnswerBytes = 500;

    Text textInfo = null!, textState = null!;

    public int stateValue { get; private set; }

    public string NetworkTestAddress { get; set; } = GameBuildSettings.NetworkTestAddress;

    public static DebuggerInfoTip Build(Node parent)
    {
        var tip = new DebuggerInfoTip();
        var panel = parent.Panel(520, 480);
        panel.Name = nameof(DebuggerInfoTip);
        tip.textInfo = panel.Text("", 470, 9, y: 50, size: 24);
        tip.textState = panel.Heading("", 90, x: -180, y: -180);
        panel.Button("Next state", ColourRole.Secondary, 300, 76, 60, -180).Init(tip.ShowNextStateValue);
        tip.ShowStateValue();
        return panel.Attach(tip);
    }

    public void UpdateInfoContent(string content) => textInfo.PlainText = content;

    /// <summary>Shows the operating system's version, and the results of comparing sample versions.</summary>
    public void TestVersionCompare()
    {
        (string, string)[] pairs = [("10.1.2", "9.8.2"), ("10.1.2", "9.8"), ("10.1.2", "10.1"), ("10", "7")];
        UpdateInfoContent(string.Join('\n', pairs.Concat(pairs.Select(static pair => (pair.Item2, pair.Item1)))
            .Select(static pair => FormattableString.Invariant($"{pair.Item1} vs {pair.Item2} : {ToolApplication.CompareVersion(pair.Item1, pair.Item2)}"))
            .Prepend($"osversion: {ToolApplication.GetDeviceOSVerionAsString()}")));
    }

    /// <summary>Shows what the system reports about its network and notifications.</summary>
    public void TestSelfSDK() => UpdateInfoContent($"""
        GetNetworkPermissionState: {PlatformUtilEditor.GetNetworkPermissionState()}
        GetNotificationPermissionState: {PlatformUtilEditor.GetNotificationPermissionState()}
        CheckNotificationState: {PlatformManager.Instance.CheckNotificationState()}
        IsInternetReachability: {PlatformManager.Instance.IsInternetReachability()}
        """);

    /// <summary>Sends a request to <see cref="NetworkTestAddress"/>, and shows the beginning of the answer.</summary>
    public void TestWWWRequest()
    {
        if (NetworkTestAddress == "") UpdateInfoContent("TestWWWRequest : testAddress in BuildSettings.json is empty");
        else World.Device.Fetch(NetworkTestAddress, response =>
        {
            var result = response.Error == "" ? Encoding.UTF8.GetString([.. response.Body.Take(MaxAnswerBytes)]) : response.Error;
            if (this.Exists()) UpdateInfoContent($"TestWWWRequest : {result}");
        });
    }

    /// <summary>Shows whether the tutorial has the lesson on removing three cards.</summary>
    public void TestABConfig() => UpdateInfoContent($"Tutor  RemoveThreeBallEnable:{GuideCtrl.Instance.IsRemoveThreeBallTutorEnable}");

    /// <summary>Shows a sample text in the player's language.</summary>
    public void TestLocalization() => UpdateInfoContent($"Localization success_captical:{TextConfigManager.GetText("success_captical")}");

    /// <summary>Reloads the table of tutorial steps, for designers who are editing it.</summary>
    public void TestGuideConfig()
    {
        GuideConfigMgr.Instance.LoadDictConfig();
        UpdateInfoContent(string.Create(CultureInfo.InvariantCulture, $"GuideConfig: {GuideConfigMgr.Instance.GetAllGuideConfigs().Count}"));
    }

    public void TestGuide() => GuideCtrl.Instance.ShowEnableNotificationGuide();

    void ShowNextStateValue()
    {
        stateValue = (stateValue + 1) % StateValueCount;
        ShowStateValue();
    }

    void ShowStateValue() => textState.PlainText = stateValue.ToString(CultureInfo.InvariantCulture);
}
