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
    public void AddParticleAsyncByAddress(Node? parent, string address, float closeTime, int targetLayer, Action<Node?>? callBack = null)
    {
        parent ??= defaultEffectLayer;
        AAStageObjectPool.GetStageObject(address, node =>
        {
            if (node != null)
            {
                Put(node, parent, targetLayer);
                TimeUpdateMgr.Instance.AddWaitSecondToPlay(closeTime, () => AAStageObjectPool.RecycleStageObject(node));
            }
            callBack?.Invoke(node);
        });
    }

    /// <summary>An effect that stays until the caller gives it back.</summary>
    public void AddParticleToTargetLayerInEffectAsyn(PlacementParams placement, string name, Action<Node?>? callBack, int targetSortOrder) =>
        AAStageObjectPool.GetStageObjectByKey(name, node =>
        {
            if (node != null)
            {
                Put(node, placement.Parent, targetSortOrder);
                node.Name = name;
            }
            callBack?.Invoke(node);
        }, placement);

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
        if (name.Length == 0) Debugger.LogDError("error in GetHitFinalAreaEffect");
        return name;
    }

    void Put(Node node, Node? parent, int order)
    {
        SetLayer(node, order);
        StageObjectHelper.ResetStageObjectPos(node, parent.Exists() ? parent : World.Current.Root);
        node.ToBack();
    }
}
