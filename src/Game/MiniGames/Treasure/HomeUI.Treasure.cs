using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.Home;

partial class HomeUI
{
    EventButtonWithRedPointController homeEndlessRVItemBtn = null!;
    Node freeObj = null!;

    EventButtonWithRedPointController AddTreasure()
    {
        homeEndlessRVItemBtn = rightEvents.Event(Icon.Treasure, Role.Theme);
        freeObj = homeEndlessRVItemBtn.Node.Box(78, 34, -20, 52, "Free");
        freeObj.Picture(Pictures.Of("free badge", Ui.Badge(78, 34, Palette.Leaf)));
        freeObj.Heading("Common_free", 68, size: 21).Tint = SKColors.White;
        return homeEndlessRVItemBtn;
    }

    void ShowTreasure(ViewUpdateType type)
    {
        if (type == ViewUpdateType.Init) homeEndlessRVItemBtn.Init(GameViewController.Instance.ShowEndlessTreasureUI);
        var treasure = Data.gameCtrl.endlessRVCtrl;
        var state = treasure.IsOpenActive();
        homeEndlessRVItemBtn.Node.Active = state is 1 or 3;
        var hasGifts = !treasure.IsRewardAll();
        homeEndlessRVItemBtn.ShowRedPoint(hasGifts, null);
        freeObj.Active = hasGifts;
        var end = treasure.GetActivityFinishLocalTime();
        if (state is 1 or 3) homeEndlessRVItemBtn.StartCountDown(end, end > World.Clock.Local ? () => ShowTreasure(ViewUpdateType.Others) : null);
        else if (state == 2) AnnounceEndOfTreasure();
    }

    /// <summary>Tells the player that the treasure is over, but only after all other news.</summary>
    void AnnounceEndOfTreasure()
    {
        if (IsOneByOneProcessed && IsTop && HasRoomFor(1)) GameViewController.Instance.ShowActiveEnd();
    }
}
