using Coralby.Engine;
using Coralby.Game.Home;
using Coralby.Game.Screens;
using Coralby.Game.Table;

namespace Coralby.Game.Tests;

/// <summary>How a player gets about in the whole game.</summary>
static class Ways
{
    public static bool IsDealt(this TestPlay play) =>
        play.World.First<BaseGameUI>() is { GameLifeState: GameLevelLifeState.InGame, IsTop: true } && !play.World.Input.IsLocked;

    /// <summary>The home screen answers to taps.</summary>
    public static bool IsHome(this TestPlay play) => play.World.First<HomeUI>() is { IsTop: true, ViewLifeState: ViewLifeState.Normal, CurrentButtonLockState: false } && !play.World.Input.IsLocked;

    /// <summary>Waits until a card can be moved. At home it takes a tap on Play.</summary>
    public static void ToDeal(this TestPlay play)
    {
        play.StepUntil(() => play.IsDealt() || play.IsHome(), atMost: 30);
        if (!play.IsDealt()) play.Tap("NavigationUI/Play");
        play.StepUntil(play.IsDealt, atMost: 15);
    }
}
