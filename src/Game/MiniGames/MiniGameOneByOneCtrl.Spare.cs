namespace Coralby.Game.MiniGames;

// Unused by the game itself.
partial class MiniGameOneByOneCtrl
{
    public MiniGameOneByOneType GetCurMiniGameType() => saveData.curType;
}
