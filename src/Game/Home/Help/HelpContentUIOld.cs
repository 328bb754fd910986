/*
 * Shows the rules in a scroller and a row of page buttons that follow each other. InitExternalData
 * links them: a tapped button turns to its page, and a turned page moves the buttons and restarts
 * the animations. Only the picture of the open page moves, and a drag holds them all. The
 * animation itself is in the part of HelpContentItem below.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>An alternative layout of the rules, which can open at any page. The picture of the open page is animated.</summary>
public sealed class HelpContentUIOld : UIWindowBase<HelpContentUIData>
{
    const float Width = 626, Height = 600, TurnTime = .2f;

    CircleScrollViewPage pageList = null!;
    PageButtonController pageButtons = null!;

    public static HelpContentUIOld Build(Node parent) => UiKit.BuildPopup<HelpContentUIOld>(parent, 680, 850, "HowToPlay_Title", static (ui, body) =>
    {
        var pages = body.Pages(Width, Height);
        pages.Node.Place((.5f, 1), (0, -18), (Width, Height), (.5f, 1));
        pages.List.View.DragBegan += () => ui.SetPagesPaused(true);
        pages.List.View.DragEnded += () => ui.SetPagesPaused(false);
        ui.pageList = pages.Node.Attach(new CircleScrollViewPage { m_CellStageObject = HelpContentItem.Build });
        ui.pageButtons = body.Bottom(126).PageDots();
    });

    protected override void InitExternalData(HelpContentUIData data)
    {
        this.GetHeader().titleLabel!.SetText(data.Title);
        pageButtons.InitUsePoint(data.ContentCount, data.ShowIndex, page =>
        {
            // Buttons count from 0 and pages from 1: the button with index 2 leads to page 3.
            pageList.SetToPageById(page + 1);
            return true;
        });
        pageList.Init((cell, number) =>
        {
            var page = (HelpContentItem)cell;
            page.UpdateContent(data.infoType, number);
            page.PlayAnim(number == pageList.Pages.PageNumber, TurnTime);
        }, number =>
        {
            pageButtons.SetIndex(number - 1, false);
            foreach (var page in pageList.Node.FindAll<HelpContentItem>()) page.PlayAnim(page.PageNumber == number, TurnTime);
        });
        pageList.ShowList(data.ContentCount);
        // ShowIndex is already limited to the topic's pages: a PageIndex of 9 with six pages
        // becomes 5 and opens page 6.
        pageList.Pages.GoTo(data.ShowIndex + 1, isInstant: true);
    }

    void SetPagesPaused(bool pause)
    {
        // When the drag ends, only the current page runs on; the others stay held.
        foreach (var page in pageList.Node.FindAll<HelpContentItem>()) page.PauseAnim(pause || page.PageNumber != pageList.Pages.PageNumber);
    }
}

partial class HelpContentItem
{
    /// <summary>
    /// The scale returns to 1 at second 3, where it began, so the loop repeats without a jump.
    /// </summary>
    static readonly AnimationClip breatheClip = new AnimationClip("Live", 3).Loop().Scale((0, 1), (1.5f, 1.04f, Ease.InOutSine),
        (3, 1, Ease.InOutSine));

    /// <summary>
    /// The start that is still waiting. A new call of PlayAnim stops it, so that an outdated choice
    /// can't take effect after a quick turn.
    /// </summary>
    Routine? animationRoutine;

    /// <summary>Plays the picture's animation after a delay in seconds, or holds it at its beginning.</summary>
    public void PlayAnim(bool play, float delay)
    {
        animationRoutine?.Stop();
        animationRoutine = RunAfter(delay, () =>
        {
            var motion = contentImage.Node.Animator;
            // A cell can be updated many times, but its animator needs the clip only once.
            if (!motion.Has(breatheClip.Name)) motion.Add(breatheClip);
            motion.Play(breatheClip.Name);
            // Must follow Play: a page that isn't open is started too, then held at the clip's
            // beginning instead of in the middle of a breath.
            PauseAnim(!play);
        });
    }

    public void PauseAnim(bool pause) => contentImage.Node.Animator.Speed = pause ? 0 : 1;
}
