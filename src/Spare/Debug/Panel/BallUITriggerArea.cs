using Coralby.Engine;

namespace Coralby.Game.Debug;

/// <summary>Passes the touches of a picture to handlers. Touches on its transparent parts go to what is behind it.</summary>
public sealed class BallUITriggerArea : Component
{
    const float MinHitAlpha = 0.1f;

    public Image areaImage { get; private init; } = null!;
    public Action<Pointer>? PointDownEventHandler { get; set; }
    public Action<Pointer>? PointUpEventHandler { get; set; }
    public Action<Pointer>? PointClickEventHandler { get; set; }

    /// <summary>The node itself has no size; only its picture can be touched.</summary>
    public static BallUITriggerArea Build(Node parent, Picture picture)
    {
        var node = parent.Add(nameof(BallUITriggerArea)).Place(0, 0, 0, 0);
        var image = node.Add("Area").Attach<Image>();
        (image.Picture, image.MinHitAlpha) = (picture, MinHitAlpha);
        image.UseNativeSize();
        return node.Attach(new BallUITriggerArea { areaImage = image });
    }

    protected override void Created()
    {
        var touch = Node.Attach<TouchArea>();
        touch.Down += pointer => PointDownEventHandler?.Invoke(pointer);
        touch.Up += pointer => PointUpEventHandler?.Invoke(pointer);
        touch.Clicked += pointer => PointClickEventHandler?.Invoke(pointer);
    }
}
