using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Types of the parts of an effect. RawImage is for pictures that are created at run time.</summary>
public enum ComponentType { Image, Text, ParticleSystem, RawImage }

/// <summary>A named part of an effect.</summary>
public sealed class ComponentData(string key, ComponentType type, Component component)
{
    public string Key => key;
    public ComponentType ComponentType => type;
    public Component? Component { get; private set; } = component;

    public void ClearComponent() => Component = null;
}

/// <summary>Finds the parts of an effect by name, so that other code can fill them. If a name occurs twice, the first part is used.</summary>
public sealed class ComponentBindTool : Component
{
    public List<ComponentData> ComponentsDic { get; init; } = [];

    public ComponentData? GetMyComponent(string key) => ComponentsDic.Find(data => data.Key == key);

    /// <summary>Returns null if there is no part of that name and type.</summary>
    public Image? GetImage(string key) => Get<Image>(key, ComponentType.Image);

    /// <inheritdoc cref="GetImage"/>
    public Text? GetText(string key) => Get<Text>(key, ComponentType.Text);

    /// <inheritdoc cref="GetImage"/>
    public Effect? GetParticleSystem(string key) => Get<Effect>(key, ComponentType.ParticleSystem);

    /// <inheritdoc cref="GetImage"/>
    public Image? GetRawImage(string key) => Get<Image>(key, ComponentType.RawImage);

    T? Get<T>(string key, ComponentType type) where T : Component =>
        GetMyComponent(key) is { } data && data.ComponentType == type ? data.Component as T : null;
}
