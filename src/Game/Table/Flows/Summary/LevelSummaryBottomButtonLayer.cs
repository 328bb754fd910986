/*
 * Sets up the video and home buttons of the summary, and the hand that guides a new player home.
 * Init must run before Appear, whose delayed check reads the summary stored there.
 */
using Coralby.Game.Player;

namespace Coralby.Game.Table;

partial class LevelSummaryBottomButtonLayer
{
    const float HandHintDelay = 1;

    LevelSummaryUI summary = null!;

    internal void Init(LevelSummaryUI ui)
    {
        summary = ui;
        var data = ui.baseCompleteUIData;
        guideHandItem.Node.Active = false;
        rvBtn.Node.Active = data.NeedShowRvBtn;
        rvBtn.RefreshText(ItemHelper.GetItemCountWithX(data.rewardTimesByRv));
        rvBtn.Init(() => ui.PlayVideo(null));
        backHomeBtn.Init(() =>
        {
            guideHandItem.Node.Active = false;
            ui.GoHome();
        });
    }

    /// <summary>After the player's first deal, shows a hand that points at the home button.</summary>
    internal void Appear(BaseCompleteData data) => RunAfter(HandHintDelay, () =>
    {
        // Checked only after the delay, so the hand stays hidden if ClickNextNumber is no longer 0
        // by then.
        if (data is MainCompleteUIData { CurLevelId: 1 } && summary.ClickNextNumber == 0) guideHandItem.Node.Active = true;
    });
}
