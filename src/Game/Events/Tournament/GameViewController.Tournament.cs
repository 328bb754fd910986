using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Events;
using Coralby.Game.Home;
using Coralby.Game.Services;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Screens;

// Opens the windows of the tournament: invitation, ranking and prize.
partial class GameViewController
{
    StarRankCtrl Tournament => GetGameCtrl().StarRankCtrl;

    /// <summary>Called by the tournament's button on the home screen. Opens the invitation or ranking, or shows a tip that explains why not.</summary>
    public void TryShowRanklistUI()
    {
        if (!AppServiceHelper.CheckInternetConnect()) ShowTip("StarTournament_NoInternet_Tips");
        else if (!Tournament.IsActivityUnlocked())
            ShowTip("StarTournament_Unlock_Condition", GetGameCtrl().GetValueByKey<int>(FeatureConfigEnum.StarRank_EnableLevel));
        else if (!Tournament.IsActivityStarted() && !Tournament.IsOnGoodTimeToStartNew(World.Clock.Local)) ShowTip("StarTournament_Bad_Time_Start");
        else if (Tournament.CurrentActivityEnd() && Tournament.GetSelfStarNum() == 0) ShowTip("StarTournament_End_Tips_2");
        else if (Tournament.GetSelfStarNum() <= 0) ShowRankListStartUI();
        else ShowRankListCommon();

        void ShowTip(string key, params ReadOnlySpan<object?> values) => ShowCommonTip(TextConfigManager.GetText(key, values), null);
    }

    public void ShowRankListCommon()
    {
        Tournament.CheckRankListActivity();
        showUIController.Show(GameViewConfigEnum.RankListUI, new RankListUIData
        {
            GetRankListUIData = () =>
            {
                Tournament.ProcessSettlementAndGetStarRank();
                return Tournament.GetUserRankData();
            },
            GetActiveOpponents = Tournament.GetActiveOpponents,
            endTimePoint = Tournament.GetEndTimePoint(),
            oldRank = Tournament.GetOldRankForRankList(),
            onShow = Tournament.OnThisRoundFirstPopedRankList,
            onOver = () => ShowRankListEndRewardUI(),
            onClick = ShowEditPlayerInfoUI,
            clickHelp = ShowRankListHTP,
            onChangeAnimComplete = Tournament.BackupRankInfo,
        });
    }

    /// <summary>Opens the invitation to the tournament. A round that is due starts with it.</summary>
    public void ShowRankListStartUI() => showUIController.Show(GameViewConfigEnum.StarRankStartUI, new RankListStartUIData(
        onShow: () =>
        {
            Tournament.CheckRankListActivity();
            Tournament.SetStartHintPopState();
        },
        onPlay: () => StartMainGame(GameStartType.StarRank, isReplaySameLevel: false)));

    /// <summary>Shows the result of a round that is over, and pays the coins for it. Returns false if there is nothing to claim.</summary>
    public bool ShowRankListEndRewardUI()
    {
        if (!Tournament.CanPopStarRankEndReward()) return false;
        showUIController.Show(GameViewConfigEnum.StarRankRewardUI,
            new RankListRewardUIData(Tournament.GetSelfRank(), Tournament.GetSelfRankReward(), ClaimRankListReward));
        return true;
    }

    void ClaimRankListReward()
    {
        if (Tournament.ClaimActivityEndReward() is > 0 and var coins) FlyCoins(null, coins, null);
    }

    public void ShowRankListHTP() => showUIController.Show(GameViewConfigEnum.RankListHTP);

    // Steps of the home screen.

    bool TryPlayRankUpAnim(HomeUI home)
    {
        if (!CheckPlayRankUpAnim()) return false;
        home.PlayStarRankUpRankAnim();
        return true;
    }

    bool CanAnnounceTournament => AppServiceHelper.CheckInternetConnect() && GetGameCtrl().CurGameMode == SolitaireMode.None;

    public bool CheckShowRankListEndUI() => CanAnnounceTournament && ShowRankListEndRewardUI();

    /// <summary>Opens the invitation if a round may start, and on each day of a round until the player has stars.</summary>
    public bool CheckShowRankListStartUI()
    {
        var isRunning = Tournament.IsActivityStarted() && !Tournament.CurrentActivityEnd();
        if (!CanAnnounceTournament || !(isRunning ? !Tournament.StarRankStartTipPoped() : Tournament.CanStartNewActivity())) return false;
        ShowRankListStartUI();
        return true;
    }

    /// <summary>Whether the player has reached a better place than the home screen shows.</summary>
    public bool CheckPlayRankUpAnim() => Tournament.GetStarRankState() is StarRankState.eOpen or StarRankState.eEndNormal
        && Tournament.GetSelfStarNum() > 0 && Tournament.GetSelfRank() < Tournament.GetOldRanks().EntryPoint;

    /// <summary>Opens the ranking automatically, once per round. Returns whether it did.</summary>
    public bool TryActivelyShowRankList()
    {
        if (!CanAnnounceTournament || Tournament.IsRanklistEverPopedThisRound() || Tournament.CurrentActivityEnd()
            || Tournament.GetSelfStarNum() <= 0)
            return false;
        ShowRankListCommon();
        return true;
    }
}
