using Coralby.Game.Config;
using Coralby.Game.Events;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// Opens the windows of the dive: a map of deals that are played for a stake. These deals don't exist yet, so nothing in the game calls this.
partial class GameViewController
{
    BetProgressCtrl Bet => GetGameCtrl().betProgressCtrl;

    public void ShowBetMapUI(Action startDeal)
    {
        var (record, own) = (Bet.SaveData, GetPlayerPropertyCtrl());
        showUIController.Show(GameViewConfigEnum.BetMapUI, new BetMapUIData
        {
            betTimes = record.betTimes, finishedLevelCount = record.finishedLevelCount, isFinishJustNow = record.isLevelFinishedJustNow,
            isCurTheFirstLevelInAllCycle = record.newestLevels.Count == 0, mapRewardDatas = BetProgressCtrl.GetRewardBoxes(),
            GotRewardLevelIds = record.gotRewardLevels, GetItemCount = id => own.GetItemCount(id, true), NextBetTimes = Bet.SetNextBetTimes,
            StartBetLevelGame = startDeal, ClaimMapReward = ClaimMapReward, OnClickCoinBar = ShowShopUI, ShowSettingUI = ShowSettingUI,
        });
        Bet.OnEnterBetMap();
    }

    public void ShowBetEnableTipUI(Action enter)
    {
        Bet.OnShowEnableTip();
        showUIController.Show(GameViewConfigEnum.BetEnableTipUI, new BetEnableTipUIData(enter));
    }

    public void ShowBetQuitConfirmUI(BetQuitConfirmUIData data) => showUIController.Show(GameViewConfigEnum.BetQuitConfirmUI, data);

    /// <summary>Shows the summary of a won deal.</summary>
    public void ShowBetCompleteUI(BetCompleteUIData completeData) =>
        showUIController.Show(GameViewConfigEnum.LevelSummaryUI, FillBaseCompleteData(completeData));

    void ClaimMapReward(int level)
    {
        if (Bet.ClaimMapReward(level)) ShowClaimUI(ItemGotSourceType.bet_chest, Bet.QueryMapReward(level)!);
    }
}
