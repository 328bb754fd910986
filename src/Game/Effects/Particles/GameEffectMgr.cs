using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Effects;

/// <summary>Shows the effects of the catalogue. The callback comes once, with nothing when the effect can't be had.</summary>
public sealed class GameEffectMgr : Singleton<GameEffectMgr>
{
    Node? defaultEffectLayer;

    /// <summary>Where effects go that nobody places. The first one stays.</summary>
    public void SetDefaultEffectLayer(Node layer)
    {
        if (!defaultEffectLayer.Exists()) defaultEffectLayer = layer;
    }

    /// <summary>An effect in the middle of a node, behind its children, for so many seconds.</summary>
    public void AddParticleAsyncByKey(Node? parent, string name, float closeTime, int targetLayer, Action<Node?>? callBack = null) =>
        AddParticleAsyncByAddress(parent, AAConst.GetUIAddress(name), closeTime, targetLayer, callBack);

    /// <inheritdoc cref="AddParticleAsyncByKey"/>
    public void AddParticleAsyncByAddress(Node? parent, string address, float closeTime, int targetLayer, Action<Node?>? callBack = null) =>
        Show(parent ?? defaultEffectLayer, AAConst.NameOf(address), closeTime, targetLayer, callBack);

    /// <summary>An effect that stays until the caller gives it back.</summary>
    public void AddParticleToTargetLayerInEffectAsyn(PlacementParams placement, string name, Action<Node?>? callBack, int targetSortOrder) =>
        Show(placement.Parent, name, null, targetSortOrder, node =>
        {
            if (node != null) node.Name = name;
            callBack?.Invoke(node);
        });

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

    void Show(Node? parent, string name, float? seconds, int order, Action<Node?>? callBack) =>
        (parent.Exists() ? parent : World.Current.Root).ShowEffect(name, seconds, node =>
        {
            if (node != null) SetLayer(node, order);
            callBack?.Invoke(node);
        });
}
