using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>
/// Plays the clips of its node by the names below. A clip belongs to the first of these names that its own name contains, so "HomeDisappear" isn't
/// taken for "Appear". An animation without a clip ends at once.
/// </summary>
public sealed partial class UIItemAnimator : Component
{
    public const string
        Anim_Open = "Open", Anim_Close = "Close", Anim_Invisible = "Invisible", Anim_Visible = "Visible", Anim_ToSelected = "ToSelect",
        Anim_Select = "Select", Anim_ToNormal = "ToNormal", Anim_Disappear = "Disappear", Anim_Appear = "Appear", Anim_Loop = "Loop",
        Anim_Move = "Move";

    // A clip gets the first of these names that its own name contains. Therefore "Invisible", for example, comes before "Visible".
    static readonly string[] animationNames =
    [
        Anim_Open, Anim_Close, Anim_Invisible, Anim_Visible, Anim_ToSelected, Anim_Select, Anim_ToNormal, Anim_Disappear, Anim_Appear,
        Anim_Loop, Anim_Move,
    ];

    readonly Dictionary<string, string> clipNameByAnimation = [];
    readonly Dictionary<string, PendingCall> pendingCalls = [];

    sealed record PendingCall(Action? Callback);

    public void PlayOpenAnim(Action? callback = null, float endTime = 0) => Play(Anim_Open, callback, endTime);

    public void PlayCloseAnim(Action? callback = null, float endTime = 0) => Play(Anim_Close, callback, endTime);

    public void PlayAppearAnim(Action? callback = null, float endTime = 0) => Play(Anim_Appear, callback, endTime);

    public void PlayDisappearAnim(Action? callback = null, float endTime = 0) => Play(Anim_Disappear, callback, endTime);

    protected override void Created()
    {
        Node.Animator.EventRaised += EndAnimationOnEvent;
        foreach (var clip in Node.Animator.All)
            if (Array.Find(animationNames, animationName => clip.Name.Contains(animationName, StringComparison.OrdinalIgnoreCase)) is { } found)
                clipNameByAnimation[found] = clip.Name;
    }

    protected override void Disabled()
    {
        foreach (var animationName in animationNames) End(animationName);
    }

    void Play(string animationName, Action? callback, float endTime)
    {
        var mine = pendingCalls[animationName] = new(callback);
        if (!clipNameByAnimation.TryGetValue(animationName, out var clip) || !IsEnabled)
        {
            End(animationName, mine);
            return;
        }
        if (endTime > 0) RunAfter(endTime, () => End(animationName, mine));
        // Also called when another clip takes over: the caller must not wait for ever.
        Node.Animator.Play(clip, _ => End(animationName, mine));
    }

    /// <summary>Ends an animation when its clip raises an event such as "CallOnOpenAnimationEnd".</summary>
    void EndAnimationOnEvent(string name)
    {
        if (Array.Find(animationNames, animationName => name == $"CallOn{animationName}AnimationEnd") is { } ended) End(ended);
    }

    void End(string animationName, PendingCall? expectedCall = null)
    {
        if (!pendingCalls.TryGetValue(animationName, out var present) || (expectedCall != null && expectedCall != present)) return;
        pendingCalls.Remove(animationName);
        present.Callback?.Invoke();
    }
}
