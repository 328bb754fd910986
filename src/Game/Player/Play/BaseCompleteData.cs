using Coralby.Game.Services;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Player;

/// <summary>A won deal and its rewards, which are in the inventory already.</summary>
public class BaseCompleteData
{
    public SolitaireMode playMode;
    public int winStreakTimes;
    public int addExpCount, addGoldCount, addDiamondCount, addStarCount, addCrownCount;
    public int addPuzzleFragmentCount, addSaveFishScissorCount, addBingoBallCount;

    /// <summary>Factor by which the diamonds were multiplied during the deal.</summary>
    public int diamondRewardTimesByRv;

    /// <summary>Factor by which a video would multiply the coins.</summary>
    public int rewardTimesByRv;

    public bool watchRv;

    /// <summary>Whether the summary offers a video.</summary>
    public bool NeedShowRvBtn;

    public LevelSummaryBaseData curLevelSummary = new();

    /// <summary>The player's best results before this deal.</summary>
    public LevelSummaryBaseData bestLevelSummary = new(), bestLevelSummaryToday = new();

    /// <summary>Draw one and draw three have separate records. The summary names the draw mode once the player has records of both.</summary>
    public bool isDraw3, hasRecordsOfBothDrawModes;

    public Action<BaseCompleteData>? OnClickBackHome;
    public Action<BaseCompleteData>? AndroidBackAction;

    /// <summary>Plays the video that multiplies the coins, then calls back with its result.</summary>
    public Action<BaseCompleteData, Action<RewardVideoStatus>>? OnClickRewardVideo;
}

public sealed class MainCompleteUIData : BaseCompleteData
{
    /// <inheritdoc cref="GameCtrl.IsMaxLevel"/>
    public bool IsMaxLevel = true;

    public int CurLevelId, NextLevelId;
}
