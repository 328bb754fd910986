using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

/// <summary>The help of the merge game: two equal sweets become a better one.</summary>
public sealed class MiniGameMergeHelpUI : UIWindowBase
{
    NormalButtonTextController okBtn = null!;

    public static MiniGameMergeHelpUI Build(Node parent) =>
        Kit.PicturePopup<MiniGameMergeHelpUI>(parent, "HowToPlay_Title", "MergeSweety_help_text", BingoArt.Shore(Kit.PopupPictureWidth, 330), 760,
            static (ui, popup) =>
    {
        foreach (var (level, x) in new[] { (5, -190f), (5, -70), (6, 176) })
            popup.View.Picture(Pictures.Of($"minimerge_line3_level{level}", Sweets.Of(3, level)), 132, 132, x, 4);
        popup.View.Icon(Icon.Right, 62, 56, 4, Role.Main);
        ui.okBtn = popup.Footer.Button("Message_OK_Button", Role.Main, 360, 112, y: 8);
    }, Role.Bonus, lines: 2);

    public override void InitExternalData(object? data)
    {
        base.InitExternalData(data);
        okBtn.Init(CloseView);
    }
}
