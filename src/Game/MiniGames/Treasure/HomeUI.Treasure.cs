/*
 * Adds the endless treasure's button to the home screen and keeps it in step with the event.
 * AddTreasureButton must run before ShowTreasureButton, which binds the click on Init and rereads
 * the event's state on each call.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.Home;

partial class HomeUI
{
    EventButtonWithRedPointController treasureBtn = null!;
    Node freeObj = null!;

    EventButtonWithRedPointController AddTreasureButton()
    {
        treasureBtn = rightColumn.Event(Icon.Treasure, ColourRole.Theme);
        freeObj = treasureBtn.Node.Box(78, 34, -20, 52, "Free");
        freeObj.Picture(PictureLibrary.GetOrAdd("free badge", WidgetArt.Badge(78, 34, Palette.Leaf)));
        freeObj.Heading("Common_free", 68, size: 21).Tint = SKColors.White;
        return treasureBtn;
    }

    void ShowTreasureButton(ViewUpdateType type)
    {
        if (type == ViewUpdateType.Init) treasureBtn.Init(GameViewController.Instance.ShowEndlessTreasureUI);
        var treasure = Data.gameCtrl.endlessRVCtrl;
        var state = treasure.IsOpenActive();
        treasureBtn.Node.Active = state is 1 or 3;
        var hasGifts = !treasure.IsRewardAll();
        // The red point and the "Free" badge go together: both vanish once all rewards are taken.
        treasureBtn.ShowRedPoint(hasGifts, null);
        freeObj.Active = hasGifts;
        var end = treasure.GetActivityFinishLocalTime();
        // The countdown refreshes the button when it ends. An end already past gets no callback,
        // so the refresh can't keep restarting itself.
        if (state is 1 or 3) treasureBtn.StartCountDown(end, end > World.Clock.Local ? () => ShowTreasureButton(ViewUpdateType.Others) : null);
        else if (state == 2) AnnounceTreasureEventEnd();
    }

    /// <summary>Tells the player that the endless treasure is over, but only after all other news.</summary>
    void AnnounceTreasureEventEnd()
    {
        // When other news is still due or another window is on top, nothing is marked as
        // announced, so a later refresh can try again.
        if (IsOneByOneProcessed && IsTop) GameViewController.Instance.ShowActiveEnd();
    }
}
