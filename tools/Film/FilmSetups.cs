using Coralby.Game.Aquarium;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Table;
using Coralby.Soak;

namespace Coralby.Film;

/// <summary>Plays the game up to the moment that is to be filmed.</summary>
static class FilmSetups
{
    public static readonly IReadOnlyDictionary<string, Action<FrameRecorder>> All = new Dictionary<string, Action<FrameRecorder>>
    {
        ["start"] = static _ => { },
        ["home"] = GoHome,
        ["deal"] = static play =>
        {
            GoHome(play);
            play.Tap("NavigationUI/Play");
        },
        ["fish"] = static play =>
        {
            GoHome(play);
            GameViewController.Instance.OnBuyFishClick(GameCtrl.Instance!.AquariumController.GetFishShopItemData(40004)!);
        },
        ["win"] = static play =>
        {
            GoHome(play);
            Win(play);
        },
        ["summary"] = static play =>
        {
            GoHome(play);
            Win(play);
            play.StepUntil(static () => KvUIMgr.Instance?.GetTopShowView() is LevelSummaryUI { CurrentButtonLockState: false }, timeout: 30);
            play.Step(1);
            play.Tap("LevelSummaryUI/Home");
        },
    };

    /// <summary>Goes to the home screen of an advanced player, after all its news has been shown.</summary>
    static void GoHome(FrameRecorder play)
    {
        Win(play);
        ScreenNavigator.GoToHome(play);
        SampleGame.GiveAdvancedProgress(GameCtrl.Instance!);
        play.Restart();
        ScreenNavigator.GoToHome(play);
        play.Step(1);
    }

    /// <summary>Wins a deal, up to the moment when the last card runs to its pile.</summary>
    static void Win(FrameRecorder play)
    {
        ScreenNavigator.GoToDeal(play);
        play.StepUntil(() => !play.World.Input.IsLocked);
        var deal = GameCtrl.Instance!.GetMainLevelPlayCtrl();
        deal.solitaireParam.debugRapidPass = true;
        play.World.First<BaseGameUI>()!.OnClickAutoCollect();
        play.StepUntil(deal.IsLevelFinished, timeout: 60);
    }
}
