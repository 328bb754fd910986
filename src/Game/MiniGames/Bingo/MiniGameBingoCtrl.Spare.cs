namespace Coralby.Game.MiniGames;

// The game doesn't use these members.
partial class MiniGameBingoCtrl
{
    public void OnLevelStart() => CleanTemp();
}
