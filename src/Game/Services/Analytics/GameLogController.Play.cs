using System.Globalization;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Services;

// Deals, items and riches.
static partial class GameLogController
{
    public static void LogNewbieStep(NewbieStep step) => Report(state =>
    {
        var marks = state.gameCtrl.OneOffEventCtrl;
        if (step != NewbieStep.none && !marks.CheckNewbieStepTrigger(step)) marks.TriggerNewbieStep(step, isTriggered: true);
    });

    /// <param name="moveStepCount">The moves of this deal so far.</param>
    public static void FirstLevelLogMoveCards(SolitaireStep step, SolitaireMoveType moveType, int moveStepCount) => Report(state =>
    {
        if (state.gameCtrl.AllFinishedLevelCount > 0) return;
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

    public static void LevelStartForLog(SolitaireMode gameMode, LevelBeginType beginType) => Report(state =>
    {
        state.logImplement.IsInGamePlay = true;
        if (PlaysDeals(state, gameMode)) LogNewbieStep(state.gameCtrl.AllFinishedLevelCount switch
        {
            0 => NewbieStep.guide_enter_level1,
            1 => NewbieStep.guide_enter_level2,
            2 => NewbieStep.guide_enter_level3,
            _ => NewbieStep.none,
        });
    });

    public static void LevelEndForLog(SolitaireMode gameMode, LevelEndType endType) => Report(state =>
    {
        state.logImplement.IsInGamePlay = false;
        if (PlaysDeals(state, gameMode)) state.thirdLogSDKController.OnLevelEnd(state.gameCtrl.GetCurPlayCtrl(gameMode)!.currentLevelID, endType);
    });

    /// <summary>A won deal has been counted, and its result is shown.</summary>
    public static void LevelEndOnShowSummary(SolitaireMode gameMode, LevelEndType endType) => Report(state =>
    {
        if (endType == LevelEndType.success) LogNewbieStep(state.gameCtrl.AllFinishedLevelCount switch
        {
            1 => NewbieStep.guide_pass_level1,
            2 => NewbieStep.guide_pass_level2,
            3 => NewbieStep.guide_pass_level3,
            _ => NewbieStep.none,
        });
    });

    public static void ItemUse(int itemId, int useNumber, int ownNumber, ItemUsedSourceType useType, int costCoin) => Report(state =>
    {
        if (state.gameCtrl.CurGameMode == SolitaireMode.None) Debugger.LogDError("Item can only be used in game");
        else if (PlaysDeals(state, state.gameCtrl.CurGameMode)) state.thirdLogSDKController.OnUseItem(itemId, useNumber, useType);
    });

    /// <summary>Whatever the currency, the outside services hear of coins.</summary>
    public static void CurrencyUse(int currencyId, int count, int ownNumber, SpendCoinTargetType target) => Report(state =>
    {
        var code = target switch
        {
            SpendCoinTargetType.Shuffle => ItemConst.Shuffle,
            SpendCoinTargetType.Hint => ItemConst.Hint,
            SpendCoinTargetType.MagicStick => ItemConst.MagicStick,
            SpendCoinTargetType.CardDeck => 12,
            SpendCoinTargetType.MiniGameMergeJar => ItemConst.MiniGameMergeNormalJar,
            SpendCoinTargetType.Fish => 40,
            SpendCoinTargetType.WinAni => 50,
            _ => 0,
        };
        Event(GameLogEvents.COIN_USE, ("useType", Number(code)), ("count", Number(count)), ("pos", state.logImplement.GetViewPosCode()));
        state.thirdLogSDKController.OnUseItem(ItemConst.GoldID, count, ItemUsedSourceType.unknown);
    });

    public static void CurrencyAdd(int currencyId, int count, int ownNumber, ItemGotSourceType source) => Report(state => Event(GameLogEvents.COIN_GOT,
        ("source", $"from_{source}"), ("sourceId", state.logImplement.RandomSourceId), ("count", Number(count)),
        ("pos", state.logImplement.GetViewPosCode())));

    public static void MiniMergeBuyJar(int jarItemId, int count) => Report(state =>
    {
        if (ItemConst.IsMiniGameMergeJar(jarItemId))
            state.gameCtrl.MiniGameMergeCtrl.CountBoughtJars(isSuper: jarItemId == ItemConst.MiniGameMergeSuperJar, count);
        else Debugger.LogDError($"Item {jarItemId} is no jar.");
    });

    public static void RateUs(RateUsCloseType closeType, int starCount) =>
        Report(_ => Event(GameLogEvents.RATE, ("rateType", closeType.ToString()), ("starCount", Number(starCount))));

    public static void ABTextTakeEffect(IReadOnlyList<ABTestInstanceData> tests) => Report(_ =>
    {
        foreach (var test in tests)
            Event(GameLogEvents.AB_TEST,
                ("abAction", "takeEffect"), ("abName", test.name), ("abGroup", Number(test.logicGroupId)), ("abVersion", Number(test.versionCode)));
    });

    public static string GetGameModeNameForLog(SolitaireMode mode) => mode switch
    {
        SolitaireMode.DailyChallenge => "challenge",
        SolitaireMode.Bet => "bet",
        _ => "normal",
    };

    public static string GetItemSourceNameForLog(ItemUsedSourceType source) => source switch
    {
        ItemUsedSourceType.coin => "from_coin",
        ItemUsedSourceType.ad => "from_rv",
        _ => "from_inventory",
    };

    static bool PlaysDeals(State state, SolitaireMode mode)
    {
        if (state.gameCtrl.GetCurPlayCtrl(mode) != null) return true;
        Debugger.LogDError($"The mode {mode} has no deals to report.");
        return false;
    }

    static string Number(int value) => value.ToString(CultureInfo.InvariantCulture);
}
