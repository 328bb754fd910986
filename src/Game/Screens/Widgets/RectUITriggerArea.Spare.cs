namespace Coralby.Game.Screens;

// The game doesn't use these members.
partial class RectUITriggerArea
{
    public void SetTriggerEnable(bool isEnabled) => isTriggerEnable = isEnabled;
}
