using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Creates the game-entry object from a template, unless there already is one.</summary>
public sealed class Launcher : Component
{
    const string GameEntryNodeName = "GameEntry";

    public Func<Node, Component>? gameEntryTemplate;

    protected override void Created()
    {
        if (World.Root.Find(GameEntryNodeName) == null && StageObjectHelper.CreateStageObject(gameEntryTemplate) is { } entry)
            entry.Name = GameEntryNodeName;
    }
}
