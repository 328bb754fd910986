using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Common;

/// <summary>Converts positions between the screen, the world and nodes, and finds components in the tree.</summary>
public static class ToolTransform
{
    /// <summary>Moves a node into a parent and resets its offsets, scale and rotation. It fills the parent if its anchors allow it.</summary>
    public static void SetHiParentResetZero(Node rectTransform, Node parent)
    {
        rectTransform.SetParent(parent);
        (rectTransform.Scale, rectTransform.Rotation) = (Vector2.One, 0);
        rectTransform.OffsetMin = rectTransform.OffsetMax = Vector2.Zero;
    }

    /// <summary>Resizes a node. Its pivot stays where it is.</summary>
    public static void SetRectTransformSize(Node? node, Vector2 newSize)
    {
        if (node.Exists()) node.Size = newSize;
    }

    public static void SetRectTransformSize(Node? node, float height)
    {
        if (node.Exists()) node.Height = height;
    }

    /// <param name="screenPoint">In pixels of the program window.</param>
    public static Vector2 ScreenPointToLocalPointInRectangle(Node node, Vector2 screenPoint) => node.PointFromWindow(screenPoint);

    public static Vector2 World2LocalPosition(Node node, Vector2 worldPos) => node.PointFromWorld(worldPos);

    public static Vector2 screen2world(Vector2 screenPos) => World.Current.Screen.ToWorld(screenPos);

    public static Vector2 world2screen(Vector2 worldPos) => World.Current.Screen.ToPixels(worldPos);

    public static Vector2 screen2UIWorld(Vector2 screenPos) => screen2world(screenPos);

    public static Vector2 world2UIScreen(Vector2 worldPos) => world2screen(worldPos);

    /// <summary>Appends the components of a node's descendants, parents before their children.</summary>
    public static void FindInChild<T>(Node root, List<T> list) where T : class => list.AddRange(root.Children.SelectMany(static child => child.FindAll<T>()));

    public static T? FindInParent<T>(Node root) where T : class => root.FindInParents<T>();

    /// <summary>Returns the component of each node; null for nodes without one.</summary>
    public static T?[] GetTypeArray<T>(Node[] nodes) where T : class => Array.ConvertAll(nodes, static node => node.Get<T>());
}
