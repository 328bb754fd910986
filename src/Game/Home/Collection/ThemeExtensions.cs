using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Applies a tapped theme to all cards, including those of a running deal. For a locked theme, a tip says where to win it.</summary>
static class ThemeExtensions
{
    /// <summary>Applies the theme if the player owns it. Returns whether the cards have changed.</summary>
    public static bool ApplyTheme(this OwnCardDeckData deck, Func<OwnCardDeckData, bool> apply) =>
        ApplyTheme(deck.IsUsing, deck.IsOwn, () => apply(deck), MessageEventName.UI_GAME_PLAY_REFRESH_CARD_FACE, deck.configData);

    /// <inheritdoc cref="ApplyTheme(OwnCardDeckData, Func{OwnCardDeckData, bool})"/>
    public static bool ApplyTheme(this CardBackData cardBack, Func<CardBackData, bool> apply)
    {
        CommonTipMgr.Instance?.HideTip(CommonTipHideType.InterruptByOperation);
        return ApplyTheme(cardBack.IsUsing, cardBack.IsOwn, () => apply(cardBack), MessageEventName.UI_GAME_PLAY_REFRESH_CARD_BACK, cardBack.configData);
    }

    static bool ApplyTheme(bool isThemeInUse, bool isOwn, Func<bool> apply, string themeChangedEventName, object? themeConfig)
    {
        if (isThemeInUse) return false;
        if (!isOwn) CommonTipMgr.Instance?.ShowTipByKey(CommonTipType.Normal, "Themes_CardBack_Tips");
        if (!isOwn || !apply()) return false;
        GameMain.Event.Broadcast(themeChangedEventName, themeConfig);
        return true;
    }
}
