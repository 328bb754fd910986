using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Effects;

partial class GameEffectMgr
{
    /// <summary>Shows an effect in the middle of a node, behind its children, for some seconds.</summary>
    public void AddParticleAsyncByKey(Node? parent, string name, float closeTime, int targetLayer, Action<Node?>? callBack = null) =>
        AddParticleAsyncByAddress(parent, AAConst.GetUIAddress(name), closeTime, targetLayer, callBack);

    /// <inheritdoc cref="AddParticleAsyncByKey"/>
    public void AddParticleAsyncByAddress(Node? parent, string address, float closeTime, int targetLayer, Action<Node?>? callBack = null) =>
        Show(parent ?? defaultEffectLayer, AAConst.GetAssetName(address), closeTime, targetLayer, callBack);

    /// <summary>Shows an effect until the caller returns it to the pool.</summary>
    public void AddParticleToTargetLayerInEffectAsyn(PlacementParams placement, string name, Action<Node?>? callBack, int targetSortOrder) =>
        Show(placement.Parent, name, null, targetSortOrder, node =>
        {
            if (node != null) node.Name = name;
            callBack?.Invoke(node);
        });

    void Show(Node? parent, string name, float? seconds, int order, Action<Node?>? callBack) =>
        (parent.Exists() ? parent : World.Current.Root).ShowEffect(name, seconds, node =>
        {
            if (node != null) SetLayer(node, order);
            callBack?.Invoke(node);
        });
}
