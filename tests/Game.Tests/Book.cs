using System.Runtime.CompilerServices;
using Coralby.Engine;
using Coralby.Soak;

namespace Coralby.Game.Tests;

static class Book
{
    /// <summary>Every test finds the game's pictures and effects, whether or not it starts the game, and none leaves a change that would be lost.</summary>
    [ModuleInitializer]
    internal static void Open()
    {
        RuntimeHelpers.RunClassConstructor(typeof(Entry).TypeHandle);
        TestPlay.Ending += Saves.Check;
    }
}
