using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Common;

/// <summary>Where things lie: on the screen, in the world, in one another.</summary>
public static class ToolTransform
{
    /// <summary>Puts a node into another, which it fills if its anchors allow it.</summary>
    public static void SetHiParentResetZero(Node rectTransform, Node parent)
    {
        rectTransform.MoveTo(parent);
        (rectTransform.Scale, rectTransform.Rotation) = (Vector2.One, 0);
        rectTransform.OffsetLow = rectTransform.OffsetHigh = Vector2.Zero;
    }

    /// <summary>Its pivot stays where it is.</summary>
    public static void SetRectTransformSize(Node? trans, Vector2 newSize)
    {
        if (trans.Exists()) trans.Size = newSize;
    }

    public static void SetRectTransformSize(Node? trans, float height)
    {
        if (trans.Exists()) trans.Height = height;
    }

    /// <param name="screenPoint">In pixels of the window.</param>
    public static Vector2 ScreenPointToLocalPointInRectangle(Node rect, Vector2 screenPoint) => rect.FromWindow(screenPoint);

    public static Vector2 World2LocalPosition(Node rect, Vector2 worldPos) => rect.FromWorld(worldPos);

    public static Vector2 screen2world(Vector2 screenPos) => World.Current.Screen.ToWorld(screenPos);

    public static Vector2 world2screen(Vector2 worldPos) => World.Current.Screen.ToPixels(worldPos);

    public static Vector2 screen2UIWorld(Vector2 screenPos) => screen2world(screenPos);

    public static Vector2 world2UIScreen(Vector2 worldPos) => world2screen(worldPos);

    /// <summary>Appends all below a node, parents before their children.</summary>
    public static void FindInChild<T>(Node root, List<T> list) where T : class => list.AddRange(root.Children.SelectMany(static child => child.AllBelow<T>()));

    public static T? FindInParent<T>(Node root) where T : class => root.Above<T>();

    /// <summary>The component of each node, or nothing where a node has none.</summary>
    public static T?[] GetTypeArray<T>(Node[] temps) where T : class => Array.ConvertAll(temps, static node => node.Get<T>());
}
