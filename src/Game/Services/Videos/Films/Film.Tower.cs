/*
 * Builds a pyramid of six cards, scatters it and gathers the cards again as a fan. The main
 * iterator starts BringCard once for each place and doesn't wait for it to end, so several
 * builders are under way at once. BringCard hands its card over to the `tower` node and to the
 * `cards` list, which the sneeze and the fan use later. Positions of cards therefore count from
 * the tower's foot at `ground`, those of fish from the stage's centre.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Services;

// The film of a tower: three fish build it from cards, and a large one blows it apart with a sneeze.
static partial class AnimatedFilms
{
    static IEnumerator<Wait> Tower(FilmStage stage)
    {
        const float scale = 1.4f, width = 96 * scale + 6, height = 134 * scale - 4, ground = -322;
        var suit = stage.PickSuit();
        var tower = stage.Node.Box(0, 0, 0, ground, "Tower");
        var builders = new[]
        {
            stage.Fish(stage.PickFish(40001, 40012, 40203), 190, -FilmStage.OffScreenX, 60),
            stage.Fish(stage.PickFish(40003, 40017, 40110), 172, FilmStage.OffScreenX, 180, facesLeft: true),
            stage.Fish(stage.PickFish(40006, 40102, 40008), 182, -FilmStage.OffScreenX, 220),
        };
        var cards = new List<Node>();
        var places = new List<Vector2>();
        // Rows of 3, 2 and 1 places, each centred. With a width of 140.4, the lowest row lies at x
        // = -140.4, 0 and 140.4, the next at -70.2 and 70.2, the top at 0.
        for (var row = 0; row < 3; row++)
            for (var i = 0; i < 3 - row; i++) places.Add(new((i - (2 - row) / 2f) * width, (row + .5f) * height));

        for (var i = 0; i < places.Count; i++)
        {
            stage.Run(BringCard(i));
            // A builder is needed again three cards later, at least 2.04 s on. Its trip takes .78
            // + .1 + .6 = 1.48 s, so it has finished by then. The last card is delayed a little
            // more than the others.
            yield return Wait.Seconds(i == places.Count - 2 ? .9f : .68f);
        }
        yield return Wait.Seconds(.9f);

        // A large fish comes to look at the finished tower.
        var guest = stage.Fish(stage.PickFish(40007, 40018, 40117), 290, -FilmStage.OffScreenX, -60);
        stage.Swim(guest, -178, -150, 1.1f);
        stage.TurnFish(builders[0], facesLeft: true);
        yield return Wait.Seconds(1.2f);
        foreach (var size in new[] { 1.13f, 1.28f, 1.46f })
        {
            stage.Play(SoundConfigEnum.au_common_bubble);
            guest.ScaleTo(size, .24f).Ease(Ease.OutBack);
            guest.RotateBy(5, .24f);
            yield return Wait.Seconds(.3f);
        }
        stage.Play(SoundConfigEnum.au_ChangeTheme_bubble);
        // Takes back the three tilts of 5 degrees from the loop above.
        guest.RotateTo(0, .12f);
        guest.ScaleTo(.9f, .12f).Then(() => guest.ScaleTo(1, .5f).Ease(Ease.OutElastic));
        stage.ShowSplash(-40, -90, 2.4f);
        foreach (var card in cards)
        {
            var x = stage.World.Random.Next(-230, 230);
            card.MoveTo(new(x, stage.World.Random.Next(380, 640)), .8f).Ease(Ease.OutCubic);
            // Half turns plus 40 degrees, so no card ends up straight.
            card.RotateBy(stage.World.Random.Next(-3, 4) * 180 + 40, .8f).Ease(Ease.OutCubic);
        }
        foreach (var fish in builders) fish.MoveBy(new(fish.X < 0 ? -60 : 60, 50), .5f).Ease(Ease.OutCubic);
        yield return Wait.Seconds(.95f);

        // The cards come down as a fan.
        for (var i = 0; i < cards.Count; i++)
        {
            // Six cards get angles from 19 to -19 degrees on a circle of radius 560. The first
            // lands at x = 560 * sin(-19°), about -182, and the last at 182.
            var angle = (i - (cards.Count - 1) / 2f) * -7.6f;
            var (sin, cos) = MathF.SinCos(-angle * MathF.PI / 180);
            cards[i].MoveToFront();
            cards[i].MoveTo(new(sin * 560, -125 + cos * 560), .75f).Ease(Ease.InOutCubic).Delay(i * .07f);
            cards[i].RotateTo(angle, .75f).Ease(Ease.InOutCubic).Delay(i * .07f);
            cards[i].ScaleTo(1.5f, .75f).Delay(i * .07f);
        }
        yield return Wait.Seconds(1.15f);
        stage.Play(SoundConfigEnum.au_game_pass);
        tower.MoveToFront();
        stage.ShowGlints(0, 110, 460, 260);
        stage.ShowHearts(guest.X + 40, guest.Y + 90, 8);
        stage.Swim(builders[0], -185, 385, .9f);
        stage.Swim(builders[1], 190, 375, .9f);
        stage.Swim(builders[2], 185, -215, .9f);
        yield return Wait.Seconds(.9f);
        foreach (var fish in builders) stage.TurnFish(fish, facesLeft: fish.X > 0);

        IEnumerator<Wait> BringCard(int i)
        {
            var fish = builders[i % builders.Length];
            var facesLeft = i % 2 == 1;
            var side = facesLeft ? 1 : -1;
            var place = places[i];
            // A builder often leaves on one side and comes back on the other, so it is moved there
            // while off-screen.
            fish.Position = new(side * FilmStage.OffScreenX, ground + place.Y + 120);
            stage.TurnFish(fish, facesLeft);
            // Ranks count down from 6, so the ace ends up on top.
            var card = stage.AddCard(suit, places.Count - i, scale, -side * 98, -34, fish);
            card.Rotation = side * 12;
            var swim = stage.Swim(fish, place.X + side * 118, ground + place.Y + 22, .78f);
            yield return Wait.For(swim);
            // The fish stops so that its card hangs only 20 to the side of its place and 12 below
            // it; the short move below closes that gap.
            card.SetParent(tower, PlacementToKeep.World);
            cards.Add(card);
            card.MoveTo(place, .2f).Ease(Ease.OutBack);
            card.RotateTo(0, .2f);
            stage.Play(SoundConfigEnum.au_game_link);
            // The higher the tower, the more it sways.
            tower.Sequence().Add(tower.RotateTo(-side * (.6f + GetExtraSway(i)), .14f)).Add(tower.RotateTo(0, .5f).Ease(Ease.OutElastic));
            yield return Wait.Seconds(.1f);
            // The last three trips end at the edge of the picture, so each builder stays to see
            // the finished tower.
            stage.Swim(fish, side * (i >= places.Count - 3 ? 205 : FilmStage.OffScreenX), ground + place.Y + 70, .6f);

            static float GetExtraSway(int i) => i < 3 ? 0 : i < 5 ? .6f : 1.4f;
        }
    }
}
