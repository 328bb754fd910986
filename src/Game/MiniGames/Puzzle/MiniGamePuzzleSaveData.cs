using System.Text.Json.Serialization;
using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Game.MiniGames;

public sealed class MiniGamePuzzleSaveData : RecurringMiniGameSaveData
{
    public MiniGameState miniGameState;

    /// <summary>0 before the first picture.</summary>
    public MiniGamePuzzleId currentPuzzleId;
    public bool hasMultiTimesToday;
    public bool hasActivityEnded;

    /// <summary>All pieces in the order in which they come.</summary>
    public List<int> fragmentIdOrderList = [];
    public int gotFragmentCount;

    /// <summary>Pieces that were won but whose arrival hasn't been shown yet.</summary>
    public int gotFragmentCountCache;
    public int passLevelCount;

    /// <summary>The won deals of the current group: x = those that carried a piece, y = all.</summary>
    public PuzzleWinCounts nInMData = new();
    public int claimedRewardCount;
    public int finishedPuzzleCount;
    public int endedPuzzleCount;

    /// <summary>All pieces, including those whose arrival hasn't been shown yet.</summary>
    [JsonIgnore] public int TotalFragmentCount => gotFragmentCount + gotFragmentCountCache;

    public void ClearOnNewPuzzle()
    {
        currentPuzzleId = MiniGamePuzzleId.None;
        startTime = 0;
        endTime = 0;
        hasActivityEnded = false;
        fragmentIdOrderList = [];
        nInMData = new();
        passLevelCount = claimedRewardCount = gotFragmentCount = gotFragmentCountCache = 0;
    }
}

public sealed class PuzzleWinCounts
{
    public int x, y;
}

public enum MiniGamePuzzleId
{
    None = 0, FirstPuzzle = 25001, SecondPuzzle = 25002, ThirdPuzzle = 25003, ComingSoonPuzzle = 25002,
}

/// <summary>The pieces picked up in the current deal.</summary>
public sealed class MiniGamePuzzleInLevelData
{
    public int baseCount;
}

/// <summary>The config row of a picture, with its rewards.</summary>
public sealed class MiniGamePuzzleEasyConfig(MiniGamePuzzleConfig config)
{
    public MiniGamePuzzleConfig config { get; } = config;
    public IReadOnlyList<int> costs => config.CostInfo;

    /// <summary>Pieces that can be the first or the last one that the player wins.</summary>
    public IReadOnlyList<int> keyAreaIds => config.KeyAreaInfo;
    public List<CommonRewardItemData> reward1 { get; } = ItemHelper.ToItems(config.Reward1);
    public List<CommonRewardItemData> reward2 { get; } = ItemHelper.ToItems(config.Reward2);
    public List<CommonRewardItemData> rewardFinalFish { get; } = [new(config.FishRewardId, 1)];
}
