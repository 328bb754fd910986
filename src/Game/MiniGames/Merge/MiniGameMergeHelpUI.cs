/*
 * Builds a pop-up with a picture, a text and an OK button that closes it. Build creates the
 * button, so it has to run before InitExternalData wires it.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

/// <summary>The help of the merge game: two equal sweets become a better one.</summary>
public sealed class MiniGameMergeHelpUI : UIWindowBase
{
    NormalButtonTextController okBtn = null!;

    public static MiniGameMergeHelpUI Build(Node parent) =>
        UiKit.BuildPicturePopup<MiniGameMergeHelpUI>(parent, "HowToPlay_Title", "MergeSweety_help_text", BingoArt.Shore(UiKit.PopupPictureWidth, 330),
            760, static (ui, popup) =>
    {
        // The picture reads from left to right: two sweets of level 5, the arrow at x 56, then one
        // sweet of level 6 from the same line.
        foreach (var (level, x) in new[] { (5, -190f), (5, -70), (6, 176) })
            popup.PictureArea.Picture(PictureLibrary.GetOrAdd($"minimerge_line3_level{level}", Sweets.CreatePainting(3, level)), 132, 132, x, 4);
        popup.PictureArea.Icon(Icon.Right, 62, 56, 4, ColourRole.Main);
        ui.okBtn = popup.Footer.Button("Message_OK_Button", ColourRole.Main, 360, 112, y: 8);
    }, ColourRole.Bonus, maxLines: 2);

    public override void InitExternalData(object? data)
    {
        base.InitExternalData(data);
        okBtn.Init(CloseView);
    }
}
