using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>The parts of an effect by name, for code that fills them. The first of a name counts.</summary>
public sealed class ComponentBindTool : Component
{
    public List<(string Key, Component Part)> ComponentsDic { get; init; } = [];

    public Component? GetMyComponent(string key)
    {
        foreach (var (name, part) in ComponentsDic)
            if (name == key) return part;
        return null;
    }

    /// <summary>Nothing when the part of that name is of another kind.</summary>
    public Image? GetImage(string key) => GetMyComponent(key) as Image;

    /// <inheritdoc cref="GetImage"/>
    public Text? GetText(string key) => GetMyComponent(key) as Text;

    /// <inheritdoc cref="GetImage"/>
    public Effect? GetParticleSystem(string key) => GetMyComponent(key) as Effect;
}
