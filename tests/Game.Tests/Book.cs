using System.Runtime.CompilerServices;

namespace Coralby.Game.Tests;

static class Book
{
    /// <summary>Every test finds the game's pictures and effects, whether or not it starts the game.</summary>
    [ModuleInitializer]
    internal static void Open() => RuntimeHelpers.RunClassConstructor(typeof(Entry).TypeHandle);
}
