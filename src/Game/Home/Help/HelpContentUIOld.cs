using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Another layout of the rules, which can open at any page.</summary>
public sealed class HelpContentUIOld : UIWindowBase<HelpContentUIData>
{
    const float Width = 626, Height = 600;

    CircleScrollViewPage pageList = null!;
    PageButtonController pageButtons = null!;

    public static HelpContentUIOld Build(Node parent) => Kit.Popup<HelpContentUIOld>(parent, 680, 850, "HowToPlay_Title", static (ui, body) =>
    {
        var pages = body.Pages(Width, Height);
        pages.Node.Place((.5f, 1), (0, -18), (Width, Height), (.5f, 1));
        ui.pageList = pages.Node.Attach(new CircleScrollViewPage { m_CellStageObject = HelpContentItem.Build });
        ui.pageButtons = body.Bottom(126).Dots();
    });

    protected override void InitExternalData(HelpContentUIData data)
    {
        this.Head().titleLabel!.Say(data.Title);
        pageButtons.InitUsePoint(data.ContentCount, data.ShowIndex, page =>
        {
            pageList.SetToPageById(page + 1);
            return true;
        });
        pageList.Init((cell, page) => ((HelpContentItem)cell).UpdateContent(data.infoType, page), page => pageButtons.SetIndex(page - 1, false));
        pageList.ShowList(data.ContentCount);
        pageList.Pages.GoTo(data.ShowIndex + 1, atOnce: true);
    }
}
