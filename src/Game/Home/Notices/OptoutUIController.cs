using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <param name="ContentText">The text to show. It can contain links, each in its own colour: "&lt;color=#1478A6&gt;&lt;link=address&gt;".</param>
public sealed record OptoutUIData(string ContentText);

/// <summary>Explains the player's privacy choices. Its links light up when touched, and open the browser.</summary>
public sealed class OptoutUIController : UIWindowBase<OptoutUIData>
{
    /// <summary>The distance, in characters, from the start of a link's colour to the start of its address.</summary>
    const int CharactersFromColourToLink = 14;

    ScrollingText content = null!;

    public static OptoutUIController Build(Node parent) =>
        UiKit.BuildPicturePopup<OptoutUIController>(parent, "Optout_Title", "", WaterArt.View(WaterPalette.Glass, UiKit.PopupPictureWidth, 330), 920,
            static (ui, popup) =>
    {
        popup.PictureArea.BigFish(FishCatalogue.GetByName("Minty"), 230, 204, -120, -6);
        popup.PictureArea.Box(0, 0, 126, -8, "Lock").StartFloating().Icon(Icon.Lock, 206);
        popup.PictureArea.Glints(480, 240, maxSize: 36, rate: 3);
        ui.content = ScrollingText.AddTo(popup);
        popup.Footer.Button("Message_OK_Button", ColourRole.Main, 380, 112, y: 22).Init(ui.CloseView);
    }, maxLines: 9);

    protected override void InitExternalData(OptoutUIData data)
    {
        content.Show(data.ContentText);
        var links = content.Text.Node.GetOrAttach<PrivateClick>();
        links.PressAction = link => content.Text.Value = Highlight(data.ContentText, link);
        links.UpAction = () => content.Text.Value = data.ContentText;
    }

    static string Highlight(string text, string link)
    {
        var colourAt = text.IndexOf(link, StringComparison.Ordinal) - CharactersFromColourToLink;
        return colourAt > 0 ? text.Remove(colourAt, PrivateClick.PRESS_COLOR.Length).Insert(colourAt, PrivateClick.PRESS_COLOR) : text;
    }
}
