using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Player;

namespace Coralby.Game.MiniGames;

/// <summary>The data of the merge game's window: its controller, and callbacks that lead to other windows.</summary>
public sealed class MiniGameMergeGameUIData
{
    public required MiniGameMergeCtrl playCtrl { get; init; }
    public required Action ShowRewardUI { get; init; }
    public required Action StartMainGame { get; init; }
    public required Action onClickHelp { get; init; }

    /// <summary>Shows the reward from an opened box.</summary>
    public required Action<CommonRewardItemData> ShowClaimUIWithOpenChest { get; init; }

    /// <summary>Makes coins fly to their counter. Takes the start node, the number and a callback for their arrival.</summary>
    public required Action<Node?, int, Action?> FlyCoinAction { get; init; }
    public required Action ShowBoardFullNotice { get; init; }

    /// <summary>Shows the fish that is the prize for many merges.</summary>
    public required Action<DailyRewardFishUIData> ShowFishRewardUI { get; init; }

    /// <summary>Tells the player where to get jars. Called when there are neither jars nor sweets to merge.</summary>
    public required Action onBuyJarsClick { get; init; }

    /// <summary>Starts the lesson that is due. Returns false if there is none.</summary>
    public required Func<bool> TryShowGuide { get; init; }

    /// <summary>Called when the player has done what a lesson asks for. Finishes the lesson if it is the current one.</summary>
    public required Action<GuideEventType> FinishLesson { get; init; }
}
