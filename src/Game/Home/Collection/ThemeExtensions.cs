using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Puts a tapped theme into use for all cards, those of a running deal too. For a locked theme, a tip says where to win it.</summary>
static class ThemeExtensions
{
    /// <summary>Returns true if the cards look different now.</summary>
    public static bool Use(this OwnCardDeckData deck, Func<OwnCardDeckData, bool> use) =>
        Use(deck.IsUsing, deck.IsOwn, () => use(deck), MessageEventName.UI_GAME_PLAY_REFRESH_CARD_FACE, deck.configData);

    /// <inheritdoc cref="Use(OwnCardDeckData, Func{OwnCardDeckData, bool})"/>
    public static bool Use(this CardBackData back, Func<CardBackData, bool> use) =>
        Use(back.IsUsing, back.IsOwn, () => use(back), MessageEventName.UI_GAME_PLAY_REFRESH_CARD_BACK, back.configData);

    static bool Use(bool isUsing, bool isOwn, Func<bool> use, string changedEvent, object? look)
    {
        if (isUsing) return false;
        if (!isOwn) CommonTipMgr.Instance?.ShowTipByKey(CommonTipType.Normal, "Themes_CardBack_Tips");
        if (!isOwn || !use()) return false;
        GameMain.Event.Broadcast(changedEvent, look);
        return true;
    }
}
