using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>A raw image shows a picture that is made while the game runs.</summary>
public enum ComponentType { Image, Text, ParticleSystem, RawImage }

/// <summary>A part of an effect under a name.</summary>
public sealed class ComponentData(string key, ComponentType type, Component part)
{
    public string Key => key;
    public ComponentType ComponentType => type;
    public Component? Part { get; private set; } = part;

    public void ClearComponent() => Part = null;
}

/// <summary>The parts of an effect by name, for code that fills them. The first of a name counts.</summary>
public sealed class ComponentBindTool : Component
{
    public List<ComponentData> ComponentsDic { get; init; } = [];

    public ComponentData? GetMyComponent(string key) => ComponentsDic.Find(data => data.Key == key);

    /// <summary>Nothing when the part of that name is of another kind.</summary>
    public Image? GetImage(string key) => Get<Image>(key, ComponentType.Image);

    /// <inheritdoc cref="GetImage"/>
    public Text? GetText(string key) => Get<Text>(key, ComponentType.Text);

    /// <inheritdoc cref="GetImage"/>
    public Effect? GetParticleSystem(string key) => Get<Effect>(key, ComponentType.ParticleSystem);

    /// <inheritdoc cref="GetImage"/>
    public Image? GetRawImage(string key) => Get<Image>(key, ComponentType.RawImage);

    T? Get<T>(string key, ComponentType type) where T : Component =>
        GetMyComponent(key) is { } data && data.ComponentType == type ? data.Part as T : null;
}
