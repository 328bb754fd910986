using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class HomeUI
{
    void ShowPlayerLevel(ViewUpdateType type)
    {
        var presenter = GameViewController.Instance;
        profilePicture.PictureName = $"headportrait_{presenter.GetGameCtrl().PlayerInfoCtrl.GetAllPlayInfo().PlayerProfilePictureId}";
        if (type != ViewUpdateType.Init) return;
        playerLevelBtn.Init(presenter.ShowPlayerLevelRewardUI);
        profileBtn.Init(presenter.ShowPersonalCenter);
    }
}
