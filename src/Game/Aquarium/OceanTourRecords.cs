using Coralby.Game.Config;

namespace Coralby.Game.Aquarium;

public enum OceanTourState { eFuture, eCurrent, eClaimable, eClaimed }

/// <summary>A goal of the ocean tour; without a config, the "more to come" entry at its end.</summary>
public sealed class OceanTourItemData
{
    public OceanTourConfig? config;

    /// <summary>The decoration or the tank that is the goal's reward; the other field is null.</summary>
    public DecoConfig? decoConfig;
    public AquariumsConfig? aquariumConfig;

    public OceanTourState state;
}

public sealed class OceanTourRecord
{
    public int version;

    /// <summary>The day on which the tour last showed the hint about the next reward.</summary>
    public string lastBubbleDate = "";

    public List<int> claimedIds = [];

    /// <summary>Ids of claimed decorations and tanks that the player has not yet seen in the tank or in the list of tanks.</summary>
    public List<int> cachedBubbleIds = [];

    public LastReachContext lastReachContext = new();

    /// <summary>The index of the current goal: all before it are reached.</summary>
    public int curUnlockingIndex;

    /// <summary>Progress towards the current goal.</summary>
    public int curFishNum;

    /// <summary>Number of fish that had ever been in the tanks when progress was last counted.</summary>
    public int maxFishNum;
}

/// <summary>Progress that the player last saw in the ocean tour: fish needed, fish counted, and the id of the goal; -1 = none.</summary>
public sealed class LastReachContext
{
    public int oldGoalNeed, oldGoalCur, oldGoalID = -1;

    /// <summary>Id of the latest goal reached, or the first of several reached at once. Reset to -1 when the tour opens or a deal starts.</summary>
    public int lastReachGoal = -1;
}
