namespace Coralby.Game.MiniGames;

// The game doesn't use these members.
partial class MiniGameOneByOneCtrl
{
    public MiniGameOneByOneType GetCurMiniGameType() => saveData.curType;
}
