/*
 * Fills the deck window once its data arrives: it looks up the deck, sets the title and starts a
 * list that calls PrepareRow for the rows it needs. PrepareRow maps a row number to four
 * consecutive entries of a fixed display order.
 */
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Home;

/// <param name="CardDeckId">The deck to show.</param>
/// <param name="GetOwnCardDeckDataById">Returns the player's deck with this id.</param>
public sealed record CardDeckDetailUIData(int CardDeckId, Func<int, OwnCardDeckData> GetOwnCardDeckDataById);

/// <summary>Shows all cards of a deck, four per row.</summary>
public sealed partial class CardDeckDetailUI : UIWindowBase<CardDeckDetailUIData>
{
    const int CARDDETAILCELL_POKERITEM_COUNT = 4;

    CardDeckConfigEasy? deck;

    protected override void InitExternalData(CardDeckDetailUIData data)
    {
        var own = data.GetOwnCardDeckDataById(data.CardDeckId);
        // Must be set before scroller.Show, because PrepareRow reads it.
        deck = CardDeckConfigMgr.Instance.GetCardDeckConfigData(own.CardDeckId);
        this.GetHeader().titleLabel.SetText(own.configData?.NameKey ?? "");
        scroller.Show(PokerConst.POKER_COUNT / CARDDETAILCELL_POKERITEM_COUNT, CARDDETAILCELL_HEIGHT, PrepareRow);
    }

    CardDeckDetailCellItem PrepareRow(int index)
    {
        // A reused row still has the cards of its former index, so all four are set again. Row 2
        // takes entries 8 to 11.
        var row = scroller.TakeReusableRow(CardDeckDetailCellItem.Build);
        for (var i = 0; i < CARDDETAILCELL_POKERITEM_COUNT; i++)
            row.pokerCardItems[i].Init(deck, KnapsackUIConst.CARDDECKDETAIL_SHOW_LIST[index * CARDDETAILCELL_POKERITEM_COUNT + i]);
        return row;
    }
}
