/*
 * Builds and fills the popup that ends a bingo round. Build lays out picture, message and button
 * and keeps the two parts that change later. InitExternalData then sets title and message from
 * isComplete and lets the button close the window.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

/// <param name="isComplete">Whether all four cards are complete. If not, the time ran out.</param>
public sealed record MiniGameBingoEndUIData(bool isComplete);

/// <summary>Tells the player that the round is over.</summary>
public sealed class MiniGameBingoEndUI : UIWindowBase<MiniGameBingoEndUIData>
{
    const float BallSize = 104;

    Text message = null!;
    NormalButtonTextController continueBtn = null!;

    public static MiniGameBingoEndUI Build(Node parent) =>
        UiKit.BuildPicturePopup<MiniGameBingoEndUI>(parent, "Bingo_end_title", "Bingo_end_text", BingoArt.Shore(UiKit.PopupPictureWidth, 330), 750,
            static (ui, popup) =>
    {
        // The balls spell BINGO, which needs no translation.
        for (var i = 0; i < 5; i++)
        {
            // The centres stand 108 apart, so x runs from -216 to 216. y is 10 for the middle
            // ball, -4 beside it and -18 at the ends, which sets the row in an arc.
            var ball = popup.PictureArea.Picture(PictureLibrary.GetOrAdd($"bingo ball {i}", BingoArt.Ball(BingoArt.Colours[i])), BallSize, BallSize,
                (i - 2) * (BallSize + 4), MathF.Abs(i - 2) * -14 + 10).Node;
            ball.Heading("BINGO"[i..(i + 1)], BallSize * .6f, size: 50);
            // Each ball starts .2 s after the one before. The last moves from .8 to 2.0 s, so it
            // is at rest again before the loop of 2.4 s restarts.
            ball.Animator.Add(new AnimationClip("Bob", 2.4f).Loop()
                .Move((0, 0, 0), (i * .2f, 0, 0), (i * .2f + .6f, 0, 14, Ease.InOutSine), (i * .2f + 1.2f, 0, 0, Ease.InOutSine), (2.4f, 0, 0)));
        }
        ui.message = popup.Message;
        ui.continueBtn = popup.Footer.Button("MiniGame_continue", ColourRole.Main, 360, 112, y: 8);
    }, ColourRole.Refuse, maxLines: 2);

    protected override void InitExternalData(MiniGameBingoEndUIData data)
    {
        this.GetHeader().titleLabel!.SetText(data.isComplete ? "Bingo_end_title" : "countdown_finished");
        message.SetText(data.isComplete ? "Bingo_end_text" : "Bingo_over_text");
        continueBtn.Init(CloseView);
    }
}
