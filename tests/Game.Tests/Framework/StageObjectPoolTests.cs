/*
 * Covers how assets get from a name to an object on the stage: the name catalogue, requests by
 * key, loading tasks, backgrounds and the pool of reusable nodes. Each test that needs a stage
 * opens its own test world and adds builders for the few assets it uses, so a catalogued name
 * without a builder serves as a missing asset. Results arrive through callbacks, and the tests
 * count these to show that a request is answered once, whether it succeeds or not.
 */
using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Screens;

namespace Coralby.Game.Tests.Framework;

public class StageObjectPoolTests
{
    sealed class Score : Component;

    /// <summary>
    /// Serves both as an asset builder and as the pool's key: instances built by this method are
    /// found again when the same method is passed.
    /// </summary>
    static Component BuildScore(Node parent) => parent.Add("Score").Attach<Score>();

    [Fact]
    public void The_asset_catalogue_lists_each_name_once_and_gives_its_address()
    {
        Assert.InRange(AAConst.Names.Count, 1256 + 5 * 26, 1500);
        Assert.Equal(32, AAConst.GetUIAddress("ui_card_deck4_suit_q_spade").Length);
        Assert.Equal("fish_icon_40244", AAConst.GetAssetName(AAConst.GetUIAddress("fish_icon_40244")));
        // Lookup is case-sensitive; "HomeUI" is a known name, "homeui" is not.
        Assert.Equal("", AAConst.GetUIAddress("homeui"));
    }

    [Fact]
    public void Objects_requested_by_name_are_reused_and_unknown_names_are_answered_with_null()
    {
        using var play = FrameworkTestWorld.Play();
        play.World.Assets.Add("AASoundItem", BuildScore);
        Node? first = null, second = null;
        AAStageObjectPool.GetStageObjectByKey("AASoundItem", node => first = node, new(new(10, 20), Parent: play.World.Root));
        Assert.Equal(new(10, 20), first!.WorldPosition);
        // Once recycled, the node belongs to the pool, and the next request for the same name gets
        // this very node.
        AAStageObjectPool.RecycleStageObject(first);
        AAStageObjectPool.GetStageObjectByKey("AASoundItem", node => second = node);
        Assert.Same(first, second);

        var answers = 0;
        // The two names fail differently: "nothing" is absent from the catalogue, while "HomeUI"
        // is listed but has no builder here. Both callers still get their callback, with null.
        play.ExpectError("the catalogue has no");
        play.ExpectError("\"HomeUI\"");
        AAStageObjectPool.GetStageObjectByKey("nothing", node => answers += node == null ? 1 : 0);
        AAStageObjectPool.GetStageObjectByKey("HomeUI", node => answers += node == null ? 1 : 0);
        Assert.Equal(2, answers);
    }

    [Fact]
    public void Sounds_can_be_requested_by_their_names_in_the_catalogue_too()
    {
        using var play = FrameworkTestWorld.Play(start: static world => world.Sounds.Library = Game.Sounds.SoundCatalogue.Library);
        AAStageObjectPool.GetObjectByKey<PlayableSound>("au_common_click", static (sound, _) => sound!.Play());
        Assert.Equal(["au_common_click"], play.PlayedSounds);
    }

    [Fact]
    public void All_callers_waiting_for_the_same_asset_are_answered_once()
    {
        using var play = FrameworkTestWorld.Play();
        play.World.Assets.Add("WhiteList", static () => "names");
        play.DelayLoading(2);
        var heard = new List<string?>();
        var task = new AALoadAssetTask<string>();
        task.Load(AAConst.GetUIAddress("WhiteList"));
        task.Add((text, _) => heard.Add(text));
        task.Add((text, _) => heard.Add(text));
        // Loading is still delayed, so this update must leave the callers waiting.
        task.Update();
        Assert.Empty(heard);
        play.Step(0.1);
        task.Update();
        // The second update finds the task already answered and must not call anyone again.
        task.Update();
        Assert.Equal(["names", "names"], heard);
    }

    /// <summary>
    /// A name with path steps is treated like an unknown one: a single false and no picture.
    /// </summary>
    [Theory]
    [InlineData("ui_background_02", true)]
    [InlineData("../../secret", false)]
    [InlineData("no_such_sea", false)]
    public void A_background_reports_once_whether_it_was_loaded(string backgroundName, bool isLoaded)
    {
        using var play = FrameworkTestWorld.Play();
        play.ExpectError(backgroundName);
        var image = play.World.Root.Add("Sea").Attach<Image>();
        var bind = image.Node.Attach<SpriteInStreamBind>();
        var answers = new List<bool>();
        bind.SetPath("folder", backgroundName);
        bind.LoadTextureFromSteamingAssets(answers.Add);
        play.Step(0.1);
        Assert.Equal([isLoaded], answers);
        Assert.Equal(isLoaded, image.Picture != null);
    }

    [Fact]
    public void Of_two_requested_backgrounds_only_the_last_one_stays()
    {
        using var play = FrameworkTestWorld.Play();
        using var painted = new ManualResetEventSlim();
        // Painting slow_sea blocks its thread until the event is set. On the test's own thread
        // that would stop the test for good.
        play.World.Renderer.PaintsOnWorkerThreads = true;
        PictureLibrary.GetOrAdd("slow_sea", new(10, 10, _ => painted.Wait()));
        PictureLibrary.GetOrAdd("quick_sea", new(10, 10, static _ => { }));
        var image = play.World.Root.Add("Sea").Attach<Image>();
        var bind = image.Node.Attach<SpriteInStreamBind>();
        var answers = 0;
        RequestBackground("quick_sea");
        play.WaitUntil(() => answers == 1);
        // The slow request is overtaken while it is still being painted.
        RequestBackground("slow_sea");
        RequestBackground("quick_sea");
        play.WaitUntil(() => answers == 2);
        // Lets slow_sea finish last. Its request still gets an answer, but the late picture must
        // not replace quick_sea.
        painted.Set();
        play.WaitUntil(() => answers == 3);
        Assert.Equal((3, "quick_sea"), (answers, image.PictureName));

        void RequestBackground(string backgroundName)
        {
            bind.SetPath("folder", backgroundName);
            bind.LoadTextureFromSteamingAssets(_ => answers++);
        }
    }

    [Fact]
    public void The_pool_hands_out_the_longest_idle_instance_first_and_keeps_at_most_250()
    {
        using var play = FrameworkTestWorld.Play();
        // Two more than the pool keeps. Recycling them in order pushes out the two longest idle,
        // all[0] and all[1], which makes all[2] the next to be handed out.
        var all = Enumerable.Range(0, 252).Select(_ => StageObjectPool.GetObj(BuildScore)!).ToArray();
        Assert.Same(play.World.Root, all[0].Parent);
        foreach (var node in all) StageObjectPool.Recycle(node);
        play.Step();
        Assert.Equal([false, false, true], all[..3].Select(node => node.Exists()));
        Assert.Same(all[2], StageObjectPool.GetObj(BuildScore));

        // While all[2] is in use, the idle instances from the same builder survive the clearing.
        // Once it is recycled, the same call removes them.
        StageObjectPool.ClearUnUsed();
        play.Step();
        Assert.True(all[3].Exists());
        StageObjectPool.Recycle(all[2]);
        StageObjectPool.ClearUnUsed();
        play.Step();
        Assert.False(all[3].Exists());
    }

    [Fact]
    public void A_preloaded_template_has_one_instance_ready()
    {
        using var play = FrameworkTestWorld.Play();
        play.World.Assets.Add("Score", BuildScore);
        // The repeated name must not build a second instance, and the empty one is passed over
        // without an error.
        StageObjectPool.PreloadStageObjects(["Score", "Score", ""]);
        var ready = play.World.Root.FindAll<Score>().ToArray();
        Assert.Same(Assert.Single(ready).Node, StageObjectPool.GetObj("Score"));
        play.ExpectError("to preload");
        StageObjectPool.LoadTemplate("nothing");
    }
}
