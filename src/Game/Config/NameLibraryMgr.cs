using Coralby.Engine;

namespace Coralby.Game.Config;

/// <summary>Names for the opponents of the star tournament.</summary>
public static class NameLibraryMgr
{
    const int MAX_REDRAWS = 101;

    sealed class State
    {
        public readonly Dictionary<int, RobotNameConfig> IdConfigDict = [];
    }

    static Dictionary<int, RobotNameConfig> IdConfigDict => World.Current.Service<State>().IdConfigDict;

    public static void LoadDictData()
    {
        foreach (var row in ConfigManager.GetRobotNameConfigData()) IdConfigDict[row.ID] = row;
    }

    /// <summary>Draws rows at random. Only when far more are asked for than there are, some come twice.</summary>
    public static List<RobotNameConfig> GetNoRepeatNames(int count)
    {
        var picked = new List<RobotNameConfig>(count);
        var ids = new HashSet<int>();
        while (picked.Count < count)
        {
            var id = Draw();
            for (var redraws = 0; ids.Contains(id) && redraws < MAX_REDRAWS; redraws++) id = Draw();
            ids.Add(id);
            picked.Add(IdConfigDict[id]);
        }
        return picked;
    }

    static int Draw() => World.Current.Chance.Next(1, IdConfigDict.Count + 1);
}
