namespace Coralby.Game.MiniGames;

// What the game itself doesn't call.
partial class MiniGameOneByOneCtrl
{
    public MiniGameOneByOneType GetCurMiniGameType() => saveData.curType;
}
