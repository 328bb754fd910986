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

// The way to the tournament: the call to it, its list and its prize.
partial class GameViewController
{
    StarRankCtrl Cup => GetGameCtrl().StarRankCtrl;

    /// <summary>The button of the home screen.</summary>
    public void TryShowRanklistUI()
    {
        if (!AppServiceHelper.CheckInternetConnect()) Tell("StarTournament_NoInternet_Tips");
        else if (!Cup.IsActivityUnlocked()) Tell("StarTournament_Unlock_Condition", GetGameCtrl().GetValueByKey<int>(FeatureConfigEnum.StarRank_EnableLevel));
        else if (!Cup.IsActivityStarted() && !Cup.IsOnGoodTimeToStartNew(World.Clock.Local)) Tell("StarTournament_Bad_Time_Start");
        else if (Cup.CurrentActivityEnd() && Cup.GetSelfStarNum() == 0 && !Cup.CanStartNewActivity()) Tell("StarTournament_End_Tips_2");
        else if (Cup.GetSelfStarNum() <= 0 || Cup.CanStartNewActivity()) ShowRankListStartUI();
        else ShowRankListCommon();

        void Tell(string key, params ReadOnlySpan<object?> values) => ShowCommonTip(TextConfigManager.GetText(key, values), null);
    }

    public void ShowRankListCommon()
    {
        Cup.CheckRankListActivity();
        showUIController.Show(GameViewConfigEnum.RankListUI, new RankListUIData
        {
            GetRankListUIData = () =>
            {
                Cup.ProcessSettlementAndGetStarRank();
                return Cup.GetUserRankData();
            },
            GetActiveOpponents = Cup.GetActiveOpponents,
            endTimePoint = Cup.GetEndTimePoint(),
            oldRank = Cup.GetOldRankForRankList(),
            onShow = Cup.OnThisRoundFirstPopedRankList,
            onOver = () => ShowRankListEndRewardUI(),
            onClick = ShowEditPlayerInfoUI,
            clickHelp = ShowRankListHTP,
            onChangeAnimComplete = Cup.BackupRankInfo,
        });
    }

    /// <summary>Calls to the tournament. A round that is due starts with it.</summary>
    public void ShowRankListStartUI() => showUIController.Show(GameViewConfigEnum.StarRankStartUI, new RankListStartUIData(
        onShow: () =>
        {
            Cup.CheckRankListActivity();
            Cup.SetStartHintPopState();
        },
        onPlay: () => StartMainGame(GameStartType.StarRank, isReplaySameLevel: false)));

    /// <summary>Tells what the last round has brought. False: the player knows it, or was without a star.</summary>
    public bool ShowRankListEndRewardUI()
    {
        // The time may have run out under the player's eyes.
        Cup.TryEnd();
        if (Cup.TakeResult() is not var (rank, coins)) return false;
        var (counted, others) = (GetCounted(coins), GetCoinsOfOthers(coins));
        showUIController.Show(GameViewConfigEnum.StarRankRewardUI, new RankListRewardUIData(rank, coins, counted, start =>
        {
            // Who closes the window while it opens is quicker than the counter.
            if (coins > counted) FlyCoins(start, coins - counted, () => GetPlayerPropertyCtrl().CleanCollectMissionTempProperty(others));
        }));
        Run(LetGoOfAllBut(others, GameViewConfigEnum.StarRankRewardUI));
        return true;
    }

    public void ShowRankListHTP() => showUIController.Show(GameViewConfigEnum.RankListHTP);

    // What the home screen tells of it.

    bool TellEndOfTournament(HomeUI home) => CheckShowRankListEndUI();
    bool TellStartOfTournament(HomeUI home) => CheckShowRankListStartUI();
    bool TellRankList(HomeUI home) => TryActivelyShowRankList();

    bool TellRankUp(HomeUI home)
    {
        if (!CheckPlayRankUpAnim()) return false;
        home.PlayStarRankUpRankAnim();
        return true;
    }

    bool IsAtHome => AppServiceHelper.CheckInternetConnect() && GetGameCtrl().CurGameMode == SolitaireMode.None;

    public bool CheckShowRankListEndUI() => IsAtHome && ShowRankListEndRewardUI();

    public bool CheckShowRankListStartUI()
    {
        if (!IsAtHome || !Cup.IsActivityStarted() || Cup.CurrentActivityEnd() || Cup.StarRankStartTipPoped()) return false;
        AfterFlights(ShowRankListStartUI);
        return true;
    }

    /// <summary>Whether the player has come to a better place than the home screen shows.</summary>
    public bool CheckPlayRankUpAnim() => Cup.GetStarRankState() is StarRankState.eOpen or StarRankState.eEndNormal
        && Cup.GetSelfStarNum() > 0 && Cup.GetSelfRank() < Cup.GetOldRanks().EntryPoint;

    /// <summary>Once in a round the list opens by itself.</summary>
    public bool TryActivelyShowRankList()
    {
        if (!IsAtHome || Cup.IsUnheardOf || Cup.IsRanklistEverPopedThisRound() || Cup.CurrentActivityEnd() || Cup.GetSelfStarNum() <= 0) return false;
        ShowRankListCommon();
        return true;
    }
}
