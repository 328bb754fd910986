using Coralby.Engine;

namespace Coralby.Game.Effects;

partial class SkeletonAnimController
{
    public void SetTimeScale(float timeScale) => skeletonAnimation?.Speed = timeScale;

    public void PauseAnimation() => SetTimeScale(0);

    public void ResumeAniamtion() => SetTimeScale(1);

    public void SetFreeze(bool isFreeze) => skeletonAnimation?.IsFrozen = isFreeze;

    /// <summary>Sets another sprite sheet with the same layout, to show the same figure in other colours.</summary>
    public void SetMainTexture(Picture spriteSheet) => skeletonAnimation?.SpriteSheet = spriteSheet;

    /// <summary>Makes the next animation begin without a cross-fade.</summary>
    public void Recycle() => skeletonAnimation?.SkipNextCrossFade();
}
