using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Aquarium;

partial class FishBehaviour
{
    /// <summary>Returns the length of an animation in seconds; 0 if the fish has none of this name.</summary>
    public float GetAnimationDurationByName(string name) => skeletonAnim.GetClipSeconds(name);

    /// <summary>Tints the fish, at once or gradually.</summary>
    public void SetColor(SKColor colour, float seconds = 0)
    {
        if (seconds <= 0) skeletonAnim.Tint = colour;
        else skeletonAnim.TintTo(colour, seconds).Ease(Ease.Linear);
    }

    public void SetPause(bool isPaused) => skeletonAnim.IsFrozen = isPaused;

    public void Hide()
    {
        (actionType, duration) = (FishActionType.eNone, 0);
        skeletonAnim.IsOn = false;
    }

    public void ResetAllState() => Reset();
}
