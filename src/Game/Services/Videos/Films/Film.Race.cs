/*
 * Runs a race in which the fish hardly move: the garden slides left behind them while each lap
 * shifts them a little forwards or back. After a countdown with cards, the winner and one unlucky
 * fish are drawn before the first lap, and the laps are then steered towards that result. The
 * local iterator Stumble runs beside the main one for the unlucky fish. Both must keep to the same
 * `pace`, or their movements would overlap.
 */
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Services;

// The film of a race: three fish swim through a garden, with jack, queen and king in bubbles. The winner is drawn at random.
static partial class AnimatedFilms
{
    static IEnumerator<Wait> Race(FilmStage stage)
    {
        const float start = -50, pace = 1.05f;
        var random = stage.World.Random;
        var suit = stage.PickSuit();
        // The garden moves past open water, which hides the scene's own reef.
        stage.Node.Picture(WaterArt.PageBackground(WaterPalette.Lagoon));
        var garden = stage.Node.Picture(PictureLibrary.GetOrAdd("film garden", WaterArt.SeaFloorGarden(WaterPalette.Lagoon, 3000, 470)),
            y: -FilmStage.Top + 235).Node;
        garden.X = 1150;
        var racers = new[]
        {
            stage.Fish(stage.PickFish(40121, 40115, 40109), 226, -FilmStage.OffScreenX, 240),
            stage.Fish(stage.PickFish(40001, 40102, 40122), 208, -FilmStage.OffScreenX, 10),
            stage.Fish(stage.PickFish(40002, 40007, 40110), 210, -FilmStage.OffScreenX, -220),
        };
        var balloons = new Node[racers.Length];
        for (var i = 0; i < racers.Length; i++)
        {
            // The bubble is a child of its fish, behind the tail, and so follows it without
            // movements of its own.
            balloons[i] = stage.AddCardInBubble(suit, 11 + i, 150, -146, 62, racers[i]);
            balloons[i].MoveToBack();
            stage.Swim(racers[i], start, racers[i].Y, .9f + i * .12f);
        }
        yield return Wait.Seconds(1.1f);

        foreach (var rank in new[] { 3, 2, 1 })
        {
            var sign = stage.AddCard(suit, rank, 0, 70, 40);
            sign.ScaleTo(2.5f, .18f).Ease(Ease.OutBack);
            stage.Play(rank == 1 ? SoundConfigEnum.au_game_startGame : SoundConfigEnum.au_game_flip);
            yield return Wait.Seconds(.42f);
            sign.ScaleTo(rank == 1 ? 4 : 0, .16f);
            sign.FadeTo(0, .16f).Then(sign.Destroy);
            yield return Wait.Seconds(.1f);
        }

        // The garden moves for 6.1 s but the five laps last 5 * 1.05 = 5.25 s, so it is still
        // gliding to a halt when the winner is celebrated.
        garden.MoveXTo(-1000, 6.1f).Ease(Ease.InOutSine);
        var winner = random.Next(racers.Length);
        // Adds 1 or 2 to the winner's index, so the two always differ. With winner 2, the sums 3
        // and 4 give fish 0 and 1.
        var unlucky = (winner + 1 + random.Next(2)) % racers.Length;
        for (var lap = 0; lap < 5; lap++)
        {
            for (var i = 0; i < racers.Length; i++)
            {
                int target;
                // The first four laps are open to all. In the last, the winner goes to 195 and the
                // others no further than 70, so the lead is plain to see.
                if (lap < 4) target = random.Next(-70, 170);
                else target = i == winner ? 195 : random.Next(-30, 70);
                // Stumble moves the unlucky fish during laps 2 and 3, so lap 3 must leave it
                // alone. MoveXTo is used instead of Swim because Swim would turn a fish round
                // whenever it falls back.
                if (lap == 2 && i == unlucky) stage.Run(Stumble(racers[i], balloons[i]));
                else if (lap != 3 || i != unlucky) racers[i].MoveXTo(target, pace).Ease(Ease.InOutSine);
            }
            yield return Wait.Seconds(pace);
        }

        stage.Play(SoundConfigEnum.au_GetaFish);
        stage.ShowConfetti();
        var prize = racers[winner];
        prize.MoveToFront();
        stage.Swim(prize, 0, -130, .8f);
        prize.ScaleTo(1.35f, .8f).Ease(Ease.OutBack);
        var others = racers.Where(racer => racer != prize).ToArray();
        stage.Swim(others[0], -75, -365, .9f);
        stage.Swim(others[1], 215, -350, .9f);
        // The winner's card rises and grows, still in its bubble.
        balloons[winner].SetParent(stage.Node, PlacementToKeep.World);
        balloons[winner].MoveTo(new(0, 175), .8f).Ease(Ease.InOutCubic);
        balloons[winner].ScaleTo(2.4f, .8f).Ease(Ease.InOutCubic);
        yield return Wait.Seconds(.9f);
        // Swim turned the winner to the left on its way to the centre, so it is turned back here.
        stage.TurnFish(prize, facesLeft: false);
        stage.TurnFish(others[0], facesLeft: false);
        stage.TurnFish(others[1], facesLeft: true);
        stage.Play(SoundConfigEnum.au_game_pass);
        stage.ShowGlints(0, 150, 330, 330);

        IEnumerator<Wait> Stumble(Node racer, Node balloon)
        {
            stage.Play(SoundConfigEnum.au_StarBox_pop);
            stage.ShowSplash(racer.X - 146, racer.Y + 62);
            balloon.ScaleTo(.5f, .1f);
            racer.MoveXTo(-90, pace * .8f).Ease(Ease.OutCubic);
            // A full turn leaves the fish upright again, so no later step has to straighten it.
            racer.RotateBy(360, pace * .8f).Ease(Ease.OutCubic);
            yield return Wait.Seconds(pace);
            balloon.ScaleTo(1, .3f).Ease(Ease.OutBack);
            racer.MoveXTo(60, pace).Ease(Ease.InOutSine);
        }
    }
}
