using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>Sets the shading of its node's image, and the alpha of that shading.</summary>
public sealed class MyImage : Component
{
    public ImageShading? Imagematerial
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
    /// <summary>Creates a shading. Not used here: a caller can pass it to <see cref="GetMyImages"/>.</summary>
    public Func<ImageShading>? ImageMaterial { get; set; }

    /// <summary>Initially the alpha of the <see cref="AlphaGroup"/> on its node.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Sets the shading of each image, and the alpha of that shading.</summary>
    /// <param name="material">Creates a shading. Called once for each image.</param>
    public void GetMyImages(Func<ImageShading>? material, float alpha)
    {
        foreach (var image in Node.FindAll<MyImage>()) (image.Imagematerial, image.Imagealpha) = (material?.Invoke(), alpha);
    }

    protected override void Started()
    {
        if (Node.Get<AlphaGroup>() is { } fadeGroup) Alpha = fadeGroup.Alpha;
    }
}
