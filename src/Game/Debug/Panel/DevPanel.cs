using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Debug;

/// <summary>
/// The developers' panel: all options by category, and a line to search them. It lies over everything and leaves the game running below.
/// </summary>
public sealed partial class DevPanel : Component
{
    readonly HashSet<string> open = [];
    List<DevOption> options = [];
    List<object> lines = [];

    public static DevPanel? Current => World.Current.Root.Find(nameof(DevPanel))?.Get<DevPanel>();

    /// <param name="searchText">The initial text of the search field.</param>
    public static DevPanel Show(DevOptions options, string searchText = "")
    {
        if (Current is { } shown) shown.Hide();
        var panel = World.Current.Build(() => Build(World.Current.Root));
        panel.options = DevOption.Of(options);
        panel.close.Init(panel.Hide);
        panel.searchField.Changed += _ => panel.RefillList();
        panel.searchField.Value = searchText;
        panel.RefillList();
        ApplicationMgr.Instance.EscapeHandler = static () =>
        {
            if (Current is not { } open) return false;
            open.Hide();
            return true;
        };
        return panel;
    }

    public void Hide()
    {
        if (World.Input.Field is { } field && field.Node.IsWithin(Node)) field.Deselect();
        Node.DestroyNow();
    }

    /// <summary>Opens a category, or closes it.</summary>
    public void ToggleCategory(string category)
    {
        if (!open.Remove(category)) open.Add(category);
        RefillList();
    }

    /// <summary>Changes an option. Then refreshes all of them, since others may have changed with it.</summary>
    public void Change(DevOption option, Action<DevOption> change)
    {
        try
        {
            change(option);
            message.PlainText = option.IsButton ? $"{option.Name} ✓" : $"{option.Name} = {option.Value}";
        }
        catch (Exception error)
        {
            World.Log.Warn($"{option.Name} failed: {error}");
            message.PlainText = $"{option.Name}: {error.Message}";
        }
        if (Node.Exists()) list.Refresh();
    }

    void RefillList()
    {
        var words = searchField.Value.Trim();
        lines = [];
        foreach (var group in options.Where(option => option.MatchesSearch(words)).GroupBy(static option => option.Category))
        {
            lines.Add(group.Key);
            if (words != "" || open.Contains(group.Key)) lines.AddRange(group);
        }
        list.Show(lines.Count, i => lines[i] is string ? HeadingHeight : RowHeight, Line, list.ScrollPosition);
    }

    Component Line(int i)
    {
        if (lines[i] is DevOption option)
        {
            var row = list.TakeRow(DevRow.Build);
            row.Show(this, option);
            return row;
        }
        var heading = list.TakeRow(DevHeading.Build);
        heading.Show(this, (string)lines[i], options.Count(known => known.Category == (string)lines[i]));
        return heading;
    }
}
