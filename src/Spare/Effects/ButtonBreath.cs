/*
 * Gives buttons feedback on touch by scaling nodes in response to TouchArea events.
 * ButtonBreathEffect runs a grow-and-shrink sequence on each accepted click and keeps a circle
 * visible during a press, while ButtonBreathSizeEffect holds a smaller scale from press to
 * release. Each attaches a TouchArea if its node has none, and stops its previous tween before it
 * starts another.
 */
using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>Makes a button pulse at each click, and shows a circle around it while it is held.</summary>
public sealed class ButtonBreathEffect : Component
{
    Tween? pulseTween;
    /// <summary>
    /// isClick means that an accepted press is still held. Leaving the area hides the circle but
    /// keeps isClick, so the circle returns if the pointer comes back before release.
    /// </summary>
    bool isClick, lockState;

    public Node? Circle { get; set; }
    public float baseScale { get; set; } = 1;
    public float smallSize { get; set; } = 1;
    public float animationSmallTime { get; set; } = 0.16f;
    public Ease animationSmallCurve { get; set; } = Ease.Linear;
    public float bigSize { get; set; } = 1.2f;
    public float animationBigTime { get; set; } = 0.1f;
    public Ease animationBigCurve { get; set; } = Ease.Linear;

    /// <summary>
    /// A node without a Button counts as enabled, so only the lock can then block it.
    /// </summary>
    bool IsInteractable => !lockState && Node.Get<Button>() is null or { Enabled: true };

    public void SetLockState(bool isLocked) => lockState = isLocked;

    protected override void Created()
    {
        var area = Node.GetOrAttach<TouchArea>();
        area.Down += _ => SetPressed(IsInteractable);
        area.Up += _ => SetPressed(false);
        area.Left += _ => SetCircleVisible(false);
        area.Entered += _ => SetCircleVisible(isClick && IsInteractable);
        area.Clicked += _ =>
        {
            if (IsInteractable) Pulse();
        };
    }

    /// <summary>
    /// Showing the node again clears the lock, so a lock that must hold has to be set after this
    /// runs.
    /// </summary>
    protected override void Enabled()
    {
        SetPressed(false);
        lockState = false;
        Node.Scale = new(baseScale * smallSize);
    }

    void SetPressed(bool isPressed)
    {
        isClick = isPressed;
        SetCircleVisible(isPressed);
    }

    void SetCircleVisible(bool isShown)
    {
        if (Circle.Exists()) Circle.Active = isShown;
    }

    /// <summary>
    /// Both targets are absolute, so rapid clicks don't add up: with the defaults the scale goes to
    /// 1.2 in 0.1 s, then back to 1 in 0.16 s.
    /// </summary>
    void Pulse()
    {
        pulseTween?.Stop();
        pulseTween = Node.Sequence()
            .Add(Node.ScaleTo(baseScale * bigSize, animationBigTime).Ease(animationBigCurve))
            .Add(Node.ScaleTo(baseScale * smallSize, animationSmallTime).Ease(animationSmallCurve));
    }
}

/// <summary>Shrinks a button while it is pressed.</summary>
public sealed class ButtonBreathSizeEffect : Component
{
    Tween? scaleTween;

    /// <summary>The node that shrinks; null = its own.</summary>
    public Node? animationTarget { get; set; }

    public float smallSize { get; set; } = 0.9f;
    public float animationSmallTime { get; set; } = 0.16f;
    public float bigSize { get; set; } = 1;
    public float animationBigTime { get; set; } = 0.1f;

    protected override void Created()
    {
        var area = Node.GetOrAttach<TouchArea>();
        area.Down += _ => AnimateScale(smallSize, animationSmallTime);
        area.Up += _ => AnimateScale(bigSize, animationBigTime);
    }

    void AnimateScale(float scale, float seconds)
    {
        scaleTween?.Stop();
        scaleTween = (animationTarget ?? Node).ScaleTo(scale, seconds);
    }
}
