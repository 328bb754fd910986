using Coralby.Game.MiniGames;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public MiniGameSaveFishCtrl MiniGameSaveFishCtrl { get; } = new();

    partial void StartSaveFish() => MiniGameSaveFishCtrl.Init(this);

    partial void RenewSaveFish() => MiniGameSaveFishCtrl.OnEnterNewDay();

    partial void BeginSaveFish() => MiniGameSaveFishCtrl.OnLevelStart();

    partial void FeedSaveFish() => MiniGameSaveFishCtrl.OnLevelPass();

    partial void AddScissors(BaseCompleteData complete) =>
        complete.addSaveFishScissorCount = MiniGameSaveFishCtrl.CheckInActivity(activeRequired: true) ? 1 : 0;
}
