/*
 * Reads saved win, deal and streak counts, and overwrites the experience on demand.
 */
using Coralby.Game.Solitaire;

namespace Coralby.Game.Player;

partial class PlayerInfoCtrl
{
    public int GetWinCountTodayByGameMode(SolitaireMode mode) =>
        mode == SolitaireMode.DailyChallenge ? saveData.winCountTodayDailyChallenge : saveData.winCountTodayMainLevel;

    /// <summary>
    /// Modes without statistics log this method's name and give 0.
    /// </summary>
    public int GetGamePlayedTimesByMode(SolitaireMode mode) =>
        SumStatistics(mode, static data => data.levelDealStartTotalTimes, nameof(GetGamePlayedTimesByMode));

    public int GetGameFirstStuckTimes(bool isDraw1) => SumStatistics(isDraw1, static data => data.levelDealFirstStuckTimes);

    public int GetLongestWinSteakByDrawMode(bool isDraw1) => isDraw1 ? saveData.longestWinStreakCountDraw1 : saveData.longestWinStreakCountDraw3;

    /// <summary>
    /// Cached experience stays: with 30 cached, setting 100 makes GetPlayerExp(withCache: true)
    /// return 130.
    /// </summary>
    public void BD_SetPlayerExp(int exp)
    {
        saveData.PlayerExp = exp;
    }
}
