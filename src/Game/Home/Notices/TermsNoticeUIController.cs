using Coralby.Game.Screens;
using Coralby.Game.Services;

namespace Coralby.Game.Home;

/// <param name="FinishCallback">Called when the player has accepted.</param>
/// <param name="ServiceCallback">Shows the full terms; null if there is no page for them.</param>
public sealed record TermsNoticeUIData(Action FinishCallback, Action? ServiceCallback);

/// <summary>Welcomes the player, who has to accept the privacy terms. The window can't be closed in any other way.</summary>
public sealed partial class TermsNoticeUIController : UIWindowBase<TermsNoticeUIData>
{
    public override void AfterOpen()
    {
        base.AfterOpen();
        GameLogController.LogNewbieStep(NewbieStep.guide_open_gdpr);
    }

    protected override void InitExternalData(TermsNoticeUIData data)
    {
        serviceBtn.Node.Active = data.ServiceCallback != null;
        serviceBtn.Init(data.ServiceCallback);
        okBtn.Init(Accept);
    }

    protected override void DoAndroidBack() { }

    void Accept()
    {
        LockAllButton();
        Data.FinishCallback();
        GameLogController.LogNewbieStep(NewbieStep.guide_close_gdpr);
        CloseView();
    }
}
