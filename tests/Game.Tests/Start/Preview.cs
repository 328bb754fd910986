using System.Reflection;
using System.Runtime.CompilerServices;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Tests.Start;

/// <summary>Opens previews as the program does, and finds missing parts in their templates.</summary>
static class Preview
{
    const BindingFlags DeclaredMembers = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly NullabilityInfoContext nullability = new();
    static readonly Dictionary<Type, FieldInfo[]> requiredFields = [];

    static Preview() => PreviewsOfUnusedCode.Register();

    public static IEnumerable<string> Names => PreviewCatalogue.Names;

    /// <summary>Starts a preview. If the first word of its name is the ID of a window, fails unless that window opens.</summary>
    public static TestPlay Open(string name, string language = "en")
    {
        var play = new TestPlay(world =>
        {
            world.Language = language;
            GameLauncher.Start(world, new() { PreviewName = name });
        });
        if (Enum.TryParse(name.Split(' ')[0], out GameViewConfigEnum id))
            play.StepUntil(() => KvUIMgr.Instance?.GetTargetUICtrl(id) != null, timeout: 5, $"{name} opens");
        return play;
    }

    /// <summary>Lists fields that are null but must not be, and pictures that don't exist.</summary>
    public static IEnumerable<string> FindMistakes(this TestPlay play)
    {
        foreach (var entry in play.Log)
            if (entry.Text.StartsWith("There is no picture")) yield return entry.Text;
        foreach (var component in play.World.Root.FindAll<Component>())
            foreach (var field in GetRequiredFields(component.GetType()))
                if (field.GetValue(component) == null) yield return $"{component}: {field.Name} is missing";
    }

    static FieldInfo[] GetRequiredFields(Type type)
    {
        lock (requiredFields)
        {
            if (requiredFields.TryGetValue(type, out var known)) return known;
            var fields = new List<FieldInfo>();
            for (var at = type; at?.Namespace?.StartsWith("Coralby.Game", StringComparison.Ordinal) == true; at = at.BaseType)
                fields.AddRange(at.GetFields(DeclaredMembers)
                    .Where(static field =>
                        !field.FieldType.IsValueType && nullability.Create(field).ReadState == NullabilityState.NotNull && !IsCreatedLazily(field)));
            return requiredFields[type] = [.. fields];
        }
    }

    // Recognises a property that creates its value at first use ("=> field ??= ...") by its hand-written getter.
    static bool IsCreatedLazily(FieldInfo field) =>
        field.Name.StartsWith('<') && field.DeclaringType!.GetProperty(field.Name[1..field.Name.IndexOf('>')],
            DeclaredMembers)?.GetMethod is { } getter
        && !getter.IsDefined(typeof(CompilerGeneratedAttribute));
}
