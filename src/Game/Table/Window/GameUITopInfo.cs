/*
 * Shows the state of the deal in the upper bar and plays the final count after a win. Init must
 * come first; it resets the values and leaves the bar hidden until ShowTopBar. During play,
 * callers push score, time and moves through the setters. OnLevelPass then sets isLevelPassInView,
 * which makes the score and time setters leave the texts alone while two tweens drive them. The
 * next Init stops those tweens and clears the flag.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Debug;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;
using static Coralby.Game.Config.SolitaireArtConfigEnum;
using static Coralby.Game.Framework.MessageEventName;

namespace Coralby.Game.Table;

/// <summary>Score, time and moves of the deal. When it is won, the time runs down and turns into score.</summary>
public sealed partial class GameUITopInfo : Component, IEventObserver
{
    IPlayableLevel playCtrl = null!;
    /// <summary>
    /// Empty data lets a timer event be handled even before Init.
    /// </summary>
    BaseGameUIData data = new();
    float levelDurationInView;

    // The setters are called per frame, but the texts are only written when these values change.
    int scoreInView = -1, secondsInView = -1;
    bool isLevelPassInView;

    public void Init(IPlayableLevel tempPlayCtrl, BaseGameUI gameUI)
    {
        (playCtrl, data) = (tempPlayCtrl, gameUI.BaseUIData);
        // Needs playCtrl and data only later, but must come before the bar is set up for the new
        // deal, as it ends the count of the previous one.
        ResetAllValues();
        ShowTimer(data.isShowTimer);
        debugInfoLayer.Active = BackDoorCtrl.Instance.GetIsShowLevelSeedInfo();
        btnSetting.Init(data.OnClickSetting);
        btnCollect.Init(data.OnClickCollection, withSound: false);
        ShowAllCornerButtons(!data.isTutorialLevel);
        UpdatePerSecond();
        ShowTopBar(false, false);
    }

    /// <summary>Shows or hides the corner buttons. A button without a window to open stays hidden.</summary>
    public void ShowAllCornerButtons(bool isShow)
    {
        btnSetting.Node.Active = isShow && data.OnClickSetting != null;
        btnCollect.Node.Active = isShow && data.OnClickCollection != null;
        SpreadStatusChips();
    }

    /// <summary>
    /// Without a callback the result is null, which counts as no red point.
    /// </summary>
    public void UpdatePerSecond() => btnCollect.ShowRedPoint(data.CheckRedPointInCollectionBtn?.Invoke() == true, null);

    public void SetScore(int score)
    {
        // After the win, the score counts up by itself.
        if (!isLevelPassInView) DrawScore(score);
    }

    public void SetMoveStepCount(int stepCount) => moveValueText.Value = $"{stepCount}";

    /// <summary>Shows information about the deal, for developers.</summary>
    public void SetSolitaireDebugInfo(int curLevel, SolitaireHardLevel hardLevel, bool isDraw3, int seed)
    {
        if (GameCtrl.Instance is not { } root) return;
        // In main draw-three deals the level is derived from the wins: 7 wins show level 8.
        // Otherwise both numbers are the same.
        var shownLevel = isDraw3 && data.gameMode == SolitaireMode.Main ? root.PlayerInfoCtrl.GetWinTotalCount(SolitaireMode.Main, isDraw3) + 1 : curLevel;
        var offer = root.MultiTimesRvInLevelController;
        var pieces = root.MiniGamePuzzleCtrl.SaveData.nInMData;
        seedText.Value = FormattableString.Invariant($"""
            {curLevel}({shownLevel})
            {hardLevel}
            {(isDraw3 ? "draw3" : "draw1")}
            {seed}
            {offer.LevelInCd}-{offer.MissTimes}-{offer.RewardType}
            Puzzle {pieces.x} in {pieces.y}
            """);
    }

    public void SetTimeOnUpdate(float durationTime)
    {
        // Kept up to date even after the win; only the text is held back. OnLevelPass takes the
        // duration from here.
        levelDurationInView = durationTime;
        if (!isLevelPassInView) UpdateTimeDisplay(durationTime);
    }

    public void ShowTimer(bool isShown)
    {
        timeChip.Active = isShown;
        SpreadStatusChips();
    }

    public void SetAllButtonEnable(bool isEnabled)
    {
        btnSetting.SetButtonState(isEnabled);
        btnCollect.SetButtonState(isEnabled);
    }

    public void ShowTopBar(bool isShown, bool withAni)
    {
        // A bar hidden without animation is inactive, so it has to be active before a clip can be
        // seen. After "Disappear" the node stays active, only moved out and transparent.
        Node.Active = true;
        if (withAni) Node.Animator.Play(isShown ? "Appear" : "Disappear");
        else Node.Active = isShown;
    }

    /// <summary>Counts the score up to its final value, including the time bonus.</summary>
    public void OnLevelPass()
    {
        // The flag is set before the tweens start, so that per-frame calls of the setters can't
        // overwrite their values.
        isLevelPassInView = progress.Node.Active = true;
        StartFillProgressToFinal(playCtrl.GetLevelScoreTotal((int)levelDurationInView),
            SolitaireArtConfigMgr.GetValueByKey<float>(Win_ScoreForTimeProgressDuration));
    }

    public IReadOnlyList<string> ListEventInterests() => [UI_GAME_PLAY_REFRESH_SHOW_TIMER, BD_SHOW_LEVEL_SEED_INFO];

    public void HandleEvent(EventData e)
    {
        // Both events carry a bool, and one without it is ignored. The else branch below takes
        // whatever isn't the timer event, so a further event in the list needs its own check.
        if (!e.TryGet(out bool isShown)) return;
        if (e.Name == UI_GAME_PLAY_REFRESH_SHOW_TIMER)
        {
            data.isShowTimer = isShown;
            ShowTimer(isShown);
        }
        else debugInfoLayer.Active = isShown;
    }

    protected override void Started() => GameMain.Event.RegisterObserver(this);

    protected override void Destroyed() => GameMain.Event.RemoveObserver(this);

    void ResetAllValues()
    {
        // The order matters: a running count would write old values again, and SetScore and
        // SetTimeOnUpdate don't draw while the flag is set.
        World.Animations.Stop(Node);
        isLevelPassInView = progress.Node.Active = false;
        SetScore(0);
        SetMoveStepCount(0);
        SetTimeOnUpdate(0);
    }

    void StartFillProgressToFinal(int score, float seconds)
    {
        // At least 1, as it is a divisor. With a cost of 2000, a score of 500 fills a quarter of
        // the bar, and anything above 2000 keeps it full.
        var full = Math.Max(1, playCtrl.GetStarScoreCost(GamePlayConst.MAX_STAR_IN_LEVEL));
        Node.TweenValue(scoreInView, score, seconds, value =>
        {
            progress.UpdateProgress(Math.Min(1, value / full));
            DrawScore((int)value);
        });
        // Uses the same duration as the score, so the time reaches zero just as the score reaches
        // its total.
        Node.TweenValue(levelDurationInView, 0, seconds, UpdateTimeDisplay);
    }

    void DrawScore(int score)
    {
        if (score == scoreInView) return;
        scoreInView = score;
        ScoreValueText.Value = $"{score}";
    }

    void UpdateTimeDisplay(float seconds)
    {
        // Fractions are cut off: 12.0 to 12.9 all show 12, and the text is written once for them.
        if ((int)seconds == secondsInView) return;
        secondsInView = (int)seconds;
        timeValueText.Value = ToolDateTime.GetTimeCountDownString(TimeSpan.FromSeconds(secondsInView));
    }
}
