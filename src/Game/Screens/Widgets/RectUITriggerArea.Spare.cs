namespace Coralby.Game.Screens;

// What the game itself doesn't call.
partial class RectUITriggerArea
{
    public void SetTriggerEnable(bool isEnabled) => isTriggerEnable = isEnabled;
}
