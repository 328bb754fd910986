using Coralby.Engine;

namespace Coralby.Game.Config;

/// <summary>The card table's settings in groups, for an editing view.</summary>
public sealed class SolitaireArtRunTimeTool : Component
{
    public List<SolitaireArtConfig> designInfos { get; } = [];
    public List<SolitaireArtConfig> commonInfos { get; } = [];
    public List<SolitaireArtConfig> initInfos { get; } = [];
    public List<SolitaireArtConfig> dealInfos { get; } = [];
    public List<SolitaireArtConfig> deskInfos { get; } = [];
    public List<SolitaireArtConfig> finalInfos { get; } = [];

    (string Prefix, List<SolitaireArtConfig> Rows)[] Groups =>
        [("Design_", designInfos), ("Common_", commonInfos), ("Init_", initInfos), ("Deal_", dealInfos), ("Desk_", deskInfos), ("Final_", finalInfos)];

    /// <summary>Adds a row to the group for the prefix of its key, such as "Deal_". Ignores a row without a group.</summary>
    public void FillData(SolitaireArtConfig item) =>
        Array.Find(Groups, group => item.Key.ToString().StartsWith(group.Prefix, StringComparison.Ordinal)).Rows?.Add(item);

    public List<SolitaireArtConfig> GetAllItemInView() => [.. Groups.SelectMany(static group => group.Rows)];

    public void ClearData() => Array.ForEach(Groups, static group => group.Rows.Clear());
}
