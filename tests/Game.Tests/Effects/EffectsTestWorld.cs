using System.Runtime.CompilerServices;
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Config;

namespace Coralby.Game.Tests.Effects;

static class EffectsTestWorld
{
    /// <summary>Starts a world with the shipped tables and templates, and nothing on screen.</summary>
    public static TestPlay Play() => new(static world =>
    {
        // Registers pictures and effects, as a start of the game does.
        RuntimeHelpers.RunClassConstructor(typeof(GameLauncher).TypeHandle);
        world.Sounds.Library = Game.Sounds.SoundCatalogue.Library;
        ConfigManager.LoadAllConfig();
        FeatureConfigMgr.LoadDictData(false);
        SolitaireArtConfigMgr.LoadDictData(false);
        SeaEffects.Add();
        AllNodeTemplates.AddTo(world.Assets);
    });
}
