using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Services;

namespace Coralby.Game.Table;

/// <summary>The summary of a won deal: results, records, rewards, a video that multiplies the coins, and a button to the home screen.</summary>
public sealed partial class LevelSummaryUI : UIWindowBase<BaseCompleteData>
{
    const float GoHomeDelay = .2f, GoHomeDelayAfterVideo = .5f;

    /// <summary>Whether the buttons must stay locked, even if the window manager unlocks the window because it has opened or come back.</summary>
    bool areButtonsLocked;

    bool isPlayerLeaving;

    /// <summary>1 once <see cref="GoHome"/> was called since the summary opened, otherwise 0.</summary>
    public int ClickNextNumber { get; private set; }

    public BaseCompleteData baseCompleteUIData => Data;

    LevelSummaryRecordType BestRecordType => levelSummaryRewardLayer.GetRecordType(LevelSummaryRecordParamType.All);

    bool IsMultiplierRowShown => Data.NeedShowRvBtn && FeatureConfigMgr.GetValueByKey<bool>(FeatureConfigEnum.LevelSummaryRoll_Enable);

    protected override void InitExternalData(BaseCompleteData data)
    {
        (ClickNextNumber, isPlayerLeaving) = (0, false);
        levelSummaryRewardLayer.Show(data);
        panel.Height = Height + levelSummaryRewardLayer.ExtraPanelHeight;
        levelSummaryRollLayer.Node.Active = IsMultiplierRowShown;
        levelSummaryBottomButtonLayer.Node.Active = !IsMultiplierRowShown;
        levelSummaryRollLayer.Init(this);
        levelSummaryBottomButtonLayer.Init(this);
        SetButtonsLocked(true);
        RunAfter(Input.LockOfResults, () =>
        {
            SetButtonsLocked(false);
            if (IsMultiplierRowShown) levelSummaryRollLayer.StartMultiplierPointer();
        });
    }

    public override void BeforeOpen()
    {
        base.BeforeOpen();
        Run(Appear());
    }

    public override void UnLockAllButton()
    {
        if (!areButtonsLocked) base.UnLockAllButton();
    }

    public override void OnCover()
    {
        base.OnCover();
        ScoreItemInGame.sInstance?.Pause(true);
    }

    public override void OnReveal()
    {
        base.OnReveal();
        ScoreItemInGame.sInstance?.Pause(false);
    }

    protected override void DoAndroidBack()
    {
        if (CurrentButtonLockState || isPlayerLeaving) return;
        BeginLeaving();
        Data.AndroidBackAction?.Invoke(Data);
    }

    /// <summary>Returns to the home screen after a short delay. Further calls do nothing.</summary>
    internal void GoHome()
    {
        if (isPlayerLeaving) return;
        BeginLeaving();
        ClickNextNumber++;
        RunAfter(IsMultiplierRowShown && Data.watchRv ? GoHomeDelayAfterVideo : GoHomeDelay, () => Data.OnClickBackHome?.Invoke(Data));
    }

    /// <summary>Plays the video that multiplies the coins. After watching it, the player returns home; otherwise, they can choose again.</summary>
    internal void PlayVideo(Action? onFailed)
    {
        if (isPlayerLeaving || Data.OnClickRewardVideo is not { } play) return;
        SetButtonsLocked(true);
        play(Data, status =>
        {
            // After a watched video, the callback runs twice: first for the reward, later when the video closes.
            if (Data.watchRv) return;
            if (status == RewardVideoStatus.Successful)
            {
                Data.watchRv = true;
                GoHome();
                return;
            }
            SetButtonsLocked(false);
            onFailed?.Invoke();
        });
    }

    void BeginLeaving()
    {
        isPlayerLeaving = true;
        SetButtonsLocked(true);
        levelSummaryRollLayer.Pause();
    }

    IEnumerator<Wait> Appear()
    {
        animator.Play("Hide");
        sea.Alpha = 0;
        sea.FadeTo(1, 2 * DealSummaryTimeline.SeaFadeInTime).Ease(Ease.OutSine);
        yield return Wait.Seconds(DealSummaryTimeline.SeaFadeInTime);
        // A new record is celebrated before anything else, and then flies to its place among the results.
        var isRecord = BestRecordType != LevelSummaryRecordType.None;
        if (isRecord) yield return Wait.For(levelSummaryRewardLayer.Celebrate(newRecord));
        confetti.ShowEffect("fx_lihua_fx", 3);
        for (var i = 1; i <= DealSummaryTimeline.StarCount; i++)
        {
            var burst = starBursts[i - 1];
            RunAfter(DealSummaryTimeline.GetStarLandingTime(i), () => burst.ShowEffect("Effect_summary_star", 2));
        }
        var opening = animator.Play("Open");
        if (isRecord)
        {
            yield return Wait.For(levelSummaryRewardLayer.MoveRecordToRow(newRecord));
            GameMain.Event.Broadcast(MessageEventName.ANI_EVENT_LEVEL_SUMMARY_NEW_RECORD);
            SoundConfigManager.PlayAudio(SoundConfigEnum.au_DailyChallenge_MedalGot);
        }
        yield return Wait.For(opening);
        if (!IsMultiplierRowShown) levelSummaryBottomButtonLayer.Appear(Data);
    }

    void SetButtonsLocked(bool areLocked)
    {
        areButtonsLocked = areLocked;
        if (areLocked) LockAllButton();
        else UnLockAllButton();
    }
}
