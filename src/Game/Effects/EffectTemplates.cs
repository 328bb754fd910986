using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>Adds the templates of animation curves, particle effects and flying rewards to the assets.</summary>
public static class EffectTemplates
{
    public static void AddTo(Assets assets)
    {
        assets.Add(nameof(CommonAniCurve), CommonAniCurve.Build);
        EffectCatalogue.AddTo(assets);
        FlyingRewardTemplates.AddTo(assets);
    }
}
