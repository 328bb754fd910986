/*
 * Gives the fewest deals a difficulty needs and a random choice that depends on progress.
 */
using Coralby.Engine;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Config;

partial class HardLevelConfigMgr
{
    const float MIN_ALL_WIN_RATE = 0.4f;

    public int GetMinSeedCountRequired(SolitaireHardLevel hardLevel, bool isDraw3) => GetMinAvailableDealCount(GetNoRepeatCount(hardLevel, isDraw3));

    /// <summary>
    /// The limit falls from 0.95 at 0 finished levels to 0.4 at 11, and stays there.
    /// </summary>
    public bool CheckOldSolitaireAllWin(int finishedMainLevelCount) =>
        World.Current.Random.NextFloat() <= Math.Max(MIN_ALL_WIN_RATE, 1 - 0.05f * (finishedMainLevelCount + 1));
}
