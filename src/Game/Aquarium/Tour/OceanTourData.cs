using Coralby.Engine;
using Coralby.Game.Player;

namespace Coralby.Game.Aquarium;

public sealed class OceanTourMainUIData
{
    /// <summary>All goals, followed by a "more to come" entry.</summary>
    public required List<OceanTourItemData> dataList;

    /// <summary>Returns the current goal; null when all are reached.</summary>
    public required Func<OceanTourItemData?> getCurGoal;

    /// <summary>How many fish count towards the current goal.</summary>
    public required Func<int> getCurrentFishCount;

    /// <summary>Returns the progress that the player last saw.</summary>
    public required Func<LastReachContext> getLastUnlockContext;

    /// <summary>Called when the player has seen the current progress.</summary>
    public required Action afterDoAnim;

    /// <summary>Claims the reward of a goal. False if there is nothing to claim.</summary>
    public required Func<OceanTourItemData, bool> onClaim;

    /// <summary>Whether a decoration can't be claimed yet, because its tank must be claimed first.</summary>
    public required Func<OceanTourItemData, bool> shouldCliamAquariumFirst;

    /// <summary>Whether to show the hint about the next prize. The hint is shown once a day.</summary>
    public required Func<bool> needPopBubble;

    /// <summary>Called when the hint about the next prize has been shown.</summary>
    public required Action afterPopBubble;

    /// <summary>Returns the lesson that is due in the ocean tour.</summary>
    public Func<GuideEventType> getCurrentEventType = static () => GuideEventType.None;

    /// <summary>Called when the progress has been shown, so that the lesson may begin.</summary>
    public Action onCheckGuide = static () => { };

    /// <summary>Called when the player taps on a reached goal. Ends the lesson on claiming prizes, even if the goal can't be claimed yet.</summary>
    public Action onClickItem = static () => { };
}

/// <param name="claimClick">Makes the prize fly from the given node to its tab, and closes the popup.</param>
public sealed record OceanTourClaimUIData(OceanTourItemData rewardData, Action<OceanTourItemData, Node> claimClick);
