using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Effects;

/// <summary>Shows the effects of the catalogue. Callbacks are called once, with null if the effect can't be made.</summary>
public sealed partial class GameEffectMgr : Singleton<GameEffectMgr>
{
    Node? defaultEffectLayer;

    /// <summary>Sets the default parent of effects. Does nothing while the current one exists.</summary>
    public void SetDefaultEffectLayer(Node layer)
    {
        if (!defaultEffectLayer.Exists()) defaultEffectLayer = layer;
    }

    /// <summary>Moves an effect to another sorting order. Does nothing if the effect has no <see cref="ParticleLayerSet"/>.</summary>
    public void SetLayer(Node obj, int baseLayerNumber)
    {
        if (obj.Get<ParticleLayerSet>() is not { } layers) return;
        layers.TargetLayer = baseLayerNumber;
        layers.SetTargetLowLayer();
    }

    /// <summary>Returns the name of the effect for a card that lands on a foundation; empty if none is set.</summary>
    public string GetHitFinalAreaEffect()
    {
        var name = SolitaireArtConfigMgr.GetValueByKey<string>(SolitaireArtConfigEnum.HitFinalAreaEffect) ?? "";
        if (name.Length == 0) Debugger.LogDError("No effect is set for cards that land on a foundation.");
        return name;
    }
}
