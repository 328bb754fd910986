/*
 * Runs the developers' panel from opening to closing. Show builds it, loads the options and calls
 * RefillList, which flattens the matching categories into listEntries; PrepareRow then turns an
 * index of that list into a heading or a row. Rows report back through Change and headings through
 * ToggleCategory.
 */
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Debug;

/// <summary>The developers' panel: all options by category, and a search field. It covers the game, which keeps running.</summary>
public sealed partial class DevPanel : Component
{
    /// <summary>
    /// The expanded categories. A new panel starts with all of them collapsed.
    /// </summary>
    readonly HashSet<string> open = [];
    List<DevOption> options = [];
    /// <summary>
    /// What the list shows, from top to bottom: a string is a category heading, a DevOption is a
    /// row.
    /// </summary>
    List<object> listEntries = [];

    public static DevPanel? Current => World.Current.Root.Find(nameof(DevPanel))?.Get<DevPanel>();

    /// <param name="searchText">The initial text of the search field.</param>
    public static DevPanel Show(DevOptions options, string searchText = "")
    {
        if (Current is { } shown) shown.Hide();
        var panel = World.Current.Build(() => Build(World.Current.Root));
        panel.options = DevOption.ListAll(options);
        panel.close.Init(panel.Hide);
        panel.searchField.Changed += _ => panel.RefillList();
        panel.searchField.Value = searchText;
        // Fills the list even if setting the search text raised no Changed event. The options must
        // be loaded by then.
        panel.RefillList();
        ApplicationMgr.Instance.EscapeHandler = static () =>
        {
            // The handler looks the panel up by name at each call, so it returns false once the
            // panel is hidden.
            if (Current is not { } open) return false;
            open.Hide();
            return true;
        };
        return panel;
    }

    public void Hide()
    {
        // Leaving the field applies text that is still being typed. This must come before the node
        // is destroyed, since ApplyInput ignores a panel that no longer exists.
        if (World.Input.FocusedField is { } field && field.Node.IsWithin(Node)) field.Deselect();
        Node.DestroyNow();
    }

    /// <summary>Expands or collapses a category.</summary>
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
            // Reads the value back, so the message shows what was really stored: entering 50 for
            // VideoRevenue reports 10.
            message.PlainText = option.IsButton ? $"{option.Name} ✓" : $"{option.Name} = {option.Value}";
        }
        catch (Exception error)
        {
            World.Log.Warn($"{option.Name} failed: {error}");
            message.PlainText = $"{option.Name}: {error.Message}";
        }
        // The change itself may have closed the panel.
        if (Node.Exists()) list.Refresh();
    }

    void RefillList()
    {
        var searchText = searchField.Value.Trim();
        listEntries = [];
        foreach (var group in options.Where(option => option.MatchesSearch(searchText)).GroupBy(static option => option.Category))
        {
            listEntries.Add(group.Key);
            // A search expands the categories it finds without touching the open set, so clearing
            // the search restores the earlier view.
            if (searchText != "" || open.Contains(group.Key)) listEntries.AddRange(group);
        }
        list.Show(listEntries.Count, i => listEntries[i] is string ? HeadingHeight : RowHeight, PrepareRow, list.ScrollPosition);
    }

    Component PrepareRow(int i)
    {
        if (listEntries[i] is DevOption option)
        {
            var row = list.TakeReusableRow(DevOptionRow.Build);
            row.Show(this, option);
            return row;
        }
        var heading = list.TakeReusableRow(DevCategoryHeading.Build);
        // Counts all options of the category, including those that the search leaves out.
        heading.Show(this, (string)listEntries[i], options.Count(known => known.Category == (string)listEntries[i]));
        return heading;
    }
}
