namespace Coralby.Game.MiniGames;

// What the game itself doesn't call.
partial class MiniGameBingoCtrl
{
    public void OnLevelStart() => CleanTemp();
}
