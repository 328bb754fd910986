using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Home;

/// <summary>The player's options, and the callbacks for the buttons of the settings window. A button without a callback is hidden.</summary>
public sealed class SettingUIData
{
    public SolitaireMode gameMode;
    public bool isTutorialLevel;
    public bool ShowQuitGame;
    public string VersionInfo = "";
    public FeatureOtaStateData otaState = new();

    public required Func<bool> GetSoundState, GetDrawOptionState, GetHandDirectionState, GetShowTimerState, GetAutoHintEnable, GetIsQuickPlayForCollect;
    public required Action OnClickSound, OnClickDrawOptioin, OnClickHandDirection, OnClickShowTimer, OnClickBAutoHint, OnClickQuickPlayForCollect;

    /// <summary>Whether reminders are turned on in the game and supported by the desktop.</summary>
    public Func<bool> AreNotificationsEnabled = static () => false;

    public Action? OnClickNotifications, OnClickBackdoor;

    public Action? OnClickShowHelp, OnClickLocalization, OnClickContactUs, OnClickPrivacy, OnClickStatistics, OnClickHighScore, OnClickQuit, onClickHeadIcon;

    public required Func<string> getUserName;
    public required Func<int> getUserHeadIconID;
}

public sealed record LocalizationSelectUIData(PlayerSettingCtrl PlayerSettingCtrl, Action closeAllUIAction);
