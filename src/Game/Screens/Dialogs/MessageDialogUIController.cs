using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Tells the player something and asks for one answer or one of two.</summary>
public sealed partial class MessageDialogUIController : UIWindowBase
{
    MessageDialogUIData uiData = new();

    public override void InitExternalData(object? data)
    {
        base.InitExternalData(data);
        uiData = data as MessageDialogUIData ?? new();
        titleLabel.Value = uiData.TitleInfo;
        contentLabel.Value = uiData.ContentInfo;
        contentTipLabel.Value = uiData.ContentTip;
        closeButtonCtrl.Node.Active = uiData.OwnCloseButton;
        closeButtonCtrl.Init(() =>
        {
            uiData.CloseButtonAction?.Invoke();
            CloseView();
        });
        var buttons = uiData.ButtonInfo;
        buttonCtrlx1.Node.Active = buttons.Count == 1;
        buttonCtrlx2_0.Node.Active = buttonCtrlx2_1.Node.Active = buttons.Count == 2;
        if (buttons.Count == 1) Bind(buttonCtrlx1, buttons[0]);
        if (buttons.Count == 2)
        {
            Bind(buttonCtrlx2_0, buttons[0]);
            Bind(buttonCtrlx2_1, buttons[1]);
        }
        Arrange();
    }

    /// <summary>Each button closes the dialog too, so that the close action comes last and once.</summary>
    public override void CloseView()
    {
        if (!IsActive) return;
        // Whatever the action does, the dialog cannot be answered again.
        LockAllButton();
        uiData.CloseAction?.Invoke();
        base.CloseView();
    }

    protected override void DoAndroidBack()
    {
        if (uiData.OwnCloseButton) base.DoAndroidBack();
    }

    void Bind(NormalButtonController button, ButtonBaseInfo info)
    {
        button.RefreshText(info.LabelInfo);
        button.Init(() =>
        {
            Guard(() => info.ClickEvent?.Invoke());
            CloseView();
        });
    }
}
