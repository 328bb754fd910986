/*
 * Runs the tank's scene without the game around it. The constructor builds AquariumUI, gives it
 * its data through InitExternalData and then calls StartGenerate; the callbacks answer from two
 * lists here instead of from the controllers. Tests change ownedFish, broadcast the events that
 * the game would send, step the time and look at the fish that are active. The lists and the scene
 * belong to one test, since xUnit creates a new instance for each test case.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Tests.Effects;

namespace Coralby.Game.Tests.Aquarium;

public sealed class AquariumSceneTests : IDisposable
{
    readonly TestPlay play = EffectsTestWorld.Play();
    /// <summary>
    /// Twelve different kinds, so an ID identifies one fish and the number of IDs met equals the
    /// number of fish.
    /// </summary>
    readonly List<int> ownedFish = [40001, 40002, 40003, 40017, 40021, 40102, 40113, 40205, 40206, 40213, 40215, 40224];
    readonly List<int> arrivedFish = [];
    readonly AquariumUI tank;

    public AquariumSceneTests()
    {
        tank = play.World.Build(() => AquariumUI.Build(play.World.Root, 41001));
        // Must come before StartGenerate, which needs these callbacks. The owned fish are handed
        // out as a copy, so the tank can't change the list of the test. A fish that has finished
        // falling is recorded and becomes owned, as it would in the game.
        tank.InitExternalData(new()
        {
            getFishConfig = static id => ConfigManager.GetFishConfig().Find(row => row.ID == id),
            getAllOwnedFishes = _ => [.. ownedFish],
            getIsCahedDeco = static (_, id) => id is 42001 or 42002,
            onDropOver = fish =>
            {
                arrivedFish.Add(fish.GetID());
                ownedFish.Add(fish.GetID());
            },
        }, ConfigManager.GetAquariumConfig()[0]);
        tank.StartGenerate();
    }

    /// <summary>
    /// Searches the scene anew at each access, so a test that needs one consistent moment keeps the
    /// result in a variable.
    /// </summary>
    List<FishBehaviour> VisibleFish => tank.Node.FindAll<FishBehaviour>(activeOnly: true);

    public void Dispose() => play.Dispose();

    /// <summary>
    /// Building another tank in the same world must not reset the switch.
    /// </summary>
    [Fact]
    public void Ripples_that_were_switched_off_stay_off_in_the_next_tank()
    {
        WaveManager.Instance!.featureEnable = false;
        play.World.Build(() => AquariumUI.Build(play.World.Root, 41002));
        Assert.False(WaveManager.Instance!.featureEnable);
    }

    [Theory]
    [InlineData(750, 1334)]
    [InlineData(1920, 1080)]
    public void Within_a_minute_all_fish_appear_and_swim_smoothly(int width, int height)
    {
        play.World.Screen.Resize(width, height);
        var before = new Dictionary<Node, (Vector2 Place, float Rotation)>();
        var met = new HashSet<int>();
        // 60 * 60 steps are a minute at 60 frames per second.
        for (var frame = 0; frame < 60 * 60; frame++)
        {
            play.Step();
            var now = VisibleFish;
            // The limit grows with the width but doesn't fall below 12: a window 1500 wide allows
            // 12 * 2 = 24 fish.
            Assert.True(now.Count <= MathF.Ceiling(12 * Math.Max(1, play.World.Screen.WindowSize.X / 750)), $"{now.Count} fish at once");
            foreach (var fish in now)
            {
                var (place, rotation) = (fish.Node.WorldPosition, fish.Node.Rotation);
                // Compares with the previous frame, and only inside the window. X is 0 in the
                // middle, so half the width is the edge; beyond it a fish may turn round or be
                // moved unseen.
                if (before.TryGetValue(fish.Node, out var last) && MathF.Abs(place.X) < play.World.Screen.WindowSize.X / 2)
                {
                    var step = place - last.Place;
                    Assert.True(step.Length() < 12, $"{fish.Node.Name} jumps by {step}");
                    // The sign of the horizontal scale is the direction the fish faces. The
                    // product is positive only if it moves that way, so standing still fails too.
                    Assert.True(step.X * fish.Node.Scale.X > 0, $"{fish.Node.Name} swims backwards or not at all");
                    Assert.True(MathF.Abs(rotation - last.Rotation) < 3, $"{fish.Node.Name} turns from {last.Rotation} to {rotation}");
                }
                before[fish.Node] = (place, rotation);
                met.Add(fish.GetID());
            }
            // Forgets fish that have left. The same node may come back elsewhere, and comparing
            // with its old place would look like a jump.
            foreach (var gone in before.Keys.Where(node => !node.ActiveInTree).ToList()) before.Remove(gone);
        }
        Assert.Equal(ownedFish.Count, met.Count);
    }

    [Fact]
    public void A_new_fish_waits_until_the_player_can_see_it_fall_and_arrives_once()
    {
        play.Step(1);
        // True stands for a scene the player can't see; the two fish that follow have to wait
        // until false is sent.
        GameMain.Event.Broadcast(MessageEventName.AQUARIUM_SCENE_STATE_CHANGED, true);
        GameMain.Event.Broadcast(MessageEventName.FISH_GOT_NEW, 40019);
        GameMain.Event.Broadcast(MessageEventName.FISH_PLACE_FISH, 40020);
        play.Step(5);
        Assert.DoesNotContain(VisibleFish, static fish => fish.GetID() is 40019 or 40020);
        GameMain.Event.Broadcast(MessageEventName.AQUARIUM_SCENE_STATE_CHANGED, false);
        play.Step(1);
        // The fish is visible by now but still falling, and it counts as arrived only at the end
        // of its fall.
        Assert.Empty(arrivedFish);
        var fish = VisibleFish.Find(static fish => fish.GetID() == 40019)!;
        // The loop's last part stores the rotation before the next step, so each check compares
        // two neighbouring frames.
        for (var (frame, before) = (0, fish.Node.Rotation); frame < 180; before = fish.Node.Rotation, frame++)
        {
            play.Step();
            Assert.True(MathF.Abs(fish.Node.Rotation - before) < 5, $"turns from {before} to {fish.Node.Rotation}");
            Assert.InRange(fish.Node.Rotation, -60, 100);
        }
        // Only the new fish reports its arrival, and just once. The placed one, 40020, appears
        // without calling onDropOver.
        Assert.Equal([40019], arrivedFish);
        Assert.Contains(VisibleFish, static fish => fish.GetID() == 40020);
    }

    [Fact]
    public void Fish_that_arrive_one_after_the_other_do_not_cover_each_other()
    {
        foreach (var _ in "123")
        {
            GameMain.Event.Broadcast(MessageEventName.FISH_GOT_NEW, 40019);
            play.Step(3);
        }
        for (var seconds = 0; seconds < 4; seconds++, play.Step(1))
        {
            var places = VisibleFish.FindAll(static fish => fish.GetID() == 40019).ConvertAll(static fish => fish.Node.WorldPosition);
            // A place is at distance 0 from itself, so exactly one match means that no other of
            // these fish is nearer than 90.
            Assert.All(places, place => Assert.Single(places, other => Vector2.Distance(place, other) < 90));
        }
    }

    [Fact]
    public void After_a_sale_the_remaining_fish_swim_in_anew()
    {
        play.Step(5);
        var sold = VisibleFish[0].GetID();
        ownedFish.Remove(sold);
        GameMain.Event.Broadcast(MessageEventName.AQUARIUM_RESTART, 41001);
        // The restart clears the tank and lets the fish in again one after another; a single one
        // is there at first.
        Assert.Single(VisibleFish);
        play.Step(20);
        Assert.DoesNotContain(VisibleFish, fish => fish.GetID() == sold);
    }

    [Fact]
    public void A_fish_that_loads_late_does_not_fall_in_after_it_was_sold()
    {
        // Keeps the fish loading while the sale happens. The restart has to drop the pending fall
        // as well, or the fish would appear once loaded.
        play.DelayLoading(20);
        GameMain.Event.Broadcast(MessageEventName.FISH_GOT_NEW, 40019);
        play.Step(0.1);
        ownedFish.Clear();
        GameMain.Event.Broadcast(MessageEventName.AQUARIUM_RESTART, 41001);
        play.Step(6);
        Assert.Empty(VisibleFish);
    }

    [Fact]
    public void Won_decorations_are_complete_even_if_the_tank_was_hidden_while_they_grew()
    {
        play.Step(1);
        GameMain.Event.Broadcast(MessageEventName.FISH_DECO_APPEAR);
        play.Step(.3);
        // Hides the tank in the middle of the growth. An animation that merely stopped here would
        // leave the decorations unfinished for good; both that getIsCahedDeco names, 42001 and
        // 42002, must end up switched on.
        tank.IsHidden = true;
        play.Step(2);
        tank.IsHidden = false;
        play.Step(2);
        Assert.Equal(2, tank.Node.FindAll<DecoretionBehaviour>().Count(static decoration => decoration.Node.Get<Image>()!.IsOn));
    }
}
