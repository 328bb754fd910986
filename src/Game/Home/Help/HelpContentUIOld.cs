using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Another layout of the rules, which can open at any page. The picture of the open page moves.</summary>
public sealed class HelpContentUIOld : UIWindowBase<HelpContentUIData>
{
    const float Width = 626, Height = 600, TurnTime = .2f;

    CircleScrollViewPage pageList = null!;
    PageButtonController pageButtons = null!;

    public static HelpContentUIOld Build(Node parent) => Kit.Popup<HelpContentUIOld>(parent, 680, 850, "HowToPlay_Title", static (ui, body) =>
    {
        var pages = body.Pages(Width, Height);
        pages.Node.Place((.5f, 1), (0, -18), (Width, Height), (.5f, 1));
        pages.List.View.DragBegan += () => ui.PauseAll(true);
        pages.List.View.DragEnded += () => ui.PauseAll(false);
        ui.pageList = pages.Node.Attach(new CircleScrollViewPage { m_CellStageObject = HelpContentItem.Build });
        ui.pageButtons = body.Bottom(126).PageDots();
    });

    protected override void InitExternalData(HelpContentUIData data)
    {
        this.GetHeader().titleLabel!.SetText(data.Title);
        pageButtons.InitUsePoint(data.ContentCount, data.ShowIndex, page =>
        {
            pageList.SetToPageById(page + 1);
            return true;
        });
        pageList.Init((cell, number) =>
        {
            var page = (HelpContentItem)cell;
            page.UpdateContent(data.infoType, number);
            page.PlayAnim(number == pageList.Pages.Page, TurnTime);
        }, number =>
        {
            pageButtons.SetIndex(number - 1, false);
            foreach (var page in pageList.Node.FindAll<HelpContentItem>()) page.PlayAnim(page.Page == number, TurnTime);
        });
        pageList.ShowList(data.ContentCount);
        pageList.Pages.GoTo(data.ShowIndex + 1, atOnce: true);
    }

    void PauseAll(bool pause)
    {
        foreach (var page in pageList.Node.FindAll<HelpContentItem>()) page.PauseAnim(pause || page.Page != pageList.Pages.Page);
    }
}

partial class HelpContentItem
{
    static readonly Clip breatheClip = new Clip("Live", 3).Loop().Scale((0, 1), (1.5f, 1.04f, Ease.InOutSine), (3, 1, Ease.InOutSine));

    Routine? startRoutine;

    /// <summary>Starts the motion of the picture after some seconds, or holds it at its beginning.</summary>
    public void PlayAnim(bool play, float delay)
    {
        startRoutine?.Stop();
        startRoutine = RunAfter(delay, () =>
        {
            var motion = contentImage.Node.Clips;
            if (!motion.Has(breatheClip.Name)) motion.Add(breatheClip);
            motion.Play(breatheClip.Name);
            PauseAnim(!play);
        });
    }

    public void PauseAnim(bool pause) => contentImage.Node.Clips.Speed = pause ? 0 : 1;
}
