namespace Coralby.Game.MiniGames;

// Members that only previews or planned features need.
partial class MiniGameOneByOneCtrl
{
    public MiniGameOneByOneType GetCurMiniGameType() => saveData.curType;
}
