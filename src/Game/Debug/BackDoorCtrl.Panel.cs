using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Debug;

// Opens the developers' panel. A release build first asks for the code from its settings, once on each device.
partial class BackDoorCtrl
{
    public const int CLICK_REQUIRED_TIMES = 30;

    bool devPanelInited, backDoorOpen;
    DevOptions? options;

    /// <summary>Whether this build is made for developers.</summary>
    public bool IsDebug { get; set; } = GameBuildSettings.IsDebug;

    /// <summary>The code that opens the panel. If empty, a release build opens the panel only on devices where the code was entered before.</summary>
    public List<int> BdCode { get; set; } = [];

    /// <summary>Whether the hidden button in the settings needs only one tap instead of thirty.</summary>
    public bool BackDoorOpen
    {
        get => backDoorOpen;
        private set
        {
            backDoorOpen = value;
            if (value) gameCtrl.AppService.SetDebugUser(1);
        }
    }

    public void OnLoadingFinished()
    {
        if (IsDebug || saveData.isEverValidPWD) InitDevPanel();
    }

    /// <summary>Makes F12 open the panel, at once or after the right code has been entered.</summary>
    public void InitDevPanel()
    {
        if (devPanelInited) return;
        var needsCode = !IsDebug && !saveData.isEverValidPWD;
        if (needsCode && BdCode.Count == 0) return;
        BackDoorOpen = true;
        if (needsCode) CodePad.Show(BdCode, "please enter password below!", EnterCallBack);
        else OpenDevPanel();
    }

    /// <summary>Sets the panel up without asking for a code.</summary>
    public void OpenDevPanel()
    {
        if (devPanelInited) return;
        devPanelInited = true;
        options = new(gameCtrl);
        World.Current.Input.Keys.Down += static key =>
        {
            if (key == Key.F12) Instance.TogglePanel();
        };
    }

    public void EnterCallBack(bool isCodeCorrect)
    {
        if (!isCodeCorrect) return;
        Set(ref saveData.isEverValidPWD, true);
        OpenDevPanel();
        TogglePanel();
    }

    /// <summary>Opens the panel with this text in its search field. Does nothing before the panel is set up.</summary>
    public void ShowPanel(string searchText)
    {
        if (options != null) DevPanel.Show(options, searchText);
    }

    void TogglePanel()
    {
        if (DevPanel.Current is { } shown) shown.Hide();
        else ShowPanel("");
    }
}
