/*
 * Ties bingo to won deals. While the event runs, both methods read GetLevelBonusNum, one for the
 * win data and one for the cards. The number depends on levelIndex, which OnLevelPass raises, so
 * read it before that.
 */
using Coralby.Game.MiniGames;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public MiniGameBingoCtrl MiniGameBingoCtrl { get; } = new();

    void AddBingoBalls(BaseCompleteData winData)
    {
        if (MiniGameBingoCtrl.CheckInActivity()) winData.addBingoBallCount = MiniGameBingoCtrl.GetLevelBonusNum();
    }
}

partial class BasePlayCtrl
{
    void PutBingoBallsOnCards()
    {
        var bingo = gameCtrl.MiniGameBingoCtrl;
        if (bingo.CheckInActivity() && bingo.GetLevelBonusNum() is > 0 and var count) CreateBonusRewardData(count, ItemConst.MiniGameBingoBall);
    }
}
