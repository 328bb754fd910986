using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Config;

namespace Coralby.Game.Aquarium;

// Decides which fish swims next: first those that haven't been seen yet, then the one that has rested longest.
partial class AquariumUI
{
    /// <summary>When a tank is first seen, it already has this part of the fish that may swim in it at once. The others follow one by one.</summary>
    const float InitialShare = .7f;

    /// <summary>On average, a fish darts ahead once in this many beats of its tail.</summary>
    const int BeatsBetweenDarts = 60;

    /// <summary>In a tank of more than this many fish, the time from one to the next is multiplied by CrowdedFactor, so that more of them are in sight.</summary>
    const int ManyFish = 20;
    const float CrowdedFactor = .55f;

    /// <summary>Seconds between two checks while there is no room for another fish, or all of them swim already.</summary>
    const float UntilNextLook = .1f;

    readonly List<Swimmer> queue = [], swimming = [], dropping = [];

    /// <summary>A fish of the tank, whether it is in the picture or not.</summary>
    sealed class Swimmer(int id)
    {
        public int Id => id;

        /// <summary>Null while the fish rests outside the picture.</summary>
        public FishBehaviour? Fish;

        /// <summary>The depth in which it swims, or swam last.</summary>
        public LayerCurveEditor Layer = null!;

        public bool HasSwum, WasToRight;
        public double StoppedAt;
    }

    int InitialFishCount => (int)(Math.Min(queue.Count, tank!.MaxScreenFishNum * layers[0].RelativeWidth) * InitialShare);

    /// <summary>Whether there is no room for another fish. A wide window has room for more.</summary>
    public bool IsReachMaxSwimmingCount => swimming.Count >= tank!.MaxScreenFishNum * layers[0].RelativeWidth;

    /// <summary>Removes sold and stored fish from the queue, even in the middle of their fall, and adds new ones. All others swim on.</summary>
    void FillQueue()
    {
        var owned = data!.getAllOwnedFishes(ID);
        foreach (var swimmer in queue.ToArray())
            if (!owned.Remove(swimmer.Id) && !(dropping.Contains(swimmer) && data.getIsCachedFish(ID, swimmer.Id))) Remove(swimmer);
        queue.AddRange(World.Chance.Pick(owned.Where(id => data.getFishConfig(id) != null), int.MaxValue).Select(static id => new Swimmer(id)));
    }

    IEnumerator<Wait> Generate()
    {
        for (var count = InitialFishCount; count > 0; count--)
        {
            if (Next() is { } first) LetIn(first, World.Chance.Next(.1f, .9f));
            // One fish per frame, or the first frame would take long.
            yield return Wait.Frame;
        }
        while (true)
        {
            var seconds = World.Chance.Next(fishComeinInterval[0], fishComeinInterval[1] + 1) / 100f;
            yield return Wait.Seconds(seconds * (queue.Count > ManyFish ? CrowdedFactor : 1));
            Swimmer? next = null;
            while (next == null)
            {
                if (!IsResting && !IsReachMaxSwimmingCount) next = Next();
                if (next == null) yield return Wait.Seconds(UntilNextLook);
            }
            if (data!.getFishConfig(next.Id) is { } config) yield return Wait.For(PaintFrames(config));
            LetIn(next, 0);
        }
    }

    Swimmer? Next() => queue.Find(fish => fish is { Fish: null, HasSwum: false } && !dropping.Contains(fish))
        ?? queue.Where(fish => fish.Fish == null && !dropping.Contains(fish)).MinBy(static fish => fish.StoppedAt);

    /// <summary>Paints all frames of a fish before it is shown. A frame of the game only waits a moment for its pictures, which would be too short.</summary>
    IEnumerator<Wait> PaintFrames(FishConfig config) => Pictures.Preload([IsCalm ? FishBehaviour.SoftSheetOf(config.ID) : config.FishSpine]);

    /// <param name="done">How much of its way the fish has already swum, from 0 to 1.</param>
    void LetIn(Swimmer swimmer, float done)
    {
        if (data!.getFishConfig(swimmer.Id) is not { } config) return;
        World.Pool.Take<FishBehaviour>(config.FishSpine, fish =>
        {
            if (fish == null)
            {
                // A fish that can't be made would stay first in the queue for ever.
                queue.Remove(swimmer);
                return;
            }
            if (!queue.Contains(swimmer) || swimmer.Fish != null)
            {
                World.Pool.GiveBack(fish.Node);
                return;
            }
            Cross(swimmer, fish, config, done);
        });
    }

    void Cross(Swimmer swimmer, FishBehaviour fish, FishConfig config, float done)
    {
        var isToRight = swimmer.HasSwum ? !swimmer.WasToRight : PrefersRight();
        var way = PickCrossing(config, fish.HalfSize, isToRight);
        PutInLayer(swimmer, fish, config, way.Depth);
        if (World.Chance.Next(2) == 0) fish.Node.ToBack();
        var layer = layers[way.Depth];
        fish.NormalSwim(isToRight, new(isToRight ? layer.LB.X : layer.RT.X, way.Height), way.Curve, way.Time, swimTweens, OnLeftPicture);
        // Must come after NormalSwim, which resets the tint.
        fish.Skeleton.Tint = TankScene.Tints[way.Depth];
        if (done > 0) fish.Skip(done);
        (swimmer.HasSwum, swimmer.WasToRight) = (true, isToRight);
        swimming.Add(swimmer);
    }

    void PutInLayer(Swimmer swimmer, FishBehaviour fish, FishConfig config, int depth)
    {
        (swimmer.Fish, swimmer.Layer) = (fish, layers[depth]);
        fish.Node.MoveTo(swimmer.Layer.Layer, Keep.Nothing);
        fish.Node.AnchorLow = fish.Node.AnchorHigh = new(.5f, 0);
        fish.SetData(config);
        SetSizeAndSharpness(swimmer);
        fish.Skeleton.CoversWindow = true;
        fish.onAnimationEvent = OnAnimationEvent;
    }

    /// <summary>
    /// Sets the size and the sharpness of a fish. Behind the cards, all fish look far away. At home, large fish are only large between the two
    /// columns of buttons, and look far away before their nose is behind a button. A wide window has free water beside the buttons.
    /// </summary>
    void SetSizeAndSharpness(Swimmer swimmer)
    {
        const float farAway = .5f, narrow = 1.2f, buttonsWidth = 124, shrinkDistance = 110;
        var fish = swimmer.Fish!;
        var size = fishScaleInLayers[swimmer.Layer.Depth];
        var far = fishScaleInLayers[^1];
        if (layers[0].RelativeWidth < narrow)
        {
            var free = layers[0].Layer.Width / 2 - buttonsWidth - Math.Max(fish.HeadLength, fish.TailLength) * MathF.Abs(fish.Node.Scale.X) * far;
            size = float.Lerp(size, far, Hues.SmoothStep(free - shrinkDistance, free, MathF.Abs(fish.Node.X)));
        }
        fish.SetDepthScaleLayer(size * float.Lerp(1, farAway, scene.Calm.Done));
        fish.IsSoft = scene.Calm.Done > .5f;
    }

    /// <summary>Lets a fish rest that has left the picture.</summary>
    void OnLeftPicture(FishBehaviour fish)
    {
        var swimmer = swimming.Find(swimmer => swimmer.Fish == fish)!;
        swimming.Remove(swimmer);
        (swimmer.Fish, swimmer.StoppedAt) = (null, World.RealTime);
        World.Pool.GiveBack(fish.Node);
    }

    /// <summary>Speeds a fish up when its tail strikes ("jiasu"), and slows it down afterwards ("jieshu"). Now and then the fish darts ahead.</summary>
    void OnAnimationEvent(FishBehaviour fish, string name)
    {
        var chance = World.Chance;
        if (name == "jiasu") fish.SetSeflSwimSpeed(chance.Next(120, 160) / 100f, chance.Next(5, 15) / 100f);
        else if (name == "jieshu") fish.DownSelfSwimSpeed(chance.Next(30, 50) / 100f);
        if (name == "jiasu" && chance.Next(BeatsBetweenDarts) == 0) fish.AccSwim();
    }

    void Remove(Swimmer swimmer)
    {
        queue.Remove(swimmer);
        swimming.Remove(swimmer);
        dropping.Remove(swimmer);
        World.Pool.GiveBack(swimmer.Fish?.Node);
        swimmer.Fish = null;
    }
}
