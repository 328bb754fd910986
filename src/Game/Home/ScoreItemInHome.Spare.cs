using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class ScoreItemInHome
{
    const string ANI_NAME_NONE = "fx_flower_None";

    static readonly AnimationClip none = new AnimationClip(ANI_NAME_NONE, 0).AnimateNode("Flower").Scale((0, 1)).Rotate((0, 0));

    Text? titleTxt;

    /// <summary>Enables or disables taps.</summary>
    public void SetClickState(bool isEnabled) => enableClick = isEnabled;

    /// <summary>The target node for things that fly in and add to the score.</summary>
    public Node GetFlyTargetPoint() => scoreTxt.Node;

    public void SetTitle(string title) => (titleTxt ??= Node.Heading("", 200, y: 56, size: 28)).PlainText = title;

    /// <summary>Plays the flower's opening animation when it is next shown.</summary>
    public void SetPlayAniBloomEffect() => Node.Animator.InitialClipName = ANI_NAME_BLOOM;

    /// <summary>Skips the flower's opening animation when it is next shown.</summary>
    public void SetPlayAniNoneEffect()
    {
        if (!Node.Animator.Has(ANI_NAME_NONE)) Node.Animator.Add(none);
        Node.Animator.InitialClipName = ANI_NAME_NONE;
    }

    /// <summary>Animates the displayed number to another score. The score itself stays as it is until <see cref="SetScore"/>.</summary>
    public Tween SetScoreWithAnim(int targetScore, float duration) => Node.Count(curScore, targetScore, duration, Show);
}
