using System.Text.Json.Serialization;
using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Game.MiniGames;

public sealed class MiniGamePuzzleSaveData : MiniGameCycleSaveData
{
    public MiniGameState miniGameState;

    /// <summary>0 before the first picture.</summary>
    public MiniGamePuzzleId currentPuzzleId;
    public bool hasMultiTimesToday;
    public bool hasActivityEnded;

    /// <summary>All pieces in the order in which they come.</summary>
    public List<int> fragmentIdOrderList = [];
    public int gotFragmentCount;

    /// <summary>Won, but not yet seen to arrive.</summary>
    public int gotFragmentCountCache;
    public int passLevelCount;

    /// <summary>Of the last few won deals: those that carried a piece, and all.</summary>
    public NInMData nInMData = new();
    public int claimedRewardCount;
    public int finishedPuzzleCount;
    public int endedPuzzleCount;

    /// <summary>Banked pieces and those that have yet to arrive.</summary>
    [JsonIgnore] public int AllFragments => gotFragmentCount + gotFragmentCountCache;

    public void ClearOnNewPuzzle()
    {
        (currentPuzzleId, startTime, endTime, hasActivityEnded) = (MiniGamePuzzleId.None, 0, 0, false);
        (fragmentIdOrderList, nInMData) = ([], new());
        passLevelCount = claimedRewardCount = gotFragmentCount = gotFragmentCountCache = 0;
    }
}

public sealed class NInMData
{
    public int x, y;
}

public enum MiniGamePuzzleId
{
    None = 0, FirstPuzzle = 25001, SecondPuzzle = 25002, ThirdPuzzle = 25003, ComingSoonPuzzle = 25002,
}

/// <summary>What is picked up in the deal on the table.</summary>
public sealed class MiniGamePuzzleInLevelData
{
    public int baseCount;
}

/// <summary>A picture's row with its rewards.</summary>
public sealed class MiniGamePuzzleEasyConfig(MiniGamePuzzleConfig config)
{
    public MiniGamePuzzleConfig config { get; } = config;
    public IReadOnlyList<int> costs => config.CostInfo;

    /// <summary>The first piece and the last are two of these.</summary>
    public IReadOnlyList<int> keyAreaIds => config.KeyAreaInfo;
    public List<CommonRewardItemData> reward1 { get; } = ItemHelper.ToItems(config.Reward1);
    public List<CommonRewardItemData> reward2 { get; } = ItemHelper.ToItems(config.Reward2);
    public List<CommonRewardItemData> rewardFinalFish { get; } = [new(config.FishRewardId, 1)];
}
