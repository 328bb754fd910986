/*
 * Assembles the node tree of the panel that tells the player the start is stuck. Build attaches
 * the monitor to the root node, so destroying that node takes the panel with it. The class's
 * Update toggles errorPanel and its ShowErrorPanel fills errorText, so both fields must be set
 * here before the first Update.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Home;

namespace Coralby.Game;

partial class StartUpMonitor
{
    Node errorPanel = null!;
    Text errorText = null!;

    /// <summary>Builds a panel above everything else. It stays hidden unless the start gets stuck.</summary>
    public static StartUpMonitor Build(Node parent)
    {
        var root = parent.Add(nameof(StartUpMonitor)).Fill();
        // Update destroys this node only in the main scene, so it has to outlive the scene changes
        // on the way there.
        root.SurvivesSceneChange = true;
        root.Attach<Canvas>().Order = int.MaxValue;
        var monitor = root.Attach<StartUpMonitor>();
        var panel = monitor.errorPanel = root.Add("Trouble").Place(0, -100, 640, 560);
        panel.Attach<Image>().Picture = PictureLibrary.GetOrAdd("window 640 560", WidgetArt.Window(640, 560));
        LoadingPicture.AddOutlinedText(panel.Add("Title").Place((0.5f, 1), (0, -46), (560, 70)), "The game cannot start", 38);
        monitor.errorText = panel.Add("Text").Fill(50, 150, 50, 110).Attach<Text>().FitFontSize(30, 18);
        monitor.errorText.Tint = Palette.Text;
        var quit = panel.Add("Quit").Place((0.5f, 0), (0, 90), (260, 84));
        quit.Attach<Image>().Picture = PictureLibrary.GetOrAdd("button 260 84 sky", WidgetArt.Button(260, 84, Palette.Sky));
        quit.Attach<Button>().OnClick(quit.World.Quit);
        LoadingPicture.AddOutlinedText(quit.Add("Text").Fill(), "Quit", 40);
        panel.Active = false;
        return monitor;
    }
}
