namespace Coralby.Game.Screens;

// Members that only previews or planned features need.
partial class SimpleCountDown
{
    public void SetUpdateEnable(bool isEnabled) => updateEnabled = isEnabled;
}
