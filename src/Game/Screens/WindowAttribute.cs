using System.Reflection;
using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Screens;

/// <summary>Registers a window with its id.</summary>
/// <param name="type">The class that builds it.</param>
[AttributeUsage(AttributeTargets.Field)]
public sealed class WindowAttribute(Type type, string buildMethod = "Build") : Attribute
{
    const BindingFlags StaticMembers = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly Dictionary<GameViewConfigEnum, Lazy<WindowAttribute>> attributesById = typeof(GameViewConfigEnum).GetFields(StaticMembers)
        .Where(static id => id.IsDefined(typeof(WindowAttribute)))
        .ToDictionary(static id => (GameViewConfigEnum)(int)id.GetRawConstantValue()!,
            // Each attribute is read when it is first needed: reading all at once would delay the start by 20 ms.
            static id => new Lazy<WindowAttribute>(() => id.GetCustomAttribute<WindowAttribute>()!));

    Func<Node, Component>? template;

    /// <summary>Layer of the window, unless the window config table has a row for it.</summary>
    public ViewType Layer { get; init; } = ViewType.SecondPopupView;

    public static IEnumerable<GameViewConfigEnum> Ids => attributesById.Keys;

    public static WindowAttribute? FindByWindow(GameViewConfigEnum id) => attributesById.GetValueOrDefault(id)?.Value;

    /// <summary>Adds the templates of all windows to the catalogue.</summary>
    public static void AddTemplatesTo(Assets assets)
    {
        foreach (var (id, window) in attributesById) assets.Add(id.ToString(), parent => window.Value.Build(parent));
    }

    Component Build(Node parent)
    {
        template ??= type.GetMethod(buildMethod, StaticMembers, [typeof(Node)])?.CreateDelegate<Func<Node, Component>>()
            ?? throw new MissingMethodException($"{type.Name} needs a static method {buildMethod}(Node parent), which builds the window.");
        return template(parent);
    }
}
