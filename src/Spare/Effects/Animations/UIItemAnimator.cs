using Coralby.Engine;

namespace Coralby.Game.Effects;

public static class AnimatorExtension
{
    // The progress at which a state counts as ended. It is less than 1 because the last frame may already show the next state.
    const float FinishedProgress = 0.99f;

    /// <summary>Calls back once, when a state has ended or another one has replaced it. Never calls back if the node is hidden before that.</summary>
    public static void OnCurrentStateComplete(this AnimationPlayer animator, string stateName, Action? callback)
    {
        if (animator.Node.ActiveInTree) animator.Run(WaitForClipEnd(), $"end of {stateName}");

        IEnumerator<Wait> WaitForClipEnd()
        {
            while (animator.CurrentClipName != stateName) yield return Wait.Frame;
            while (animator.CurrentClipName == stateName && animator.Progress < FinishedProgress) yield return Wait.Frame;
            callback?.Invoke();
        }
    }
}
