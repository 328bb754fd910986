using Coralby.Engine;
using Coralby.Game.Player;

namespace Coralby.Game.Aquarium;

/// <summary>What the ocean tour opens with.</summary>
public sealed class OceanTourMainUIData
{
    /// <summary>All goals, and one entry for those to come.</summary>
    public required List<OceanTourItemData> dataList;

    /// <summary>Null when all goals are reached.</summary>
    public required Func<OceanTourItemData?> getCurGoal;

    /// <summary>How many fish count towards the current goal.</summary>
    public required Func<int> getCurFishNum;

    /// <summary>How things stood when the player last saw them.</summary>
    public required Func<LastReachContext> getLastUnlockContext;

    /// <summary>Now the player has seen how they stand.</summary>
    public required Action afterDoAnim;

    /// <summary>Takes what a goal pays. False: there is nothing to take.</summary>
    public required Func<OceanTourItemData, bool> onClaim;

    /// <summary>Whether a decoration's tank waits to be taken before it.</summary>
    public required Func<OceanTourItemData, bool> shouldCliamAquariumFirst;

    /// <summary>The hint at the next prize comes once a day.</summary>
    public required Func<bool> needPopBubble;
    public required Action afterPopBubble;

    /// <summary>The lesson that is due here.</summary>
    public Func<GuideEventType> getCurrentEventType = static () => GuideEventType.None;

    /// <summary>All is shown: it may begin.</summary>
    public Action onCheckGuide = static () => { };

    /// <summary>A goal was touched that can't be taken yet: that ends it, too.</summary>
    public Action onClickItem = static () => { };
}

/// <param name="claimClick">Sends the prize from where it is seen to its place, and closes the popup.</param>
public sealed record OceanTourClaimUIData(OceanTourItemData rewardData, Action<OceanTourItemData, Node> claimClick);
