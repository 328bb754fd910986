using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class HomeUI
{
    void ShowDailyReward(ViewUpdateType type)
    {
        if (type == ViewUpdateType.Init) dailyRewardBtn.Init(GameViewController.Instance.ShowDailyRewardUI);
        var gifts = Data.gameCtrl.dailyRewardCtrl;
        dailyRewardBtn.Node.Active = gifts.CanShowDailyRewardBtn;
        dailyRewardBtn.ShowRedPoint(gifts.CanShowDailyReward, null);
        if (gifts.GetDay7FishIcon() is { Length: > 0 } fish) dailyRewardIcon.PictureName = fish;
    }
}
