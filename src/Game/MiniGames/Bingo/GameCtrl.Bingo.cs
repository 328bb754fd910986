using Coralby.Game.MiniGames;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public MiniGameBingoCtrl MiniGameBingoCtrl { get; } = new();

    partial void StartBingo() => MiniGameBingoCtrl.Init(this);

    partial void AddBingoBalls(BaseCompleteData complete)
    {
        if (MiniGameBingoCtrl.CheckInActivity()) complete.addBingoBallCount = MiniGameBingoCtrl.GetLevelBonusNum();
    }
}

partial class BasePlayCtrl
{
    partial void PutBingoBalls()
    {
        if (gameCtrl.MiniGameBingoCtrl.CheckInActivity()) CreateBonusRewardData(gameCtrl.MiniGameBingoCtrl.GetLevelBonusNum(), ItemConst.MiniGameBingoBall);
    }
}
