using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>
/// Plays the clips of its node by their purpose. A clip belongs to the first purpose in the list whose name its own name contains, so "HomeDisappear"
/// isn't taken for "Appear". A purpose without a clip ends at once.
/// </summary>
public sealed partial class UIItemAnimator : Component
{
    public const string
        Anim_Open = "Open", Anim_Close = "Close", Anim_Invisible = "Invisible", Anim_Visible = "Visible", Anim_ToSelect = "ToSelect",
        Anim_Select = "Select", Anim_ToNormal = "ToNormal", Anim_Disappear = "Disappear", Anim_Appear = "Appear", Anim_Loop = "Loop",
        Anim_Move = "Move";

    // Names that contain another one come before it.
    static readonly string[] clipPurposes =
    [
        Anim_Open, Anim_Close, Anim_Invisible, Anim_Visible, Anim_ToSelect, Anim_Select, Anim_ToNormal, Anim_Disappear, Anim_Appear,
        Anim_Loop, Anim_Move,
    ];

    readonly Dictionary<string, string> clips = [];
    readonly Dictionary<string, PendingCall> pendingCalls = [];

    sealed record PendingCall(Action? Callback);

    public void PlayOpenAnim(Action? callback = null, float endTime = 0) => Play(Anim_Open, callback, endTime);

    public void PlayCloseAnim(Action? callback = null, float endTime = 0) => Play(Anim_Close, callback, endTime);

    public void PlayAppearAnim(Action? callback = null, float endTime = 0) => Play(Anim_Appear, callback, endTime);

    public void PlayDisappearAnim(Action? callback = null, float endTime = 0) => Play(Anim_Disappear, callback, endTime);

    protected override void Created()
    {
        Node.Clips.EventRaised += EndByEvent;
        foreach (var clip in Node.Clips.All)
            if (Array.Find(clipPurposes, purpose => clip.Name.Contains(purpose, StringComparison.OrdinalIgnoreCase)) is { } found)
                clips[found] = clip.Name;
    }

    protected override void Disabled()
    {
        foreach (var purpose in clipPurposes) End(purpose);
    }

    void Play(string purpose, Action? callback, float endTime)
    {
        var mine = pendingCalls[purpose] = new(callback);
        if (!clips.TryGetValue(purpose, out var clip) || !IsEnabled)
        {
            End(purpose, mine);
            return;
        }
        if (endTime > 0) RunAfter(endTime, () => End(purpose, mine));
        // Also called when another clip takes over: the caller must not wait for ever.
        Node.Clips.Play(clip, _ => End(purpose, mine));
    }

    /// <summary>Ends a purpose when its clip raises an event such as "CallOnOpenAnimationEnd".</summary>
    void EndByEvent(string name)
    {
        if (Array.Find(clipPurposes, purpose => name == $"CallOn{purpose}AnimationEnd") is { } ended) End(ended);
    }

    void End(string purpose, PendingCall? expected = null)
    {
        if (!pendingCalls.TryGetValue(purpose, out var present) || (expected != null && expected != present)) return;
        pendingCalls.Remove(purpose);
        present.Callback?.Invoke();
    }
}
