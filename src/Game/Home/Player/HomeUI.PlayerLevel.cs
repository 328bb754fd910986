/*
 * Shows the player's portrait on the home screen and connects the level and profile buttons to
 * their windows. The portrait is set at every update, the buttons only at the first.
 */
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class HomeUI
{
    void ShowPlayerLevel(ViewUpdateType type)
    {
        var viewController = GameViewController.Instance;
        // The ID selects the picture by name: 3 gives "headportrait_3".
        profilePicture.PictureName = $"headportrait_{viewController.GetGameCtrl().PlayerInfoCtrl.GetAllPlayInfo().PlayerProfilePictureId}";
        if (type != ViewUpdateType.Init) return;
        playerLevelBtn.Init(viewController.ShowPlayerLevelRewardUI);
        profileBtn.Init(viewController.ShowPersonalCenter);
    }
}
