namespace Coralby.Game.Screens;

// What the game itself doesn't call.
partial class SimpleCountDown
{
    public void SetUpdateEnable(bool isEnabled) => updateEnabled = isEnabled;
}
