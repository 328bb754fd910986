using Coralby.Engine;

namespace Coralby.Game.Tests.Framework;

/// <summary>Starts worlds for the framework alone, without the game.</summary>
static class FrameworkTestWorld
{
    public static TestPlay Play(string startTime = "2026-12-24 12:00:00", Action<World>? start = null) => new(start ?? (static _ => { }), startTime);
}
