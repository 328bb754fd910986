/*
 * Copies the card table's rows from ConfigManager into a KeyedSettings store and reads them back
 * as typed values. The store belongs to the current World and is looked up at each access, so
 * LoadConfig has to run in a world before its values are read.
 */
using Coralby.Engine;

namespace Coralby.Game.Config;

/// <summary>The tunable settings of the card table: distances, times and switches.</summary>
public static class SolitaireArtConfigMgr
{
    sealed class State
    {
        public readonly KeyedSettings featureDict = new();
    }

    internal static KeyedSettings featureDict => World.Current.GetService<State>().featureDict;

    public static void LoadDictData(bool forceReload) => LoadConfig(forceReload);

    public static void LoadConfig(bool forceReload)
    {
        // Rows are stored under the enum member's name, which the getters build in the same way.
        foreach (var row in ConfigManager.GetSolitaireArtConfigData()) featureDict.Add(row.Key.ToString(), row.Value, forceReload);
    }

    public static T GetValueByKey<T>(SolitaireArtConfigEnum featureConfigName) => featureDict.GetValue<T>(featureConfigName.ToString());

    public static List<T> GetValueListByKey<T>(SolitaireArtConfigEnum featureConfigName) => featureDict.GetList<T>(featureConfigName.ToString());
}
