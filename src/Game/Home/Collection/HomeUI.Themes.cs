using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class HomeUI
{
    EventButtonWithRedPointController collectBtn = null!;

    /// <summary>The node that new card backs and faces fly to.</summary>
    public Node CollectionPoint => collectBtn.Node;

    EventButtonWithRedPointController AddThemesButton() => collectBtn = leftColumn.Event(Icon.CardBacks, ColourRole.Theme, "Home_themes");

    void ShowThemesButton(ViewUpdateType type)
    {
        // The window clicks itself once it is open, unless it unlocks something new.
        if (type == ViewUpdateType.Init) collectBtn.Init(GameViewController.Instance.ShowCollectionInGameUI, withSound: false);
        collectBtn.Node.Active = true;
        collectBtn.ShowRedPoint(Data.gameCtrl.PlayerPropertyCtrl.CheckUnCompleteAniFaceOrFace(), null);
    }
}
