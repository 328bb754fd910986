/*
 * Lays out the arrows and the dots or number in Show, then marks the open page in SetIndex. An
 * arrow calls TurnPages, which goes through SetIndex with the callback, so the owner can refuse
 * before the dots and number are redrawn. Page indexes start at 0.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;

namespace Coralby.Game.Screens;

/// <summary>A page indicator with dots or a page number, between two arrows that turn the pages.</summary>
public sealed partial class PageButtonController : Component
{
    const float pointSize = 40, buttonSize = 62, numberWidth = 148;

    /// <summary>Called with the page that the player turns to. Returns whether it may be shown.</summary>
    public delegate bool ClickCallback(int pageIndex);

    /// <summary>
    /// Dots are kept for reuse: Show adds missing ones and hides those it doesn't need.
    /// </summary>
    readonly List<PagePointController> allPoint = [];
    ClickCallback? clickCallback;
    bool showLabel;

    public Button lButton { get; set; } = null!;
    public Button rButton { get; set; } = null!;
    public Text numberLabel { get; set; } = null!;

    /// <summary>Builds one dot.</summary>
    public Func<Node, PagePointController> pointTemplate { get; set; } = PagePointController.Build;

    public int currentIndex { get; private set; }
    public int allPointNumber { get; private set; }

    /// <summary>Shows a dot for each page, with the open one highlighted.</summary>
    public void InitUsePoint(int pageCount, int index, ClickCallback? callback) => Show(pageCount, index, callback, withNumber: false);

    public void SetIndex(int index, bool withCallback)
    {
        // Without pages the upper bound would be -1, and Clamp throws if it lies below the lower
        // one, so it is raised to 0.
        currentIndex = Math.Clamp(index, 0, Math.Max(0, allPointNumber - 1));
        var isFirst = currentIndex == 0;
        lButton.Enabled = !isFirst;
        rButton.Enabled = isFirst || currentIndex < allPointNumber - 1;
        if (withCallback && clickCallback?.Invoke(currentIndex) != true) return;
        for (var i = 0; i < allPoint.Count; i++) allPoint[i].SetChooseState(i == currentIndex);
        numberLabel.Node.Active = showLabel;
        // Players count pages from 1, so index 0 of 5 pages is shown as page 1.
        if (showLabel) numberLabel.SetText("Pages_Numbers", currentIndex + 1, allPointNumber);
    }

    void Show(int pageCount, int index, ClickCallback? callback, bool withNumber)
    {
        allPointNumber = pageCount;
        clickCallback = callback;
        showLabel = withNumber;
        lButton.OnClick(() => TurnPages(-1));
        rButton.OnClick(() => TurnPages(1));
        // Three pages take 2 * 62 + 3 * 40 = 244 with dots, or 124 + 148 = 272 with a number.
        var width = 2 * buttonSize + (showLabel ? numberWidth : pointSize * pageCount);
        Node.Width = width;
        // Puts each arrow half its size inside the edge: at -91 and 91 for a width of 244.
        lButton.Node.X = (buttonSize - width) / 2;
        rButton.Node.X = (width - buttonSize) / 2;
        var points = showLabel ? 0 : pageCount;
        while (allPoint.Count < points) allPoint.Add(World.Build(() => pointTemplate(Node)));
        for (var i = 0; i < allPoint.Count; i++)
        {
            allPoint[i].Node.Active = i < points;
            // Dots start right after the left arrow, each centred in its 40 units: at -40, 0 and
            // 40 for three pages.
            allPoint[i].Node.X = -width / 2 + buttonSize + pointSize * (i + 0.5f);
        }
        // Shows the first state without asking the callback, since the player hasn't turned a
        // page.
        SetIndex(index, false);
    }

    void TurnPages(int pageDelta)
    {
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_click);
        SetIndex(currentIndex + pageDelta, true);
    }
}

/// <summary>One dot of a page indicator.</summary>
public sealed class PagePointController : Component
{
    const float UnchosenAlpha = 0.2f;

    public Visual? point { get; set; }

    public static PagePointController Build(Node parent)
    {
        var node = parent.Add("Point").Place(0, 0, 18, 18);
        var dot = node.Attach<PagePointController>();
        var look = node.Attach<SolidRectangle>();
        // Half of the side length of 18, which makes the square a circle.
        look.Radius = 9;
        look.TakesTouch = false;
        dot.point = look;
        return dot;
    }

    public void SetChooseState(bool isChosen)
    {
        if (point != null) point.Alpha = isChosen ? 1 : UnchosenAlpha;
    }
}
