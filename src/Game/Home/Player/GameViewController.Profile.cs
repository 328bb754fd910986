/*
 * Opens the windows for the player's statistics, profile editing and best scores. Each gets
 * functions of the player's record instead of finished values, so a window reads the current value
 * whenever it calls one, for example after the name or portrait has changed.
 */
using Coralby.Game.Config;
using Coralby.Game.Home;

namespace Coralby.Game.Screens;

// Opens the windows for the player's profile and best scores.
partial class GameViewController
{
    public void ShowPersonalCenter()
    {
        var profile = GetGameCtrl().PlayerInfoCtrl;
        showUIController.Show(GameViewConfigEnum.PersonalCenterUI, new PersonalUIData
        {
            getNickName = profile.GetPlayerDisplayNickName,
            getHeadID = () => profile.GetAllPlayInfo().PlayerProfilePictureId,
            getUserLevel = profile.GetPlayerLevel,
            getGamePlayedTimes = profile.GetGamePlayedTimes,
            getGameWinTimes = profile.GetGameWinTimes,
            getGameFailTimes = profile.GetGameFailTimes,
            getHighScore = profile.GetHighScore,
            getBestTime = profile.GetBestTime,
            getFewestSteps = profile.GetFewestSteps,
            getLongestWinSteak = profile.GetLongestWinSteak,
        });
    }

    public void ShowEditPlayerInfoUI()
    {
        var profile = GetGameCtrl().PlayerInfoCtrl;
        // The window changes nothing by itself through this data: the new name and portrait ID go
        // to SetNickNameAndIcon when it calls onConfirm.
        showUIController.Show(GameViewConfigEnum.EditPlayerInfoUI,
            new EditProfileUIData(profile.GetPlayerDisplayNickName, () => profile.GetAllPlayInfo().PlayerProfilePictureId, profile.SetNickNameAndIcon));
    }

    public void ShowHighScoreRankUI() =>
        showUIController.Show(GameViewConfigEnum.HighScoreUI, new HighScoreUIData(GetGameCtrl().PlayerInfoCtrl.GetHighScoreRank));
}
