namespace Coralby.Game.Screens;

// What the game itself doesn't call.
partial class WindowAttribute
{
    /// <summary>What the window's preview opens it with, or nothing when the class has no sample.</summary>
    public Func<object?>? Sample => type.GetMethod(nameof(Sample), Static, [])?.CreateDelegate<Func<object?>>();
}
