using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Game.Home;

/// <summary>The decks, card backs and win animations to choose from, and the callbacks for choosing them.</summary>
public sealed record CollectionInGameUIData
{
    public required Func<List<OwnCardDeckData>> GetAllOwnCardDeckDatas { get; init; }
    public required Func<List<CardBackData>> GetAllCardBackDatas { get; init; }

    /// <summary>Selects a deck or card back. Returns whether the selection has changed.</summary>
    public required Func<OwnCardDeckData, bool> UseCardDeck { get; init; }

    /// <inheritdoc cref="UseCardDeck"/>
    public required Func<CardBackData, bool> UseCardBack { get; init; }

    public required Func<CardDeckConfig?> cardFrontConfig { get; init; }
    public required Func<CardBackSourceConfig?> cardBackConfig { get; init; }
    public required Func<int, bool> IsCardAniUnLock { get; init; }
    public required Func<List<int>> GetAllChooseAnis { get; init; }
    public required Action<int> UseCardAni { get; init; }
    public required Action<int> CancelCardAni { get; init; }

    /// <summary>Buys a win animation. Returns false if the player already owns it or can't afford it.</summary>
    public required Predicate<WinAniPathConfig> BuyWinAnimation { get; init; }

    /// <summary>The ids of a deck and a back that were won since the last visit; 0 if there is none.</summary>
    public Func<(int Deck, int Back)> GetNewThemeIds { get; init; } = static () => default;

    /// <summary>Called when the lock of the new deck begins to open.</summary>
    public Action UnlockFaceAni { get; init; } = static () => { };

    /// <summary>Called when the lock of the new card back begins to open.</summary>
    public Action UnlockBackAni { get; init; } = static () => { };

    public Action OnClickCoinBar { get; init; } = static () => { };
}
