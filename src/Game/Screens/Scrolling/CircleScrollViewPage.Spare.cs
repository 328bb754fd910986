using Coralby.Engine;

namespace Coralby.Game.Screens;

// The game doesn't use these members.
partial class CircleScrollViewPage
{
    /// <summary>Whether a drag leads to the nearest page instead of the next one.</summary>
    public bool m_IsBigRange
    {
        get => Pages.SnapsToNearest;
        set => Pages.SnapsToNearest = value;
    }

    /// <summary>Fills the cells in view again.</summary>
    public void UpdateList() => Pages.List.Refresh();
}
