/*
 * Lays out the help window and its pages. Build stacks the page scroller, the row of arrows and
 * dots, and the play button, and stores the parts that InitExternalData fills later. The scroller
 * makes its cells with HelpContentItem.Build, and UpdateContent then gives a cell the picture and
 * text of its page.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class HelpContentUI
{
    /// <summary>
    /// Height includes the strip for the play button. Outside the tutorial, InitExternalData takes
    /// it away, which leaves 1004 - 124 = 880.
    /// </summary>
    const float Width = 680, Height = 1004, PageWidth = 626, PageHeight = 600, PlayButtonAreaHeight = 124;

    CircleScrollViewPage pageScroll = null!;
    NormalButtonTextController playBtn = null!;

    public static HelpContentUI Build(Node parent) => UiKit.BuildPopup<HelpContentUI>(parent, Width, Height, "HowToPlay_Title", static (ui, body) =>
    {
        var pages = body.Pages(PageWidth, PageHeight);
        pages.Node.Place((.5f, 1), (0, -18), (PageWidth, PageHeight), (.5f, 1));
        // The pages end 18 + 600 = 618 below the top, so this row, at 666, is centred 48 below
        // them.
        var dots = body.Add("Turn").Place((.5f, 1), (0, -PageHeight - 66), (0, 0));
        dots.Picture(PictureLibrary.GetOrAdd("page dots", WidgetArt.Chip(250, 46)));
        var (back, next) = (dots.Round(Icon.Left, ColourRole.Secondary, 76, -250), dots.Round(Icon.Right, ColourRole.Secondary, 76, 250));
        ui.pageScroll = pages.Node.Attach(new CircleScrollViewPage
        {
            m_CellStageObject = HelpContentItem.Build, m_FirstArrowBtn = back.clickButton, m_EndArrowBtn = next.clickButton,
            m_ObjNavigation = dots.Box(0, 0, name: "Dots"),
        });
        ui.playBtn = body.Bottom(178).Button("Common_play", ColourRole.Main, 380, 112);
    });
}

/// <summary>A page of the help: a picture and a line or two.</summary>
public sealed partial class HelpContentItem : Component
{
    Image contentImage = null!;
    Text contentText = null!;

    public static HelpContentItem Build(Node parent)
    {
        // The size must match the page size of both help windows, 626 by 600.
        var node = parent.Box(626, 600, name: "Page");
        var page = node.Attach<HelpContentItem>();
        page.contentImage = node.Picture("ui_help_content_1", 594, 424, 0, 84);
        page.contentText = node.Heading("", 560, 3, 0, -210, 37);
        return page;
    }

    /// <summary>1-based number of the page.</summary>
    public int PageNumber { get; private set; }

    /// <param name="page">1-based number of the page.</param>
    public void UpdateContent(HelpContentType type, int page)
    {
        PageNumber = page;
        contentImage.Picture = GetPicture(type, page);
        // Page 2 of the daily challenge gives the key DailyChallenge_Tips_2; other types use the
        // HowToPlay keys.
        contentText.SetText($"{(type == HelpContentType.DailyChallenge ? "DailyChallenge" : "HowToPlay")}_Tips_{page}");
    }

    /// <summary>
    /// Pages count from 1 but the array from 0, so page 1 takes ChallengePages[0], and page 0 would
    /// throw. HelpUI also uses page 1 as the picture of a topic.
    /// </summary>
    public static Picture GetPicture(HelpContentType type, int page) => type == HelpContentType.DailyChallenge
        ? PictureLibrary.GetOrAdd($"challenge lesson {page}", LessonArt.ChallengePages[page - 1]) : PictureLibrary.Get($"ui_help_content_{page}");
}
