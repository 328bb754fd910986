using Coralby.Engine;

namespace Coralby.Game.Screens;

partial class CircleScrollViewPage
{
    /// <summary>Whether a drag leads to the nearest page instead of the next one.</summary>
    public bool m_IsBigRange
    {
        get => Pages.SnapsToNearest;
        set => Pages.SnapsToNearest = value;
    }

    /// <summary>Refills the visible cells.</summary>
    public void UpdateList() => Pages.List.Refresh();
}
