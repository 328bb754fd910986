/*
 * Connects the controls of the settings window to the callbacks in SettingUIData and keeps what
 * they show in step with the options. InitExternalData binds the toggles, command buttons, user
 * icon and version line each time it receives data. The window holds no option values itself: a
 * tap on a toggle runs the flip callback, and ShowToggles then reads the states again through the
 * getters. Events refresh the toggles or the user's name and picture. Commands that leave the
 * settings go through one shared delayed routine.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Debug;
using Coralby.Game.Framework;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>The options of the game, and the buttons for language, help, results and support.</summary>
public sealed partial class SettingUI : UIWindowBase<SettingUIData>
{
    /// <summary>Seconds before another window or program opens, so that the player sees the button come up again.</summary>
    const float DelayBeforeLeaving = 0.2f;

    readonly List<(Toggle Toggle, Func<bool> GetState)> toggles = [];
    /// <summary>
    /// Filled by Build and kept, while toggles is refilled by InitExternalData. An Action that
    /// returns null for the data hides its button.
    /// </summary>
    readonly List<(NormalButtonTextController Button, Func<SettingUIData, Action?> Action, bool LeavesSettings)> commands = [];
    Routine? leaveRoutine;
    int backdoorClickTimes;

    protected override void InitExternalData(SettingUIData data)
    {
        // Without this, a second call would list each toggle twice.
        toggles.Clear();
        touchAreaBtn.Init(CloseView);
        Bind(toggleBtnSound, data.GetSoundState, data.OnClickSound, ("Setting_Sound_Tip1", "Setting_Sound_Tip2"));
        Bind(toggleBtnDrawOption, data.GetDrawOptionState, data.OnClickDrawOptioin);
        Bind(toggleBtnHandDirection, data.GetHandDirectionState, data.OnClickHandDirection, ("Setting_HandPreference_Tip", "Setting_HandPreference_Tip"),
            MessageEventName.UI_GAME_PLAY_REFRESH_HAND_DIRECTION);
        Bind(toggleBtnShowTimer, data.GetShowTimerState, data.OnClickShowTimer, ("Setting_ShowTime_Tip1", "Setting_ShowTime_Tip2"),
            MessageEventName.UI_GAME_PLAY_REFRESH_SHOW_TIMER);
        Bind(toggleBtnAutoHint, data.GetAutoHintEnable, data.OnClickBAutoHint, ("Setting_AutoHint_Tip1", "Setting_AutoHint_Tip2"),
            MessageEventName.UI_GAME_PLAY_AUTO_HINT_ENABLE_IN_GAME);
        Bind(toggleBtnQuickPlayForCollect, data.GetIsQuickPlayForCollect, data.OnClickQuickPlayForCollect,
            ("Setting_QuickPlay_Tip1", "Setting_QuickPlay_Tip2"), MessageEventName.UI_GAME_PLAY_QUICK_PLAY_ENABLE_IN_GAME);
        Bind(toggleBtnNotifications, data.AreNotificationsEnabled, data.OnClickNotifications ?? (static () => { }));
        // The parent is the whole row, so the label disappears together with the toggle.
        toggleBtnNotifications.Node.Parent!.Active = data.OnClickNotifications != null;
        toggleBtnDrawOption.Node.Parent!.Active = !data.isTutorialLevel;
        foreach (var (button, action, leaves) in commands) Bind(button, action(data), leaves);
        userHeadIconBtn.Init(data.onClickHeadIcon);
        btnBackDoor.OnClick(() =>
        {
            // After the developers' panel was opened once, a single tap is enough.
            backdoorClickTimes += BackDoorCtrl.Instance.BackDoorOpen ? BackDoorCtrl.CLICK_REQUIRED_TIMES : 1;
            if (backdoorClickTimes >= BackDoorCtrl.CLICK_REQUIRED_TIMES) data.OnClickBackdoor?.Invoke();
        });
        versionText.SetText("Setting_VersionInfo", data.VersionInfo);
        var isInUse = data.otaState.isClientSupport;
        // Without client support, the resource version appears only while level seed info is
        // shown, and in another tint.
        otaText.Value = isInUse || BackDoorCtrl.Instance.GetIsShowLevelSeedInfo() ? FormattableString.Invariant($"resVer {data.otaState.otaVerCode}") : "";
        otaText.Tint = isInUse ? versionText.Tint : Palette.Slate;
        ShowUser();
    }

    public override IReadOnlyList<string> ListEventInterests() => [MessageEventName.USER_INFO_REFRESH, MessageEventName.UI_SETTING_REFRESH];

    public override void HandleEvent(EventData e)
    {
        // ListEventInterests names two events, so the other one here is USER_INFO_REFRESH.
        if (e.Name == MessageEventName.UI_SETTING_REFRESH) ShowToggles();
        else ShowUser();
    }

    public override void BeforeClose()
    {
        HideTips();
        base.BeforeClose();
    }

    static void HideTips() => CommonTipMgr.Instance?.HideTip(CommonTipHideType.InterruptByOperation);

    /// <param name="eventName">The event that tells a running deal about the new value.</param>
    void Bind(Toggle toggle, Func<bool> state, Action flip, (string On, string Off)? tip = null, string eventName = "")
    {
        toggles.Add((toggle, state));
        toggle.Bind(state(), value =>
        {
            // The callback flips the option instead of setting a value. If the state already
            // equals value, a flip would turn it the wrong way: on and on would give off.
            if (value == state()) return;
            if (toggle != toggleBtnDrawOption) HideTips();
            flip();
            // Reads the toggles back from the getters, so a toggle returns to its old position if
            // the flip changed nothing.
            ShowToggles();
            if (eventName.Length > 0) GameMain.Event.Broadcast(eventName, state());
            // Played after the change, so that it is silent if the player has just turned the sound off.
            SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_click);
            if (tip is { } keys) CommonTipMgr.Instance?.ShowTipByKey(CommonTipType.Normal, state() ? keys.On : keys.Off);
        });
    }

    void Bind(NormalButtonTextController button, Action? action, bool leavesSettings)
    {
        button.Node.Active = action != null;
        if (action != null) button.Init(leavesSettings ? () => RunOnceAfterDelay(action) : action);
    }

    /// <summary>Runs the action after a short delay, and only once, however often the player taps.</summary>
    void RunOnceAfterDelay(Action action)
    {
        // True if there is no routine yet or the last one has ended. The field is shared, so a tap
        // on a second button within the delay is dropped too.
        if (leaveRoutine is not { HasEnded: false }) leaveRoutine = RunAfter(DelayBeforeLeaving, action);
    }

    void ShowToggles()
    {
        // Must not notify, or an update from code would run the handler in Bind as if the player
        // had tapped.
        foreach (var (toggle, isOn) in toggles) toggle.SetWithoutNotify(isOn());
    }

    void ShowUser()
    {
        userName.PlainText = Data.getUserName();
        userHeadIcon.PictureName = $"headportrait_{Data.getUserHeadIconID()}";
    }
}
