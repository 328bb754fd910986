using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <param name="Update">Called when the player wants the new version.</param>
/// <param name="Decline">Called when the player doesn't want it now.</param>
public sealed record VersionUpgradeUIData(VersionUpgradeTipInfo Tip, Action Update, Action Decline);

/// <summary>Offers a new version of the game. If both buttons open the update, only one is shown, and the player can't decline.</summary>
public sealed class VersionUpgradeUI : UIWindowBase<VersionUpgradeUIData>
{
    ScrollingText content = null!;
    NoticeButtons buttons = null!;

    bool HasSingleButton => Data.Tip is { UpdateButton1App: true, UpdateButton2App: true };

    public static VersionUpgradeUI Build(Node parent) =>
        UiKit.BuildPicturePopup<VersionUpgradeUI>(parent, "VersionUpgrade_title", "", WaterArt.View(WaterPalette.Deep, UiKit.PopupPictureWidth, 300),
            900, static (ui, popup) =>
    {
        popup.PictureArea.AddParcelIllustration();
        (ui.content, ui.buttons) = (ScrollingText.AddTo(popup), NoticeButtons.Build(popup.Footer));
    }, maxLines: 8);

    protected override void InitExternalData(VersionUpgradeUIData data)
    {
        var tip = data.Tip;
        var first = new ButtonBaseInfo(tip.Button1Title, tip.UpdateButton1App ? data.Update : data.Decline);
        var second = new ButtonBaseInfo(tip.Button2Title, tip.UpdateButton2App ? data.Update : data.Decline);
        content.Show(tip.Content);
        buttons.Show(HasSingleButton ? [first] : [first, second], CloseView);
        this.GetHeader().InitInfo(tip.Title, Decline);
        this.GetHeader().SetCloseButtonShowState(!HasSingleButton);
    }

    protected override void DoAndroidBack()
    {
        if (!HasSingleButton && !CurrentButtonLockState) Decline();
    }

    void Decline()
    {
        Data.Decline();
        CloseView();
    }
}
