using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

// New fish fall into the water from above.
partial class AquariumUI
{
    const float BubbleTrailSeconds = 1.5f;

    /// <summary>Seconds until a falling fish hits the water, and until it has slowed down.</summary>
    const float SplashDelay = .2f, FishSlowdownDelay = 1.2f;

    /// <summary>Fish are startled by a splash that is less than this far to their left or right.</summary>
    const float FrightDistance = 190;

    /// <summary>Picks a falling fish's path: down from above the surface, then left to the landing place with the most room.</summary>
    MotionPath PickFishDropPath()
    {
        const int tries = 12;
        var surface = layers[0].LayerNode.Height;
        var (landing, room) = (Vector2.Zero, -1f);
        for (var i = 0; i < tries; i++)
        {
            var place = new Vector2(World.Random.Next(-130f, 110f), surface - World.Random.Next(430f, 740f));
            var nearest = activeSwimmers.SelectMany(fish =>
                new[] { fish.Fish!.PredictPosition(FishSlowdownDelay), fish.Fish.PredictPosition(2 * FishSlowdownDelay) })
                .Select(other => Vector2.Distance(other, place)).DefaultIfEmpty(0).Min();
            if (nearest > room) (landing, room) = (place, nearest);
        }
        var from = Math.Min(landing.X + 190, 110);
        return new([new(from, surface + 130), new(from - 12, landing.Y + 190), new(float.Lerp(landing.X, from, .6f), landing.Y + 35), landing]);
    }

    /// <param name="isNew">Whether the player has just got the fish. Otherwise it comes from the bag.</param>
    void DropFish(int id, bool isNew)
    {
        if (data?.getFishConfig(id) is not { } config) return;
        var swimmer = new Swimmer(id);
        fishQueue.Add(swimmer);
        fallingSwimmers.Add(swimmer);
        Run(AnimateDrop(swimmer, config, isNew), "a fish falls in");
    }

    IEnumerator<Wait> AnimateDrop(Swimmer swimmer, FishConfig config, bool isNew)
    {
        // Waits until the tank can be seen, whatever window is open now: the player must see the fish fall.
        do
        {
            while (IsStandingStill) yield return Wait.Frame;
            yield return Wait.For(PreloadFishFrames(config));
        }
        while (IsStandingStill);
        FishBehaviour? fish = null;
        var isAnswered = false;
        World.Pool.Take<FishBehaviour>(config.FishSpine, taken => (fish, isAnswered) = (taken, true));
        while (!isAnswered) yield return Wait.Frame;
        if (fish == null || !fallingSwimmers.Contains(swimmer))
        {
            fallingSwimmers.Remove(swimmer);
            World.Pool.Return(fish?.Node);
            yield break;
        }

        MoveToLayer(swimmer, fish, config, layerIndex: 0);
        TouchLock? hold = null;
        layers[0].RecalXRange();
        var curve = PickCurve(layers[0], config);
        curve.w = 0;
        var hasLanded = false;
        var path = PickFishDropPath();
        fish.SwimDrop(path, curve, swimTweens, _ => hasLanded = true);
        RunAfter(SplashDelay, () => Splash(path.GetPoint(0).X, fish));
        Run(ShowFishName(fish, config), "name of a new fish");
        fish.Node.ShowEffect("Effect_R5_dropfish_qipao",
            then: trail => World.Routines.Run(EndTrail(trail, () => hasLanded || swimmer.Fish == null), "trail of a fish"));
        while (!hasLanded && swimmer.Fish != null)
        {
            // Locks touches until the lesson about the fish starts. Buttons that interrupt animations still work, in case another window has opened.
            if (isNew && data!.isLessonNext()) hold ??= Input.Lock(fish, canBeInterrupted: true);
            else
            {
                hold?.Dispose();
                hold = null;
            }
            yield return Wait.Frame;
        }
        hold?.Dispose();

        fallingSwimmers.Remove(swimmer);
        if (swimmer.Fish == null) yield break;
        (swimmer.HasBeenSeen, swimmer.SwamToRight) = (true, false);
        activeSwimmers.Add(swimmer);
        fish.NewBuySwim(PickCrossingTime(config, 0), OnFishOutOfSight);
        fish.FitPathToEdge(scene.Root.Width / 2);
        if (!isNew) yield break;
        data!.onDropOver(fish);
        GameMain.Event.Broadcast(MessageEventName.FISH_DROP_OVER, swimmer.Id);
    }

    /// <summary>Shows foam below the surface and behind the fish, and a ripple. Nearby fish that face away from the splash dart off.</summary>
    void Splash(float x, FishBehaviour fish)
    {
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_GetaFish);
        var layer = layers[0].LayerNode;
        var splash = Add(layer.Add("Splash").Place((.5f, 0), (x, layer.Height - 20), (0, 0)), SeaEffects.Splash);
        var plume = Add(fish.Node.Add("Plume"), SeaEffects.Plume);
        plume.Node.MoveToBack();
        RunAfter(FishSlowdownDelay - SplashDelay, plume.Stop);
        Node.Get<WaveManager>()!.AddRipple(World.Screen.ToPixels(splash.Node.WorldPosition));
        foreach (var swimmer in activeSwimmers)
        {
            var other = swimmer.Fish!;
            var distance = other.Node.X - x;
            var isSwimmingAway = other.isToRight == distance > 0;
            if (isSwimmingAway && MathF.Abs(distance) < FrightDistance) other.AccSwim();
        }

        Effect Add(Node node, ParticleSettings settings)
        {
            RunAfter(FishSlowdownDelay + BubbleTrailSeconds, node.Destroy);
            return node.Attach(new Effect(settings) { CoversWindow = true });
        }
    }

    IEnumerator<Wait> ShowFishName(FishBehaviour fish, FishConfig config)
    {
        const float staysFor = 1.4f, fadeTime = .25f, gapAboveFish = 40, buttonsWidth = 112, barsHeight = 300;
        yield return Wait.Seconds(FishSlowdownDelay);
        // Behind the cards, the name couldn't be read.
        if (IsBehindCards) yield break;
        // The name is in front of all fish, and clear of the home screen's bars and buttons.
        var name = Node.Title(config.NameKey, size: 48);
        var beside = Math.Max(0, scene.Root.Width / 2 - buttonsWidth - name.MeasureWidth(float.PositiveInfinity) / 2);
        var highest = scene.Root.Height - barsHeight;
        name.Node.AnchorMin = name.Node.AnchorMax = new(.5f, 0);
        var group = name.Node.Attach<AlphaGroup>();
        group.Alpha = 0;
        group.FadeTo(1, fadeTime);
        name.Node.Scale = new(.6f);
        name.Node.ScaleTo(1, fadeTime).Ease(Ease.OutBack);
        for (var time = 0f; time < staysFor && fish.Node.ActiveInTree && !IsBehindCards; time += World.FrameTime)
        {
            var place = fish.Node.Position + new Vector2(0, fish.HalfSize.Y + gapAboveFish);
            name.Node.Position = new(Math.Clamp(place.X, -beside, beside), Math.Min(place.Y, highest));
            yield return Wait.Frame;
        }
        yield return Wait.For(group.FadeTo(0, fadeTime));
        name.Node.Destroy();
    }

    IEnumerator<Wait> EndTrail(Node? trail, Func<bool> hasEnded)
    {
        while (!hasEnded()) yield return Wait.Frame;
        trail?.Effects.Stop();
        yield return Wait.Seconds(BubbleTrailSeconds);
        World.Pool.Return(trail);
    }
}
