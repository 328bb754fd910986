using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Solitaire;
using static Coralby.Game.Config.SolitaireArtConfigEnum;

namespace Coralby.Game.Table;

// From an empty table to seven columns with their top cards turned up.
partial class PlaygroundLayer
{
    const float GatherTime = 0.5f, GatherWait = 0.6f, StockWait = 0.1f, StockInterval = 1 / 120f, LastFlipWait = 0.2f;

    /// <summary>No picture takes longer to paint; the deal doesn't wait for more.</summary>
    const float LongestPainting = 2;

    /// <summary>Lays a new deck face down on the stock.</summary>
    public IEnumerator<Wait> ReCreateCards(SolitaireDeskData cardsData)
    {
        RemoveAllCards();
        return CreateCards(cardsData);
    }

    IEnumerator<Wait> CreateCards(SolitaireDeskData cardsData)
    {
        yield return Wait.Frame;
        foreach (var pile in cardsData.GetDeskData())
            foreach (var card in pile)
                if (!CreateOneCard(card)) yield break;
        var names = cards.ConvertAll(card =>
            CardPictures.FaceName((PokerCardId)card.CardDataInView.GetId(), GameUI.BaseUIData.cardFrontConfig, GameUI.BaseUIData.isCardFontBoldFaced));
        if (GameUI.BaseUIData.cardBackConfig is { } back) names.Add(back.CardBackName);
        yield return Wait.For(World.Routines.Run(Pictures.Preload(names), "pictures of the cards"), LongestPainting);
    }

    bool CreateOneCard(SolitaireCardData cardData)
    {
        var data = GameUI.BaseUIData;
        if (World.Pool.Take(GamePlayConst.TEMPLATE_CARD)?.Get<GameCardItem>() is not { } made)
        {
            Debugger.LogDError($"error in CreateOneCard, there is no view for {cardData}");
            return false;
        }
        made.Node.MoveTo(CardPosLayer.GetCardParentLayer(SolitairePos.Close), Keep.Nothing);
        made.ResetState();
        (made.PlaygroundLayer, made.TapDragEventHandler) = (this, TapDragEventHandler);
        made.SetCardData(cardData, data.isCardFontBoldFaced, data.cardBackConfig, data.cardFrontConfig, PlayCtrl.GetBonusCardData(cardData.GetId(), 0, true));
        made.InitBeforeDeal(CardPosLayer.GetDealPos(true));
        cards.Add(made);
        return true;
    }

    /// <summary>The deck gathers below the columns, then the cards fly out row by row, and what is left becomes the stock.</summary>
    public IEnumerator<Wait> DealCardsToDesk()
    {
        var start = CardPosLayer.GetDealPos(false);
        foreach (var card in cards) card.Node.MoveTo(start, GatherTime);
        yield return Wait.Seconds(GatherWait);

        SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_initDeal);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_startGame);
        var between = SolitaireArtConfigMgr.GetValueByKey<float>(Init_CardMoveCD);
        var dealt = 0;
        for (var row = 0; row < 7; row++)
            for (var pos = SolitairePos.Desk0; pos <= SolitairePos.Desk6; pos++)
            {
                if (row >= Desk[pos].Count) continue;
                Deal(pos, row);
                if (++dealt % PausesInFrame(between) == 0) yield return Wait.Seconds(between);
            }
        yield return Wait.Seconds(StockWait);

        for (var i = 0; i < Desk[SolitairePos.Close].Count; i++)
        {
            Deal(SolitairePos.Close, i);
            if (i % PausesInFrame(StockInterval) == 0) yield return Wait.Frame;
        }
        yield return Wait.Seconds(SolitaireArtConfigMgr.GetValueByKey<float>(Init_CardMoveDuration));
        UpdateCardsParentByPoses(SolitaireHelper.GetAllPosList());
    }

    /// <summary>A machine that is too slow for the rhythm does several things in a frame, so that nothing takes longer for it.</summary>
    int PausesInFrame(float pause) => Math.Max(1, (int)MathF.Round(World.FrameTime / pause));

    void Deal(SolitairePos pos, int index)
    {
        var location = new SolitaireCardLocation(pos, index);
        if (GetCardItemByLocation(location) is not { } card) return;
        card.Node.ToFront();
        card.MoveToTargetPos(CardPosLayer.GetCardPos(pos, index, Desk[pos].Count - 1), location, SolitaireMoveType.DealOnInit, null);
    }

    public IEnumerator<Wait> FlipTopDeskCardOneByOne()
    {
        var between = SolitaireArtConfigMgr.GetValueByKey<float>(Init_CardFlipCD);
        for (var pos = SolitairePos.Desk0; pos <= SolitairePos.Desk6; pos++)
        {
            GetTopCardItem(pos)?.SetShowState(true, withAni: true, isInDealArea: false);
            yield return Wait.Seconds(between);
        }
        yield return Wait.Seconds(LastFlipWait);
    }
}
