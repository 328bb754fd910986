using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>The templates of motion and effects.</summary>
public static class EffectTemplates
{
    public static void AddTo(Assets assets)
    {
        assets.Add(nameof(CommonAniCurve), CommonAniCurve.Build);
        EffectCatalogue.AddTo(assets);
        FlyingRewardTemplates.AddTo(assets);
    }
}
