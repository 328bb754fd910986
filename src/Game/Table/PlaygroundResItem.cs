using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;

namespace Coralby.Game.Table;

/// <summary>The pictures of the empty slots above the columns. A background may bring its own.</summary>
public sealed class PlaygroundResItem : Component
{
    public static readonly Picture
        EmptySlot = Pictures.Of("card slot", Cards.Slot()),
        EmptyFoundation = Pictures.Of("card slot ace", Cards.Slot(rank: "A")),
        EmptyStock = Pictures.Of("card slot again", Cards.Slot(sign: Icon.Repeat));

    public required Image[] finalResImages { get; init; }
    public required Image resetResImage { get; init; }

    public void InitRes(BackgroundSourceConfig? backgroundConfig)
    {
        var slot = Find(backgroundConfig?.BgStack, EmptyFoundation);
        foreach (var image in finalResImages) image.Picture = slot;
        resetResImage.Picture = Find(backgroundConfig?.BgReset, EmptyStock);
    }

    static Picture Find(string? name, Picture other) => name is { Length: > 0 } && Pictures.Has(name) ? Pictures.Get(name) : other;
}
