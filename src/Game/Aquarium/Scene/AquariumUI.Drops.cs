using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Aquarium;

// New fish fall into the water from above.
partial class AquariumUI
{
    const float TrailStaysFor = 1.5f;

    /// <summary>From above the surface down, and out of the fall to the left.</summary>
    Way DropWay
    {
        get
        {
            var surface = layers[0].Layer.Height;
            var middle = World.Chance.Next(20f, 120f);
            return new([new(middle, surface + 130), new(middle - 12, surface - 420), new(middle - 70, surface - 575), new(middle - 190, surface - 610)]);
        }
    }

    /// <param name="isNew">Whether it has just been got, or comes from the bag.</param>
    void DropIn(int id, bool isNew)
    {
        if (data?.getFishConfig(id) is not { } config) return;
        var swimmer = new Swimmer(id);
        queue.Add(swimmer);
        dropping.Add(swimmer);
        Run(Drop(swimmer, config, isNew), "a fish falls in");
    }

    IEnumerator<Wait> Drop(Swimmer swimmer, FishConfig config, bool isNew)
    {
        // The player sees it fall, whatever window is open now.
        while (!scene.Root.Active) yield return Wait.Frame;
        FishBehaviour? fish = null;
        var isAnswered = false;
        World.Pool.Take<FishBehaviour>(config.FishSpine, taken => (fish, isAnswered) = (taken, true));
        while (!isAnswered) yield return Wait.Frame;
        if (fish == null || !dropping.Contains(swimmer))
        {
            dropping.Remove(swimmer);
            World.Pool.GiveBack(fish?.Node);
            yield break;
        }

        SoundConfigManager.PlayAudio(SoundConfigEnum.au_GetaFish);
        Settle(swimmer, fish, config, depth: 0);
        using var hold = isNew && data!.isLessonNext() ? Input.Lock(fish, canBeCut: true) : null;
        layers[0].RecalXRange();
        var curve = PickWay(layers[0], config);
        curve.w = 0;
        var hasLanded = false;
        fish.SwimDrop(DropWay, curve, swims, _ => hasLanded = true);
        fish.Node.ShowEffect("Effect_R5_dropfish_qipao",
            then: trail => World.Routines.Run(EndTrail(trail, () => hasLanded || swimmer.Fish == null), "trail of a fish"));
        while (!hasLanded && swimmer.Fish != null) yield return Wait.Frame;

        dropping.Remove(swimmer);
        if (swimmer.Fish == null) yield break;
        (swimmer.HasSwum, swimmer.WasToRight) = (true, false);
        swimming.Add(swimmer);
        fish.NewBuySwim(CrossingTime(config, 0), Rest);
        fish.SwimTo(scene.Root.Width / 2);
        if (!isNew) yield break;
        data!.onDropOver(fish);
        GameMain.Event.Broadcast(MessageEventName.FISH_DROP_OVER, swimmer.Id);
    }

    IEnumerator<Wait> EndTrail(Node? trail, Func<bool> hasEnded)
    {
        while (!hasEnded()) yield return Wait.Frame;
        trail?.Effects.Stop();
        yield return Wait.Seconds(TrailStaysFor);
        World.Pool.GiveBack(trail);
    }
}
