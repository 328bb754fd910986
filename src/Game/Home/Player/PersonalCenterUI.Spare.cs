namespace Coralby.Game.Home;

// Members that only previews or planned features need.
partial class PersonalCenterUI
{
    public void OnClickHead() => Data.onClickHeadIcon?.Invoke();
}

partial record PersonalUIData
{
    public Action? onClickHeadIcon { get; init; }
}
