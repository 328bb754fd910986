using Coralby.Game.Aquarium;
using Coralby.Game.Player;

namespace Coralby.Game.MiniGames;

/// <summary>The data of the puzzle's window: its controllers, and callbacks that lead to other windows.</summary>
public sealed class MiniGamePuzzleUIData
{
    public required MiniGamePuzzleCtrl puzzleCtrl { get; init; }
    public required AquariumController aquariumCtrl { get; init; }

    /// <summary>Starts a deal.</summary>
    public required Action playAction { get; init; }

    /// <summary>Claims the fish in the last box and shows it.</summary>
    public required Action<int> claimFishAction { get; init; }

    /// <summary>Shows rewards that were paid.</summary>
    public required Action<List<CommonRewardItemData>> showClaimUI { get; init; }
    public required Action ShowMiniGamePuzzleDesUI { get; init; }
    public required Func<OneOffEventType, bool> oneOffCheckTriggered { get; init; }
    public required Action<OneOffEventType, bool> oneOffTriggerEvent { get; init; }
}
