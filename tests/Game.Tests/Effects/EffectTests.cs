/*
 * Checks the visual effects: how GameEffectMgr shows and reuses them, whether the catalogue and
 * the assets agree, and how single animation components move their nodes. Each test opens its own
 * world with EffectsTestWorld.Play and advances it with Step, so positions and states can be
 * compared at exact moments. The component tests build small node trees by hand instead of loading
 * a finished effect.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Effects;
using Coralby.Game.Framework;

namespace Coralby.Game.Tests.Effects;

public class EffectTests
{
    [Fact]
    public void An_effect_appears_at_its_place_and_ends_sooner_when_the_game_runs_faster()
    {
        using var play = EffectsTestWorld.Play();
        var (left, right) = (play.World.Root.Add("Left"), play.World.Root.Add("Right"));
        // Gives the right node a child already, so that index 0 below proves that the effect is
        // put in front of it.
        right.Add("Child");
        Node? shown = null;
        GameEffectMgr.Instance.AddParticleAsyncByKey(left, "FxCoinBoom", 1, 40, node => shown = node);
        var first = shown!;
        // Moves the effect away, so that the check after its reuse shows that the position is
        // reset.
        first.Position = new(50, 50);
        play.World.TimeScale = 2;
        // At double speed this is 1.2 seconds of game time, by which the effect has ended and been
        // hidden.
        play.Step(0.6);
        Assert.False(first.Active);

        GameEffectMgr.Instance.AddParticleAsyncByKey(right, "FxCoinBoom", 1, 40, node => shown = node);
        // The hidden node is used again instead of a new one, so code must not keep a reference to
        // an effect that has ended.
        Assert.Same(first, shown);
        Assert.Equal((Vector2.Zero, 0, right), (first.Position, first.Index, first.Parent));
        GameEffectMgr.Instance.SetLayer(first, 100);
        Assert.All(first.FindAll<Effect>(), static effect => Assert.Equal(100, effect.Node.Get<Canvas>()!.Order));
    }

    [Fact]
    public void A_request_for_an_unknown_effect_still_calls_back()
    {
        using var play = EffectsTestWorld.Play();
        play.ExpectError("");
        var answers = 0;
        GameEffectMgr.Instance.AddParticleToTargetLayerInEffectAsyn(new(default, 0, play.World.Root), "FxNothing", _ => answers++, 0);
        GameEffectMgr.Instance.AddParticleAsyncByKey(null, "FxNothing", 1, 0, _ => answers++);
        // Both ways of asking call back although nothing can be shown, so a caller that continues
        // in its callback doesn't get stuck. The second request has no parent either.
        Assert.Equal(2, answers);
    }

    [Fact]
    public void Every_effect_is_in_the_catalogue_and_can_be_shown_by_its_name()
    {
        using var play = EffectsTestWorld.Play();
        // An empty address means that the name is unknown to the assets.
        Assert.DoesNotContain(EffectCatalogue.Names, static name => AAConst.GetUIAddress(name).Length == 0);
        Assert.True(play.World.Assets.HasTemplate(GameEffectMgr.Instance.GetHitFinalAreaEffect()));
        foreach (var name in AAConst.Names.Where(static name => name.StartsWith("Effect_") || name.StartsWith("Fx") || name.StartsWith("fx_")))
            play.World.Assets.Instantiate(name, play.World.Root, Assert.NotNull);
    }

    [Fact]
    public void Pieces_of_an_effect_appear_one_after_the_other_each_time()
    {
        using var play = EffectsTestWorld.Play();
        var root = play.World.Root.Add("Effect");
        foreach (var name in new[] { "A", "B" }) root.Add(name).Attach(new Effect("Effect_R5_dianji_qipao")).Node.Active = false;
        // "Nowhere" matches no child and must be skipped without stopping "B", which follows it.
        root.Attach(new EffectWaitActive { AllCellInfo = { new("A", 0), new("Nowhere", 0), new("B", 0.5f) } });
        for (var round = 0; round < 2; round++)
        {
            // After 0.4 seconds only A is due; 0.2 seconds later the delay of 0.5 for B has
            // passed.
            play.Step(0.4);
            Assert.True(root.Find("A")!.Active);
            Assert.False(root.Find("B")!.Active);
            play.Step(0.2);
            Assert.True(root.Find("B")!.Active);
            // Hiding and showing the root starts the sequence again, and the second round checks
            // that it begins from zero.
            root.Active = root.Find("A")!.Active = root.Find("B")!.Active = false;
            root.Active = true;
        }
    }

    [Fact]
    public void Objects_follow_a_closed_path_one_behind_the_other()
    {
        using var play = EffectsTestWorld.Play();
        var root = play.World.Root.Add("Effect");
        var (first, second) = (root.Add("First"), root.Add("Second"));
        root.Attach(new EffectRoundMoveAnimation { Speed = 2, PathPoint = { new(0, 0), new(100, 0), new(100, 100), new(0, 100) }, MoveObj = { first, second },
            AllDelayTime = { 0, 0.5f } });
        // Speed counts sides of the path per second. The first object has covered 0.75 × 2 = 1.5
        // sides and is halfway down the second one, at (100, 50). The other started 0.5 seconds
        // later and has covered 0.25 × 2 = 0.5 sides, which is (50, 0).
        play.Step(0.75);
        Assert.Equal(100, first.X, 1);
        Assert.Equal(50, first.Y, 1);
        Assert.Equal(50, second.X, 1);
        Assert.Equal(0, second.Y, 1);
    }

    [Fact]
    public void The_arrow_of_a_hint_bobs_until_it_is_told_to_end()
    {
        using var play = EffectsTestWorld.Play();
        var arrow = play.World.Root.Add("Arrow");
        var hint = arrow.Attach(new ArrowAnim { target = arrow, arrow = arrow.Attach<Image>(), frame = arrow.Add("Frame").Attach<Image>(),
            endAnchor = new(0, 20) });
        hint.StartAnim(true);
        // A second start while the hint is already playing must leave it playing.
        hint.StartAnim(false);
        Assert.Equal((true, -1), (hint.playing, hint.doingResetingHintState));
        play.Step(0.25);
        // After a quarter of a second the arrow has reached the Y of endAnchor.
        Assert.Equal((20, 1), (arrow.Y, hint.frame.Alpha));
        play.Step(3);
        // Arrow and frame have faded out, but the hint still counts as playing. Only EndAllAnim
        // ends it.
        Assert.Equal((0, 0, true), (hint.arrow.Alpha, hint.frame.Alpha, hint.playing));
        hint.EndAllAnim();
        Assert.Equal((false, 0), (hint.playing, hint.doingResetingHintState));
    }

    [Fact]
    public void A_pushed_figure_swings_back_upright_and_comes_to_rest()
    {
        using var play = EffectsTestWorld.Play();
        var figure = play.World.Root.Add("Figure").Attach<NewTumbler>();
        // A push to one side. The figure first leans over by more than 10, then has to pass the
        // upright position within 5 seconds, and after 20 more it stays within 1 of it.
        figure.angularVelocity = 200;
        play.Step(0.2);
        Assert.True(figure.Node.Rotation > 10);
        play.StepUntil(() => figure.Node.Rotation < 0, 5);
        play.Step(20);
        Assert.InRange(figure.Node.Rotation, -1, 1);
    }
}
