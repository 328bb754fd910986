/*
 * Fans one Assets catalogue out to the AddTo method of each subsystem listed, so a single call
 * registers their templates.
 */
using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Effects;
using Coralby.Game.Events;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;
using Coralby.Game.Screens;
using Coralby.Game.Services;
using Coralby.Game.Table;

namespace Coralby.Game;

/// <summary>Puts the templates of all subsystems into the catalogue: one line for each.</summary>
public static class Templates
{
    /// <summary>
    /// Nothing is discovered automatically: a new subsystem needs its own call here, or this method
    /// leaves its templates out.
    /// </summary>
    public static void AddTo(Assets assets)
    {
        EffectTemplates.AddTo(assets);
        ScreenTemplates.AddTo(assets);
        HomeTemplates.AddTo(assets);
        MenuTemplates.AddTo(assets);
        NoticeTemplates.AddTo(assets);
        AquariumTemplates.AddTo(assets);
        TableTemplates.AddTo(assets);
        MiniGameTemplates.AddTo(assets);
        EventTemplates.AddTo(assets);
        VideoTemplates.AddTo(assets);
    }
}
