using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Tests.Config;

/// <summary>Runs a test in a bare world with the shipped tables. Returns the texts of all warnings and errors in the log.</summary>
static class ConfigTestWorld
{
    public static List<string> Run(Action test, bool loadTables = true)
    {
        var errors = new List<string>();
        using var world = new World(new()
        {
            // A folder of its own, so that the files of other tests can't disturb it.
            DataFolder = Path.Combine(Path.GetTempPath(), $"coralby-config-{Guid.NewGuid():n}"),
            Seed = 1,
            Log = entry => { if (entry.Level != LogLevel.Info) errors.Add(entry.Text); },
        });
        using var here = world.Enter();
        if (loadTables)
        {
            ConfigManager.LoadAllConfig();
            FeatureConfigMgr.LoadDictData(false);
            SolitaireArtConfigMgr.LoadDictData(false);
        }
        test();
        return errors;
    }
}
