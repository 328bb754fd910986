using Coralby.Engine;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

/// <summary>Keeps the player company while something is on its way, most often a video.</summary>
public sealed partial class WaitDialogUI : UIWindowBase
{
    const float CHECK_INTERVAL = 2, EXISTENCE_TOTAL_TIME = 30, AfterVideo = 1;

    WaitDialogUIData? uiData;
    bool isPlaying, hasReported;
    HiRewardVideoStatus result;

    bool IsForVideo => uiData is { WaitUIType: WaitUIType.PlayRV };

    public override void InitExternalData(object? data)
    {
        base.InitExternalData(data);
        uiData = data as WaitDialogUIData;
        (isPlaying, hasReported, result) = (false, false, HiRewardVideoStatus.UserClose);
        this.Head().InitInfo(CloseView);
        Show(uiData?.Content ?? "", IsForVideo && uiData!.IsHasCloseBtn);
    }

    public override void BeforeOpen()
    {
        base.BeforeOpen();
        if (uiData == null) CloseView();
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
        // Whoever asked for the video must hear of its end, whatever closes the window.
        if (IsForVideo && !isPlaying) Report();
    }

    protected override void DoAndroidBack()
    {
        if (IsForVideo && !isPlaying && !CurrentButtonLockState) CloseView();
    }

    IEnumerator<Wait> WaitForVideo()
    {
        for (var waited = 0f; waited < EXISTENCE_TOTAL_TIME; waited += CHECK_INTERVAL)
        {
            yield return Wait.RealSeconds(CHECK_INTERVAL);
            if (uiData!.CanPlayRV?.Invoke() != true) continue;
            Play(uiData);
            yield break;
        }
        result = HiRewardVideoStatus.OutTime;
        Report();
        uiData!.OutTimeAcation?.Invoke();
        CloseView();
    }

    void Play(WaitDialogUIData data)
    {
        isPlaying = true;
        LockAllButton();
        Hide();
        if (data.PlayRVAction == null) End(RewardVideoStatus.NotReady);
        else data.PlayRVAction(End, data.ViewType);
    }

    void End(RewardVideoStatus status)
    {
        // A video that was watched tells afterwards that it closes.
        if (!isPlaying) return;
        isPlaying = false;
        result = status switch
        {
            RewardVideoStatus.Successful => HiRewardVideoStatus.Successed,
            RewardVideoStatus.NotReady => HiRewardVideoStatus.NotReady,
            RewardVideoStatus.Cancel or RewardVideoStatus.Close => HiRewardVideoStatus.UserClose,
            _ => HiRewardVideoStatus.Failed,
        };
        if (result == HiRewardVideoStatus.Successed && IsActive)
        {
            Show(uiData!.AfterContent, withClose: false);
            After(AfterVideo, Finish);
        }
        else Finish();
    }

    void Finish()
    {
        Report();
        if (IsActive) CloseView();
    }

    void Report()
    {
        if (hasReported) return;
        hasReported = true;
        uiData!.RvCallBack?.Invoke(result);
    }
}
