/*
 * Makes waiting balls drawable; through IGameEvent, OnLevelStart does nothing instead.
 */
namespace Coralby.Game.MiniGames;

partial class MiniGameBingoCtrl
{
    public void OnLevelStart() => CleanTemp();
}
