namespace Coralby.Engine;

/// <summary>An alpha for a node and all below it, through inner canvases too. It never changes touches.</summary>
public sealed class Group : Component
{
    public float Alpha
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (field == value) return;
            field = value;
            Node?.World.MarkChanged();
        }
    } = 1;

    public override void Reset() => Alpha = 1;
}
