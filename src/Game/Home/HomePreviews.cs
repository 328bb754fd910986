/*
 * Maps the names of three windows to actions on a World, each made by PreviewStage.Of from the
 * window's config entry and a factory for its data. The data needs no running game: the switches
 * of the settings keep their state in a local array, and callbacks that would lead elsewhere get
 * Nothing.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Sample data for the windows around the home screen.</summary>
public static class HomePreviews
{
    public static IReadOnlyDictionary<string, Action<World>> All { get; } = new Dictionary<string, Action<World>>
    {
        ["SettingUI"] = PreviewStage.Of(GameViewConfigEnum.SettingUI, static () =>
        {
            // The getters and click handlers below capture this one array, so a click flips an
            // element and the matching getter returns the new state when it is next read. Elements
            // start as false, so the getters that negate theirs (0, 2, 3 and 5) begin as on, and 1
            // and 4 as off.
            var isOn = new bool[6];
            return new SettingUIData
            {
                ShowQuitGame = true, VersionInfo = "1.0.0", otaState = new(12, isClientSupport: true),
                GetSoundState = () => !isOn[0], OnClickSound = () => isOn[0] ^= true,
                GetDrawOptionState = () => isOn[1], OnClickDrawOptioin = () => isOn[1] ^= true,
                GetHandDirectionState = () => !isOn[2], OnClickHandDirection = () => isOn[2] ^= true,
                GetShowTimerState = () => !isOn[3], OnClickShowTimer = () => isOn[3] ^= true,
                GetAutoHintEnable = () => isOn[4], OnClickBAutoHint = () => isOn[4] ^= true,
                GetIsQuickPlayForCollect = () => !isOn[5], OnClickQuickPlayForCollect = () => isOn[5] ^= true,
                OnClickLocalization = Nothing, OnClickShowHelp = Nothing, OnClickStatistics = Nothing, OnClickHighScore = Nothing,
                OnClickContactUs = Nothing, OnClickPrivacy = Nothing, OnClickQuit = Nothing,
                getUserName = static () => "Marina", getUserHeadIconID = static () => FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.Profile_Head_ID),
            };
        }),
        ["LocalizationSelectUI"] = PreviewStage.Of(GameViewConfigEnum.LocalizationSelectUI, static () => new LocalizationSelectUIData(new PlayerSettingCtrl(), Nothing)),
        ["LoadingWindowUI"] = PreviewStage.Of(GameViewConfigEnum.LoadingWindowUI, static () => new LoadingWindowUIData(Nothing, Nothing)),
    };

    static void Nothing() { }
}
