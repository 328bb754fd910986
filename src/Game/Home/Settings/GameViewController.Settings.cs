/*
 * Opens the settings window and carries out what its buttons do. GetSettingUIData hands the window
 * functions that read the current settings and actions that change them, so the window needs no
 * access to the controllers. Simple switches flip a property directly; notifications and the draw
 * mode have methods of their own, because they depend on the device or the game mode. Other
 * actions lead to further windows, such as those for the language, the statistics or quitting.
 */
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Debug;
using Coralby.Game.Home;
using Coralby.Game.Services;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Screens;

// Opens the settings window, from the home screen or during a deal.
partial class GameViewController
{
    public void ShowSettingUI() => showUIController.Show(GameViewConfigEnum.SettingUI, GetSettingUIData());

    /// <summary>
    /// Mode, tutorial flag, version and update state are read once, when the window opens. The
    /// settings behind the functions are read again at each call, so the window can show a switch's
    /// new state right after a click.
    /// </summary>
    SettingUIData GetSettingUIData()
    {
        var root = GetGameCtrl();
        var settings = root.PlayerSettingCtrl;
        return new()
        {
            gameMode = root.CurGameMode,
            isTutorialLevel = root.CurGameMode == SolitaireMode.Main && root.MainMaxLevel == 1,
            ShowQuitGame = root.CurGameMode == SolitaireMode.None,
            VersionInfo = World.Device.AppVersion,
            otaState = root.FeatureConfigOtaMgr.GetCurrentOtaStateData(),
            GetSoundState = () => settings.SoundState,
            GetDrawOptionState = () => settings.IsDraw3,
            GetHandDirectionState = () => settings.IsRightHanded,
            GetShowTimerState = () => settings.IsShowTimer,
            GetAutoHintEnable = () => settings.IsAutoHintEnable,
            GetIsQuickPlayForCollect = () => settings.IsQuickPlayForCollect,
            OnClickSound = () =>
            {
                // The order matters: music takes the sound state as it is after the switch. So one
                // button controls both, and music that differed from the sound is brought in line
                // with it.
                settings.SetSoundState(!settings.SoundState);
                settings.SetMusicState(settings.SoundState);
            },
            OnClickDrawOptioin = ChangeDrawMode,
            OnClickHandDirection = () => settings.IsRightHanded = !settings.IsRightHanded,
            OnClickShowTimer = () => settings.IsShowTimer = !settings.IsShowTimer,
            OnClickBAutoHint = () => settings.IsAutoHintEnable = !settings.IsAutoHintEnable,
            OnClickQuickPlayForCollect = () => settings.IsQuickPlayForCollect = !settings.IsQuickPlayForCollect,
            AreNotificationsEnabled = root.GetSystemNotificationStatus,
            OnClickNotifications = ToggleNotifications,
            OnClickBackdoor = BackDoorCtrl.Instance.InitDevPanel,
            OnClickLocalization = ShowLocalizationSelectUI,
            OnClickShowHelp = () => ShowHelpContentUI(HelpContentType.HowToPlay),
            OnClickStatistics = ShowPersonalCenter,
            OnClickHighScore = ShowHighScoreRankUI,
            OnClickContactUs = root.ContactUs,
            onClickHeadIcon = ShowEditPlayerInfoUI,
            OnClickPrivacy = OpenTermsAction,
            OnClickQuit = ShowQuitGame,
            getUserName = root.PlayerInfoCtrl.GetPlayerDisplayNickName,
            getUserHeadIconID = () => root.PlayerInfoCtrl.GetAllPlayInfo().PlayerProfilePictureId,
        };
    }

    void ShowLocalizationSelectUI() =>
        showUIController.Show(GameViewConfigEnum.LocalizationSelectUI, new LocalizationSelectUIData(GetGameCtrl().PlayerSettingCtrl, () =>
    {
        // When the language window calls back, the settings window beneath it closes too, which
        // takes the player back to the screen from which the settings were opened.
        showUIController.Close(GameViewConfigEnum.LocalizationSelectUI);
        showUIController.Close(GameViewConfigEnum.SettingUI);
    }));

    void ToggleNotifications()
    {
        var root = GetGameCtrl();
        // The game's own setting is switched only if the platform's check succeeds. Otherwise it
        // stays as it is, and a tip tells the player why nothing changed.
        if (PlatformManager.Instance.CheckNotificationState()) root.SetNotificationState(!root.NotificationState);
        else CommonTipMgr.Instance?.ShowTipByKey(CommonTipType.Normal, "Setting_Notifications_Tip_None");
    }

    /// <summary>Switches between drawing one and three cards, from the next deal on. In a main level, offers a new deal at once.</summary>
    void ChangeDrawMode()
    {
        var root = GetGameCtrl();
        // The opposite of the current setting: true for three cards, false for one.
        var target = !root.PlayerSettingCtrl.IsDraw3;
        switch (root.CurGameMode)
        {
            case SolitaireMode.None:
                // No deal is in progress that the change could affect, so it is stored at once,
                // and a tip confirms it.
                root.PlayerSettingCtrl.IsDraw3 = target;
                CommonTipMgr.Instance?.ShowTipByKey(CommonTipType.Normal, "Setting_DrawConfirm_Tip_Home");
                break;
            case SolitaireMode.Main:
                // The setting isn't touched here. The confirmation window gets the wanted mode,
                // and the settings window closes so that only the question remains.
                ShowDrawConfirmUI(target);
                showUIController.Close(GameViewConfigEnum.SettingUI);
                break;
            default:
                // In other modes the setting stays unchanged, and the player only gets a tip.
                CommonTipMgr.Instance?.ShowTipByKey(CommonTipType.Normal, "Setting_DrawConfirm_Tip_CanNotChange");
                break;
        }
    }

    /// <summary>
    /// Asks before quitting. Only the first button has an action, World.Quit; the cancel button is
    /// given none.
    /// </summary>
    void ShowQuitGame() => showUIController.Show(GameViewConfigEnum.MessageUI, new MessageDialogUIData
    {
        TitleInfo = TextConfigManager.GetText("Message_QuitGame_Title"),
        ContentInfo = TextConfigManager.GetText("Message_QuitGame_Content"),
        ButtonInfo = [new(TextConfigManager.GetText("Message_QuitGame_Quit_Button"), World.Quit), new(TextConfigManager.GetText("Message_Cancel_Button"))],
    });
}
