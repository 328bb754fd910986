/*
 * Registers default slot pictures once for all tables, and assigns either these or the ones named
 * by the background to the slot images. The table calls InitRes for each level, so a changed
 * background takes effect there.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;

namespace Coralby.Game.Table;

/// <summary>Pictures of the empty slots above the columns. A background can define its own.</summary>
public sealed class PlaygroundResItem : Component
{
    public static readonly Picture
        EmptySlot = PictureLibrary.GetOrAdd("card slot", CardPaintings.Slot()),
        EmptyFoundation = PictureLibrary.GetOrAdd("card slot ace", CardPaintings.Slot(rank: "A")),
        EmptyStock = PictureLibrary.GetOrAdd("card slot again", CardPaintings.Slot(iconName: Icon.Repeat));

    public required Image[] finalResImages { get; init; }
    public required Image resetResImage { get; init; }

    public void InitRes(BackgroundSourceConfig? backgroundConfig)
    {
        var slot = Find(backgroundConfig?.BgStack, EmptyFoundation);
        foreach (var image in finalResImages) image.Picture = slot;
        resetResImage.Picture = Find(backgroundConfig?.BgReset, EmptyStock);
    }

    /// <summary>
    /// A name that is null, empty or not in the library gives the fallback, so a background may
    /// define one picture and omit the other.
    /// </summary>
    static Picture Find(string? name, Picture fallback) => name is { Length: > 0 } && PictureLibrary.Has(name) ? PictureLibrary.Get(name) : fallback;
}
