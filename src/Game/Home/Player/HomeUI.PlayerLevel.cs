using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class HomeUI
{
    partial void ShowPlayerLevel(ViewUpdateType type)
    {
        if (type == ViewUpdateType.Init) playerLevelBtn.Init(GameViewController.Instance.ShowPlayerLevelRewardUI);
    }
}
