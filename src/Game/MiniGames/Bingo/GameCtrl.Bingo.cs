using Coralby.Game.MiniGames;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public MiniGameBingoCtrl MiniGameBingoCtrl { get; } = new();

    void AddBingoBalls(BaseCompleteData complete)
    {
        if (MiniGameBingoCtrl.CountsDeal) complete.addBingoBallCount = MiniGameBingoCtrl.GetLevelBonusNum();
    }
}

partial class BasePlayCtrl
{
    void PutBingoBalls()
    {
        if (gameCtrl.MiniGameBingoCtrl.CheckInActivity()) CreateBonusRewardData(gameCtrl.MiniGameBingoCtrl.GetLevelBonusNum(), ItemConst.MiniGameBingoBall);
    }
}
