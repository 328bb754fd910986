using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <param name="Update">The player wants the new version.</param>
/// <param name="Later">The player doesn't want it now.</param>
public sealed record VersionUpgradeUIData(VersionUpgradeTipInfo Tip, Action Update, Action Later);

/// <summary>Offers a new version of the game. When both answers would be yes, there is one button and no way around it.</summary>
public sealed class VersionUpgradeUI : UIWindowBase<VersionUpgradeUIData>
{
    Reading content = null!;
    Node allAgreePoint = null!, notAllAgreePoint = null!;
    NormalButtonTextController agreeBtn = null!, button1 = null!, button2 = null!;

    bool HasOneAnswer => Data.Tip is { UpdateButton1App: true, UpdateButton2App: true };

    public static VersionUpgradeUI Build(Node parent) =>
        Kit.Tale<VersionUpgradeUI>(parent, "VersionUpgrade_title", "", Waters.View(Water.Deep, Kit.TaleView, 300), 900, static (ui, tale) =>
    {
        tale.View.Parcel();
        ui.content = Reading.Of(tale);
        (ui.allAgreePoint, ui.notAllAgreePoint) = (tale.Foot.Row(y: 22), tale.Foot.Row(20, y: 22));
        ui.agreeBtn = ui.allAgreePoint.Button("", Role.Main, 380, 112);
        ui.button1 = ui.notAllAgreePoint.Button("", Role.Second, 264, 104);
        ui.button2 = ui.notAllAgreePoint.Button("", Role.Second, 264, 104);
    }, lines: 8);

    protected override void InitExternalData(VersionUpgradeUIData data)
    {
        var (head, tip) = (this.Head(), data.Tip);
        content.Show(tip.Content);
        head.InitInfo(tip.Title, () => Answer(data.Later));
        head.SetCloseButtonShowState(!HasOneAnswer);
        (allAgreePoint.Active, notAllAgreePoint.Active) = (HasOneAnswer, !HasOneAnswer);
        Bind(agreeBtn, tip.Button1Title, true);
        Bind(button1, tip.Button1Title, tip.UpdateButton1App);
        Bind(button2, tip.Button2Title, tip.UpdateButton2App);
    }

    protected override void DoAndroidBack()
    {
        if (!HasOneAnswer && !CurrentButtonLockState) Answer(Data.Later);
    }

    void Bind(NormalButtonTextController button, string title, bool updates)
    {
        button.Node.Get<ButtonFace>()!.Role = updates ? Role.Main : Role.Second;
        button.RefreshText(title);
        button.Init(() => Answer(updates ? Data.Update : Data.Later));
    }

    void Answer(Action answer)
    {
        answer();
        CloseView();
    }
}
