using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Runs routines for code that has no component of its own.</summary>
public static class RoutineStarter
{
    sealed class _RoutineStarter : Component;

    sealed class State
    {
        public _RoutineStarter? _instance;
    }

    internal static Component HostComponent
    {
        get
        {
            var state = World.Current.GetService<State>();
            if (state._instance.Exists()) return state._instance;
            var node = World.Current.Root.Add("[RoutineStarter]");
            node.SurvivesSceneChange = true;
            return state._instance = node.Attach<_RoutineStarter>();
        }
    }

    /// <summary>Starts a routine. It runs synchronously up to its first wait.</summary>
    public static Routine StartRoutine(IEnumerator<Wait> routine) => HostComponent.Run(routine);
}
