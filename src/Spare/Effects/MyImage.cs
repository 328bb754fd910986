using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>An image that is drawn in a special way, and how much of that shows.</summary>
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

/// <summary>Gives all such images below it one look.</summary>
public sealed class MyFadeGroup : Component
{
    /// <summary>The look; each image has its own copy.</summary>
    public Func<Shading>? ImageMaterial { get; set; }

    /// <summary>At first that of the group on its node.</summary>
    public float Alpha { get; set; } = 1;

    public void GetMyImages(Func<Shading>? material, float alpha)
    {
        foreach (var image in Node.AllBelow<MyImage>()) (image.Imagematerial, image.Imagealpha) = (material?.Invoke(), alpha);
    }

    protected override void Started()
    {
        if (Node.Get<Group>() is { } fadeGroup) Alpha = fadeGroup.Alpha;
    }
}
