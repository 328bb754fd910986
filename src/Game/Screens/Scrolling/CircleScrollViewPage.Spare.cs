using Coralby.Engine;

namespace Coralby.Game.Screens;

// What the game itself doesn't call.
partial class CircleScrollViewPage
{
    /// <summary>A drag leads to the nearest page instead of one page on.</summary>
    public bool m_IsBigRange
    {
        get => Pages.ToNearest;
        set => Pages.ToNearest = value;
    }

    /// <summary>Fills the cells in view anew.</summary>
    public void UpdateList() => Pages.List.Refresh();
}
