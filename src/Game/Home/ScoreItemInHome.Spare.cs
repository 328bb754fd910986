using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

// What the game itself doesn't call.
partial class ScoreItemInHome
{
    const string ANI_NAME_NONE = "fx_flower_None";

    static readonly Clip none = new Clip(ANI_NAME_NONE, 0).On("Flower").Scale((0, 1)).Turn((0, 0));

    Text? titleTxt;

    /// <summary>Whether a tap does anything.</summary>
    public void SetClickState(bool enable) => enableClick = enable;

    /// <summary>What flies into the score flies here.</summary>
    public Node GetFlyTargetPoint() => scoreTxt.Node;

    public void SetTitle(string title) => (titleTxt ??= Node.Heading("", 200, y: 56, size: 28)).PlainText = title;

    /// <summary>The flower opens when it is shown next.</summary>
    public void SetPlayAniBloomEffect() => Node.Clips.First = ANI_NAME_BLOOM;

    /// <summary>The flower is open already when it is shown next.</summary>
    public void SetPlayAniNoneEffect()
    {
        if (!Node.Clips.Has(ANI_NAME_NONE)) Node.Clips.Add(none);
        Node.Clips.First = ANI_NAME_NONE;
    }

    /// <summary>Counts on from the score. That itself stays, until it is set.</summary>
    public Tween SetScoreWithAnim(int targetScore, float duration) => Node.Count(curScore, targetScore, duration, Show);
}
