/*
 * Opens the page with all themes, after giving the player each background that their level has
 * reached. The page gets the property controller's methods as callbacks, so it reads and changes
 * the player's themes without knowing the controller.
 */
using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

partial class GameViewController
{
    /// <summary>Opens a page with all themes. First, the player gets the backgrounds that their level has unlocked.</summary>
    public void ShowCollectionUI()
    {
        var (root, own) = (GetGameCtrl(), GetPlayerPropertyCtrl());
        var level = root.PlayerInfoCtrl.GetPlayerLevel();
        // Runs before the window opens, so new backgrounds are already owned when the page lists
        // them. Owned ones are skipped and not added again. An UnlockLv of 10 is met at level 10,
        // not only above it.
        foreach (var sea in own.GetAllBackgroundDatas())
            if (!sea.IsOwn && sea.configData!.UnlockLv <= level) own.AddItem(sea.BackgroundId, 1, ItemGotSourceType.player_levelup, isAddTemp: false);
        showUIController.Show(GameViewConfigEnum.CollectionUI, new CollectionUIData
        {
            GetAllOwnCardDeckDatas = own.GetAllOwnCardDeckDatas,
            GetAllCardBackDatas = own.GetAllCardBackDatas,
            GetAllBackgroundDatas = own.GetAllBackgroundDatas,
            UseCardDeck = own.UseCardDeck,
            UseCardBack = own.UseCardBack,
            ShowShopUIAction = ShowShopUI,
            ShowSettingUI = ShowSettingUI,
            TriggerHelpOnce = () => root.OneOffEventCtrl.TriggerOnce(OneOffEventType.GuideShowBackpackHelp),
        });
    }
}
