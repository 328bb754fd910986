using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;

namespace Coralby.Game.Screens;

/// <summary>Pages with a dot for each, turned by dragging or with two arrows. Page numbers are 1-based; cells are reused.</summary>
public sealed partial class CircleScrollViewPage : Component
{
    const float ArrowAnimationTime = 0.3f, DotSpacing = 34;

    readonly List<PagePointController> m_NavigationList = [];
    Action<Component, int> m_FuncCallBackFunc = static (_, _) => { };
    Action<int>? m_FuncOnClickCallBack;
    double backBlockedUntil, forwardBlockedUntil;

    /// <summary>Builds the cell of a page.</summary>
    public required Func<Node, Component> m_CellStageObject { get; init; }

    public Button? m_FirstArrowBtn { get; init; }
    public Button? m_EndArrowBtn { get; init; }

    /// <summary>Parent of the page dots; null if there are none.</summary>
    public Node? m_ObjNavigation { get; init; }

    public PageView Pages => field ??= Node.GetOrAttach<PageView>();

    /// <summary>Sets the callback that fills a page's cell, and one that runs when a page is shown. <see cref="ShowList"/> shows page 1.</summary>
    public void Init(Action<Component, int> fillCell, Action<int>? onChanged = null)
    {
        (m_FuncCallBackFunc, m_FuncOnClickCallBack) = (fillCell, onChanged);
        m_FirstArrowBtn?.OnClick(OnFirstArrowClicked);
        m_EndArrowBtn?.OnClick(OnEndArrowClicked);
    }

    public void ShowList(int count)
    {
        ShowPageDots(count > 1 ? count : 0);
        Pages.Show(count, page =>
        {
            var cell = Pages.List.TakeReusableRow(m_CellStageObject);
            cell.Node.Size = Node.Size;
            m_FuncCallBackFunc(cell, page);
            return cell;
        }, OnPageShown);
        SetArrowState(withAnimation: false);
    }

    /// <summary>Sets whether dragging turns pages. The arrows always do.</summary>
    public void SetCanScroll(bool canScroll) => Pages.List.View.IsOn = canScroll;

    /// <summary>Scrolls smoothly to a page.</summary>
    public void SetToPageById(int page) => Pages.GoTo(page);

    void OnFirstArrowClicked() => TurnPages(-1, ref backBlockedUntil);

    void OnEndArrowClicked() => TurnPages(1, ref forwardBlockedUntil);

    /// <summary>Turns to another page. Quick taps on the same arrow count as one.</summary>
    void TurnPages(int pageDelta, ref double next)
    {
        if (World.RealTime < next) return;
        next = World.RealTime + ArrowAnimationTime;
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_click);
        SetToPageById(Pages.PageNumber + pageDelta);
    }

    void OnPageShown(int page)
    {
        for (var i = 0; i < m_NavigationList.Count; i++) m_NavigationList[i].SetChooseState(i == page - 1);
        SetArrowState(withAnimation: true);
        m_FuncOnClickCallBack?.Invoke(page);
    }

    void ShowPageDots(int count)
    {
        if (m_ObjNavigation == null) return;
        while (m_NavigationList.Count < count) m_NavigationList.Add(World.Build(() => PagePointController.Build(m_ObjNavigation)));
        for (var i = 0; i < m_NavigationList.Count; i++)
        {
            m_NavigationList[i].Node.Active = i < count;
            m_NavigationList[i].Node.X = (i - (count - 1) / 2f) * DotSpacing;
        }
    }

    void SetArrowState(bool withAnimation)
    {
        ArrowShowHideAnim(m_FirstArrowBtn, Pages.PageNumber > 1, withAnimation);
        ArrowShowHideAnim(m_EndArrowBtn, Pages.PageNumber < Pages.Count, withAnimation);
    }

    static void ArrowShowHideAnim(Button? arrow, bool isShown, bool withAnimation)
    {
        if (arrow == null || arrow.Enabled == isShown && arrow.Node.Scale.X == (isShown ? 1 : 0)) return;
        arrow.Enabled = isShown;
        arrow.World.Animations.Stop(arrow.Node);
        if (withAnimation) arrow.Node.ScaleTo(isShown ? 1 : 0, ArrowAnimationTime).Ease(Ease.Linear);
        else arrow.Node.Scale = new Vector2(isShown ? 1 : 0);
    }
}
