/*
 * Reports the course of deals, used items and the flow of currencies. The public methods run their
 * work in ReportSafely, which hands them the State; from there beginner steps go to
 * OneOffEventCtrl, reports with fields to Event, and milestones to thirdLogSDKController. A won
 * deal is reported by LevelStartForLog, then LevelEndForLog and LevelEndOnShowSummary.
 * AllFinishedLevelCount picks the beginner step, so the moment at which a deal is counted matters
 * to these reports.
 */
using System.Globalization;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;
using static Coralby.Game.Services.GameLogEventParams;

namespace Coralby.Game.Services;

// Reports about deals, items and currencies.
static partial class GameLogController
{
    public static void LogNewbieStep(NewbieStep step) => ReportSafely(state =>
    {
        var marks = state.gameCtrl.OneOffEventCtrl;
        // A step is triggered only while its mark is unset, so callers may pass the same step
        // repeatedly; none stands for no step.
        if (step != NewbieStep.none && !marks.CheckNewbieStepTrigger(step)) marks.TriggerNewbieStep(step, isTriggered: true);
    });

    /// <param name="moveStepCount">Number of moves in this deal so far.</param>
    public static void FirstLevelLogMoveCards(SolitaireStep step, SolitaireMoveType moveType, int moveStepCount) => ReportSafely(state =>
    {
        // Moves matter only until the first deal is finished.
        if (state.gameCtrl.AllFinishedLevelCount > 0) return;
        // Only exact counts match: a caller that went from 9 to 11 would leave out guide_step10.
        LogNewbieStep(moveStepCount switch
        {
            5 => NewbieStep.guide_step5,
            10 => NewbieStep.guide_step10,
            20 => NewbieStep.guide_step20,
            30 => NewbieStep.guide_step30,
            50 => NewbieStep.guide_step50,
            _ => NewbieStep.none,
        });
    });

    public static void LevelStartForLog(SolitaireMode gameMode, LevelBeginType beginType) => ReportSafely(state =>
    {
        // Set before the mode is checked, so the flag also changes for a mode without deals.
        state.logImplement.IsInGamePlay = true;
        // The deal being entered is not counted yet: 0 finished deals means level 1, and from 3 on
        // there is no step.
        if (HasDealsInMode(state, gameMode)) LogNewbieStep(state.gameCtrl.AllFinishedLevelCount switch
        {
            0 => NewbieStep.guide_enter_level1,
            1 => NewbieStep.guide_enter_level2,
            2 => NewbieStep.guide_enter_level3,
            _ => NewbieStep.none,
        });
    });

    public static void LevelEndForLog(SolitaireMode gameMode, LevelEndType endType) => ReportSafely(state =>
    {
        state.logImplement.IsInGamePlay = false;
        // The ! relies on HasDealsInMode having ruled out null. OnLevelEnd itself ignores deals
        // that were not won.
        if (HasDealsInMode(state, gameMode)) state.thirdLogSDKController.OnLevelEnd(state.gameCtrl.GetCurPlayCtrl(gameMode)!.currentLevelID, endType);
    });

    /// <summary>Called when the result of a won deal is shown, after the deal was counted.</summary>
    public static void LevelEndOnShowSummary(SolitaireMode gameMode, LevelEndType endType) => ReportSafely(state =>
    {
        // The deal just won is included in the count, so the first win gives 1 and
        // guide_pass_level1, although the count was 0 when the deal began.
        if (endType == LevelEndType.success) LogNewbieStep(state.gameCtrl.AllFinishedLevelCount switch
        {
            1 => NewbieStep.guide_pass_level1,
            2 => NewbieStep.guide_pass_level2,
            3 => NewbieStep.guide_pass_level3,
            _ => NewbieStep.none,
        });
    });

    public static void ItemUse(int itemId, int useNumber, int ownNumber, ItemUsedSourceType useType, int costCoin) => ReportSafely(state =>
    {
        // Without a current mode an error is logged and nothing is reported. Otherwise OnUseItem
        // decides which items are passed on.
        if (state.gameCtrl.CurGameMode == SolitaireMode.None) Debugger.LogDError("Item can only be used in game");
        else if (HasDealsInMode(state, state.gameCtrl.CurGameMode)) state.thirdLogSDKController.OnUseItem(itemId, useNumber, useType);
    });

    /// <summary>Reports spent currency. To the external services, every currency is reported as coins.</summary>
    public static void CurrencyUse(int currencyId, int count, int ownNumber, SpendCoinTargetType target) => ReportSafely(state =>
    {
        // One field holds either an item id or the number of an item class, depending on the
        // target; a target without a case is reported as 0.
        var code = target switch
        {
            SpendCoinTargetType.Shuffle => ItemConst.Shuffle,
            SpendCoinTargetType.Hint => ItemConst.Hint,
            SpendCoinTargetType.MagicStick => ItemConst.MagicStick,
            SpendCoinTargetType.CardDeck => (int)ItemClass.eCardDeck,
            SpendCoinTargetType.MiniGameMergeJar => ItemConst.MiniGameMergeNormalJar,
            SpendCoinTargetType.Fish => (int)ItemClass.eFish,
            SpendCoinTargetType.WinAni => (int)ItemClass.eWinAni,
            _ => 0,
        };
        Event(GameLogEvents.COIN_USE, (CoinUse.USE_TYPE, FormatNumber(code)), (CoinUse.COUNT, FormatNumber(count)),
            (CoinUse.POS, state.logImplement.GetViewPosCode()));
        // GoldID is passed whatever currencyId is, so spending 5 raises UseCoinCount by 5 and
        // sends Coin_Expended with "5", unless the device is on the white list.
        state.thirdLogSDKController.OnUseItem(ItemConst.GoldID, count, ItemUsedSourceType.unknown);
    });

    /// <summary>
    /// The name of the enum member becomes part of the report after "from_", so renaming a member
    /// of ItemGotSourceType changes the reported text.
    /// </summary>
    public static void CurrencyAdd(int currencyId, int count, int ownNumber, ItemGotSourceType source) =>
        ReportSafely(state => Event(GameLogEvents.COIN_GOT,
        (CoinGot.SOURCE, $"from_{source}"), (CoinGot.SOURCE_ID, state.logImplement.RandomSourceId), (CoinGot.COUNT, FormatNumber(count)),
        (CoinGot.POS, state.logImplement.GetViewPosCode())));

    /// <summary>
    /// Sends no event, but has MiniGameMergeCtrl record the purchase. Jars other than the super jar
    /// are recorded with isSuper false; an id that is no jar is only logged as an error.
    /// </summary>
    public static void MiniMergeBuyJar(int jarItemId, int count) => ReportSafely(state =>
    {
        if (ItemConst.IsMiniGameMergeJar(jarItemId))
            state.gameCtrl.MiniGameMergeCtrl.RecordBoughtJars(isSuper: jarItemId == ItemConst.MiniGameMergeSuperJar, count);
        else Debugger.LogDError($"Item {jarItemId} is not a jar.");
    });

    public static void RateUs(RateUsCloseType closeType, int starCount) =>
        ReportSafely(_ => Event(GameLogEvents.RATE, (Rate.RATE_TYPE, closeType.ToString()), (Rate.STAR_COUNT, FormatNumber(starCount))));

    /// <summary>
    /// Sends one report per test, and none for an empty list.
    /// </summary>
    public static void ABTextTakeEffect(IReadOnlyList<ABTestInstanceData> tests) => ReportSafely(_ =>
    {
        foreach (var test in tests)
            Event(GameLogEvents.AB_TEST,
                (ABTest.ACTION, "takeEffect"), (ABTest.NAME, test.name), (ABTest.GROUP, FormatNumber(test.logicGroupId)),
                (ABTest.VERSION, FormatNumber(test.versionCode)));
    });

    /// <summary>
    /// Lets callers skip a report with a logged error instead of failing on a null play controller.
    /// </summary>
    static bool HasDealsInMode(State state, SolitaireMode mode)
    {
        if (state.gameCtrl.GetCurPlayCtrl(mode) != null) return true;
        Debugger.LogDError($"The mode {mode} has no deals to report.");
        return false;
    }

    /// <summary>
    /// The invariant culture keeps the text the same whatever the language of the device.
    /// </summary>
    static string FormatNumber(int value) => value.ToString(CultureInfo.InvariantCulture);
}
