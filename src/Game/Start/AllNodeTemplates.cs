using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Effects;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;
using Coralby.Game.Screens;
using Coralby.Game.Table;

namespace Coralby.Game;

/// <summary>Adds templates to the catalogue: those of all windows, and those of everything that the subsystems take from the pool.</summary>
public static class AllNodeTemplates
{
    public static void AddTo(Assets assets)
    {
        WindowAttribute.AddTemplatesTo(assets);
        EffectTemplates.AddTo(assets);
        ScreenTemplates.AddTo(assets);
        HomeTemplates.AddTo(assets);
        AquariumTemplates.AddTo(assets);
        CardTableTemplates.AddTo(assets);
        MiniGameTemplates.AddTo(assets);
    }
}
