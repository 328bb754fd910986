/*
 * Waits for a video or for the caller, and passes the outcome of a video to RvCallBack. For a
 * video, AfterOpen starts WaitForVideo, which polls CanPlayRV until it can call Play or time runs
 * out. Play hands End to the caller's action, and End leads through Finish to the report. Closing
 * the window before a video starts reports from BeforeClose instead, and hasReportedResult stops a
 * second report.
 */
using Coralby.Engine;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

/// <summary>Shown while the player has to wait for something, most often a video.</summary>
public sealed partial class WaitDialogUI : UIWindowBase<WaitDialogUIData>
{
    /// <summary>
    /// Each check follows a pause, so a wait has up to 15 checks, at 2, 4 and so on up to 30
    /// seconds.
    /// </summary>
    const float CHECK_INTERVAL = 2, EXISTENCE_TOTAL_TIME = 30, DelayAfterVideo = 1;

    bool isVideoPlaying, hasReportedResult;
    HiRewardVideoStatus result;

    bool IsForVideo => Data.WaitUIType == WaitUIType.PlayRV;

    protected override void InitExternalData(WaitDialogUIData data)
    {
        isVideoPlaying = false;
        hasReportedResult = false;
        // BeforeClose reports this value if the window closes before a video has started.
        result = HiRewardVideoStatus.UserClose;
        this.GetHeader().InitInfo(CloseView);
        Show(data.Content, IsForVideo && data.IsHasCloseBtn);
    }

    public override void AfterOpen()
    {
        base.AfterOpen();
        if (IsForVideo) Run(WaitForVideo());
        else LockAllButton();
    }

    public override void BeforeClose()
    {
        base.BeforeClose();
        // The caller must always get a result, whatever closes the window.
        if (IsForVideo && !isVideoPlaying) ReportVideoResult();
    }

    protected override void DoAndroidBack()
    {
        if (IsForVideo && !isVideoPlaying && !CurrentButtonLockState) CloseView();
    }

    IEnumerator<Wait> WaitForVideo()
    {
        for (var waited = 0f; waited < EXISTENCE_TOTAL_TIME; waited += CHECK_INTERVAL)
        {
            yield return Wait.RealSeconds(CHECK_INTERVAL);
            if (Data.CanPlayRV?.Invoke() != true) continue;
            Play(Data);
            yield break;
        }
        result = HiRewardVideoStatus.OutTime;
        ReportVideoResult();
        Data.OutTimeAcation?.Invoke();
        CloseView();
    }

    void Play(WaitDialogUIData data)
    {
        // Set before the action runs, because End ignores calls while this is false, including one
        // made from within the action.
        isVideoPlaying = true;
        LockAllButton();
        Hide();
        if (data.PlayRVAction == null) End(RewardVideoStatus.NotReady);
        else data.PlayRVAction(End, data.ViewType);
    }

    void End(RewardVideoStatus status)
    {
        // A video that was watched reports its closing afterwards, which no longer matters.
        if (!isVideoPlaying) return;
        isVideoPlaying = false;
        result = status switch
        {
            RewardVideoStatus.Successful => HiRewardVideoStatus.Successed,
            RewardVideoStatus.NotReady => HiRewardVideoStatus.NotReady,
            RewardVideoStatus.Cancel or RewardVideoStatus.Close => HiRewardVideoStatus.UserClose,
            _ => HiRewardVideoStatus.Failed,
        };
        if (result == HiRewardVideoStatus.Successed && IsActive)
        {
            Show(Data.AfterContent, withCloseButton: false);
            RunAfter(DelayAfterVideo, Finish);
        }
        else Finish();
    }

    void Finish()
    {
        ReportVideoResult();
        if (IsActive) CloseView();
    }

    void ReportVideoResult()
    {
        if (hasReportedResult) return;
        // Set before the callback, so that a callback that closes the window can't cause a second
        // report.
        hasReportedResult = true;
        Data.RvCallBack?.Invoke(result);
    }
}
