using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Config;

namespace Coralby.Game.Aquarium;

// Decides which fish swims next: first those that haven't been seen yet, then the one that has rested longest.
partial class AquariumUI
{
    readonly List<Swimmer> fishQueue = [], activeSwimmers = [], fallingSwimmers = [];
    Routine? generation;

    /// <summary>A fish of the tank, whether it is visible or not.</summary>
    sealed class Swimmer(int id)
    {
        public int Id => id;

        /// <summary>Null while the fish rests off-screen.</summary>
        public FishBehaviour? Fish;

        /// <summary>The layer in which the fish swims, or swam last.</summary>
        public LayerCurveEditor Layer = null!;

        public bool HasBeenSeen, SwamToRight;
        public double RestStartTime;
    }

    /// <summary>Whether the maximum number of fish is on screen. A wide program window allows more.</summary>
    public bool IsReachMaxSwimmingCount => activeSwimmers.Count >= (int)(tank!.MaxScreenFishNum * layers[0].TankWidthFactor);

    /// <summary>Lets the fish with these ids swim in one by one, again and again.</summary>
    void GenerateFish(IEnumerable<int> fish)
    {
        fishQueue.AddRange(fish.Where(id => data!.getFishConfig(id) != null).Select(static id => new Swimmer(id)));
        generation = Run(GenerateFish(), "fish of a tank");
    }

    /// <summary>Removes all fish, even those in the middle of their fall.</summary>
    void RemoveFish()
    {
        generation?.Stop();
        foreach (var swimmer in fishQueue)
        {
            World.Pool.Return(swimmer.Fish?.Node);
            swimmer.Fish = null;
        }
        fishQueue.Clear();
        activeSwimmers.Clear();
        fallingSwimmers.Clear();
    }

    IEnumerator<Wait> GenerateFish()
    {
        while (true)
        {
            Swimmer? next = null;
            while (IsStandingStill || IsReachMaxSwimmingCount || (next = Next()) == null) yield return Wait.Frame;
            var config = data!.getFishConfig(next.Id)!;
            yield return Wait.For(PreloadFishFrames(config));
            var isAnswered = false;
            World.Pool.Take<FishBehaviour>(config.FishSpine, fish =>
            {
                isAnswered = true;
                // A fish that can't be created would block the queue forever.
                if (fish == null) fishQueue.Remove(next);
                else if (fishQueue.Contains(next)) SendAcrossTank(next, fish, config);
                else World.Pool.Return(fish.Node);
            });
            while (!isAnswered) yield return Wait.Frame;
            var pause = World.Random.Next(fishComeinInterval[0], fishComeinInterval[1] + 1) / 100f / layers[0].TankWidthFactor;
            for (var time = 0f; time < pause; time += IsStandingStill ? 0 : World.FrameTime) yield return Wait.Frame;
        }
    }

    Swimmer? Next() => fishQueue.Find(fish => fish is { Fish: null, HasBeenSeen: false } && !fallingSwimmers.Contains(fish))
        ?? fishQueue.Where(fish => fish.Fish == null && !fallingSwimmers.Contains(fish)).MinBy(static fish => fish.RestStartTime);

    /// <summary>Paints all frames of a fish before it is shown. Rendering only waits briefly for pictures, which isn't enough for so many.</summary>
    IEnumerator<Wait> PreloadFishFrames(FishConfig config) =>
        PictureLibrary.Preload([IsBehindCards ? FishBehaviour.GetBlurredSheetName(config.ID) : config.FishSpine]);

    void SendAcrossTank(Swimmer swimmer, FishBehaviour fish, FishConfig config)
    {
        var isToRight = swimmer.HasBeenSeen ? !swimmer.SwamToRight : NextFishSwimsRight();
        var layer = PickLayer();
        MoveToLayer(swimmer, fish, config, layer);
        if (World.Random.Next(2) == 0) fish.Node.MoveToBack();
        var curve = PickCurve(layer, config);
        fish.NormalSwim(isToRight, new(isToRight ? layer.LB.X : layer.RT.X, PickStartHeight(layer, curve, isToRight)), curve, PickCrossingTime(config, layer),
            swimTweens, OnFishOutOfSight);
        // Must come after NormalSwim, which resets the tint.
        fish.Sprite.Tint = TankScene.LayerTints[layer.LayerIndex];
        (swimmer.HasBeenSeen, swimmer.SwamToRight) = (true, isToRight);
        activeSwimmers.Add(swimmer);
    }

    void MoveToLayer(Swimmer swimmer, FishBehaviour fish, FishConfig config, LayerCurveEditor layer)
    {
        (swimmer.Fish, swimmer.Layer) = (fish, layer);
        fish.Node.SetParent(layer.LayerNode, PlacementToKeep.None);
        fish.Node.AnchorMin = fish.Node.AnchorMax = new(.5f, 0);
        fish.SetData(config);
        SetSizeAndSharpness(swimmer);
        fish.Sprite.CoversWindow = true;
        fish.onAnimationEvent = OnAnimationEvent;
    }

    /// <summary>Sets the size and the sharpness of a fish. Behind the cards, all fish look far away.</summary>
    void SetSizeAndSharpness(Swimmer swimmer)
    {
        const float farAway = .5f;
        swimmer.Fish!.SetDepthScaleLayer(fishScaleInLayers[swimmer.Layer.LayerIndex] * float.Lerp(1, farAway, scene.Fader.Done));
        swimmer.Fish.IsBlurred = scene.Fader.Done > .5f;
    }

    /// <summary>Lets a fish rest after it has left the screen.</summary>
    void OnFishOutOfSight(FishBehaviour fish)
    {
        var swimmer = activeSwimmers.Find(swimmer => swimmer.Fish == fish)!;
        activeSwimmers.Remove(swimmer);
        (swimmer.Fish, swimmer.RestStartTime) = (null, World.RealTime);
        World.Pool.Return(fish.Node);
    }

    /// <summary>Speeds a fish up when its tail strikes ("jiasu"), and slows it down afterwards ("jieshu").</summary>
    void OnAnimationEvent(FishBehaviour fish, string name)
    {
        var random = World.Random;
        if (name == "jiasu") fish.SetSeflSwimSpeed(random.Next(120, 160) / 100f, random.Next(5, 15) / 100f);
        else if (name == "jieshu") fish.DownSelfSwimSpeed(random.Next(30, 50) / 100f);
    }
}
