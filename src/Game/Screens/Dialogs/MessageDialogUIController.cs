/*
 * Fills the dialog from its data and sends every button through Answer, which runs that button's
 * callback and then closes the window. BeforeClose adds the action common to all ways of closing.
 */
namespace Coralby.Game.Screens;

/// <summary>A message dialog with up to two buttons.</summary>
public sealed partial class MessageDialogUIController : UIWindowBase<MessageDialogUIData>
{
    protected override void InitExternalData(MessageDialogUIData uiData)
    {
        var topCtrl = this.GetHeader();
        topCtrl.SetCloseButtonShowState(uiData.OwnCloseButton);
        // Replaces the close button's default callback, so that CloseButtonAction runs before the
        // window closes.
        topCtrl.InitInfo(uiData.TitleInfo, () => Answer(uiData.CloseButtonAction));
        contentLabel.Value = uiData.ContentInfo;
        contentTipLabel.Value = uiData.ContentTip;
        var buttons = uiData.ButtonInfo;
        singleButtonParent.Active = buttons.Count == 1;
        doubleButtonParent.Active = buttons.Count == 2;
        if (buttons.Count == 1) Bind(buttonCtrlx1, buttons[0]);
        if (buttons.Count == 2)
        {
            Bind(buttonCtrlx2_0, buttons[0]);
            Bind(buttonCtrlx2_1, buttons[1]);
        }
        // Comes last, because it measures the texts set above.
        Arrange();
    }

    /// <summary>Runs the close action. All buttons close the dialog, so it runs exactly once, after the callback of the button.</summary>
    public override void BeforeClose()
    {
        base.BeforeClose();
        Data.CloseAction?.Invoke();
    }

    protected override void DoAndroidBack()
    {
        // Without a close button, the back key does nothing and the player has to choose one of
        // the buttons.
        if (Data.OwnCloseButton) base.DoAndroidBack();
    }

    void Bind(NormalButtonController button, ButtonBaseInfo info)
    {
        button.RefreshText(info.LabelInfo);
        button.Init(() => Answer(info.ClickEvent));
    }

    void Answer(Action? action)
    {
        // A button without an action just closes the dialog.
        if (action != null) TryRun(action);
        CloseView();
    }
}
