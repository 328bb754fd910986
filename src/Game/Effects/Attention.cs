using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>Draws attention to the stock with a glowing frame, and with a bobbing arrow if the player didn't ask for the hint.</summary>
public sealed partial class ArrowAnim : Component
{
    const int AutoHintRepeatCount = 6;
    const float FadeTime = 0.2f;

    Sequence? seqArrow, seqFrame;
    Tween? arrowFadeTween, frameFadeTween;

    public System.Numerics.Vector2 startAnchor { get; set; }
    public System.Numerics.Vector2 endAnchor { get; set; }
    public float goDuration { get; set; } = 0.25f;
    public float backDuration { get; set; } = 0.25f;
    public Ease goEase { get; set; } = Ease.OutQuad;
    public Ease backEase { get; set; } = Ease.InQuad;

    /// <summary>The node that the arrow's animation moves.</summary>
    public required Node target { get; init; }

    public required Image arrow { get; init; }
    public required Image frame { get; init; }

    /// <summary>True from the start until EndAllAnim is called, even if the animation has run out by then.</summary>
    public bool playing { get; private set; }

    /// <summary>0 = idle, -1 = the game gave the hint, 1 = the player asked for it.</summary>
    public int doingResetingHintState { get; private set; }

    public void StartAnim(bool isAuto)
    {
        if (playing) return;
        (playing, doingResetingHintState) = (true, isAuto ? -1 : 1);
        End();
        var repeatCount = isAuto ? AutoHintRepeatCount : 0;
        frame.Alpha = arrow.Alpha = 0;
        seqFrame = frame.Node.Sequence().Add(frame.FadeTo(1, goDuration).Ease(goEase)).Add(frame.FadeTo(0, backDuration).Ease(backEase));
        seqFrame.Repeat(repeatCount);
        if (!isAuto) return;
        arrowFadeTween = arrow.FadeTo(1, FadeTime);
        target.Position = startAnchor;
        seqArrow = target.Sequence().Add(target.MoveTo(endAnchor, goDuration).Ease(goEase)).Add(target.MoveTo(startAnchor, backDuration).Ease(backEase));
        seqArrow.Repeat(repeatCount).Then(() => arrow.Alpha = 0);
    }

    public void EndAllAnim()
    {
        if (!playing) return;
        (playing, doingResetingHintState) = (false, 0);
        End();
        target.Position = startAnchor;
        arrowFadeTween = arrow.FadeTo(0, FadeTime);
        frameFadeTween = frame.FadeTo(0, FadeTime);
    }

    protected override void Created() => frame.Alpha = arrow.Alpha = 0;

    void End()
    {
        seqArrow?.Stop();
        seqFrame?.Stop();
        arrowFadeTween?.Stop();
        frameFadeTween?.Stop();
    }
}

/// <summary>A panel that slides between a shown and a hidden position.</summary>
public partial class MoveBaseController : Component
{
    public Node showPoint { get; set; } = null!;

    public bool IsShow { get; private set; }

    /// <summary>The animation of the last slide.</summary>
    protected Tween? showTweener { get; private set; }
}
