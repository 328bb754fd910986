using Coralby.Engine;

namespace Coralby.Game.Table;

/// <summary>Slide animations for the bars of the card table.</summary>
static class CardTableBars
{
    /// <summary>Adds the animations that slide a bar in and out across the edge of the window.</summary>
    public static AnimationPlayer AddSlideClips(Node bar, float offset)
    {
        const float time = 0.26f;
        bar.Attach<AlphaGroup>();
        return bar.Animator.Add(
            new AnimationClip("Hidden", 0).Move((0, 0, offset)).Alpha((0, 0)),
            new AnimationClip("Appear", time).Move((0, 0, offset), (time, 0, 0, Ease.OutCubic)).Alpha((0, 0), (time, 1)),
            new AnimationClip("Disappear", time).Move((0, 0, 0), (time, 0, offset, Ease.InQuad)).Alpha((0, 1), (time, 0)));
    }
}
