namespace Coralby.Game.Config;

// Unused by the game itself.
partial class ConfigTable<T>
{
    /// <summary>Describes a mistake in a row, with the row's place in its file.</summary>
    public ConfigMistake Mistake(int index, string column, string text) => new(places[index].File, places[index].Row, column, text);

    public IEnumerable<ConfigMistake> CheckRows(bool mayBeEmpty)
    {
        if (rows.Count == 0 && !mayBeEmpty) yield return new(Name + ".csv", 0, "", "this table needs rows.");
        var id = typeof(T).GetProperty(typeof(T).GetConstructors()[0].GetParameters()[0].Name!)!;
        var seen = new HashSet<object?>();
        for (var i = 0; i < rows.Count; i++)
            if (!seen.Add(id.GetValue(rows[i]))) yield return Mistake(i, id.Name, $"{id.GetValue(rows[i])} stands here twice.");
    }
}
