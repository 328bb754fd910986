namespace Coralby.Game.Player;

/// <summary>A chapter of the main levels. Its last level has a reward.</summary>
public class MainChapterData
{
    public int ChapterId;
    public List<MainLevelData> MainLevelDatas = [];
}

public class MainLevelData
{
    public int ChapterId, LevelId;
    public MainLevelRewardData MainLevelRewardData = new();
}

public sealed class MainLevelRewardData
{
    /// <summary>Number of each item in the reward, by item id; empty for most levels.</summary>
    public Dictionary<int, int> RewardDic = [];
}

/// <summary>A chapter with the player's progress, as the map shows it.</summary>
public sealed class MainChapterDataForUI : MainChapterData
{
    public bool FinishAllLevel;

    /// <summary>Whether this is a placeholder for future chapters.</summary>
    public bool IsComeSoon;

    public List<MainLevelDataForUI> MainLevelDataForUI = [];
}

public sealed class MainLevelDataForUI : MainLevelData
{
    public int index;
    public bool isLast;
    public string LevelName = "";
    public bool CanPlayLevel, CurChooseLevel, IsFinishLevel;
}
