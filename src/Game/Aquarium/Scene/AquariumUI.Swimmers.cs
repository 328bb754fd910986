using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Config;

namespace Coralby.Game.Aquarium;

// Decides which fish swims next: first those that haven't been seen yet, then the one that has rested longest.
partial class AquariumUI
{
    /// <summary>Fraction of the visible fish that are already in a tank when it is first seen. The others follow one by one.</summary>
    const float InitialFractionOfFish = .7f;

    /// <summary>On average, a fish darts ahead once in this many beats of its tail.</summary>
    const int TailBeatsPerSpeedBurst = 60;

    /// <summary>With more fish in the tank than this, the spawn interval is multiplied by CrowdedSpawnIntervalFactor.</summary>
    const int MaxFishBeforeCrowding = 20;
    const float CrowdedSpawnIntervalFactor = .55f;

    /// <summary>Seconds between attempts to add a fish, while there is no room or none is waiting.</summary>
    const float SpawnRetryInterval = .1f;

    readonly List<Swimmer> fishQueue = [], activeSwimmers = [], fallingSwimmers = [];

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

    int InitialFishCount => (int)(Math.Min(fishQueue.Count, tank!.MaxScreenFishNum * layers[0].TankWidthFactor) * InitialFractionOfFish);

    /// <summary>Whether the maximum number of fish is on screen. A wide program window allows more.</summary>
    public bool IsReachMaxSwimmingCount => activeSwimmers.Count >= tank!.MaxScreenFishNum * layers[0].TankWidthFactor;

    /// <summary>Removes sold and stored fish from the queue, even in the middle of their fall, and adds new ones. All others swim on.</summary>
    void FillFishQueue()
    {
        var owned = data!.getAllOwnedFishes(ID);
        foreach (var swimmer in fishQueue.ToArray())
            if (!owned.Remove(swimmer.Id) && !(fallingSwimmers.Contains(swimmer) && data.isNewFish(ID, swimmer.Id))) Remove(swimmer);
        fishQueue.AddRange(World.Random.Pick(owned.Where(id => data.getFishConfig(id) != null), int.MaxValue).Select(static id => new Swimmer(id)));
    }

    IEnumerator<Wait> GenerateFish()
    {
        for (var count = InitialFishCount; count > 0; count--)
        {
            if (Next() is { } first) StartTankCrossing(first, World.Random.Next(.1f, .9f));
            // One fish per frame, or the first frame would take long.
            yield return Wait.Frame;
        }
        while (true)
        {
            var seconds = World.Random.Next(fishComeinInterval[0], fishComeinInterval[1] + 1) / 100f;
            yield return Wait.Seconds(seconds * (fishQueue.Count > MaxFishBeforeCrowding ? CrowdedSpawnIntervalFactor : 1));
            Swimmer? next = null;
            while (next == null)
            {
                if (!IsStandingStill && !IsReachMaxSwimmingCount) next = Next();
                if (next == null) yield return Wait.Seconds(SpawnRetryInterval);
            }
            if (data!.getFishConfig(next.Id) is { } config) yield return Wait.For(PreloadFishFrames(config));
            StartTankCrossing(next, 0);
        }
    }

    Swimmer? Next() => fishQueue.Find(fish => fish is { Fish: null, HasBeenSeen: false } && !fallingSwimmers.Contains(fish))
        ?? fishQueue.Where(fish => fish.Fish == null && !fallingSwimmers.Contains(fish)).MinBy(static fish => fish.RestStartTime);

    /// <summary>Paints all frames of a fish before it is shown. Rendering only waits briefly for pictures, which isn't enough for so many.</summary>
    IEnumerator<Wait> PreloadFishFrames(FishConfig config) =>
        PictureLibrary.Preload([IsBehindCards ? FishBehaviour.GetBlurredSheetName(config.ID) : config.FishSpine]);

    /// <param name="done">How much of its path the fish has already swum, from 0 to 1.</param>
    void StartTankCrossing(Swimmer swimmer, float done)
    {
        if (data!.getFishConfig(swimmer.Id) is not { } config) return;
        World.Pool.Take<FishBehaviour>(config.FishSpine, fish =>
        {
            if (fish == null)
            {
                // A fish that can't be created would block the queue forever.
                fishQueue.Remove(swimmer);
                return;
            }
            if (!fishQueue.Contains(swimmer) || swimmer.Fish != null)
            {
                World.Pool.Return(fish.Node);
                return;
            }
            SendAcrossTank(swimmer, fish, config, done);
        });
    }

    void SendAcrossTank(Swimmer swimmer, FishBehaviour fish, FishConfig config, float done)
    {
        var isToRight = swimmer.HasBeenSeen ? !swimmer.SwamToRight : NextFishSwimsRight();
        var crossing = PickTankCrossing(config, fish.HalfSize, isToRight);
        MoveToLayer(swimmer, fish, config, crossing.LayerIndex);
        if (World.Random.Next(2) == 0) fish.Node.MoveToBack();
        var layer = layers[crossing.LayerIndex];
        fish.NormalSwim(isToRight, new(isToRight ? layer.LB.X : layer.RT.X, crossing.Height), crossing.Curve, crossing.Time, swimTweens,
            OnFishOutOfSight);
        // Must come after NormalSwim, which resets the tint.
        fish.Sprite.Tint = TankScene.LayerTints[crossing.LayerIndex];
        if (done > 0) fish.SkipPartOfPath(done);
        (swimmer.HasBeenSeen, swimmer.SwamToRight) = (true, isToRight);
        activeSwimmers.Add(swimmer);
    }

    void MoveToLayer(Swimmer swimmer, FishBehaviour fish, FishConfig config, int layerIndex)
    {
        (swimmer.Fish, swimmer.Layer) = (fish, layers[layerIndex]);
        fish.Node.SetParent(swimmer.Layer.LayerNode, PlacementToKeep.None);
        fish.Node.AnchorMin = fish.Node.AnchorMax = new(.5f, 0);
        fish.SetData(config);
        SetSizeAndSharpness(swimmer);
        fish.Sprite.CoversWindow = true;
        fish.onAnimationEvent = OnAnimationEvent;
    }

    /// <summary>
    /// Sets the size and the sharpness of a fish. Behind the cards, all fish look far away. At home, large fish shrink before they reach the columns
    /// of buttons, unless a wide program window leaves free water beside the buttons.
    /// </summary>
    void SetSizeAndSharpness(Swimmer swimmer)
    {
        const float farAway = .5f, narrow = 1.2f, buttonsWidth = 124, shrinkDistance = 110;
        var fish = swimmer.Fish!;
        var size = fishScaleInLayers[swimmer.Layer.LayerIndex];
        var far = fishScaleInLayers[^1];
        if (layers[0].TankWidthFactor < narrow)
        {
            var free = layers[0].LayerNode.Width / 2 - buttonsWidth - Math.Max(fish.HeadLength, fish.TailLength) * MathF.Abs(fish.Node.Scale.X) * far;
            size = float.Lerp(size, far, ColourExtensions.SmoothStep(free - shrinkDistance, free, MathF.Abs(fish.Node.X)));
        }
        fish.SetDepthScaleLayer(size * float.Lerp(1, farAway, scene.Fader.Done));
        fish.IsBlurred = scene.Fader.Done > .5f;
    }

    /// <summary>Lets a fish rest after it has left the screen.</summary>
    void OnFishOutOfSight(FishBehaviour fish)
    {
        var swimmer = activeSwimmers.Find(swimmer => swimmer.Fish == fish)!;
        activeSwimmers.Remove(swimmer);
        (swimmer.Fish, swimmer.RestStartTime) = (null, World.RealTime);
        World.Pool.Return(fish.Node);
    }

    /// <summary>Speeds a fish up when its tail strikes ("jiasu"), and slows it down afterwards ("jieshu"). Now and then the fish darts ahead.</summary>
    void OnAnimationEvent(FishBehaviour fish, string name)
    {
        var random = World.Random;
        if (name == "jiasu") fish.SetSeflSwimSpeed(random.Next(120, 160) / 100f, random.Next(5, 15) / 100f);
        else if (name == "jieshu") fish.DownSelfSwimSpeed(random.Next(30, 50) / 100f);
        if (name == "jiasu" && random.Next(TailBeatsPerSpeedBurst) == 0) fish.AccSwim();
    }

    void Remove(Swimmer swimmer)
    {
        fishQueue.Remove(swimmer);
        activeSwimmers.Remove(swimmer);
        fallingSwimmers.Remove(swimmer);
        World.Pool.Return(swimmer.Fish?.Node);
        swimmer.Fish = null;
    }
}
