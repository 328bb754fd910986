using Coralby.Engine;

namespace Coralby.Game.Tests.Framework;

/// <summary>A world without the game in it, for the framework alone.</summary>
static class FrameworkTestWorld
{
    public static TestPlay Play(string startTime = "2026-12-24 12:00:00", Action<World>? start = null) => new(start ?? (static _ => { }), startTime);
}
