/*
 * Registers a build function for each catalogued tank and fish, under a name ending in its id:
 * tank 41002 would be scene_41002.
 */
using Coralby.Engine;
using Coralby.Game.Art.Sea;

namespace Coralby.Game.Aquarium;

public static class AquariumTemplates
{
    public static void AddTo(Assets assets)
    {
        foreach (var tank in TankCatalogue.All) assets.Add($"scene_{tank.Id}", parent => AquariumUI.Build(parent, tank.Id));
        foreach (var fish in FishCatalogue.All) assets.Add($"fish_skeleton_move_{fish.Id}", parent => FishBehaviour.Build(parent, fish.Id));
    }
}
