namespace Coralby.Game.MiniGames;

// Members that only previews or planned features need.
partial class MiniGameBingoCtrl
{
    public void OnLevelStart() => CleanTemp();
}
