namespace Coralby.Game.MiniGames;

// Unused by the game itself.
partial class MiniGameBingoCtrl
{
    public void OnLevelStart() => CleanTemp();
}
