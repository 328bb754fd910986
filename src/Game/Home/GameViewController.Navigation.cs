using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Debug;
using Coralby.Game.Framework;
using Coralby.Game.Home;

namespace Coralby.Game.Screens;

// The bar at the foot of the home screen.
partial class GameViewController
{
    /// <summary>How long the home screen rests before each page is painted.</summary>
    const float UntilPainting = 1;

    Routine? painting;

    public NavigationUI? GetNavigationUI() => KvUIMgr.Instance?.GetTargetUICtrl(GameViewConfigEnum.NavigationUI) as NavigationUI;

    /// <summary>The home tab. Decorations that were won but not shown yet appear now.</summary>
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
            OnStartMainLevelClick = StartMainGameFromHome,
            GetStartText = () => BackDoorCtrl.Instance.GetIsShowLevelSeedInfo() ? FormattableString.Invariant($"Level {root.AllFinishedLevelCount}") : "",
            ShowCommonTip = ShowCommonTip,
            CheckOneOffEventTrigger = root.OneOffEventCtrl.CheckEventTriggered,
            SetOneOffEventTrigger = mark => root.OneOffEventCtrl.TriggerEvent(mark, true),
        };
        FillTabs(data);
        showUIController.Show(GameViewConfigEnum.NavigationUI, data);
    }

    /// <summary>Once, while the home screen rests: the first tap on a tab shows a whole page at once.</summary>
    void PaintPages()
    {
        if (World.Renderer.PaintsAhead) painting ??= Run(PaintOneByOne());

        IEnumerator<Wait> PaintOneByOne()
        {
            var data = new NavigationUIData();
            FillTabs(data);
            foreach (var getPage in data.Pages)
            {
                do yield return Wait.Seconds(UntilPainting);
                while (Home is not { IsTop: true, IsOneByOneProcessed: true } || World.Input.IsLocked);
                if (getPage() is var (page, content)) KvUIMgr.Instance!.PaintAhead(page, content);
            }
        }
    }

    void FillTabs(NavigationUIData data)
    {
        FillAquariumTab(data);
        FillFishShopTab(data);
        FillCalendarTab(data);
        FillOceanTourTab(data);
    }

    // Each feature fills in what its tab opens and shows.
    partial void FillAquariumTab(NavigationUIData data);
    partial void FillFishShopTab(NavigationUIData data);
    partial void FillCalendarTab(NavigationUIData data);
    partial void FillOceanTourTab(NavigationUIData data);
}
