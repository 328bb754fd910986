/*
 * Adds the merge game to GameCtrl, and lets card play hand out jar points while that game is
 * active.
 */
using Coralby.Game.Common;
using Coralby.Game.MiniGames;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public MiniGameMergeCtrl MiniGameMergeCtrl { get; } = new();
}

partial class BasePlayCtrl
{
    void PutJarPointsOnCards()
    {
        // Does nothing unless the range has exactly two numbers. The upper bound of GetRandom is
        // exclusive, hence the + 1: a range of 2 and 5 gives 2 to 5 points.
        if (gameCtrl.MiniGameMergeCtrl.CheckInActivity() && gameCtrl.MiniGameMergeCtrl.Config.JarPointRange is [var least, var most])
            CreateBonusRewardData(ToolMath.GetRandom(least, most + 1), ItemConst.MiniGameMergeNormalJarPoint);
    }
}
