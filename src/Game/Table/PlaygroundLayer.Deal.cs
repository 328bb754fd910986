using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Solitaire;
using static Coralby.Game.Config.SolitaireArtConfigEnum;

namespace Coralby.Game.Table;

// Deals the cards: from an empty table to seven columns with their top cards turned up.
partial class PlaygroundLayer
{
    const float GatherTime = 0.5f, GatherWait = 0.6f, LastTurnWait = 0.2f;

    /// <summary>Pause between the last card of the columns and the first of the stock, in seconds.</summary>
    internal const float StockWait = 0.1f;

    /// <summary>Interval at which the cards of the stock are dealt, in seconds.</summary>
    internal const float StockDealInterval = 1 / 120f;

    /// <summary>Maximum time that a deal waits for the pictures of its cards, in seconds.</summary>
    const float PaintTimeout = 2;

    /// <summary>Makes a new deck, face down below the window.</summary>
    public IEnumerator<Wait> ReCreateCards(SolitaireDeskData cardsData)
    {
        RemoveAllCards();
        return CreateCards(cardsData);
    }

    IEnumerator<Wait> CreateCards(SolitaireDeskData cardsData)
    {
        yield return Wait.Frame;
        foreach (var pile in cardsData.GetDeskData())
            foreach (var card in pile) CreateOneCard(card);
        var names = cards.ConvertAll(card =>
            CardPictures.GetFacePictureName((PokerCardId)card.CardDataInView.GetId(), GameUI.BaseUIData.cardFrontConfig,
                GameUI.BaseUIData.isCardFontBoldFaced));
        if (GameUI.BaseUIData.cardBackConfig is { } back) names.Add(back.CardBackName);
        yield return Wait.For(World.Routines.Run(PictureLibrary.Preload(names, enlargement: TableScaler.GetScale(World.Screen)),
            "pictures of the cards"), PaintTimeout);
    }

    void CreateOneCard(SolitaireCardData cardData)
    {
        var data = GameUI.BaseUIData;
        var made = World.Pool.Take(GamePlayConst.TEMPLATE_CARD)?.Get<GameCardItem>()
            ?? throw new InvalidOperationException($"The card {cardData} could not be made.");
        made.Node.SetParent(CardPosLayer.GetCardParentLayer(SolitairePos.Close), PlacementToKeep.None);
        made.ResetState();
        (made.PlaygroundLayer, made.TapDragEventHandler) = (this, TapDragEventHandler);
        made.SetCardData(cardData, data.isCardFontBoldFaced, data.cardBackConfig, data.cardFrontConfig, PlayCtrl.GetBonusCardData(cardData.GetId(), 0, true));
        made.InitBeforeDeal(CardPosLayer.GetDealPos(true));
        cards.Add(made);
    }

    /// <summary>Deals the cards: the deck rises from below, cards fly out row by row, the rest becomes the stock.</summary>
    public IEnumerator<Wait> DealCardsToDesk()
    {
        var start = CardPosLayer.GetDealPos(false);
        foreach (var card in cards) card.Node.MoveTo(start, GatherTime).Ease(Ease.OutQuad);
        yield return Wait.Seconds(GatherWait);

        GameUI.PlayDiamondRewardAppearAni();
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_initDeal);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_startGame);
        // Timed by the clock: a slow machine deals several cards per frame instead of taking longer.
        var next = World.Time;
        var between = SolitaireArtConfigMgr.GetValueByKey<float>(Init_CardMoveCD);
        for (var row = 0; row < 7; row++)
            for (var pos = SolitairePos.Desk0; pos <= SolitairePos.Desk6; pos++)
            {
                if (row >= Piles[pos].Count) continue;
                // The cards leave from the bottom of the deck.
                DealCard(pos, row, (int)pos + 7 * row - 6);
                next += between;
                while (World.Time < next) yield return Wait.Frame;
            }
        next += StockWait;
        for (var i = 0; i < Piles[SolitairePos.Close].Count; i++, next += StockDealInterval)
        {
            while (World.Time < next) yield return Wait.Frame;
            DealCard(SolitairePos.Close, i, int.MaxValue);
        }
        yield return Wait.Seconds(SolitaireArtConfigMgr.GetValueByKey<float>(Init_CardMoveDuration));
        UpdateCardsParentByPoses(SolitaireHelper.GetAllPosList());
    }

    /// <summary>Turns up the top card of each column.</summary>
    public IEnumerator<Wait> FlipTopDeskCardOneByOne()
    {
        var between = SolitaireArtConfigMgr.GetValueByKey<float>(Init_CardFlipCD);
        for (var pos = SolitairePos.Desk0; pos <= SolitairePos.Desk6; pos++)
        {
            GetTopCardItem(pos)?.SetShowState(true, withAni: true, isInDealArea: false);
            yield return Wait.Seconds(between);
        }
        yield return Wait.Seconds(LastTurnWait);
    }

    void DealCard(SolitairePos pos, int index, int siblingIndex)
    {
        var location = new SolitaireCardLocation(pos, index);
        if (GetCardItemByLocation(location) is not { } card) return;
        card.Node.Index = siblingIndex;
        card.MoveToTargetPos(CardPosLayer.GetCardPos(pos, index, Piles[pos].Count - 1), location, SolitaireMoveType.DealOnInit, null);
    }
}
