using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <param name="ButtonInfo">With a single button the notice can't be closed in any other way.</param>
/// <param name="CloseAction">Called when the player closes the notice without an answer.</param>
public sealed record UpdateNoticeUIData(string TitleInfo, string ContentInfo, IReadOnlyList<ButtonBaseInfo> ButtonInfo, Action? CloseAction = null);

/// <summary>Tells what is new in the game.</summary>
public sealed class UpdateNoticeUIController : UIWindowBase<UpdateNoticeUIData>
{
    ScrollingText content = null!;
    NoticeButtons buttons = null!;

    public static UpdateNoticeUIController Build(Node parent) =>
        UiKit.BuildPicturePopup<UpdateNoticeUIController>(parent, "UpdateNotice_title", "",
            WaterArt.View(WaterPalette.Lagoon, UiKit.PopupPictureWidth, 300), 900, static (ui, popup) =>
    {
        popup.PictureArea.AddParcelIllustration();
        (ui.content, ui.buttons) = (ScrollingText.AddTo(popup), NoticeButtons.Build(popup.Footer));
    }, maxLines: 9);

    protected override void InitExternalData(UpdateNoticeUIData data)
    {
        content.Show(data.ContentInfo);
        buttons.Show(data.ButtonInfo, CloseView);
        this.GetHeader().InitInfo(data.TitleInfo, () =>
        {
            data.CloseAction?.Invoke();
            CloseView();
        });
        this.GetHeader().SetCloseButtonShowState(data.ButtonInfo.Count != 1);
    }

    protected override void DoAndroidBack()
    {
        if (Data.ButtonInfo.Count != 1) base.DoAndroidBack();
    }
}
