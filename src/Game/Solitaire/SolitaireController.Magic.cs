using Coralby.Game.Framework;

namespace Coralby.Game.Solitaire;

// The magic wand: moves a face-down card of a column, or any card of the waste, to a place where it fits.
partial class SolitaireController
{
    /// <summary>Finds the move of the magic wand, if possible one that another card can follow. Returns an invalid step if no card fits.</summary>
    public SolitaireFreeStep MagicFreeCheatStep()
    {
        var tops = new List<SolitaireCardData>();
        var bottoms = new List<SolitaireCardData>();
        for (var pos = SolitairePos.Desk0; pos <= SolitairePos.Desk6; pos++)
        {
            if (Top(pos) is not { } top) continue;
            tops.Add(top);
            if (Piles[pos].Find(card => card.visible) is { } bottom) bottoms.Add(bottom);
        }

        SolitaireFreeStep? fallback = null;
        foreach (var card in GetCardsForWand())
        {
            var location = Piles.GetCardLocation(card.GetId())!;
            var waste = GetReachableWasteCards(card);
            var toFinal = new SolitaireFreeStep();
            if (CanMoveToFinalCheat(card, location, toFinal))
            {
                if (IsGoodMagicStepToFinal(card, location, tops, waste)) return toFinal;
                fallback ??= toFinal;
            }
            var toDesk = new SolitaireFreeStep();
            if (CanMoveToDeskCheat(card, location, toDesk))
            {
                if (IsGoodMagicStepToDesk(card, location, bottoms, waste)) return toDesk;
                fallback ??= toDesk;
            }
        }
        if (fallback != null) return fallback;

        Debugger.LogDError($"The magic wand finds no card to move. {DescribeDeal()}, historyLength:{Data.moveHistory.Count}");
        Debugger.LogDError(SolitaireHelper.GetDeskDataSaveContent(Piles));
        Debugger.LogDError(SolitaireHelper.GetMoveHistorySaveContent(Data.moveHistory));
        return new();
    }

    List<SolitaireCardData> GetCardsForWand()
    {
        var cards = GetHiddenColumnCards();
        cards.AddRange(Piles[SolitairePos.Open]);
        if (Piles.GetCloseList() is { Count: > 0 } stock)
        {
            Debugger.LogDError("The deal counts as stuck although the stock has cards. Did a developer force that? " + DescribeDeal());
            cards.AddRange(stock);
        }
        return cards;
    }

    List<SolitaireCardData> GetHiddenColumnCards()
    {
        var cards = new List<SolitaireCardData>();
        for (var pos = SolitairePos.Desk0; pos <= SolitairePos.Desk6; pos++) cards.AddRange(Piles.GetCardList(pos, SolitaireVisible.Invisible));
        return cards;
    }

    string DescribeDeal() =>
        $"isRapidStuck:{initParam.debugRapidStuck}, isDraw3:{initParam.isDraw3}, seed:{initParam.curSeed}, " +
        $"cardCountInClose:{Piles.GetCloseList().Count}, cardCountInOpen:{Piles[SolitairePos.Open].Count}";

    // The waste cards that can be reached in the next round through the stock, once the given card is gone.
    List<SolitaireCardData> GetReachableWasteCards(SolitaireCardData excludedCard)
    {
        var waste = Piles[SolitairePos.Open].FindAll(card => card != excludedCard);
        return [.. waste.Where((_, i) => IsReachableInWaste(i, waste.Count))];
    }

    /// <summary>Whether the card fits a foundation. If so, sets <paramref name="freeStep"/> to that move.</summary>
    public bool CanMoveToFinalCheat(SolitaireCardData? srcCard, SolitaireCardLocation location, SolitaireFreeStep freeStep)
    {
        if (srcCard == null) Debugger.LogDError("The magic wand was given no card.");
        else if (FindFoundation(srcCard) is var final and not SolitairePos.None)
            freeStep.Set(srcCard, location.position, location.index, final, Piles[final].Count);
        return freeStep.IsValid();
    }

    /// <summary>Whether the card fits a column, its own included. If so, sets <paramref name="freeStep"/> to that move.</summary>
    public bool CanMoveToDeskCheat(SolitaireCardData srcCard, SolitaireCardLocation location, SolitaireFreeStep freeStep)
    {
        var desk = FindColumn(srcCard);
        if (desk == SolitairePos.None) return false;
        var size = Piles[desk].Count;
        freeStep.Set(srcCard, location.position, location.index, desk, desk == location.position ? size - 1 : size);
        return true;
    }

    /// <summary>Whether another card can follow this one to its foundation.</summary>
    public bool IsGoodMagicStepToFinal(SolitaireCardData sourceCard, SolitaireCardLocation sourceLocation,
        List<SolitaireCardData> secondStepDeskTopSourceCards, List<SolitaireCardData> openListCanBeSelect) =>
        secondStepDeskTopSourceCards.Exists(card => SolitaireHelper.CanAppendToFinal(card, sourceCard))
        || openListCanBeSelect.Exists(card => SolitaireHelper.CanAppendToFinal(card, sourceCard));

    /// <summary>Whether another card can be put onto this one once it lies on a column.</summary>
    public bool IsGoodMagicStepToDesk(SolitaireCardData sourceCard, SolitaireCardLocation sourceLocation,
        List<SolitaireCardData> secondStepdDeskBottomVisibleSourceCards, List<SolitaireCardData> openListCanBeSelect) =>
        secondStepdDeskBottomVisibleSourceCards.Exists(card => SolitaireHelper.CanAppendToDesk(card, sourceCard))
        || openListCanBeSelect.Exists(card => SolitaireHelper.CanAppendToDesk(card, sourceCard));
}
