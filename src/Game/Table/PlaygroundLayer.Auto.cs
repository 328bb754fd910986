using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Solitaire;
using static Coralby.Game.Config.SolitaireArtConfigEnum;

namespace Coralby.Game.Table;

// Collects the remaining cards automatically once none is hidden, and lets the magic wand free a card.
partial class PlaygroundLayer
{
    const int MaxFailedCollectAttempts = 5;

    /// <summary>Collects all cards: fills one foundation as far as possible, then goes on to the next, until no card is left.</summary>
    public IEnumerator<Wait> AutoCollectAllCards(Action callOnEachCardAutoComplete)
    {
        OnLevelAutoComplete();
        var between = SolitaireArtConfigMgr.GetValueByKey<float>(Common_AutoCompleteMoveInterval);
        var (misses, collected) = (0, 0);
        for (var final = SolitairePos.Final0; !PlayCtrl.IsLevelFinished(); final = GetNextFoundation(final))
        {
            if (Piles[final].Count == PokerConst.POKER_COUNT_SAME_SUIT) continue;
            var hasMoved = false;
            while (Piles[final].Count < PokerConst.POKER_COUNT_SAME_SUIT && GetStepToFoundation(final) is { } step)
            {
                GameUI.MoveCardByAutoCollect(step);
                hasMoved = true;
                // A slow machine collects several cards per frame instead of taking longer.
                var perFrame = Math.Max(1, (int)MathF.Round(World.FrameTime / between));
                collected++;
                if (collected % perFrame == 0) yield return Wait.Seconds(between);
                callOnEachCardAutoComplete();
            }
            misses = hasMoved ? 0 : misses + 1;
            if (misses < MaxFailedCollectAttempts) continue;
            Debugger.LogDError("The cards can't be collected by themselves any further.");
            yield break;
        }
    }

    static SolitairePos GetNextFoundation(SolitairePos final) => final == SolitairePos.Final3 ? SolitairePos.Final0 : final + 1;

    /// <summary>Lets the wand free a hidden card. The callback makes the move in the rules, when the wand strikes.</summary>
    public IEnumerator<Wait> StartUseMagicStick(SolitaireFreeStep magicStep, Action move)
    {
        var target = GetCardItemByLocation(new(magicStep.start, magicStep.startIndex));
        if (World.Pool.Take(GamePlayConst.TEMPLATE_IN_EFFECT_MAGIC_STICK)?.Get<MagicStickItem>() is not { } stick)
        {
            // If the wand can't be built, the card is freed without it.
            move();
            yield break;
        }
        stick.Node.SetParent(cardEffectLayer, PlacementToKeep.None);
        stick.Node.Position = CardPosLayer.magicStickStartPos;
        stick.Node.Get<Canvas>()!.Order = GameUI.GetBaseCanvas() + EffectSortOrder;
        try { yield return Wait.For(stick.StartUseMagicStick(target, move)); }
        finally { World.Pool.Return(stick.Node); }
        yield return Wait.Seconds(0.1f);
    }

    /// <summary>Returns the next move to a foundation; null if its card isn't free. Cards in the stock and the waste are always free.</summary>
    SolitaireFreeStep? GetStepToFoundation(SolitairePos final)
    {
        var pile = Piles[final];
        var suit = pile.Count > 0 ? pile[0].suit : PlayCtrl.GetSuitOfFinalNeed();
        if (PlayCtrl.GetCardLocationByCardId(SolitaireHelper.GetCardId(suit, pile.Count)) is not { } location)
        {
            Debugger.LogDError($"The next card of {suit} lies nowhere; it can't be collected.");
            return null;
        }
        if (SolitaireHelper.IsInFinal(location.position))
        {
            Debugger.LogDError($"The next card of {suit} lies on a foundation already, {location.position} {location.index}.");
            return null;
        }
        var isFree = SolitaireHelper.IsInDeal(location.position) || PlayCtrl.solitaireParam.debugRapidPass
            || location.index == Piles[location.position].Count - 1;
        return isFree ? new(Piles.GetCardData(location), location.position, location.index, final, pile.Count) : null;
    }
}
