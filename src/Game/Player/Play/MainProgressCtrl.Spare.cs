using Coralby.Game.Common;

namespace Coralby.Game.Player;

partial class MainProgressCtrl
{
    const int ChapterStageLevelNumber = 10, ConfigCountLevels = 100, ChapterCoins = 25;

    List<MainChapterData>? mainChapterDatas;

    public List<MainChapterData> GetMainChapterDatas() =>
        mainChapterDatas ??= [.. Enumerable.Range(1, ConfigCountLevels / ChapterStageLevelNumber).Select(static id => new MainChapterData
        {
            ChapterId = id,
            MainLevelDatas = [.. Enumerable.Range((id - 1) * ChapterStageLevelNumber + 1, ChapterStageLevelNumber).Select(level => new MainLevelData
            {
                ChapterId = id,
                LevelId = level,
                MainLevelRewardData = { RewardDic = level % ChapterStageLevelNumber == 0 ? new() { [ItemConst.GoldID] = ChapterCoins } : [] },
            })],
        })];

    public List<MainChapterDataForUI> GetMainChapterDataForUI() => GetMainChapterDatas().ConvertAll(chapter => new MainChapterDataForUI
    {
        ChapterId = chapter.ChapterId,
        MainLevelDatas = chapter.MainLevelDatas,
        FinishAllLevel = chapter.MainLevelDatas.TrueForAll(level => IsFinished(level.LevelId)),
        MainLevelDataForUI = chapter.MainLevelDatas.ConvertAll(level => new MainLevelDataForUI
        {
            ChapterId = level.ChapterId,
            LevelId = level.LevelId,
            MainLevelRewardData = level.MainLevelRewardData,
            CanPlayLevel = level.LevelId <= MaxLevelId,
            IsFinishLevel = IsFinished(level.LevelId),
            CurChooseLevel = level.LevelId == (IsPassAllLevels() ? CurLevelId : MaxLevelId),
        }),
    });

    /// <summary>Returns the next level on the map that has a reward; 0 if none is left.</summary>
    public int NextRewardPoint() => GetLevelsWithRewards().FirstOrDefault(level => !IsFinished(level));

    public bool HasNextRewardPoint() => NextRewardPoint() > 0;

    /// <summary>Returns the last finished level that had a reward; 0 if there is none.</summary>
    public int PreRewardPoint() => GetLevelsWithRewards().LastOrDefault(IsFinished);

    IEnumerable<int> GetLevelsWithRewards() =>
        GetMainChapterDatas().SelectMany(static chapter =>
            chapter.MainLevelDatas).Where(static level => level.MainLevelRewardData.RewardDic.Count > 0).Select(static level => level.LevelId);

    bool IsFinished(int levelId) => levelId <= MaxFinishLevelId;

    /// <summary>The level of the last deal. After a start of the game, the level to play next.</summary>
    public int LastLevelId => saveData.LastLevel;

    public static int GetConfigMaxLevelId() => configMaxLevel;

    public bool IsHasPlayed(int levelId) => IsPassAllLevels() || (levelId > 0 && levelId < MaxLevelId);

    /// <summary>Sets the progress as if that level had just been won.</summary>
    public void SetMaxLevelToTargetValue(int target) => FinishLevel(Math.Min(configMaxLevel, target));

    /// <summary>Resets the progress to the first level.</summary>
    public void ClearAllProgress()
    {
        saveData = new();
        LoadProgress();
    }

    /// <summary>Parses item counts from a text like "20001:100;21001:2". Skips entries without a number.</summary>
    public static Dictionary<int, int> GetRewardDic(string text)
    {
        var rewards = new Dictionary<int, int>();
        foreach (var piece in text.Split(';'))
            if (piece.Split(':') is [var id, var count, ..] && ToolString.GetInt(count, 0) is > 0 and var number) rewards[ToolString.GetInt(id, 0)] = number;
        return rewards;
    }
}
