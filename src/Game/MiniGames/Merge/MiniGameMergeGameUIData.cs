using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Player;

namespace Coralby.Game.MiniGames;

/// <summary>The board of sweets and the ways on.</summary>
public sealed class MiniGameMergeGameUIData
{
    public required MiniGameMergeCtrl playCtrl { get; init; }
    public required Action ShowRewardUI { get; init; }
    public required Action StartMainGame { get; init; }
    public required Action onClickHelp { get; init; }

    /// <summary>Shows what a box held.</summary>
    public required Action<CommonRewardItemData> ShowClaimUIWithOpenChest { get; init; }

    /// <summary>Start, count, what follows.</summary>
    public required Action<Node?, int, Action?> FlyCoinAction { get; init; }
    public required Action ShowBoardIsFull { get; init; }

    /// <summary>Shows the fish that many merges lead to.</summary>
    public required Action<DailyRewardFishUIData> ShowFishRewardUI { get; init; }

    /// <summary>Tells a player who can do nothing more where jars come from.</summary>
    public required Action onBuyJarsClick { get; init; }

    /// <summary>Begins the lesson that is due; false without one.</summary>
    public required Func<bool> TryShowGuide { get; init; }

    /// <summary>The player did what a lesson asks for, if it is the present one.</summary>
    public required Action<GuideEventType> FinishLesson { get; init; }
}
