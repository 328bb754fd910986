namespace Coralby.Game.Config;

// What the game itself doesn't call.
partial class ConfigTable<T>
{
    /// <summary>Says that something is wrong with a row.</summary>
    public ConfigMistake Mistake(int index, string column, string text) => new(places[index].File, places[index].Row, column, text);
}
