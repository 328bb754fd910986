using Coralby.Game.Config;

namespace Coralby.Game.Aquarium;

public enum OceanTourState { eFuture, eCurrent, eClaimable, eClaimed }

/// <summary>A goal of the ocean tour. Without a config, it stands for those still to come.</summary>
public sealed class OceanTourItemData
{
    public OceanTourConfig? config;

    /// <summary>The reward of the goal is either of these.</summary>
    public DecoConfig? decoConfig;
    public AquariumsConfig? aquariumConfig;

    public OceanTourState state;
}

public sealed class OceanTourRecord
{
    public int version;

    /// <summary>The day on which the tour last showed the hint at its next reward.</summary>
    public string lastBubbleDate = "";

    public List<int> claimedIds = [];

    /// <summary>Ids of claimed decorations and tanks that the player has not yet seen in the tank or in the list of tanks.</summary>
    public List<int> cachedBubbleIds = [];

    public LastReachContext lastReachContext = new();

    /// <summary>The index of the current goal: all before it are reached.</summary>
    public int curUnlockingIndex;

    /// <summary>Progress towards the current goal.</summary>
    public int curFishNum;

    /// <summary>How many fish had ever come when progress was last counted.</summary>
    public int maxFishNum;
}

/// <summary>What the tour showed last, to go on from there: the id of the goal that was current, its progress and how many fish it needs. -1 = none.</summary>
public sealed class LastReachContext
{
    public int oldGoalNeed, oldGoalCur, oldGoalID = -1;

    /// <summary>The id of the latest goal reached since the player last opened the tour; the first, if several were reached at once. -1 = none.</summary>
    public int lastReachGoal = -1;
}
