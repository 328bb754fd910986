using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Common;

/// <summary>Shortcuts to change nodes, components and values that may be missing. If they are, nothing happens.</summary>
public static partial class StaticExtend
{
    /// <summary>Returns a component of a child; with forceCreate, adds it if missing. Logs if there is none, unless withoutErr is set.</summary>
    public static T? Bind<T>(this Node? t, string path = "", bool forceCreate = false, bool withoutErr = false) where T : Component, new()
    {
        var child = path.Length == 0 || !t.Exists() ? t : t.Find(path);
        var found = !child.Exists() ? null : forceCreate ? child.GetOrAttach<T>() : child.Get<T>();
        if (found == null && !withoutErr) World.Current.Log.Error($"{t?.Path ?? "Nothing"}/{path} has no {typeof(T).Name}.");
        return found;
    }

    /// <summary>Sets the click handler of a button, replacing the previous one.</summary>
    public static Button? BindButton(this Node? t, string path, Action clickAction, bool forceCreate = false, bool withoutErr = false) =>
        t.Bind<Button>(path, forceCreate, withoutErr)?.OnClick(clickAction);

    /// <inheritdoc cref="BindButton(Node?, string, Action, bool, bool)"/>
    public static Button? BindButton<T>(this Node? t, string path, Action<T>? clickAction, T arg, bool forceCreate = false, bool withoutErr = false) =>
        t.BindButton(path, () => clickAction?.Invoke(arg), forceCreate, withoutErr);

    /// <inheritdoc cref="BindButton(Node?, string, Action, bool, bool)"/>
    public static void AddListener(this Button? button, Action? action)
    {
        if (button.Exists()) button.OnClick(action);
    }

    /// <summary>
    /// Plays a clip of the component's node, and calls back when it has ended. Passing a callback stops all other tweens of the node,
    /// so that callbacks of earlier calls are lost.
    /// </summary>
    /// <param name="isOnce">Whether to ignore the call if this clip is already the current one.</param>
    /// <param name="offset">Seconds to skip at the start.</param>
    public static void PlayAnimator(this Component? component, string? animName, Action? callback = null, bool isOnce = false, float offset = 0)
    {
        if (!component.Exists() || string.IsNullOrEmpty(animName) || component.Node.Get<AnimationPlayer>() is not { } animator) return;
        if (isOnce && animator.CurrentClipName == animName) return;
        animator.ResumesWhenShown = true;
        var seconds = animator.GetClipSeconds(animName);
        animator.Play(animName, from: offset == 0 ? 0 : offset / seconds);
        if (callback == null) return;
        component.World.Animations.Stop(component.Node);
        component.Node.Sequence().AddPause(seconds).Then(callback);
    }

    public static bool IsName(this AnimationPlayer stateInfo, params IEnumerable<string> names) => names.Contains(stateInfo.CurrentClipName);

    public static void SetActive(this Component? component, bool isActive)
    {
        if (component.Exists()) component.Node.Active = isActive;
    }

    public static void SetActive<T>(this IEnumerable<T>? list, bool isActive) where T : Component
    {
        foreach (var component in list ?? []) component.SetActive(isActive);
    }

    public static void SetTextSafe(this Text? text, string? str)
    {
        if (text.Exists()) text.Value = str ?? "";
    }

    public static void SetSprite(this Image? image, Picture? sprite)
    {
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

    /// <summary>Sets whether touches reach the image on a component's node.</summary>
    public static void SetRaycastTarget(this Component? component, bool isEnabled)
    {
        if (component.Exists() && component.Node.Get<Image>() is { } image) image.TakesTouch = isEnabled;
    }

    public static void SetLocalPositionX(this Node? t, float x) => t.Change(node => node.LocalPosition = node.LocalPosition with { X = x });
    public static void SetLocalPositionY(this Node? t, float y) => t.Change(node => node.LocalPosition = node.LocalPosition with { Y = y });
    public static void SetLocalPositionZ(this Node? t, float z) { } // Nodes have no depth.
    public static void SetLocalPositionYScale(this Node? t, float scale) => t.Change(node => node.LocalPosition *= new Vector2(1, scale));
    public static void SetLocalScale(this Node? t, float x) => t.Change(node => node.Scale = new Vector2(x));
    public static void SetLocalScaleX(this Node? t, float x) => t.Change(node => node.Scale = node.Scale with { X = x });
    public static void SetLocalScaleY(this Node? t, float y) => t.Change(node => node.Scale = node.Scale with { Y = y });
    public static void SetLocalRotation(this Node? t, float z) => t.Change(node => node.Rotation = z);
    public static void SetSizeDeltaX(this Node? t, float w) => t.Change(node => node.Width = w);
    public static void SetSizeDeltaY(this Node? t, float h) => t.Change(node => node.Height = h);
    public static void SetSizeDelta(this Node? t, Vector2 size) => t.Change(node => node.Size = size);

    public static void EachChild(this Node? transform, Action<Node>? callback) => transform.EachChild((child, _) => callback?.Invoke(child));

    public static void EachChild(this Node? transform, Action<Node, int>? callback)
    {
        for (var i = 0; transform.Exists() && i < transform.Children.Count; i++) callback?.Invoke(transform.Children[i], i);
    }

    public static List<Node> GetAllChildren(this Node? transform, Func<Node, int, bool>? predicate = null) =>
        !transform.Exists() ? [] : [.. transform.Children.Where((child, index) => predicate == null || predicate(child, index))];

    public static void RemoveAllChildren(this Node? t) => t.Change(static node => node.DestroyChildren());

    public static void DestroyObject(this Node? obj) => obj.Change(static node => node.Destroy());

    /// <summary>Removes a component, but not its node.</summary>
    public static void DestroyObject(this Component? obj)
    {
        if (obj.Exists()) obj.Destroy();
    }

    static void Change(this Node? node, Action<Node> change)
    {
        if (node.Exists()) change(node);
    }
}

// Helpers for values that may be missing.
partial class StaticExtend
{
    public static bool IsNullOrEmpty([NotNullWhen(false)] string? str) => string.IsNullOrEmpty(str);

    public static int TryParseInt(this string? str, int defaultValue = 0) => ToolString.GetInt(str, defaultValue);

    public static long TryParseLong(this string? str, long defaultValue = 0) =>
        long.TryParse(str, CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    /// <summary>Converts a number to int. Drops decimals, and the upper half of a long. Returns the default for anything else, also for text.</summary>
    public static int TryCastInt(object? obj, int defaultValue = 0) => obj switch
    {
        int value => value,
        long value => unchecked((int)value),
        float value => (int)value,
        double value => (int)value,
        byte value => value,
        decimal value => (int)value,
        _ => defaultValue,
    };

    public static bool IsOneOf<T>(T value, params T[]? list) => list?.Contains(value) == true;

    public static T MapValue<T>(T key, IReadOnlyDictionary<T, T>? map, T defaultValue) where T : notnull => map.TryGetValue(key, defaultValue)!;

    /// <summary>Returns the value, or safeValue if it equals unsafeValue.</summary>
    public static T SafeValue<T>(T value, T safeValue, T unsafeValue) => EqualityComparer<T>.Default.Equals(value, unsafeValue) ? safeValue : value;

    public static T? TryGetValue<T>(this IReadOnlyList<T>? list, int index, T? defaultValue = default) =>
        list != null && index >= 0 && index < list.Count ? list[index] : defaultValue;

    public static V? TryGetValue<K, V>(this IReadOnlyDictionary<K, V>? map, K key, V? defaultValue = default) where K : notnull =>
        map != null && map.TryGetValue(key, out var value) ? value : defaultValue;
}
