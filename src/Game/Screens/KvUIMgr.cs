using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;

namespace Coralby.Game.Screens;

/// <summary>
/// Opens and closes all windows by their view id. What opens decides what closes, what is covered and what waits;
/// whatever goes wrong on the way, the top window can be used in the end.
/// </summary>
public sealed partial class KvUIMgr : Component
{
    Canvas confirmCanvas = null!, flyItemCanvas = null!;
    MaskUICtrl maskUICtrl = null!;

    UIWindowBase? windowView, lastWindowView;
    readonly List<UIWindowBase> firstPopupViews = [], navigationViews = [], secondStandStillViews = [], secondPopupViews = [], confirmTipViews = [];

    // From the topmost layer down. The window on top is looked for in the popups, which are all but the navigation bar.
    List<UIWindowBase>[] popups = null!, lists = null!;

    /// <summary>The manager, once <see cref="Init"/> has run.</summary>
    public static KvUIMgr? Instance => World.HasCurrent && World.Current.KnownService<KvUIMgr>() is { IsEnabled: true } manager ? manager : null;

    /// <summary>The window that was opened last, and the one before it.</summary>
    public GameViewConfigEnum currentViewID { get; private set; }
    public GameViewConfigEnum lastViewID { get; private set; }

    /// <summary>Where icons fly.</summary>
    public Node FlyItemLayer => flyItemCanvas.Node;

    public Node GuideRootPoint { get; private set; } = null!;
    public Node CommonTipRootPoint { get; private set; } = null!;

    /// <summary>How high an advertisement at the foot of the screen is. Windows that show it make room for it.</summary>
    public float BannerHeight
    {
        get;
        set
        {
            field = value;
            RefreshBannerState();
        }
    }

    /// <summary>Makes the manager, once.</summary>
    public static void Init()
    {
        if (Instance != null) return;
        World.Current.Pool.Take(KvUIMgrConfig.MANAGER_TEMPLATE, taken =>
        {
            if (taken.Failed) return;
            taken.Node.MoveTo(World.Current.Root, Keep.Nothing);
            taken.Node.Fill().Name = "_" + KvUIMgrConfig.MANAGER_TEMPLATE;
            taken.Node.Persistent = true;
        });
    }

    /// <summary>The open window of an id.</summary>
    public UIWindowBase? GetTargetUICtrl(GameViewConfigEnum viewId)
    {
        foreach (var list in lists)
            if (list.Find(window => window.GetViewId() == viewId && window.IsActive) is { } found) return found;
        return windowView is { IsActive: true } && windowView.GetViewId() == viewId ? windowView : null;
    }

    /// <summary>The open window above all others, but for one. The navigation bar never counts.</summary>
    public UIWindowBase? GetTopShowView(UIWindowBase? except = null)
    {
        foreach (var list in popups)
            if (list.FindLast(window => window != except && window.IsActive) is { } found) return found;
        if (windowView is { IsActive: true } && windowView != except) return windowView;
        return lastWindowView is { IsActive: true } && lastWindowView != except ? lastWindowView : null;
    }

    /// <summary>All popups from the topmost down, then the screen beneath them.</summary>
    public IEnumerable<UIWindowBase> GetAllView()
    {
        foreach (var list in lists)
            for (var i = list.Count - 1; i >= 0; i--) yield return list[i];
        if (windowView is { IsActive: true }) yield return windowView;
    }

    protected override void Created()
    {
        popups = [confirmTipViews, secondPopupViews, secondStandStillViews, firstPopupViews];
        lists = [confirmTipViews, secondPopupViews, secondStandStillViews, navigationViews, firstPopupViews];
        World.SetService(this);
        Input.WindowOf = static node => node.Above<UIWindowBase>();
        maskUICtrl.Init();
        GameEffectMgr.Instance.SetDefaultEffectLayer(FlyItemLayer);
        ApplicationMgr.Instance.AndroidBackListener += AndroidBackEvent;
    }

    List<UIWindowBase>? ListOf(ViewType type) => type switch
    {
        ViewType.FirstPopupView => firstPopupViews,
        ViewType.NavigationView => navigationViews,
        ViewType.SecondStandStillView => secondStandStillViews,
        ViewType.SecondPopupView => secondPopupViews,
        ViewType.Confirm => confirmTipViews,
        _ => null,
    };

    static ViewType TypeOf(UIWindowBase window) => window.KvUiMgrData!.ViewType;

    static void RefreshUIData(UIWindowBase? window)
    {
        if (window != null) GameMain.Event.Broadcast(MessageEventName.UI_VIEW_REFRESH, window.KvUiMgrData);
    }
}
