namespace Coralby.Game.Screens;

partial class GuideHandItem
{
    /// <summary>It taps until it is hidden.</summary>
    public void Appear() => Node.Active = true;

    public void Hide() => Node.Active = false;
}
