using System.Reflection;
using System.Runtime.CompilerServices;
using Coralby.Engine;
using Coralby.Game;

namespace Coralby.Desktop;

/// <summary>
/// A method is compiled at its first call. All of them are compiled while the game loads: the player's first tap and first
/// window come as quickly as all later ones.
/// </summary>
static class Compilation
{
    const BindingFlags All = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    public static void Begin() => new Thread(Run) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = nameof(Compilation) }.Start();

    static void Run()
    {
        Type[] types;
        try { types = [.. typeof(World).Assembly.GetTypes(), .. typeof(Entry).Assembly.GetTypes()]; }
        // Some types cannot be loaded when too many files are open. Saving time must not end the game.
        catch (ReflectionTypeLoadException) { return; }
        foreach (var type in types)
        {
            if (type.ContainsGenericParameters) continue;
            foreach (var method in type.GetMethods(All).Concat<MethodBase>(type.GetConstructors(All & ~BindingFlags.Static)))
                if (!method.IsAbstract && !method.ContainsGenericParameters) Prepare(method);
        }
    }

    static void Prepare(MethodBase method)
    {
        try { RuntimeHelpers.PrepareMethod(method.MethodHandle); }
        // Some methods cannot be prepared, such as those of delegates. They are compiled when they are called.
        catch (Exception) { }
    }
}
