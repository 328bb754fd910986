using Coralby.Game.Config;
using Coralby.Game.Home;

namespace Coralby.Game.Screens;

// Opens the windows for the player's profile and best scores.
partial class GameViewController
{
    public void ShowPersonalCenter()
    {
        var profile = GetGameCtrl().PlayerInfoCtrl;
        var deal = GetGameCtrl().GetCurPlayCtrl(GetGameCtrl().CurGameMode);
        showUIController.Show(GameViewConfigEnum.PersonalCenterUI, new PersonalUIData
        {
            getNickName = profile.GetPlayerDisplayNickName,
            getHeadID = () => profile.GetAllPlayInfo().PlayerProfilePictureId,
            getUserLevel = profile.GetPlayerLevel,
            onClickHeadIcon = ShowEditPlayerInfoUI,
            getGamePlayedTimes = isDraw1 => profile.GetGamePlayedTimes(isDraw1) - CountRunning(isDraw1),
            getGameWinTimes = profile.GetGameWinTimes,
            getGameFailTimes = isDraw1 => profile.GetGameFailTimes(isDraw1) - CountRunning(isDraw1),
            getHighScore = profile.GetHighScore,
            getBestTime = profile.GetBestTime,
            getFewestSteps = profile.GetFewestSteps,
            getLongestWinSteak = profile.GetLongestWinSteak,
        });

        // A running deal is left out, since it may still end either way.
        int CountRunning(bool isDraw1) => deal?.IsLevelFinished() == false && deal.solitaireParam.isDraw3 != isDraw1 ? 1 : 0;
    }

    public void ShowEditPlayerInfoUI()
    {
        var profile = GetGameCtrl().PlayerInfoCtrl;
        showUIController.Show(GameViewConfigEnum.EditPlayerInfoUI,
            new EditProfileUIData(profile.GetPlayerDisplayNickName, () => profile.GetAllPlayInfo().PlayerProfilePictureId, profile.SetNickNameAndIcon));
    }

    public void ShowHighScoreRankUI() =>
        showUIController.Show(GameViewConfigEnum.HighScoreUI, new HighScoreUIData(GetGameCtrl().PlayerInfoCtrl.GetHighScoreRank));
}
