using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// Makes fish, card backs and other collected items fly to their targets. If the target isn't on the screen, they arrive at once.
partial class GameViewController
{
    /// <summary>Makes a fish fly to a tab of the navigation bar. Id 0 shows a generic fish.</summary>
    public void FlyFish(Node? start, NavigationBtnType target, int fishId, Action? onFinished, FlyItemType kind = FlyItemType.Fly_Fish,
        int showAddNum = 0) =>
        FlyItemMgr.Instance.FlyFish(start ?? FlyItemLayer, GetFlyFishTargetPoint(target), fishId, CreateArrivalSoundHandler(onFinished),
            fishId == 0 && GetNavigationUI() is { } bar ? bar.GetBaseCanvas() + 2 : 0, kind, showAddNum);

    public void FlyDecoretion(Vector2 start, NavigationBtnType target, string picture, Action? onFinished) =>
        FlyItemMgr.Instance.FlyDecoretion(start, GetFlyFishTargetPoint(target), picture, (_, _) => onFinished?.Invoke());

    public void FlyTankImg(Vector2 start, NavigationBtnType target, string picture, Action? onFinished) =>
        FlyItemMgr.Instance.FlyTankImg(start, GetFlyFishTargetPoint(target), picture, (_, _) => onFinished?.Invoke());

    /// <summary>Makes a crown fly to its day in the calendar.</summary>
    public void FlyCrown(Node? start, Node? target, string iconPath, Action? onFinished) =>
        FlyItemMgr.Instance.FlyCrown(start ?? FlyItemLayer, target, iconPath, (_, _) => onFinished?.Invoke(), 1);

    public Node? GetFlyFishTargetPoint(NavigationBtnType target) => GetNavigationUI()?.GetFlyTargetPoint(target);

    /// <summary>Makes a card back or a deck fly to the button for themes on the home screen.</summary>
    public void FlyCardBackOrFace(int itemId, Node? start, FlyItemType kind, Action? onFinished)
    {
        var picture = (kind, ItemHelper.GetItemClass(itemId)) switch
        {
            (FlyItemType.Fly_CardBack, ItemClass.eCardBack) => GetPlayerPropertyCtrl().GetCardBackResByID(itemId),
            (FlyItemType.Fly_CardFace, ItemClass.eCardDeck) => GetPlayerPropertyCtrl().GetOwnCardDeckDataById(itemId).configData?.ResCover ?? "",
            _ => "",
        };
        if (picture == "") Debugger.LogDError($"Item {itemId} is no card back and no card face; it flies without a picture.");
        FlyItemMgr.Instance.FlyCardBackOrFace(picture, start ?? FlyItemLayer, GetCollectionPageTransform(), CreateArrivalSoundHandler(() =>
        {
            GameMain.Event.Broadcast(MessageEventName.UI_HOME_FLUSH_COLLECTION_RED_POINT);
            onFinished?.Invoke();
        }), 1);
    }

    /// <summary>Makes a jar fly to its button in the merge game, if that game is open.</summary>
    void FlyBottleFromClaimUI(Node? start, int itemId, Action? onFinished)
    {
        var isBig = itemId == ItemConst.MiniGameMergeSuperJar;
        var game = KvUIMgr.Instance!.GetTargetUICtrl(GameViewConfigEnum.MiniGameMergeGameUI) as MiniGameMergeGameUI;
        FlyItemMgr.Instance.FlyMiniGameBottles((start ?? FlyItemLayer).WorldPosition, game?.GetFlyBottleTargetTransform(isBig),
            ItemConfigMgr.GetItemConfig(itemId).IconName, (_, _) => onFinished?.Invoke(), isBig ? 1 : 0);
    }

    /// <summary>Returns the button for themes on the home screen; null if the home screen isn't open.</summary>
    public static Node? GetCollectionPageTransform() => (KvUIMgr.Instance?.GetTargetUICtrl(GameViewConfigEnum.HomeUI) as HomeUI)?.CollectionPoint;

    static Action<int, int> CreateArrivalSoundHandler(Action? onFinished) => (_, _) =>
    {
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_bubble);
        onFinished?.Invoke();
    };
}
