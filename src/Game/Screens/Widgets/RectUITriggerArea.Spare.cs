namespace Coralby.Game.Screens;

// Members that only previews or planned features need.
partial class RectUITriggerArea
{
    public void SetTriggerEnable(bool isEnabled) => isTriggerEnable = isEnabled;
}
