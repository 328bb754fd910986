using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <param name="ButtonInfo">One, which must be pressed, or two, beside which the notice can be closed.</param>
/// <param name="CloseAction">The player closes the notice without an answer.</param>
public sealed record UpdateNoticeUIData(string TitleInfo, string ContentInfo, IReadOnlyList<ButtonBaseInfo> ButtonInfo, Action? CloseAction = null);

/// <summary>Tells what is new in the game.</summary>
public sealed class UpdateNoticeUIController : UIWindowBase<UpdateNoticeUIData>
{
    Reading content = null!;
    Node singleButtonParent = null!, doubleButtonParent = null!;
    NormalButtonTextController buttonCtrlx1 = null!, buttonCtrlx2_0 = null!, buttonCtrlx2_1 = null!;

    public static UpdateNoticeUIController Build(Node parent) =>
        Kit.Tale<UpdateNoticeUIController>(parent, "UpdateNotice_title", "", Waters.View(Water.Lagoon, Kit.TaleView, 300), 900, static (ui, tale) =>
    {
        tale.View.Parcel();
        ui.content = Reading.Of(tale);
        (ui.singleButtonParent, ui.doubleButtonParent) = (tale.Foot.Row(y: 22), tale.Foot.Row(20, y: 22));
        ui.buttonCtrlx1 = ui.singleButtonParent.Button("", Role.Main, 380, 112);
        ui.buttonCtrlx2_0 = ui.doubleButtonParent.Button("", Role.Second, 264, 104);
        ui.buttonCtrlx2_1 = ui.doubleButtonParent.Button("", Role.Main, 264, 104);
    }, lines: 9);

    protected override void InitExternalData(UpdateNoticeUIData data)
    {
        var (head, buttons) = (this.Head(), data.ButtonInfo);
        content.Show(data.ContentInfo);
        head.InitInfo(data.TitleInfo, () =>
        {
            data.CloseAction?.Invoke();
            CloseView();
        });
        head.SetCloseButtonShowState(buttons.Count != 1);
        (singleButtonParent.Active, doubleButtonParent.Active) = (buttons.Count == 1, buttons.Count == 2);
        if (buttons.Count == 1) Bind(buttonCtrlx1, buttons[0]);
        if (buttons.Count != 2) return;
        Bind(buttonCtrlx2_0, buttons[0]);
        Bind(buttonCtrlx2_1, buttons[1]);
    }

    protected override void DoAndroidBack()
    {
        if (Data.ButtonInfo.Count != 1) base.DoAndroidBack();
    }

    void Bind(NormalButtonTextController button, ButtonBaseInfo info)
    {
        button.RefreshText(info.LabelInfo);
        button.Init(() =>
        {
            info.ClickEvent?.Invoke();
            CloseView();
        });
    }
}
