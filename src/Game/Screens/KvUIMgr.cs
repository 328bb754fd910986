using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;

namespace Coralby.Game.Screens;

/// <summary>
/// Opens and closes all windows by their view id. The layer of a new window decides which others close, are covered or wait. Even after an error,
/// the top window stays usable.
/// </summary>
public sealed partial class KvUIMgr : Component
{
    Canvas confirmCanvas = null!, flyItemCanvas = null!;
    MaskUICtrl maskUICtrl = null!;

    UIWindowBase? windowView, lastWindowView;
    readonly List<UIWindowBase> firstPopupViews = [], navigationViews = [], secondStandStillViews = [], secondPopupViews = [], confirmTipViews = [];

    // From the topmost layer down. popupLists leaves out the navigation bar, which never counts as the top window.
    List<UIWindowBase>[] popupLists = null!, windowLists = null!;

    /// <summary>The window manager. Null before <see cref="Init"/> has run.</summary>
    public static KvUIMgr? Instance => World.HasCurrent && World.Current.FindService<KvUIMgr>() is { IsEnabled: true } manager ? manager : null;

    /// <summary>The window that was opened last, and the one before it.</summary>
    public GameViewConfigEnum currentViewID { get; private set; }
    public GameViewConfigEnum lastViewID { get; private set; }

    /// <summary>The layer for flying icons.</summary>
    public Node FlyItemLayer => flyItemCanvas.Node;

    public Node GuideRootPoint { get; private set; } = null!;
    public Node CommonTipRootPoint { get; private set; } = null!;

    /// <summary>Height of the advertisement at the bottom of the screen. Windows that show it make room for it.</summary>
    public float BannerHeight
    {
        get;
        set
        {
            field = value;
            RefreshBannerState();
        }
    }

    /// <summary>Creates the manager. Further calls do nothing.</summary>
    public static void Init()
    {
        if (Instance != null) return;
        World.Current.Pool.Take(KvUIMgrConfig.WindowManagerTemplateName, taken =>
        {
            if (taken.Failed) return;
            taken.Node.SetParent(World.Current.Root, PlacementToKeep.None);
            taken.Node.Fill().Name = "_" + KvUIMgrConfig.WindowManagerTemplateName;
            taken.Node.SurvivesSceneChange = true;
        });
    }

    /// <summary>Returns the open window with this id; null if there is none.</summary>
    public UIWindowBase? GetTargetUICtrl(GameViewConfigEnum viewId)
    {
        foreach (var list in windowLists)
            if (list.Find(window => window.GetViewId() == viewId && window.IsActive) is { } found) return found;
        return windowView is { IsActive: true } && windowView.GetViewId() == viewId ? windowView : null;
    }

    /// <summary>Returns the topmost open window except the given one; null if there is none. The navigation bar never counts.</summary>
    public UIWindowBase? GetTopShowView(UIWindowBase? except = null)
    {
        foreach (var list in popupLists)
            if (list.FindLast(window => window != except && window.IsActive) is { } found) return found;
        if (windowView is { IsActive: true } && windowView != except) return windowView;
        return lastWindowView is { IsActive: true } && lastWindowView != except ? lastWindowView : null;
    }

    /// <summary>Returns all popups from the topmost down, then the screen below them.</summary>
    public IEnumerable<UIWindowBase> GetAllView()
    {
        foreach (var list in windowLists)
            for (var i = list.Count - 1; i >= 0; i--) yield return list[i];
        if (windowView is { IsActive: true }) yield return windowView;
    }

    protected override void Created()
    {
        popupLists = [confirmTipViews, secondPopupViews, secondStandStillViews, firstPopupViews];
        windowLists = [confirmTipViews, secondPopupViews, secondStandStillViews, navigationViews, firstPopupViews];
        World.SetService(this);
        Input.FindGameWindow = static node => node.FindInParents<UIWindowBase>();
        maskUICtrl.Init();
        GameEffectMgr.Instance.SetDefaultEffectLayer(FlyItemLayer);
        ApplicationMgr.Instance.AndroidBackListener += AndroidBackEvent;
    }

    List<UIWindowBase>? GetWindows(ViewType type) => type switch
    {
        ViewType.FirstPopupView => firstPopupViews,
        ViewType.NavigationView => navigationViews,
        ViewType.SecondStandStillView => secondStandStillViews,
        ViewType.SecondPopupView => secondPopupViews,
        ViewType.Confirm => confirmTipViews,
        _ => null,
    };

    static ViewType GetViewType(UIWindowBase window) => window.KvUiMgrData!.ViewType;

    /// <summary>Lets the navigation bar and open pages show what has changed. Does nothing without a window.</summary>
    internal static void RefreshUIData(UIWindowBase? window)
    {
        if (window != null) GameMain.Event.Broadcast(MessageEventName.UI_VIEW_REFRESH, window.KvUiMgrData);
    }
}
