using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>
/// Plays the transitions of a window with the clips of its node. A clip belongs to the first transition whose name is part of the clip's name; a
/// transition without a clip ends at once.
/// </summary>
public sealed class UIWindowBaseAnimation : Component
{
    // "Invisible" contains "Visible", so it comes first.
    static readonly string[] transitions = ["Open", "Close", "Cover", "Reveal", "Invisible", "Visible"];

    public void PlayOpenAnimation(Action? onFinished) => Play("Open", onFinished);

    public void PlayCloseAnimation(Action? onFinished) => Play("Close", onFinished);

    public void PlayOnCoverAnimation(Action? onFinished) => Play("Cover", onFinished);

    public void PlayOnRevealAnimation(Action? onFinished) => Play("Reveal", onFinished);

    public void PlayOnVisibleAnimation(Action? onFinished) => Play("Visible", onFinished);

    public void PlayOnInvisibleAnimation(Action? onFinished) => Play("Invisible", onFinished);

    /// <summary>Gives a node the clips of its transitions.</summary>
    public static UIWindowBaseAnimation Add(Node node, params ReadOnlySpan<AnimationClip> clips)
    {
        // No clip plays by itself at the start.
        node.Animator.InitialClipName = "";
        node.Animator.Add(clips);
        return node.Attach<UIWindowBaseAnimation>();
    }

    // The callback runs even if the clip is interrupted, so that nothing waits for a transition forever.
    void Play(string transition, Action? onFinished)
    {
        if (GetClipName(transition) is { } clip) Node.Animator.Play(clip, _ => onFinished?.Invoke());
        else onFinished?.Invoke();
    }

    string? GetClipName(string transition)
    {
        foreach (var clip in Node.Animator.All)
            if (GetTransitionName(clip.Name) == transition) return clip.Name;
        return null;
    }

    static string? GetTransitionName(string clip) => Array.Find(transitions, name => clip.Contains(name, StringComparison.OrdinalIgnoreCase));
}
