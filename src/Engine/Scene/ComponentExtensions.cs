namespace Coralby.Engine;

static class ComponentExtensions
{
    /// <summary>Sets a field. If its value has changed, the component is redrawn.</summary>
    public static void SetField<T>(this Component component, ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        component.Version++;
        component.Node?.World.MarkChanged();
    }
}
