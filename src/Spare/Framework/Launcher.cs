using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Makes the game-entry object out of a template, where no start has made one.</summary>
public sealed class Launcher : Component
{
    const string EntryName = "GameEntry";

    public Func<Node, Component>? gameEntryTemplate;

    protected override void Created()
    {
        if (World.Root.Find(EntryName) == null && StageObjectHelper.CreateStageObject(gameEntryTemplate) is { } entry) entry.Name = EntryName;
    }
}
