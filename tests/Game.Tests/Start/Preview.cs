using System.Reflection;
using System.Runtime.CompilerServices;
using Coralby.Engine;

namespace Coralby.Game.Tests.Start;

/// <summary>Opens previews as the program does, and finds what their templates forgot.</summary>
static class Preview
{
    const BindingFlags Anything = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly NullabilityInfoContext nullability = new();
    static readonly Dictionary<Type, FieldInfo[]> needed = [];

    static Preview() => SparePreviews.Show();

    public static IEnumerable<string> Names => Previews.Names;

    public static TestPlay Open(string name, string language = "en") => new(world =>
    {
        world.Language = language;
        Entry.Start(world, new() { Preview = name });
    });

    /// <summary>Fields that must have something and have nothing, and pictures that don't exist.</summary>
    public static IEnumerable<string> Mistakes(this World world)
    {
        foreach (var image in world.Root.AllBelow<Image>())
            if (image.Picture is { } picture && picture.Size == default) yield return $"{image}: there is no picture \"{picture}\"";
        foreach (var component in world.Root.AllBelow<Component>())
            foreach (var field in NeededOf(component.GetType()))
                if (field.GetValue(component) == null) yield return $"{component}: {field.Name} is missing";
    }

    static FieldInfo[] NeededOf(Type type)
    {
        lock (needed)
        {
            if (needed.TryGetValue(type, out var known)) return known;
            var fields = new List<FieldInfo>();
            for (var at = type; at?.Namespace?.StartsWith("Coralby.Game", StringComparison.Ordinal) == true; at = at.BaseType)
                fields.AddRange(at.GetFields(Anything)
                    .Where(static field =>
                        !field.FieldType.IsValueType && nullability.Create(field).ReadState == NullabilityState.NotNull && !IsMadeAtFirstUse(field)));
            return needed[type] = [.. fields];
        }
    }

    // "=> field ??= ...": a property whose getter was written by hand.
    static bool IsMadeAtFirstUse(FieldInfo field) =>
        field.Name.StartsWith('<') && field.DeclaringType!.GetProperty(field.Name[1..field.Name.IndexOf('>')], Anything)?.GetMethod is { } getter
        && !getter.IsDefined(typeof(CompilerGeneratedAttribute));
}
