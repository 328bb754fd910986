using System.Runtime.CompilerServices;

namespace Coralby.Game.Tests;

static class PictureRegistration
{
    /// <summary>Registers the game's pictures and effects before the first test, since some tests need them without starting the game.</summary>
    [ModuleInitializer]
    internal static void Register() => RuntimeHelpers.RunClassConstructor(typeof(GameLauncher).TypeHandle);
}
