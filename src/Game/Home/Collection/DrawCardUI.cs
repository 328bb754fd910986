using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Home;

/// <summary>The deck whose cards are drawn one by one, and the price of the next card.</summary>
public sealed record DrawCardUIData
{
    public required Func<OwnCardDeckData> GetCurrentDrawCardData { get; init; }
    public required Func<int> GetCurrentDrawCardCost { get; init; }
    public required Func<PokerCardId> GetCurrentDrawCardId { get; init; }
    public required Func<int> GetOwnCoinCount { get; init; }
    public required Func<PokerCardId, bool> IsCardOwned { get; init; }
    public required Func<bool> CanDrawCard { get; init; }

    /// <summary>Draws a card of a deck and pays for it. Returns false if nothing was drawn.</summary>
    public required Func<int, PokerCardId, int, bool> DrawCard { get; init; }

    /// <summary>Starts the lesson about drawing cards, in which the card is free. Returns false if the player has already had it.</summary>
    public Func<bool> TryShowGuideUI { get; init; } = static () => false;

    public Action FinishGuideByDrawCard { get; init; } = static () => { };
    public Action ShowShopUI { get; init; } = static () => { };
    public Action ShowSettingUI { get; init; } = static () => { };
}

/// <summary>Draws the cards of a deck for coins. Each card is turned over and flies to its place among the 52.</summary>
public sealed partial class DrawCardUI : UIWindowBase<DrawCardUIData>
{
    const float MoveTime = 1 / 3f, SCROLL_ITEM_TIME = 1, FLY_ITEM_TIME = .8f, MASK_BG_TIME = 1 / 6f, CardShownTime = .7f,
        COVER_EFFECT_WAIT_TIME = .16f, COVER_EFFECT_SHOW_TIME = .1f;

    static readonly List<PokerCardId> cards = [.. KnapsackUIConst.CARDDECKDETAIL_SHOW_LIST];

    bool isGuiding;

    int Cost => isGuiding ? 0 : Data.GetCurrentDrawCardCost();

    public override void AfterOpen()
    {
        base.AfterOpen();
        isGuiding = Data.TryShowGuideUI();
        RefreshProgress();
    }

    public override IReadOnlyList<string> ListEventInterests() => [MessageEventName.COIN_COUNT_CHANGED];

    public override void HandleEvent(EventData e) => RefreshProgress();

    /// <summary>Also lets the light behind the deck grow again when the window comes back.</summary>
    protected override void FadeInFromCleanTheme()
    {
        base.FadeInFromCleanTheme();
        raysBehindDeck.Scale = default;
        raysBehindDeck.ScaleTo(1, COVER_EFFECT_SHOW_TIME).Delay(COVER_EFFECT_WAIT_TIME);
    }

    protected override void InitExternalData(DrawCardUIData data)
    {
        var deck = data.GetCurrentDrawCardData().configData!;
        this.GetHeader().titleLabel.SetText(deck.NameKey);
        cover.PictureName = deck.ResCover;
        flyCoinBar.Init(data.ShowShopUI, null);
        settingBtn.Init(data.ShowSettingUI);
        priceBtn.Init(() =>
        {
            data.FinishGuideByDrawCard();
            if (data.GetOwnCoinCount() < Cost) data.ShowShopUI();
            else if (data.CanDrawCard()) Run(Draw());
        });
        var faces = CardDeckConfigMgr.Instance.GetCardDeckConfigData(deck.Id);
        cardScrollView.Init((cell, number) =>
            ((CommonPokerCardItemWithMask)cell).Init(faces, cards[number - 1], data.IsCardOwned(cards[number - 1])));
        cardScrollView.ShowList(cards.Count);
        RefreshProgress();
    }

    void RefreshProgress()
    {
        var count = cards.Count(Data.IsCardOwned);
        progress.UpdateProgress((float)count / cards.Count);
        progress.UpdateDisplayContent($"{count}/{cards.Count}");
        priceBtn.Node.Active = count < cards.Count;
        if (isGuiding) priceBtn.buttonInfoLabel!.SetText("Tutorial_drawcard_free");
        else priceBtn.RefreshText($"{Cost}");
        if (Data.CanDrawCard()) priceBtn.ShowRedPoint();
        else priceBtn.HideRedPoint();
    }

    IEnumerator<Wait> Draw()
    {
        var (deck, card) = (Data.GetCurrentDrawCardData(), Data.GetCurrentDrawCardId());
        if (!Data.DrawCard(deck.CardDeckId, card, Cost)) yield break;
        isGuiding = false;
        LockAllButton();
        drawCardAnimation.Init(deck.configData!, card, cover.Node);
        overlay.Active = true;
        overlay.FadeTo(1, MASK_BG_TIME);
        yield return Wait.For(drawCardAnimation.PlayOpenAnim(MoveTime));
        yield return Wait.Seconds(CardShownTime);

        // Leaves one row in view above the row of the card.
        var index = cards.IndexOf(card);
        cardScrollView.List.ScrollToRow(Math.Max(0, index / CardsPerRow - 1), seconds: SCROLL_ITEM_TIME / 2, ease: Ease.InOutSine);
        yield return Wait.For(overlay.FadeTo(0, MASK_BG_TIME));
        yield return Wait.Seconds(SCROLL_ITEM_TIME / 2);
        overlay.Active = false;
        if (cardScrollView.CellAt(index + 1) is { } slot) yield return Wait.For(drawCardAnimation.PlayDisappearAnim(slot.Node, FLY_ITEM_TIME));
        drawCardAnimation.Node.Active = false;
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_check);
        cardScrollView.UpdateList();
        RefreshProgress();
        UnLockAllButton();
    }
}
