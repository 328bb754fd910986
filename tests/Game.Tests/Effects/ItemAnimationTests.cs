/*
 * Tests how rows of the animation table become animations, and how the show, hide and clip players
 * treat repeated calls, missing clips and nodes that are switched off. The completion callbacks
 * are the main evidence: the tests count or list them to see which calls finish, which are
 * dropped, and which finish without any time passing.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Effects;

namespace Coralby.Game.Tests.Effects;

public class ItemAnimationTests
{
    /// <summary>
    /// A neutral row shared by the conversion cases. Each case changes a copy made by "with", so
    /// the cases don't affect each other.
    /// </summary>
    static readonly UIAnimConfig row = new(UIAnimConfigEnum.Panel_Up, "", 0, 0, "", default, 0, "", default, 0, "", "", 0.2f);

    [Fact]
    public void Rows_of_the_animation_table_are_converted_to_animations()
    {
        using var play = EffectsTestWorld.Play();
        var size = UIAnimRuntime.Convent(row with { SizeStart = new(false, 0.9f), SizeEnd = 1, SizeCurve = "OutBack", AlphaStart = new(true, 0) });
        Assert.Equal((true, false, 0.9f, Ease.OutBack), (size.OwnScaleAnim, size.SizeFromCurrent, size.SizeFrom, size.SizeCurve));
        // The row sets AlphaStart and nothing else for alpha, which isn't enough to create an
        // alpha animation.
        Assert.False(size.OwnAlphaAnim);

        // Names are compared with their case: "In" starts from the current position and "in"
        // doesn't. The curve name "outback" isn't taken for OutBack either, but gives a straight
        // line, 0.3 at 0.3.
        var move = UIAnimRuntime.Convent(row with { InAndOut = "In", PosCurve = "outback" });
        Assert.True(move.PosFromCurrent);
        Assert.Equal(0.3f, move.PosCurve!.Evaluate(0.3f), 4);
        Assert.False(UIAnimRuntime.Convent(row with { InAndOut = "in", PosCurve = "Linear" }).PosFromCurrent);
    }

    [Fact]
    public void An_animation_that_is_played_again_starts_anew_and_only_the_last_play_calls_back()
    {
        using var play = EffectsTestWorld.Play();
        var node = play.World.Root.Add("Panel");
        var show = node.Attach(new UIItemShowAnimation { animationType = UIAnimConfigEnum.StandardPopup_In, alphaPoint = node.Attach<AlphaGroup>(),
            scalePoint = node });
        var (first, second) = (0, 0);
        show.PlayAnimation(() => first++);
        play.Step(0.1);
        show.PlayAnimation(() => second++);
        // Checked before any step: the second call itself puts the panel back to its starting
        // alpha 0 and scale 0.8.
        Assert.Equal((0, 0.8f), (node.Get<AlphaGroup>()!.Alpha, node.Scale.X));
        play.Step(1);
        Assert.Equal((0, 1, 1, 1), (first, second, node.Get<AlphaGroup>()!.Alpha, node.Scale.X));

        // With this flag the end state and the callback come within the call, so no step is
        // needed.
        show.FinishNow = true;
        show.PlayAnimation(() => second++);
        Assert.Equal((2, 1), (second, node.Scale.X));
    }

    [Fact]
    public void Sparks_that_faded_out_with_their_window_are_visible_when_it_reopens()
    {
        using var play = EffectsTestWorld.Play();
        var node = play.World.Root.Add("Panel");
        var sparks = node.Add("Sparks").Attach(new Effect("Effect_R5_dianji_qipao"));
        var hide = node.Attach(new UIItemHideAnimation { animationType = UIAnimConfigEnum.StandardPopup_Out, scalePoint = node });
        hide.PlayAnimation(null);
        play.Step(0.3);
        Assert.Equal(0, sparks.Alpha);
        node.Active = false;
        // Switching the node off restores the alpha that the hide animation took away. Without
        // this the sparks would stay invisible after the window reopens.
        Assert.Equal(1, sparks.Alpha);
    }

    [Fact]
    public void Animation_clips_are_found_by_their_purpose()
    {
        using var play = EffectsTestWorld.Play();
        var node = play.World.Root.Add("Tip");
        node.Animator.InitialClipName = "";
        node.Animator.Add(new AnimationClip("tip_open_loop", 0.2f), new AnimationClip("HomeDisappear", 0.3f));
        var animator = node.Attach<UIItemAnimator>();
        var heard = new List<string>();
        // "HomeDisappear" contains "appear" but isn't taken for an appear clip. With no clip to
        // play, the callback runs at once.
        animator.PlayAppearAnim(() => heard.Add("no clip"));
        animator.PlayDisappearAnim(() => heard.Add("dropped"));
        // Replaces the call before it, whose callback is then never made.
        animator.PlayDisappearAnim(() => heard.Add("gone"));
        Assert.Equal(["no clip"], heard);
        play.Step(0.5);
        animator.PlayOpenAnim(() => heard.Add("open"));
        // Switching the node off ends the running clip and still makes its callback, so a waiting
        // caller isn't left hanging.
        node.Active = false;
        Assert.Equal(["no clip", "gone", "open"], heard);
    }

    [Fact]
    public void An_unknown_flying_item_moves_like_the_first_in_the_list()
    {
        using var play = EffectsTestWorld.Play();
        play.ExpectError("OnePearlItem");
        var curves = CommonAniCurve.Instance!;
        // An unknown name is reported as an error but still yields usable data, that of the first
        // entry.
        Assert.Equal("OneCoinItem", curves.GetFlyItemCurveDataByName("OnePearlItem")!.flyItemName);
        Assert.Equal(0, curves.GetInGameAnimationCurve("Common_CardMoveScale").Evaluate(1));
        Assert.Equal(0.5f, curves.GetInGameAnimationCurve("common_cardmovescale").Evaluate(0.5f), 4);
    }
}
