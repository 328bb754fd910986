using Coralby.Engine;

namespace Coralby.Game.Config;

/// <summary>The portraits that players choose from and opponents have.</summary>
public static class HeadLibraryMgr
{
    sealed class State
    {
        public List<PlayerHeadImgConfig> allConfigs = [];
        public ILookup<int, PlayerHeadImgConfig> genderConfigDict = Array.Empty<PlayerHeadImgConfig>().ToLookup(row => row.Gender);
    }

    public static void LoadDictData()
    {
        var rows = ConfigManager.GetHeadPictureConfigData();
        var here = World.Current.GetService<State>();
        here.allConfigs = [.. rows.Order(Comparer<PlayerHeadImgConfig>.Create(Compare))];
        here.genderConfigDict = rows.ToLookup(row => row.Gender);
    }

    /// <summary>Compares portraits by their display order.</summary>
    public static int Compare(PlayerHeadImgConfig x, PlayerHeadImgConfig y) => x.SortId.CompareTo(y.SortId);

    /// <summary>Picks random portraits, of one gender if <paramref name="gender"/> is -1 or 1. A num of 0 picks as many as there are.</summary>
    public static List<PlayerHeadImgConfig> GetFilteredHeadConfig(int num, int gender, bool allowRepeat)
    {
        List<PlayerHeadImgConfig> source = gender is -1 or 1 ? [.. World.Current.GetService<State>().genderConfigDict[gender]] : GetAllConfigs();
        if (num == 0) num = source.Count;
        if (!allowRepeat) return World.Current.Random.Pick(source, num);
        var picked = new List<PlayerHeadImgConfig>(num);
        for (var i = 0; i < num; i++) picked.Add(World.Current.Random.Pick(source));
        return picked;
    }

    public static List<PlayerHeadImgConfig> GetAllConfigs() => World.Current.GetService<State>().allConfigs;
}
