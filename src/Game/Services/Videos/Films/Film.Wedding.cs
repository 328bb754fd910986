/*
 * Moves from a dance to a fright and on to a happy end. King and queen are bubbles that the
 * iterator moves directly, while four guests swim to `corners`, flee and come back there. Nodes
 * are added in the order in which they should cover each other: the dark layer after the couple
 * and guests, the shark and its present after the layer. The waits are matched to the movements,
 * so a changed duration usually means changing the wait that follows.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.Services;

// The film of a wedding: king and queen dance until a shark comes, which brings a present.
static partial class AnimatedFilms
{
    static IEnumerator<Wait> Wedding(FilmStage stage)
    {
        var king = stage.AddCardInBubble(stage.PickSuit(), 13, 240, -FilmStage.OffScreenX, -60);
        var queen = stage.AddCardInBubble(stage.PickSuit(), 12, 240, FilmStage.OffScreenX, 200);
        int[] dancers = [40001, 40102, 40012, 40006, 40017, 40203, 40101, 40008];
        // PickFish never returns the same fish twice, so the eight ids give four different guests.
        var guests = new Node[4];
        var corners = new Vector2[] { new(-195, 345), new(195, 345), new(-200, -225), new(200, -225) };
        for (var i = 0; i < guests.Length; i++)
        {
            guests[i] = stage.Fish(stage.PickFish(dancers), 158, (i % 2 == 0 ? -1 : 1) * FilmStage.OffScreenX, corners[i].Y, facesLeft: i % 2 == 1);
            stage.Swim(guests[i], corners[i].X, corners[i].Y, 1 + i * .15f);
        }
        king.MoveTo(new(-126, 60), 1.3f).Ease(Ease.OutCubic);
        queen.MoveTo(new(126, 60), 1.3f).Ease(Ease.OutCubic);
        yield return Wait.Seconds(1.4f);
        stage.Play(SoundConfigEnum.au_game_HeartAppear);
        stage.ShowHearts(0, 110);

        // King and queen circle each other once.
        var middle = new Vector2(0, 60);
        // At 0 degrees the formula gives (-126, 60) and (126, 60), just where the moves above
        // ended, so the dance starts without a jump. At 360 it is back there with both scales at
        // 1.
        var dance = stage.Node.TweenValue(0, 360, 2.6f, angle =>
        {
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            var arm = new Vector2(126 * cos, 84 * sin);
            (king.Position, queen.Position) = (middle - arm, middle + arm);
            (king.Scale, queen.Scale) = (new(1 - .16f * sin), new(1 + .16f * sin));
        }).Ease(Ease.InOutSine);
        // Four runs of .65 s last as long as the dance, 2.6 s. Neighbours bob in opposite
        // directions.
        for (var i = 0; i < guests.Length; i++) guests[i].MoveBy(new(0, i % 2 == 0 ? 34 : -34), .65f).Ease(Ease.InOutSine).Repeat(4, backAndForth: true);
        yield return Wait.For(dance);

        var dark = stage.Node.Box(VideoArt.Width, VideoArt.Height,
            name: "Dark").Attach(new SolidRectangle { Tint = new SKColor(0xFF04205A), TakesTouch = false });
        dark.Alpha = 0;
        dark.FadeTo(.62f, .6f);
        stage.Play(SoundConfigEnum.au_game_event);
        // Starts 190 further out than other fish because it is far larger and would otherwise show
        // at the edge.
        var shark = stage.Fish(40115, 430, -FilmStage.OffScreenX - 190, -110);
        stage.Swim(shark, -90, -130, 1.7f);
        // The sign of X sends each guest out on its own side. None stands at x = 0, where the sign
        // would be 0.
        foreach (var guest in guests) stage.Swim(guest, MathF.Sign(guest.X) * FilmStage.OffScreenX, guest.Y, .5f);
        king.MoveTo(new(30, 230), .5f);
        queen.MoveTo(new(186, 250), .5f);
        yield return Wait.Seconds(.6f);
        for (var i = 0; i < 10; i++)
        {
            king.RotateTo(i % 2 == 0 ? 4 : -4, .08f);
            queen.RotateTo(i % 2 == 0 ? -4 : 4, .08f);
            yield return Wait.Seconds(.1f);
        }
        // Since the shark set out, .6 + 10 * .1 + .35 = 1.95 s have passed, so its swim of 1.7 s
        // is over before the present appears.
        yield return Wait.Seconds(.35f);

        // The shark has brought a present.
        var present = stage.AddCardInBubble(Solitaire.PokerSuit.Heart, 1, 150, 110, -120);
        present.Scale = default;
        present.ScaleTo(1, .4f).Ease(Ease.OutBack);
        stage.Play(SoundConfigEnum.au_common_boxOpen);
        yield return Wait.Seconds(.55f);
        dark.FadeTo(0, .5f);
        king.RotateTo(0, .1f);
        queen.RotateTo(0, .1f);
        present.MoveTo(new(0, 60), .8f).Ease(Ease.InOutSine);
        present.ScaleTo(1.5f, .8f);
        king.MoveTo(new(-176, 190), .8f).Ease(Ease.InOutSine);
        queen.MoveTo(new(176, 190), .8f).Ease(Ease.InOutSine);
        // The guests return a little further out, the upper ones to y = 365 and the lower ones to
        // -285.
        for (var i = 0; i < guests.Length; i++) stage.Swim(guests[i], corners[i].X, corners[i].Y + (i < 2 ? 20 : -60), .9f + i * .1f);
        yield return Wait.Seconds(.9f);
        stage.Play(SoundConfigEnum.au_game_pass);
        stage.ShowHearts(0, 120, 22);
        stage.ShowGlints(0, 90, 420, 260);
        shark.Sequence().Add(shark.RotateTo(7, .3f)).Add(shark.RotateTo(-5, .4f)).Add(shark.RotateTo(0, .3f));
        // Some guests are still swimming here, but already on their own side, so the sign of X is
        // enough to face them inwards.
        for (var i = 0; i < guests.Length; i++) stage.TurnFish(guests[i], facesLeft: guests[i].X > 0);
    }
}
