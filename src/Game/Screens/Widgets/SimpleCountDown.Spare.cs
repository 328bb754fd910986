/*
 * Freezes the text and holds back completion while disabled, though the time runs on; Init enables
 * updates again.
 */
namespace Coralby.Game.Screens;

partial class SimpleCountDown
{
    public void SetUpdateEnable(bool isEnabled) => updateEnabled = isEnabled;
}
