/*
 * Passes a tap on the portrait to an optional callback; null means no action.
 */
namespace Coralby.Game.Home;

partial class PersonalCenterUI
{
    public void OnClickHead() => Data.onClickHeadIcon?.Invoke();
}

partial record PersonalUIData
{
    public Action? onClickHeadIcon { get; init; }
}
