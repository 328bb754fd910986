using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Helpers for nodes, animations and pointer events. Nodes are flat: methods for depth, or for rotation around x or y, do nothing.</summary>
public static class HostExtensions
{
    // These aren't extension methods, because the extensions of the same names are for nodes that may be missing.
    public static void SetLocalPositionX(Node t, float newX) => t.LocalPosition = t.LocalPosition with { X = newX };
    public static void SetLocalPositionY(Node t, float newY) => t.LocalPosition = t.LocalPosition with { Y = newY };
    public static void SetLocalPositionZ(Node t, float newZ) { }
    public static void SetLocalPositionXY(Node t, float newX, float newY) => t.LocalPosition = new(newX, newY);
    public static void SetLocalPositionXZ(Node t, float newX, float newZ) => SetLocalPositionX(t, newX);
    public static void SetLocalPositionYZ(Node t, float newY, float newZ) => SetLocalPositionY(t, newY);
    public static void SetLocalRotateX(Node t, float newX) { }
    public static void SetLocalRotateY(Node t, float newY) { }
    public static void SetLocalRotateZ(Node t, float newZ) => t.Rotation = newZ;
    public static void SetLocalRotateXY(Node t, float newX, float newY) { }
    public static void SetLocalRotateXZ(Node t, float newX, float newZ) => t.Rotation = newZ;
    public static void SetLocalRotateYZ(Node t, float newY, float newZ) => t.Rotation = newZ;
    public static void SetLocalScaleX(Node t, float newX) => t.Scale = t.Scale with { X = newX };
    public static void SetLocalScaleY(Node t, float newY) => t.Scale = t.Scale with { Y = newY };
    public static void SetLocalScaleZ(Node t, float newZ) { }
    public static void SetLocalScaleXY(Node t, float newX, float newY) => t.Scale = new Vector2(newX, newY);
    public static void SetLocalScaleXZ(Node t, float newX, float newZ) => SetLocalScaleX(t, newX);
    public static void SetLocalScaleYZ(Node t, float newY, float newZ) => SetLocalScaleY(t, newY);

    /// <summary>Returns the node itself, since every node has a size and anchors.</summary>
    public static Node? GetRecttransform(this Node? t) => t.Exists() ? t : null;

    public static void SetAct(this Node? t, bool activeState)
    {
        if (t.Exists()) t.Active = activeState;
    }

    public static T? GetOrAddComponent<T>(this Node? stageObject) where T : Component, new() => stageObject.Exists() ? stageObject.GetOrAttach<T>() : null;

    public static T? GetOrAddComponent<T>(this Component? transform) where T : Component, new() => transform.Exists() ? transform.Node.GetOrAttach<T>() : null;

    /// <summary>Whether a clip has been played to its end and is still the current one.</summary>
    public static bool IsAnimationEnd(this AnimationPlayer animator, string name) => animator.CurrentClipName == name && animator.Progress >= 1;

    public static void AddListener(this PointerEventDispatcher eventTrigger, PointerEvent type, Action<Pointer> call) =>
        eventTrigger.getEntry(type).Handlers += call;

    /// <summary>Removes all handlers of an event type.</summary>
    public static void RemoveListener(this PointerEventDispatcher eventTrigger, PointerEvent type) => eventTrigger.getEntry(type).Handlers = null;

    /// <summary>Returns the entry with the handlers of an event type. Adds one if there is none.</summary>
    public static PointerEventDispatcher.HandlerEntry getEntry(this PointerEventDispatcher eventTrigger, PointerEvent type) =>
        eventTrigger.HandlerEntries.Find(entry => entry.Type == type) ?? eventTrigger.Add(type);
}
