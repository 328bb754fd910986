/*
 * Lays out the stuck-start panel and hands its two changing pieces, the panel node and the message
 * text, to the StartWatch on the root. Frame later switches the panel on or off and ShowTrouble
 * writes the message; title and Quit button stay as built here.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Home;

namespace Coralby.Game;

partial class StartWatch
{
    Node trouble = null!;
    Text troubleText = null!;

    /// <summary>Builds a panel above everything else. It stays hidden unless the start gets stuck.</summary>
    public static StartWatch Build(Node parent)
    {
        var root = parent.Add(nameof(StartWatch)).Fill();
        root.Persistent = true;
        root.Attach<Canvas>().Order = int.MaxValue;
        var watch = root.Attach<StartWatch>();
        var trouble = watch.trouble = root.Add("Trouble").Place(0, -100, 640, 560);
        trouble.Attach<Image>().Picture = Pictures.Of("window 640 560", Ui.Window(640, 560));
        LoadingPicture.Write(trouble.Add("Title").Place((0.5f, 1), (0, -46), (560, 70)), "The game cannot start", 38);
        watch.troubleText = trouble.Add("Text").Fill(50, 150, 50, 110).Attach<Text>().Fit(30, 18);
        watch.troubleText.Tint = Palette.Text;
        var quit = trouble.Add("Quit").Place((0.5f, 0), (0, 90), (260, 84));
        quit.Attach<Image>().Picture = Pictures.Of("button 260 84 sky", Ui.Button(260, 84, Palette.Sky));
        quit.Attach<Button>().OnClick(quit.World.Quit);
        LoadingPicture.Write(quit.Add("Text").Fill(), "Quit", 40);
        // Frame acts only when this flag differs from its own verdict, so hidden matches a start
        // that isn't stuck yet.
        trouble.Active = false;
        return watch;
    }
}
