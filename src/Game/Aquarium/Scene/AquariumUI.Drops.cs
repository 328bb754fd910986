using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Aquarium;

// New fish fall into the water from above.
partial class AquariumUI
{
    const float BubbleTrailSeconds = 1.5f;

    /// <summary>Seconds until a falling fish hits the water, and until it has slowed down.</summary>
    const float SplashDelay = .1f, FishSlowdownDelay = 1.2f;

    /// <summary>Where new fish begin to fall, measured from the middle of the surface.</summary>
    static readonly Vector2 dropStart = new(200, 100);

    /// <summary>Where new fish land, in turn, so that two that arrive one after the other don't swim on as one.</summary>
    static readonly Vector2[] dropWayPoints = [new(160, -530), new(150, -370), new(130, -690)];

    int droppedFishCount;

    bool IsInSight => !IsHidden && !isPaused;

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
        // Waits until no page covers the tank: the player must see the fish fall.
        do
        {
            while (!IsInSight) yield return Wait.Frame;
            yield return Wait.For(PreloadFishFrames(config));
        }
        while (!IsInSight);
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

        MoveToLayer(swimmer, fish, config, layers[0]);
        TouchLock? hold = null;
        var curve = PickCurve(layers[0], config);
        curve.w = 0;
        var hasLanded = false;
        var surface = new Vector2(0, layers[0].LayerNode.Height);
        var landing = dropWayPoints[droppedFishCount++ % dropWayPoints.Length];
        fish.SwimDrop(surface + dropStart, surface + landing, curve, swimTweens, _ => hasLanded = true);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_GetaFish);
        RunAfter(SplashDelay, () => Splash(fish));
        fish.Node.ShowEffect("Effect_R5_dropfish_qipao",
            then: trail => World.Routines.Run(EndTrail(trail, () => hasLanded || swimmer.Fish == null), "trail of a fish"));
        while (!hasLanded && swimmer.Fish != null)
        {
            // Locks touches until the lesson about the fish starts.
            if (isNew && data!.isLessonNext()) hold ??= Input.Lock(fish);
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
        fish.NewBuySwim(PickCrossingTime(config, layers[0]), OnFishOutOfSight);
        if (!isNew) yield break;
        data!.onDropOver(fish);
        GameMain.Event.Broadcast(MessageEventName.FISH_DROP_OVER, swimmer.Id);
    }

    /// <summary>Shows foam below the surface and behind the fish, and a ripple.</summary>
    void Splash(FishBehaviour fish)
    {
        var layer = layers[0].LayerNode;
        var splash = Add(layer.Add("Splash").Place((.5f, 0), (fish.Node.X, layer.Height - 20), (0, 0)), SeaEffects.Splash);
        var plume = Add(fish.Node.Add("Plume"), SeaEffects.Plume);
        plume.Node.MoveToBack();
        RunAfter(FishSlowdownDelay - SplashDelay, plume.Stop);
        Node.Get<WaveManager>()!.AddRipple(World.Screen.ToPixels(splash.Node.WorldPosition));

        Effect Add(Node node, ParticleSettings settings)
        {
            RunAfter(FishSlowdownDelay + BubbleTrailSeconds, node.Destroy);
            return node.Attach(new Effect(settings) { CoversWindow = true });
        }
    }

    IEnumerator<Wait> EndTrail(Node? trail, Func<bool> hasEnded)
    {
        while (!hasEnded()) yield return Wait.Frame;
        trail?.Effects.Stop();
        yield return Wait.Seconds(BubbleTrailSeconds);
        World.Pool.Return(trail);
    }
}
