using System.Reflection;
using System.Runtime.CompilerServices;
using Coralby.Engine;
using Coralby.Game;

namespace Coralby.Desktop;

/// <summary>
/// Compiles all methods in the background while the game loads. By default each is compiled at its first call, which would delay the
/// player's first tap and first window.
/// </summary>
static class MethodPrecompiler
{
    const BindingFlags All = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    public static void Begin() => new Thread(CompileAllMethods) { IsBackground = true, Priority = ThreadPriority.BelowNormal,
        Name = nameof(MethodPrecompiler) }.Start();

    static void CompileAllMethods()
    {
        Type[] types;
        try { types = [.. typeof(World).Assembly.GetTypes(), .. typeof(GameLauncher).Assembly.GetTypes()]; }
        // Some types cannot be loaded when too many files are open. The game also runs without this, only slower at first.
        catch (ReflectionTypeLoadException) { return; }
        foreach (var type in types)
        {
            if (type.ContainsGenericParameters) continue;
            foreach (var method in type.GetMethods(All).Concat<MethodBase>(type.GetConstructors(All & ~BindingFlags.Static)))
                if (!method.IsAbstract && !method.ContainsGenericParameters) CompileMethod(method);
        }
    }

    static void CompileMethod(MethodBase method)
    {
        try { RuntimeHelpers.PrepareMethod(method.MethodHandle); }
        // Some methods cannot be prepared, such as those of delegates. They are compiled when they are called.
        catch (Exception) { }
    }
}
