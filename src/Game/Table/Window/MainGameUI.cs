using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>The window of the card table, for main levels.</summary>
public sealed class MainGameUI : BaseGameUI
{
    MainGameUIData? mainGameUIData;

    public static MainGameUI Build(Node parent) => Build<MainGameUI>(parent);

    public override void InitExternalData(object? data)
    {
        AABGMusicMgr.Instance.SetTempSoundCoefficient();
        base.InitExternalData(data);
        mainGameUIData = data as MainGameUIData;
        if (mainGameUIData is { MainLevelPlayCtrl: { } playCtrl }) Init(playCtrl, mainGameUIData.levelID);
        else Debugger.LogDError("error in MainGameUI InitExternalData");
        KvUIMgr.Instance?.ScaleCommonBg(true);
    }

    public override void AfterClose()
    {
        base.AfterClose();
        KvUIMgr.Instance?.ScaleCommonBg(false);
    }

    public override void ShowLevelComplete(BaseCompleteData completeData)
    {
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_pass);
        if (completeData is MainCompleteUIData main) mainGameUIData?.ShowMainCompleteUI?.Invoke(main);
        else Debugger.LogDError("error in MainGameUI ShowLevelComplete");
    }
}
