/*
 * Exposes the saved turn, from which CheckNewMiniGameCycleAvailable works out the next mini-game.
 */
namespace Coralby.Game.MiniGames;

partial class MiniGameOneByOneCtrl
{
    public MiniGameOneByOneType GetCurMiniGameType() => saveData.curType;
}
