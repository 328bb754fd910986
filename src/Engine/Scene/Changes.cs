namespace Coralby.Engine;

static class Changes
{
    /// <summary>Sets a field and, when it is another value, has the picture drawn anew.</summary>
    public static void Put<T>(this Component component, ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        component.Version++;
        component.Node?.World.MarkChanged();
    }
}
