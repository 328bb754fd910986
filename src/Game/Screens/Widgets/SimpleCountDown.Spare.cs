namespace Coralby.Game.Screens;

// Unused by the game itself.
partial class SimpleCountDown
{
    public void SetUpdateEnable(bool isEnabled) => updateEnabled = isEnabled;
}
