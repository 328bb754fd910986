using Coralby.Game.MiniGames;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public MiniGameOneByOneCtrl MiniGameOneByOneCtrl { get; } = new();

    partial void StartMiniGameOneByOne() => MiniGameOneByOneCtrl.Init(this);

    partial void FinishLoadingOfMiniGames() => MiniGameOneByOneCtrl.OnLoadingBarFinished();
}
