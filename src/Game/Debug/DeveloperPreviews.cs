using Coralby.Engine;

namespace Coralby.Game.Debug;

/// <summary>Boards that only developers see.</summary>
public static class DeveloperPreviews
{
    public static IReadOnlyDictionary<string, Action<World>> All { get; } = new Dictionary<string, Action<World>>
    {
        ["PhysicsConfigLayer"] = PreviewStage.Of(static world => PreviewStage.Add(world, static root => PhysicsConfigLayer.Build(root))),
        ["DebuggerInfoTip"] = PreviewStage.Of(static world => PreviewStage.Add(world, static root => DebuggerInfoTip.Build(root).TestVersionCompare())),
    };
}
