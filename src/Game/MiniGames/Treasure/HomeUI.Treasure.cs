using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class HomeUI
{
    void ShowTreasure(ViewUpdateType type)
    {
        if (type == ViewUpdateType.Init) homeEndlessRVItemBtn.Init(GameViewController.Instance.ShowEndlessTreasureUI);
        var treasure = Data.gameCtrl.endlessRVCtrl;
        var state = treasure.IsOpenActive();
        homeEndlessRVItemBtn.Node.Active = state is 1 or 3;
        var hasGifts = !treasure.IsRewardAll();
        homeEndlessRVItemBtn.ShowRedPoint(hasGifts, null);
        freeObj.Active = hasGifts;
        if (state is 1 or 3) homeEndlessRVItemBtn.StartCountDown(treasure.GetActivityFinishLocalTime(), TellEndOfTreasure);
        else if (state == 2) TellEndOfTreasure();
    }

    /// <summary>Not before all other news.</summary>
    void TellEndOfTreasure()
    {
        if (IsOneByOneProcessed && IsTop && HasRoomFor(1)) GameViewController.Instance.ShowActiveEnd();
    }
}
