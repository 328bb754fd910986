/*
 * Runs the themes page: it fills three lists from callbacks and passes the player's choices back.
 * Decks and card backs are applied as soon as they are tapped, and their list is filled again if
 * that changed something. A background is only remembered in tempBackgroundId while the window is
 * open, and BeforeClose announces it once. Taps on a tab or on the buttons above also hide the
 * help tip that AfterOpen may have shown.
 */
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>All themes, and the callbacks for the buttons above them.</summary>
public sealed record CollectionUIData
{
    /// <summary>
    /// A function and not a list, since the page asks again at each refill to show the current
    /// state.
    /// </summary>
    public required Func<List<OwnCardDeckData>> GetAllOwnCardDeckDatas { get; init; }
    public required Func<List<CardBackData>> GetAllCardBackDatas { get; init; }
    public required Func<List<BackgroundData>> GetAllBackgroundDatas { get; init; }
    public required Func<OwnCardDeckData, bool> UseCardDeck { get; init; }
    public required Func<CardBackData, bool> UseCardBack { get; init; }

    public Action ShowShopUIAction { get; init; } = static () => { };
    public Action ShowSettingUI { get; init; } = static () => { };

    /// <summary>Whether to show the help. True only on the first call.</summary>
    public Func<bool> TriggerHelpOnce { get; init; } = static () => false;
}

/// <summary>The player's themes on three pages: faces, backs and backgrounds. A new background is applied when the window closes.</summary>
public sealed partial class CollectionUI : UIWindowBase<CollectionUIData>
{
    const float HelpTipStayTime = 3;

    readonly List<CollectionCardFaceItem> cardFaceItems = [];
    readonly List<ThemeCell> cardBackItems = [];
    readonly List<CollectionBackgroundItem> backgroundItems = [];
    /// <summary>
    /// The first is the background in use on opening, the second the one marked now. They differ
    /// only while a change is pending.
    /// </summary>
    int originalBackgroundId, tempBackgroundId;

    public override void AfterOpen()
    {
        base.AfterOpen();
        if (Data.TriggerHelpOnce())
            CommonTipMgr.Instance?.ShowTip(CommonTipType.CollectionGuide, Common.TextConfigManager.GetText("Tutorial_collection_help"),
                helpTipPoint.WorldPosition, HelpTipStayTime);
    }

    public override void BeforeClose()
    {
        base.BeforeClose();
        // Broadcasts only a real change. Opening with 3, tapping 5 and then 3 sends nothing;
        // closing on 5 sends the config of 5. An id that is not in the list sends nothing either.
        if (tempBackgroundId != originalBackgroundId && Data.GetAllBackgroundDatas().Find(row => row.BackgroundId == tempBackgroundId) is { } chosen)
            GameMain.Event.Broadcast(MessageEventName.THEME_BG_CHANGE, chosen.configData);
    }

    protected override void InitExternalData(CollectionUIData data)
    {
        // Must precede ShowBackgrounds, which marks the entry with this id. If no background is in
        // use, both ids are 0.
        originalBackgroundId = tempBackgroundId = data.GetAllBackgroundDatas().Find(static row => row.IsUsing)?.BackgroundId ?? 0;
        flyCoinBar.Init(() => HideTipAndOpenWindow(data.ShowShopUIAction), null);
        settingBtn.Init(() => HideTipAndOpenWindow(data.ShowSettingUI));
        ShowDecks();
        ShowCardBacks();
        ShowBackgrounds();
        tabs.Bind(page =>
        {
            HideTip();
            // Leaves just the grid of the chosen page active.
            for (var i = 0; i < grids.Length; i++) grids[i].Node.Active = i == page;
        });
        foreach (var grid in grids) grid.ScrollFraction = 1;
    }

    static void HideTip() => CommonTipMgr.Instance?.HideTip(CommonTipHideType.InterruptByOperation);

    static void HideTipAndOpenWindow(Action open)
    {
        HideTip();
        open();
    }

    /// <summary>
    /// Tapping a deck calls this method again if ApplyTheme returns true, so that the check mark
    /// leaves the old deck as well as appearing on the new one.
    /// </summary>
    void ShowDecks() => cardFaceItems.Fill(Data.GetAllOwnCardDeckDatas(), grids[0].Content, CollectionCardFaceItem.Build, (cell, deck) => cell.Show(deck, () =>
    {
        if (deck.ApplyTheme(Data.UseCardDeck)) ShowDecks();
    }));

    void ShowCardBacks() => cardBackItems.Fill(Data.GetAllCardBackDatas(), grids[1].Content, static row =>
        ThemeCell.Build(row, 158, "ui_card_back_1", 118), (cell, back) => cell.Show(back.configData!.CardBackName, back.IsUsing, !back.IsOwn, () =>
    {
        if (back.ApplyTheme(Data.UseCardBack)) ShowCardBacks();
    }));

    /// <summary>
    /// Compares with tempBackgroundId instead of IsUsing, because a tapped background isn't in use
    /// until the window has closed. Each tap refills the list to move the mark.
    /// </summary>
    void ShowBackgrounds() => backgroundItems.Fill(Data.GetAllBackgroundDatas(), grids[2].Content, CollectionBackgroundItem.Build,
        (cell, background) => cell.Show(background, background.BackgroundId == tempBackgroundId, () =>
    {
        tempBackgroundId = background.BackgroundId;
        ShowBackgrounds();
    }));
}
