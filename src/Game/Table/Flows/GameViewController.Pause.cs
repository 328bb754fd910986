/*
 * Takes the player out of a deal, from the pause window or from the question about the draw mode.
 * Both windows get callbacks that end in LeaveLevel, which broadcasts an event, closes the window
 * and runs the next step after the exit animation. That step logs the end of the old deal and only
 * then goes home or starts another deal. The field leaveRoutine holds the waiting step, so a later
 * exit replaces an earlier one.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Events;
using Coralby.Game.Framework;
using Coralby.Game.Services;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Screens;

// Lets the player leave a running deal.
partial class GameViewController
{
    /// <summary>
    /// The step that waits for the exit animation, or null before the first exit.
    /// </summary>
    Routine? leaveRoutine;

    /// <summary>
    /// ShowGameStuck passes true for pIsFromGameStuck after the player gave up, which selects the
    /// "stuck" log entries. The mode is read once on opening, so the delayed callbacks log the mode
    /// of the deal that was left.
    /// </summary>
    public void ShowGamePauseUI(BaseGameUIData dealData, bool pIsFromGameStuck)
    {
        var root = GetGameCtrl();
        var mode = root.CurGameMode;
        // Outside main deals, isShowReplayInMainLevel is false, yet the window still offers a
        // replay, since it checks this flag only in main mode.
        showUIController.Show(GameViewConfigEnum.GamePauseUI, new GamePauseUIData
        {
            gameMode = mode,
            isFromGameStuck = pIsFromGameStuck,
            isTutorialLevel = mode == SolitaireMode.Main && root.MainMaxLevel == GamePlayConst.LEVEL_ID_FIRST_MAIN_LEVEL,
            isShowReplayInMainLevel = mode == SolitaireMode.Main
                && root.AbTestCtrl.GetPauseUIReplayLogicGroup() != (int)ABLogicValue_PauseUIReplay.WithoutReplay,
            backHomeAction = () => LeaveDeal(MessageEventName.UI_PAUSE_BACK_HOME, () => ShowHomeUI(), LevelEndType.back_home,
                LevelEndType.stuck_back_home),
            newLevelAction = () =>
            {
                // Runs at the tap, while StartMainGame follows only after the exit animation.
                if (mode == SolitaireMode.Main && !root.PlayerSettingCtrl.IsDraw3) root.PlayerInfoCtrl.SkipMainLevel();
                LeaveDeal(MessageEventName.UI_PAUSE_NEW_DEAL, () => StartMainGame(GameStartType.GamePause, isReplaySameLevel: false),
                    LevelEndType.new_deal, LevelEndType.stuck_new_deal);
            },
            replayThisLevelAction = () => LeaveDeal(MessageEventName.UI_PAUSE_REPLAY, () => Replay(dealData), LevelEndType.replay,
                LevelEndType.stuck_replay),
        });

        void LeaveDeal(string eventName, Action next, LevelEndType end, LevelEndType endWhenStuck) =>
            LeaveLevel(eventName, GameViewConfigEnum.GamePauseUI, () =>
        {
            // The end must be logged before next runs, because next may already start another
            // deal.
            GameLogController.LevelEndForLog(mode, pIsFromGameStuck ? endWhenStuck : end);
            next();
        });
    }

    /// <summary>Asks whether to start a new deal, which is necessary to change the draw mode.</summary>
    public void ShowDrawConfirmUI(bool isTargetDraw3) => showUIController.Show(GameViewConfigEnum.SettingDrawModeConfirmUI, new DrawModeConfirmUIData
    {
        isTargetDraw3 = isTargetDraw3,
        newLevelAction = () => LeaveLevel(MessageEventName.UI_GAME_DRAW_MODE_CONFIRM_NEW_DEAL, GameViewConfigEnum.SettingDrawModeConfirmUI, () =>
        {
            // The old deal is logged first. Then the draw mode is changed, before the new deal is
            // started with it.
            GameLogController.LevelEndForLog(SolitaireMode.Main, LevelEndType.new_deal);
            GetGameCtrl().PlayerSettingCtrl.IsDraw3 = isTargetDraw3;
            StartMainGame(GameStartType.DrawModeConfirm, isReplaySameLevel: false);
        }),
    });

    /// <summary>Broadcasts the event that fades the table out, closes the given window, and then runs the callback.</summary>
    void LeaveLevel(string eventName, GameViewConfigEnum window, Action next)
    {
        GameMain.Event.Broadcast(eventName);
        showUIController.Close(window);
        // Without this, two exits in quick succession would both run their next step, and could
        // start two deals.
        leaveRoutine?.Stop();
        leaveRoutine = RunAfter(GamePlayConst.EXIT_FROM_GAME_ANI_DURATION, next);
    }

    void Replay(BaseGameUIData dealData)
    {
        // A daily challenge restarts from the level data of its own day. Other deals go through
        // StartMainGame as a replay, which carries no diamond reward.
        if (dealData is DailyChallengeGameUIData day) StartDailyChallenge(day.dailyLevelData);
        else StartMainGame(GameStartType.GamePause, isReplaySameLevel: true);
    }
}
