using Coralby.Engine;

namespace Coralby.Game.Effects;

// What the game itself doesn't call.
partial class SkeletonAnimController
{
    public void SetTimeScale(float timeScale) => skeletonAnimation?.Speed = timeScale;

    public void PauseAnimation() => SetTimeScale(0);

    public void ResumeAniamtion() => SetTimeScale(1);

    public void SetFreeze(bool isFreeze) => skeletonAnimation?.Frozen = isFreeze;

    /// <summary>Another sheet with the same places: the same figure in other colours.</summary>
    public void SetMainTexture(Picture sheet) => skeletonAnimation?.Sheet = sheet;

    /// <summary>The next animation begins without a cross-fade.</summary>
    public void Recycle() => skeletonAnimation?.Forget();
}
