using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Home;

namespace Coralby.Game;

partial class StartUpMonitor
{
    Node troublePanel = null!;
    Text troubleText = null!;

    /// <summary>Builds a panel above everything else. It stays hidden unless the start gets stuck.</summary>
    public static StartUpMonitor Build(Node parent)
    {
        var root = parent.Add(nameof(StartUpMonitor)).Fill();
        root.Persistent = true;
        root.Attach<Canvas>().Order = int.MaxValue;
        var monitor = root.Attach<StartUpMonitor>();
        var trouble = monitor.troublePanel = root.Add("Trouble").Place(0, -100, 640, 560);
        trouble.Attach<Image>().Picture = Pictures.Of("window 640 560", Ui.Window(640, 560));
        LoadingPicture.Write(trouble.Add("Title").Place((0.5f, 1), (0, -46), (560, 70)), "The game cannot start", 38);
        monitor.troubleText = trouble.Add("Text").Fill(50, 150, 50, 110).Attach<Text>().FitFontSize(30, 18);
        monitor.troubleText.Tint = Palette.Text;
        var quit = trouble.Add("Quit").Place((0.5f, 0), (0, 90), (260, 84));
        quit.Attach<Image>().Picture = Pictures.Of("button 260 84 sky", Ui.Button(260, 84, Palette.Sky));
        quit.Attach<Button>().OnClick(quit.World.Quit);
        LoadingPicture.Write(quit.Add("Text").Fill(), "Quit", 40);
        trouble.Active = false;
        return monitor;
    }
}
