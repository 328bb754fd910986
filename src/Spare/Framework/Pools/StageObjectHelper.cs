using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Small helpers for nodes. Missing and destroyed nodes are ignored.</summary>
public static class StageObjectHelper
{
    /// <summary>Creates an instance outside the pool, at its parent's origin. Without a parent, it stays where its template puts it.</summary>
    public static Node? CreateStageObject(Func<Node, Component>? template, Node? parent = null)
    {
        if (template == null) return null;
        var made = World.Current.Build(() => template(parent ?? World.Current.Root)).Node;
        if (parent != null) ResetStageObjectPos(made);
        return made;
    }

    public static Node? CreateStageObject(string path, Node? parent = null) => CreatStageObjectFromPool(path, parent);

    /// <summary>Returns an instance from the pool, at its parent's origin.</summary>
    public static Node? CreatStageObjectFromPool(string path, Node? parent = null) => MoveInto(StageObjectPool.GetObj(path), parent);

    /// <inheritdoc cref="CreatStageObjectFromPool(string, Node?)"/>
    public static Node? CreatStageObjectFromPool(Func<Node, Component>? template, Node? parent = null) => MoveInto(StageObjectPool.GetObj(template), parent);

    /// <summary>Resets a node's position, rotation and scale. If a parent is given, moves the node there first.</summary>
    public static void ResetStageObjectPos(Node? node, Node? parent = null)
    {
        if (!node.Exists()) return;
        if (parent != null && parent != node.Parent) node.SetParent(parent);
        node.Position = default;
        node.Rotation = 0;
        node.Scale = System.Numerics.Vector2.One;
    }

    public static void Recycle(Node? node) => StageObjectPool.Recycle(node);

    public static void RecycleAllChildren(Node parent)
    {
        for (var i = parent.Children.Count - 1; i >= 0; i--) Recycle(parent.Children[i]);
    }

    public static void ActiveObj(params ReadOnlySpan<Node?> nodes) => SetActive(nodes, true);

    public static void DisActiveObj(params ReadOnlySpan<Node?> nodes) => SetActive(nodes, false);

    public static void DestroyObj(params ReadOnlySpan<Node?> nodes)
    {
        foreach (var node in nodes)
            if (node.Exists()) node.Destroy();
    }

    public static void DestroyObjImmediate(Node? node)
    {
        if (node.Exists()) node.DestroyNow();
    }

    public static void DestroyAllChildren(Node parent) => parent.DestroyChildren();

    static Node? MoveInto(Node? node, Node? parent)
    {
        ResetStageObjectPos(node, parent ?? World.Current.Root);
        return node;
    }

    static void SetActive(ReadOnlySpan<Node?> nodes, bool isActive)
    {
        foreach (var node in nodes)
            if (node.Exists()) node.Active = isActive;
    }
}
