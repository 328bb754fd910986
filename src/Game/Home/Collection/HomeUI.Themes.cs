using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class HomeUI
{
    EventButtonWithRedPointController collectBtn = null!;

    /// <summary>The node that new card backs and faces fly to.</summary>
    public Node CollectionPoint => collectBtn.Node;

    EventButtonWithRedPointController AddThemes() => collectBtn = leftEvents.Event(Icon.Backs, Role.Theme, "Home_themes");

    void ShowThemes(ViewUpdateType type)
    {
        if (type == ViewUpdateType.Init) collectBtn.Init(GameViewController.Instance.ShowCollectionInGameUI);
        collectBtn.Node.Active = true;
        collectBtn.ShowRedPoint(Data.gameCtrl.PlayerPropertyCtrl.CheckUnCompleteAniFaceOrFace(), null);
    }
}
