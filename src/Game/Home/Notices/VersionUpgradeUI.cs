using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <param name="Update">Called when the player wants the new version.</param>
/// <param name="Later">Called when the player doesn't want it now.</param>
public sealed record VersionUpgradeUIData(VersionUpgradeTipInfo Tip, Action Update, Action Later);

/// <summary>Offers a new version of the game. If both buttons would lead to it, only one is shown, and the player can't decline.</summary>
public sealed class VersionUpgradeUI : UIWindowBase<VersionUpgradeUIData>
{
    ScrollingText content = null!;
    NoticeButtons buttons = null!;

    bool HasOneAnswer => Data.Tip is { UpdateButton1App: true, UpdateButton2App: true };

    public static VersionUpgradeUI Build(Node parent) =>
        Kit.PicturePopup<VersionUpgradeUI>(parent, "VersionUpgrade_title", "", Waters.View(Water.Deep, Kit.PopupPictureWidth, 300), 900,
            static (ui, popup) =>
    {
        popup.View.Parcel();
        (ui.content, ui.buttons) = (ScrollingText.Of(popup), NoticeButtons.Build(popup.Foot));
    }, lines: 8);

    protected override void InitExternalData(VersionUpgradeUIData data)
    {
        var tip = data.Tip;
        var first = new ButtonBaseInfo(tip.Button1Title, tip.UpdateButton1App ? data.Update : data.Later);
        var second = new ButtonBaseInfo(tip.Button2Title, tip.UpdateButton2App ? data.Update : data.Later);
        content.Show(tip.Content);
        buttons.Show(HasOneAnswer ? [first] : [first, second], CloseView);
        this.Head().InitInfo(tip.Title, Decline);
        this.Head().SetCloseButtonShowState(!HasOneAnswer);
    }

    protected override void DoAndroidBack()
    {
        if (!HasOneAnswer && !CurrentButtonLockState) Decline();
    }

    void Decline()
    {
        Data.Later();
        CloseView();
    }
}
