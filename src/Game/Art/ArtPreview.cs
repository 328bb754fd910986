using Coralby.Engine;
using Coralby.Game.Art.Sea;

namespace Coralby.Game.Art;

/// <summary>The contact sheets in the window; a tap shows the next one.</summary>
public static class ArtPreview
{
    public static void Open(World world)
    {
        var sheets = ArtSheets.All.Concat(SeaSheets.All).ToArray();
        var shown = -1;
        var node = world.Root.Add("Art");
        var image = node.Attach<Image>();
        image.KeepProportions = true;
        node.Attach<Button>().OnClick(Next);
        Next();

        void Next()
        {
            shown = (shown + 1) % sheets.Length;
            var (name, sheet) = sheets[shown];
            image.Picture = Pictures.Of($"sheet {name}", sheet);
            // The whole window, also what lies beside the game's own portrait.
            node.Size = world.Screen.Pixels / world.Screen.Scale;
        }
    }
}
