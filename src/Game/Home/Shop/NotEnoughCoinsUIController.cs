using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Common;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <param name="RewardNumber">The coins for a video.</param>
/// <param name="WatchVideoCallback">Shows the video. Its argument is called if that fails, so that the player may choose again.</param>
public sealed record NotEnoughCoinsUIData(int RewardNumber, Action<Action> WatchVideoCallback, Action ClickShopCallback);

/// <summary>Shown to players with too few coins: offers some for a video, or a way to the shop.</summary>
public sealed class NotEnoughCoinsUIController : UIWindowBase<NotEnoughCoinsUIData>
{
    NormalButtonAdIconController videoBtn = null!;
    NormalButtonTextController shopBtn = null!;
    Text contentLabel = null!, rewardLabel = null!;

    public static NotEnoughCoinsUIController Build(Node parent) =>
        UiKit.BuildPicturePopup<NotEnoughCoinsUIController>(parent, "NotEnoughCoins_Title", "",
            WaterArt.View(WaterPalette.Evening, UiKit.PopupPictureWidth, 450), 930, static (ui, popup) =>
    {
        popup.PictureArea.Picture(PictureLibrary.GetOrAdd("empty pig", PigArt.Pig(0)), 330, x: -74, y: -28);
        var coins = popup.PictureArea.Box(0, 0, 176, 86, "Coins").StartFloating();
        coins.Icon(Icon.SmallCoinHeap, 128);
        ui.rewardLabel = coins.Amount("", 200, 0, -78, 56);
        (ui.contentLabel, popup.Message.Node.Name) = (popup.Message, "Content");
        ui.shopBtn = popup.Footer.Button("NotEnoughCoins_Shop_Button", ColourRole.Secondary, 262, 104, -145, 22);
        ui.videoBtn = popup.Footer.VideoButton("NotEnoughCoins_FreeCoins_Button", 262, 104, 145, 22);
        (ui.shopBtn.Node.Name, ui.videoBtn.Node.Name) = ("Shop", "Watch");
    });

    protected override void InitExternalData(NotEnoughCoinsUIData data)
    {
        contentLabel.SetText("NotEnoughCoins_Content_2", data.RewardNumber);
        rewardLabel.Value = ItemHelper.GetItemCountWithPlus(data.RewardNumber);
        videoBtn.Init(() =>
        {
            LockAllButton();
            data.WatchVideoCallback(UnLockAllButton);
        });
        shopBtn.Init(() =>
        {
            LockAllButton();
            data.ClickShopCallback();
        });
    }
}
