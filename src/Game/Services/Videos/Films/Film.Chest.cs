/*
 * Tells the story as an iterator: movements started on the stage run on by themselves, and only a
 * yielded wait holds the next step back. A loop sends three fish with wrong aces to the closed
 * chest and keeps them in `losers`. The small fish then brings the fourth ace, the open chest
 * replaces the closed one and three cards rise. The kept fish return for the last picture.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Services;

// The film of a chest that opens only for the ace of hearts. Four fish try their aces as keys.
static partial class AnimatedFilms
{
    static IEnumerator<Wait> Chest(FilmStage stage)
    {
        const float x = 30, y = -230;
        var chest = stage.Node.Icon(Icon.Chest, 330, x, y).Node;
        chest.Name = "Chest";
        chest.Scale = default;
        chest.ScaleTo(1, .5f).Ease(Ease.OutBack);
        var open = stage.Node.Icon(Icon.OpenChest, 380, x, y + 16).Node;
        (open.Name, open.Active) = ("Open chest", false);
        // Paints the open chest in advance, so that it is ready when it replaces the closed one.
        stage.World.Renderer.PaintPicturesAhead(open);
        stage.Play(SoundConfigEnum.au_common_bubble);
        yield return Wait.Seconds(.5f);

        // The large fish are the first to try to open the chest, with aces as keys.
        var suits = new[] { PokerSuit.Spade, PokerSuit.Club, PokerSuit.Diamond };
        // No id stands in two lists of this film, so PickFish, which skips fish already used,
        // finds a free one each time.
        var strong = new[] { stage.PickFish(40115, 40121), stage.PickFish(40007, 40018, 40117), stage.PickFish(40002, 40110, 40016) };
        var losers = new Node[strong.Length];
        for (var i = 0; i < strong.Length; i++)
        {
            var side = i % 2 == 0 ? -1 : 1;
            var fish = losers[i] = stage.Fish(strong[i], 250, side * FilmStage.OffScreenX, 40 + i * 60, facesLeft: side > 0);
            var key = stage.AddCard(suits[i], 1, 1.05f, -side * 138, -30, fish);
            key.Rotation = side * 10;
            yield return Wait.For(stage.Swim(fish, x + side * 190, y + 110, .8f));
            stage.Play(SoundConfigEnum.au_game_wrong);
            chest.Sequence().Add(chest.RotateTo(4, .06f)).Add(chest.RotateTo(-4, .12f)).Add(chest.RotateTo(0, .06f));
            key.RotateBy(side * 200, .7f);
            key.MoveBy(new(-side * 40, 300), .7f).Ease(Ease.OutCubic);
            key.FadeTo(0, .7f);
            yield return Wait.Seconds(.3f);
            // The first and third fish both wait on the left, so the third goes up to 330, clear
            // of the first at 60. Nothing waits for this swim: the next fish sets out meanwhile.
            var height = i switch { 0 => 60, 1 => 90, _ => 330 };
            stage.Swim(fish, side * (i == 2 ? 190 : 195), height, .9f);
        }
        yield return Wait.Seconds(.8f);

        // The smallest fish comes last.
        var small = stage.Fish(stage.PickFish(40203, 40003, 40012, 40102), 118, -FilmStage.OffScreenX, 180);
        var heart = stage.AddCard(PokerSuit.Heart, 1, .8f, 78, -10, small);
        yield return Wait.For(stage.Swim(small, x - 130, y + 150, 1.9f));
        // The target below is in stage coordinates, so the card must leave the fish first. Keeping
        // its world placement avoids a visible jump.
        heart.SetParent(stage.Node, PlacementToKeep.World);
        heart.MoveTo(new(x, y + 20), .45f).Ease(Ease.InBack);
        heart.ScaleTo(.25f, .45f).Ease(Ease.InBack);
        yield return Wait.Seconds(.5f);
        heart.Destroy();
        stage.Play(SoundConfigEnum.au_common_boxOpen);
        // The rays take the closed chest's place among the nodes, so its index must be read before
        // it is destroyed. The open chest then moves in front of them.
        stage.Node.Rays(760, x, y + 90).Node.Index = chest.Index;
        open.MoveToFront();
        open.Active = true;
        open.ScaleTo(1.08f, .16f).Then(() => open.ScaleTo(1, .3f).Ease(Ease.OutBack));
        chest.Destroy();
        stage.ShowSplash(x, y + 80, 1.6f);

        // The cards from the chest rise and spread out.
        var suit = stage.PickSuit();
        for (var i = 0; i < 3; i++)
        {
            var card = stage.AddCard(suit, 11 + i, .2f, x, y + 60);
            // The cards form a shallow arc: the middle one rises to 190, the outer ones to 190 -
            // 26 = 164. The last starts after .28 s and ends at 1.18 s, within the wait below.
            card.MoveTo(new((i - 1) * 165, 190 - MathF.Abs(i - 1) * 26), .9f).Ease(Ease.OutBack).Delay(i * .14f);
            card.ScaleTo(1.75f, .9f).Ease(Ease.OutBack).Delay(i * .14f);
            card.RotateTo((1 - i) * 9, .9f).Delay(i * .14f);
        }
        yield return Wait.Seconds(1.2f);

        // All fish come to look, the winner in front.
        var seats = new Vector2[] { new(-170, 400), new(180, 400), new(-205, -60) };
        for (var i = 0; i < losers.Length; i++) stage.Swim(losers[i], seats[i].X, seats[i].Y, .9f);
        small.MoveToFront();
        yield return Wait.For(stage.Swim(small, 205, -40, .9f));
        stage.Play(SoundConfigEnum.au_game_pass);
        stage.ShowConfetti();
        stage.ShowGlints(0, 180, 520, 240);
        stage.ShowHearts(small.X, small.Y + 60, 8);
        // The swims to the seats took .9 s, like the one awaited above, so X now tells which way
        // the centre lies.
        foreach (var fish in losers) stage.TurnFish(fish, facesLeft: fish.X > 0);
        stage.TurnFish(small, facesLeft: true);
    }
}
