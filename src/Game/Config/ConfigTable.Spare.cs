/*
 * Finds errors in a table's finished rows and ties each to its place through rowLocations, which
 * Add fills in step with rows, so one index serves both lists.
 */
namespace Coralby.Game.Config;

partial class ConfigTable<T>
{
    /// <summary>Describes an error in a row, with the row's place in its file.</summary>
    public ConfigError CreateError(int index, string column, string text) => new(rowLocations[index].File, rowLocations[index].Row, column, text);

    public IEnumerable<ConfigError> CheckRows(bool allowEmpty)
    {
        if (rows.Count == 0 && !allowEmpty) yield return new(Name + ".csv", 0, "", "this table needs rows.");
        // The key is the property named after the constructor's first parameter, as in a
        // positional record.
        var id = typeof(T).GetProperty(typeof(T).GetConstructors()[0].GetParameters()[0].Name!)!;
        var seen = new HashSet<object?>();
        for (var i = 0; i < rows.Count; i++)
            if (!seen.Add(id.GetValue(rows[i]))) yield return CreateError(i, id.Name, $"{id.GetValue(rows[i])} stands here twice.");
    }
}
