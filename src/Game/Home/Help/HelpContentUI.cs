using Coralby.Game.Common;
using Coralby.Game.Screens;
using Coralby.Game.Services;

namespace Coralby.Game.Home;

public enum HelpContentType { None, HowToPlay, DailyChallenge, StartRank }

public enum ShowHelpContentType { Normal, InToutorialLevel }

/// <param name="infoType">Which rules to explain.</param>
/// <param name="showType">Where the rules are shown. In the tutorial, a button leads to the first deal.</param>
/// <param name="PageIndex">The page to begin with, from 0. Only <see cref="HelpContentUIOld"/> uses it.</param>
public sealed record HelpContentUIData(HelpContentType infoType, ShowHelpContentType showType = ShowHelpContentType.Normal, int PageIndex = 0)
{
    public string Title => infoType == HelpContentType.DailyChallenge ? "HelpContent_DailyChallenge_Title" : "HowToPlay_Title";

    public int ContentCount => infoType switch { HelpContentType.HowToPlay => 6, HelpContentType.DailyChallenge => 2, _ => 0 };

    public int ShowIndex => Math.Clamp(PageIndex, 0, Math.Max(0, ContentCount - 1));
}

/// <summary>Explains the rules, with one picture per page.</summary>
public sealed partial class HelpContentUI : UIWindowBase<HelpContentUIData>
{
    public override void BeforeClose()
    {
        base.BeforeClose();
        GameLogController.LogNewbieStep(NewbieStep.guide_close_tutorial);
    }

    protected override void InitExternalData(HelpContentUIData data)
    {
        var isLesson = data.showType == ShowHelpContentType.InToutorialLevel;
        playBtn.Node.Active = isLesson;
        playBtn.Init(CloseView);
        Node.Find("Panel")!.Height = isLesson ? Height : Height - PlayButtonAreaHeight;
        this.GetHeader().titleLabel.SetText(data.Title);
        pageScroll.Init((cell, page) => ((HelpContentItem)cell).UpdateContent(data.infoType, page));
        pageScroll.ShowList(data.ContentCount);
    }
}
