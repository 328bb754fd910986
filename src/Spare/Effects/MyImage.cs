using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>Sets the shading of its node's image, and the alpha of that shading.</summary>
public sealed class MyImage : Component
{
    public Shading? Imagematerial
    {
        get;
        set
        {
            field = value;
            Node.Get<Image>()?.Shading = value;
        }
    }

    public float Imagealpha
    {
        get;
        set
        {
            field = value;
            Node.Get<Image>()?.Shading?["_Alpha"] = value;
        }
    }
}

/// <summary>Sets the shading of each <see cref="MyImage"/> below its node.</summary>
public sealed class MyFadeGroup : Component
{
    /// <summary>Creates the shading. Each image gets one of its own.</summary>
    public Func<Shading>? ImageMaterial { get; set; }

    /// <summary>Starts as the alpha of the group on its node.</summary>
    public float Alpha { get; set; } = 1;

    public void GetMyImages(Func<Shading>? material, float alpha)
    {
        foreach (var image in Node.FindAll<MyImage>()) (image.Imagematerial, image.Imagealpha) = (material?.Invoke(), alpha);
    }

    protected override void Started()
    {
        if (Node.Get<Group>() is { } fadeGroup) Alpha = fadeGroup.Alpha;
    }
}
