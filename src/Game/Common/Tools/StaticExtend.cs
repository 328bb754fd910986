/*
 * Changes nodes and components that may be null or gone, so that callers can leave out the check.
 * Changes to nodes go through Change, which runs an action only on a node that exists; those to
 * components test this themselves. Bind gives null if the child or its component is missing, so
 * its result can go straight into the other methods. The parsers and the list reader answer bad
 * input with a default.
 */
using System.Globalization;
using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Common;

/// <summary>Short ways to change things that may be missing: then nothing happens.</summary>
public static class StaticExtend
{
    /// <summary>A component of a child, made if asked for. What is missing is logged.</summary>
    public static T? Bind<T>(this Node? t, string path = "", bool forceCreate = false, bool withoutErr = false) where T : Component, new()
    {
        // An empty path means the node itself. A missing node is passed on as it is, so that Find
        // isn't called on it and the next line turns it into null.
        var child = path.Length == 0 || !t.Exists() ? t : t.Find(path);
        // forceCreate adds only the component: a child that isn't there is not made and gives
        // null.
        var found = !child.Exists() ? null : forceCreate ? child.GetOrAttach<T>() : child.Get<T>();
        if (found == null && !withoutErr) World.Current.Log.Error($"{t?.Path ?? "Nothing"}/{path} has no {typeof(T).Name}.");
        return found;
    }

    /// <summary>The action takes the place of any before.</summary>
    public static Button? BindButton(this Node? t, string path, Action clickAction, bool forceCreate = false, bool withoutErr = false) =>
        t.Bind<Button>(path, forceCreate, withoutErr)?.OnClick(clickAction);

    public static void SetActive(this Component? component, bool isActive)
    {
        if (component.Exists()) component.Node.Active = isActive;
    }

    public static void SetActive(this IEnumerable<Component>? components, bool isActive)
    {
        // Null counts as an empty list, and missing items are skipped by the overload for one
        // component.
        foreach (var component in components ?? []) component.SetActive(isActive);
    }

    public static void SetTextSafe(this Text? text, string? str)
    {
        if (text.Exists()) text.Value = str ?? "";
    }

    public static void SetSprite(this Image? image, Picture? sprite)
    {
        // A null picture leaves the old one in place, whereas a null text in SetTextSafe clears
        // the text.
        if (image.Exists() && sprite != null) image.Picture = sprite;
    }

    public static void SetColorAlpha(this Visual? graphic, float a)
    {
        if (graphic.Exists()) graphic.Alpha = a;
    }

    public static void SetInteractable(this Button? button, bool interactable)
    {
        if (button.Exists()) button.Enabled = interactable;
    }

    public static void SetLocalPositionX(this Node? t, float x) => t.Change(node => node.X = x);
    public static void SetLocalPositionY(this Node? t, float y) => t.Change(node => node.Y = y);
    public static void SetLocalScale(this Node? t, float x) => t.Change(node => node.Scale = new Vector2(x));
    public static void SetLocalRotation(this Node? t, float z) => t.Change(node => node.Rotation = z);
    public static void SetSizeDeltaX(this Node? t, float w) => t.Change(node => node.Width = w);
    public static void SetSizeDeltaY(this Node? t, float h) => t.Change(node => node.Height = h);
    public static void SetSizeDelta(this Node? t, Vector2 size) => t.Change(node => node.Size = size);

    public static void RemoveAllChildren(this Node? t) => t.Change(static node => node.DestroyChildren());

    /// <summary>
    /// Null, "12.5" and numbers beyond the range of int, such as 3000000000, give the default.
    /// </summary>
    public static int TryParseInt(this string? str, int defaultValue = 0) => ToolString.GetInt(str, defaultValue);

    public static long TryParseLong(this string? str, long defaultValue = 0) =>
        long.TryParse(str, CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    /// <summary>
    /// An index below 0 or from Count on gives the default, which is 0 for a list of ints if the
    /// caller names none.
    /// </summary>
    public static T? TryGetValue<T>(this IReadOnlyList<T>? list, int index, T? defaultValue = default) =>
        list != null && index >= 0 && index < list.Count ? list[index] : defaultValue;

    static void Change(this Node? node, Action<Node> change)
    {
        if (node.Exists()) change(node);
    }
}

public static class HostExtensions
{
    public static T? GetOrAddComponent<T>(this Node? stageObject) where T : Component, new() => stageObject.Exists() ? stageObject.GetOrAttach<T>() : null;

    /// <summary>
    /// Searches the node that holds the given component, so a new one is added beside it.
    /// </summary>
    public static T? GetOrAddComponent<T>(this Component? transform) where T : Component, new() => transform.Exists() ? transform.Node.GetOrAttach<T>() : null;

    /// <summary>Whether a state has been played to its end and is still the present one.</summary>
    public static bool IsAnimationEnd(this Clips animator, string name) => animator.State == name && animator.Progress >= 1;
}
