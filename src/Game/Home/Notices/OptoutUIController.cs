using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <param name="ContentText">May hold links, each in a colour of its own: "&lt;color=#1478A6&gt;&lt;link=address&gt;".</param>
public sealed record OptoutUIData(string ContentText);

/// <summary>Says what the player may decide about their privacy. Its links light up under the finger and open the browser.</summary>
public sealed class OptoutUIController : UIWindowBase<OptoutUIData>
{
    /// <summary>The distance, in characters, from the start of a link's colour to the start of its address.</summary>
    const int ColourOffset = 14;

    ScrollingText content = null!;

    public static OptoutUIController Build(Node parent) =>
        Kit.PicturePopup<OptoutUIController>(parent, "Optout_Title", "", WaterArt.View(Water.Glass, Kit.PopupPictureWidth, 330), 920,
            static (ui, popup) =>
    {
        popup.View.BigFish(FishTable.GetByName("Minty"), 230, 204, -120, -6);
        popup.View.Box(0, 0, 126, -8, "Lock").StartFloating().Icon(Icon.Lock, 206);
        popup.View.Glints(480, 240, maxSize: 36, rate: 3);
        ui.content = ScrollingText.Of(popup);
        popup.Footer.Button("Message_OK_Button", Role.Main, 380, 112, y: 22).Init(ui.CloseView);
    }, lines: 9);

    protected override void InitExternalData(OptoutUIData data)
    {
        content.Show(data.ContentText);
        var links = content.Text.Node.GetOrAttach<PrivateClick>();
        links.PressAction = link => content.Text.Value = Highlight(data.ContentText, link);
        links.UpAction = () => content.Text.Value = data.ContentText;
    }

    static string Highlight(string text, string link)
    {
        var colourAt = text.IndexOf(link, StringComparison.Ordinal) - ColourOffset;
        return colourAt > 0 ? text.Remove(colourAt, PrivateClick.PRESS_COLOR.Length).Insert(colourAt, PrivateClick.PRESS_COLOR) : text;
    }
}
