/*
 * Opens the window for one deck's cards and the window for a background that was won. Both receive
 * an id and lookup functions and fetch the theme themselves. The second also gets callbacks to add
 * the background and to fly its picture to the collection page.
 */
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// Opens the windows that show all cards of a deck, and a background that was won.
partial class GameViewController
{
    public void ShowCardDeckDetailUI(int deckId) => showUIController.Show(GameViewConfigEnum.CardDeckDetailUI,
        new CardDeckDetailUIData(deckId, GetPlayerPropertyCtrl().GetOwnCardDeckDataById));

    /// <summary>
    /// Opening the window doesn't yet give the player the background; that happens when the window
    /// calls AddBackground. Calling flyBackground starts the flight from the given start, and the
    /// handler passed with it broadcasts that the flight has finished.
    /// </summary>
    public void ShowBackgroundUnlockUI(int backgroundId)
    {
        var own = GetPlayerPropertyCtrl();
        showUIController.Show(GameViewConfigEnum.BackgroundUnlockUI, new BackgroundUnlockUIData
        {
            backgroundId = backgroundId,
            GetBackgroundDataById = own.GetBackgroundDataById,
            AddBackground = id => own.AddItem(id, 1, ItemGotSourceType.main_level_pass_reward, isAddTemp: false),
            flyBackground = (id, start) => FlyItemMgr.Instance.FlyCardBackOrFace(own.GetBackgroundDataById(id).configData?.BgSmallName ?? "", start,
                GetCollectionPageTransform(), CreateArrivalSoundHandler(() =>
                    GameMain.Event.Broadcast(MessageEventName.UI_BACKGROUNDUNLOCK_FLYBACKGROUND_FINISH)), 1),
        });
    }
}
