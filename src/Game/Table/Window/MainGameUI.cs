/*
 * Adapts the common table window to two kinds of deal, main levels and daily challenges, told
 * apart by the type of the data passed in. InitExternalData starts the matching deal, BeforeOpen
 * brings in the background, and ShowLevelComplete hands the result to a callback in the window's
 * data. The common background is scaled on opening and restored in AfterClose, so the two must
 * stay paired.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Events;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Services;

namespace Coralby.Game.Table;

/// <summary>The window of the card table, for main levels and the deals of the weekly challenge.</summary>
public sealed class MainGameUI : BaseGameUI
{
    /// <summary>Seconds in which the window closes. Only then the next screen opens. By then, the cards have already faded out.</summary>
    internal const float CloseTime = .06f;

    static readonly AnimationClip closeClip = new AnimationClip("Close", CloseTime).Alpha((0, 1), (CloseTime, 0));

    public static MainGameUI Build(Node parent)
    {
        var window = Build<MainGameUI>(parent);
        // The closing clip fades the window through this group's alpha.
        window.Node.Attach<AlphaGroup>();
        window.Node.Attach<OffscreenLayer>();
        UIWindowBaseAnimation.Add(window.Node, closeClip);
        return window;
    }

    public override void InitExternalData(object? data)
    {
        AABGMusicMgr.Instance.SetTempSoundCoefficient();
        base.InitExternalData(data);
        // Main data without a play controller doesn't match and ends in the error log, with no
        // deal started.
        if (data is MainGameUIData { MainLevelPlayCtrl: { } playCtrl } own) Init(playCtrl, own.levelID);
        else if (data is DailyChallengeGameUIData day) Init(day.DailyChallengeCtrl, day.levelID);
        else Debugger.LogDError($"The table can't be opened with {data ?? "no data"}.");
        KvUIMgr.Instance?.ScaleCommonBg(true);
    }

    public override void BeforeOpen()
    {
        base.BeforeOpen();
        tableBackground.Appear();
    }

    public override void ExitFromLevel(bool isBackHome)
    {
        base.ExitFromLevel(isBackHome);
        // On the way to anything but home, the background stays as it is instead of fading out to
        // show the tank.
        if (isBackHome) tableBackground.Disappear();
    }

    public override void AfterClose()
    {
        base.AfterClose();
        KvUIMgr.Instance?.ScaleCommonBg(false);
    }

    public override void ShowLevelComplete(BaseCompleteData completeData)
    {
        base.ShowLevelComplete(completeData);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_pass);
        GameLogController.LevelEndOnShowSummary(completeData.playMode, LevelEndType.success);
        // The summary's type selects the callback, and a callback that isn't set opens nothing. A
        // daily summary requires that the window was opened with DailyChallengeGameUIData, or the
        // cast throws.
        if (completeData is MainCompleteUIData main) BaseUIData.ShowMainCompleteUI?.Invoke(main);
        else if (completeData is DailyChallengeCompleteUIData day) ((DailyChallengeGameUIData)BaseUIData).ShowDailyCompleteUI?.Invoke(day);
        else Debugger.LogDError($"There is no summary window for {completeData}.");
    }
}
