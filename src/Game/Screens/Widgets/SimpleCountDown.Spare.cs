namespace Coralby.Game.Screens;

// The game doesn't use these members.
partial class SimpleCountDown
{
    public void SetUpdateEnable(bool isEnabled) => updateEnabled = isEnabled;
}
