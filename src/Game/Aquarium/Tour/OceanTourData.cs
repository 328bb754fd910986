using Coralby.Engine;
using Coralby.Game.Player;

namespace Coralby.Game.Aquarium;

/// <summary>Data for the window of the ocean tour.</summary>
public sealed class OceanTourMainUIData
{
    /// <summary>All goals, and one entry for those to come.</summary>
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

    /// <summary>Whether the tank of a decoration must be claimed before it.</summary>
    public required Func<OceanTourItemData, bool> shouldCliamAquariumFirst;

    /// <summary>Whether to show the hint at the next prize. The hint is shown once a day.</summary>
    public required Func<bool> needPopBubble;

    /// <summary>Called when the hint at the next prize was shown.</summary>
    public required Action afterPopBubble;

    /// <summary>The lesson that is due here.</summary>
    public Func<GuideEventType> getCurrentEventType = static () => GuideEventType.None;

    /// <summary>Called when the progress has been shown, so that the lesson may begin.</summary>
    public Action onCheckGuide = static () => { };

    /// <summary>Called when the player taps on a reached goal. That ends the lesson, even if the goal can't be claimed yet.</summary>
    public Action onClickItem = static () => { };
}

/// <param name="claimClick">Sends the prize from where it is seen to its place, and closes the popup.</param>
public sealed record OceanTourClaimUIData(OceanTourItemData rewardData, Action<OceanTourItemData, Node> claimClick);
