using Coralby.Engine;

namespace Coralby.Game.Config;

/// <summary>Names for the opponents of the star tournament.</summary>
public static class NameLibraryMgr
{
    const int MaxUniqueIdRetries = 101;

    sealed class State
    {
        public readonly Dictionary<int, RobotNameConfig> idConfigDict = [];
    }

    static Dictionary<int, RobotNameConfig> idConfigDict => World.Current.GetService<State>().idConfigDict;

    public static void LoadDictData()
    {
        foreach (var row in ConfigManager.GetRobotNameConfigData()) idConfigDict[row.ID] = row;
    }

    /// <summary>Draws random rows. Rows repeat only if the count is close to the size of the table, or above it.</summary>
    public static List<RobotNameConfig> GetNoRepeatNames(int count)
    {
        var picked = new List<RobotNameConfig>(count);
        var ids = new HashSet<int>();
        while (picked.Count < count)
        {
            var id = PickRandomId();
            for (var retries = 0; ids.Contains(id) && retries < MaxUniqueIdRetries; retries++) id = PickRandomId();
            ids.Add(id);
            picked.Add(idConfigDict[id]);
        }
        return picked;
    }

    /// <summary>Returns a random id. The ids of the table run from 1 without gaps.</summary>
    static int PickRandomId() => World.Current.Random.Next(1, idConfigDict.Count + 1);
}
