using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>
/// Plays the transitions of a window with the clips of its node. A clip belongs to the first transition whose name its own name contains; a
/// transition without a clip ends at once.
/// </summary>
public sealed class UIWindowBaseAnimation : Component
{
    // "Invisible" contains "Visible", so it comes first.
    static readonly string[] transitions = ["Open", "Close", "Cover", "Reveal", "Invisible", "Visible"];

    public void PlayOpenAnimation(Action? finished) => Play("Open", finished);

    public void PlayCloseAnimation(Action? finished) => Play("Close", finished);

    public void PlayOnCoverAnimation(Action? finished) => Play("Cover", finished);

    public void PlayOnRevealAnimation(Action? finished) => Play("Reveal", finished);

    public void PlayOnVisibleAnimation(Action? finished) => Play("Visible", finished);

    public void PlayOnInvisibleAnimation(Action? finished) => Play("Invisible", finished);

    /// <summary>Gives a node the clips of its transitions.</summary>
    public static UIWindowBaseAnimation Add(Node node, params ReadOnlySpan<Clip> clips)
    {
        // No clip plays by itself at the start.
        node.Clips.InitialState = "";
        node.Clips.Add(clips);
        return node.Attach<UIWindowBaseAnimation>();
    }

    // Calls back however the clip ends, so that nothing waits for a transition forever.
    void Play(string transition, Action? finished)
    {
        if (GetClipName(transition) is { } clip) Node.Clips.Play(clip, _ => finished?.Invoke());
        else finished?.Invoke();
    }

    string? GetClipName(string transition)
    {
        foreach (var clip in Node.Clips.All)
            if (GetTransitionName(clip.Name) == transition) return clip.Name;
        return null;
    }

    static string? GetTransitionName(string clip) => Array.Find(transitions, name => clip.Contains(name, StringComparison.OrdinalIgnoreCase));
}
