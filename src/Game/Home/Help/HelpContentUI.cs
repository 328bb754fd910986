using Coralby.Game.Screens;
using Coralby.Game.Services;

namespace Coralby.Game.Home;

public enum HelpContentType { None, HowToPlay, DailyChallenge, StartRank }

public enum ShowHelpContentType { Normal, InToutorialLevel }

/// <param name="showType">A new player goes from here to their first deal.</param>
public sealed record HelpContentUIData(int ContentCount, ShowHelpContentType showType);

/// <summary>The rules, one picture a page.</summary>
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
        Node.Find("Panel")!.Height = isLesson ? Height : Height - PlayHeight;
        pageScroll.Init(static (cell, page) => ((HelpContentItem)cell).UpdateContent(page));
        pageScroll.ShowList(data.ContentCount);
    }
}
