namespace Coralby.Game.Config;

// What the game itself doesn't call.
partial class ConfigTable<T>
{
    /// <summary>Says that something is wrong with a row.</summary>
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
