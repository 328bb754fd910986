/*
 * Switches the callbacks through the property's setter, so that disabling also ends a running
 * drag.
 */
namespace Coralby.Game.Screens;

partial class RectUITriggerArea
{
    public void SetTriggerEnable(bool isEnabled) => isTriggerEnable = isEnabled;
}
