/*
 * Adds the gifts button to the left column of the home screen and keeps it up to date.
 * AddDailyRewardButton must run first, as ShowDailyRewardButton uses the button and icon it
 * stores. The tap action is set only on the Init update, while visibility and picture are
 * refreshed on each one.
 */
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class HomeUI
{
    EventButtonWithRedPointController dailyRewardBtn = null!;
    Image dailyRewardIcon = null!;

    EventButtonWithRedPointController AddDailyRewardButton()
    {
        dailyRewardBtn = leftColumn.Event(Icon.Fish, ColourRole.Price, "DailyReward_icon_title");
        dailyRewardIcon = dailyRewardBtn.Node.Find("Icon")!.Get<Image>()!;
        dailyRewardBtn.Node.Icon(Icon.Gift, 46, -38, 44);
        return dailyRewardBtn;
    }

    void ShowDailyRewardButton(ViewUpdateType type)
    {
        // The window clicks itself when it opens.
        if (type == ViewUpdateType.Init) dailyRewardBtn.Init(GameViewController.Instance.ShowDailyRewardUI, withSound: false);
        var gifts = Data.gameCtrl.dailyRewardCtrl;
        dailyRewardBtn.Node.Active = gifts.CanShowDailyRewardBtn;
        // Without a picture name, as when the round has fewer than seven rows, the icon keeps the
        // picture it has.
        if (gifts.GetDay7FishIcon() is { Length: > 0 } fish) dailyRewardIcon.PictureName = fish;
    }
}
