using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class HomeUI
{
    void ShowThemes(ViewUpdateType type)
    {
        if (type == ViewUpdateType.Init) collectBtn.Init(GameViewController.Instance.ShowCollectionInGameUI);
        collectBtn.Node.Active = true;
        collectBtn.ShowRedPoint(Data.gameCtrl.PlayerPropertyCtrl.CheckUnCompleteAniFaceOrFace(), null);
    }
}
