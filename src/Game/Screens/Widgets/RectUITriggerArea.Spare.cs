namespace Coralby.Game.Screens;

// Unused by the game itself.
partial class RectUITriggerArea
{
    public void SetTriggerEnable(bool isEnabled) => isTriggerEnable = isEnabled;
}
