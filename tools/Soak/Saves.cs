using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Soak;

/// <summary>What a player would find missing tomorrow.</summary>
public static class Saves
{
    /// <summary>Logs an error when a record has changed without saying so: it would be saved only if something else in it changes later.</summary>
    public static void Check(World world)
    {
        if (world.First<SaveLoadMgr>()?.FindForgottenChanges() is { Count: > 0 } forgotten)
            world.Log.Error($"These records changed and were not marked: {string.Join(", ", forgotten)}");
    }

    /// <summary>The same for what was done since the last call. All is saved then, so that no earlier change hides a later one.</summary>
    public static void CheckStep(World world)
    {
        Check(world);
        world.First<SaveLoadMgr>()!.SaveAll();
    }
}
