using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Tests.Effects;

static class EffectsWorld
{
    /// <summary>The shipped tables and templates, and nothing on screen.</summary>
    public static TestPlay Play() => new(static world =>
    {
        ConfigManager.LoadAllConfig();
        SolitaireArtConfigMgr.LoadDictData(false);
        Templates.AddTo(world.Assets);
    });
}
