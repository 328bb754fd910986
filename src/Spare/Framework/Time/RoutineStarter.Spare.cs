/*
 * Adds static members to RoutineStarter that stop a routine by handle or enumerator, or stop the
 * host component's routines together; a null handle is ignored.
 */
using Coralby.Engine;

namespace Coralby.Game.Framework;

public static class RoutineStarterExtensions
{
    extension(RoutineStarter)
    {
        public static void StopRoutine(Routine? handle) => handle?.Stop();

        public static void StopRoutine(IEnumerator<Wait> routine) => World.Current.Routines.Stop(routine);

        public static void StopAllRoutines() => RoutineStarter.HostComponent.StopRoutines();
    }
}
