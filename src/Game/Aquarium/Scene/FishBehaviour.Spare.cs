using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Aquarium;

// What the game itself doesn't call.
partial class FishBehaviour
{
    /// <summary>Seconds; 0 when it has no such animation.</summary>
    public float GetAnimationDurationByName(string name) => skeletonAnim.Length(name);

    /// <summary>Tints it, at once or gradually.</summary>
    public void SetColor(SKColor colour, float seconds = 0)
    {
        if (seconds <= 0) skeletonAnim.Tint = colour;
        else skeletonAnim.TintTo(colour, seconds).Ease(Ease.Linear);
    }

    public void SetPause(bool isPaused) => skeletonAnim.Frozen = isPaused;

    public void Hide()
    {
        (actionType, duration) = (FishActionType.eNone, 0);
        skeletonAnim.On = false;
    }

    /// <summary>As it was built.</summary>
    public void ResetAllState() => Reset();
}
