using Coralby.Game.Config;
using Coralby.Game.Debug;
using Coralby.Game.Framework;
using Coralby.Game.Home;

namespace Coralby.Game.Screens;

// Opens the navigation bar: the five tabs at the bottom of the screen.
partial class GameViewController
{
    public NavigationUI? GetNavigationUI() => KvUIMgr.Instance?.GetTargetUICtrl(GameViewConfigEnum.NavigationUI) as NavigationUI;

    /// <summary>Opens the home screen. Decorations that were won but not shown yet appear now.</summary>
    public void ClickShowHomeUI()
    {
        GameMain.Event.Broadcast(MessageEventName.FISH_DECO_APPEAR);
        var sea = GetGameCtrl().AquariumController;
        sea.CleanCachedDecos(sea.CurrentAquariumID, -1);
        ShowHomeUI();
    }

    void ShowNavigationUI()
    {
        var root = GetGameCtrl();
        var data = new NavigationUIData
        {
            OnHomeClicked = ClickShowHomeUI,
            OnStartMainLevelClick = () =>
            {
                if (Home is not { IgnoresPlayButton: true }) StartMainGameFromHome();
            },
            GetPlayButtonText = () => BackDoorCtrl.Instance.GetIsShowLevelSeedInfo()
            ? FormattableString.Invariant($"Level {root.AllFinishedLevelCount}") : "", ShowCommonTip = ShowCommonTip,
            PaintPageAhead = static (page, content) => KvUIMgr.Instance?.PaintPicturesAhead(page, content),
            CheckOneOffEventTrigger = root.OneOffEventCtrl.CheckEventTriggered,
            MarkOneOffEventDone = eventType => root.OneOffEventCtrl.TriggerEvent(eventType, true),
        };
        // Each feature fills in what its tab opens and shows, in a file of its own.
        FillAquariumTab(data);
        FillFishShopTab(data);
        FillCalendarTab(data);
        FillOceanTourTab(data);
        showUIController.Show(GameViewConfigEnum.NavigationUI, data);
    }
}
