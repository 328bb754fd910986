using Coralby.Engine;
using Coralby.Game.Art.Sea;

namespace Coralby.Game.Art;

/// <summary>Shows the contact sheets in full size. A drag scrolls the sheet, a tap shows the next one.</summary>
public static class ArtPreview
{
    public static void Open(World world)
    {
        var sheets = ArtContactSheets.All.Concat(SeaArtContactSheets.All).ToArray();
        var shown = -1;
        var view = world.Root.Add("Art").Fill().Attach<ScrollView>();
        view.Horizontal = true;
        var image = view.Content.Attach<Image>();
        view.Area.Clicked += _ => Next();
        Next();

        void Next()
        {
            shown = (shown + 1) % sheets.Length;
            var (name, sheet) = sheets[shown];
            image.Picture = PictureLibrary.GetOrAdd($"sheet {name}", sheet);
            image.UseNativeSize();
            view.Offset = new(0, 0);
        }
    }
}
