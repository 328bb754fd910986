using Coralby.Game.Common;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class HomeUI
{
    EventButtonWithRedPointController bigEatSmallBtn = null!;

    EventButtonWithRedPointController AddFishClashButton() => bigEatSmallBtn = rightColumn.Event(Icon.BigAndSmallFish, ColourRole.Secondary);

    void ShowFishClashButton(ViewUpdateType type)
    {
        if (type == ViewUpdateType.Init) bigEatSmallBtn.Init(GameViewController.Instance.ShowFishClash);
        var clash = Data.gameCtrl.FishClashCtrl;
        bigEatSmallBtn.Node.Active = clash.IsUnlocked() && !clash.IsAllRoundFinished();
        if (!bigEatSmallBtn.Node.Active) return;
        // A won round whose time is over stays enabled while its reward is shown, but has no time left to count down.
        if (clash.IsEnabled() && clash.EndTime > World.Clock.Local)
        {
            bigEatSmallBtn.StartCountDown(clash.EndTime, () => ShowFishClashButton(ViewUpdateType.Others));
            return;
        }
        // Until the next round, the label shows how many of the required deals are won.
        bigEatSmallBtn.countDownItem!.Reset();
        var label = bigEatSmallBtn.countDownItem.text;
        if (clash.NeedDeal <= 0) label.SetText("FishClash_Title");
        else label.Value = $"{clash.UnlockDeal - clash.NeedDeal}/{clash.UnlockDeal}";
    }
}
