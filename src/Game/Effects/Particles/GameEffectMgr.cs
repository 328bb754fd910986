using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Effects;

/// <summary>Shows the effects of the catalogue. The callback comes once, with nothing when the effect can't be had.</summary>
public sealed partial class GameEffectMgr : Singleton<GameEffectMgr>
{
    Node? defaultEffectLayer;

    /// <summary>Where effects go that nobody places. The first one stays.</summary>
    public void SetDefaultEffectLayer(Node layer)
    {
        if (!defaultEffectLayer.Exists()) defaultEffectLayer = layer;
    }

    /// <summary>Moves an effect to another sorting order; one that has none of its own stays in the order of the tree.</summary>
    public void SetLayer(Node obj, int baseLayerNumber)
    {
        if (obj.Get<ParticleLayerSet>() is not { } layers) return;
        layers.TargetLayer = baseLayerNumber;
        layers.SetTargetLowLayer();
    }

    /// <summary>What bursts when a card lands on a foundation.</summary>
    public string GetHitFinalAreaEffect()
    {
        var name = SolitaireArtConfigMgr.GetValueByKey<string>(SolitaireArtConfigEnum.HitFinalAreaEffect) ?? "";
        if (name.Length == 0) Debugger.LogDError("No effect is set for cards that land on a foundation.");
        return name;
    }
}
