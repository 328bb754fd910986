using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

partial class OceanTourMainUI
{
    const float decHeight = 236, aquaHeight = 300, Width = 738, LineWidth = 18;

    /// <summary>Free water above the first goal and below the last.</summary>
    const float TopPadding = 72, MinBottomPadding = 150;

    /// <summary>Top margin of the list, with and without the progress panel. The list's top edge is behind that panel or the page's waves.</summary>
    const float PanelMargin = 56, TopMargin = -24;

    Node topPanel = null!, routeLine = null!, reachedRouteLine = null!;
    BaseProgressBarUIController progressBar = null!;
    Text currentGoalNumberText = null!;
    EventButtonController currentGoalBtn = null!;
    ListView scroller = null!;
    Image guideHand = null!;

    public static OceanTourMainUI Build(Node parent) =>
        UiKit.BuildSeaPage<OceanTourMainUI>(parent, "OceanTour_title", WaterPalette.Deep, static (ui, body) =>
    {
        ui.scroller = body.List(Width, 100, spacing: 0);

        // The route lies in the list's content and moves with it.
        ui.routeLine = ui.scroller.View.Content.Add("Line").Place((.5f, 1), (0, 0), (LineWidth, 2000), (.5f, 1));
        ui.routeLine.PaintRoute(new(0xFF0B5C78), .55f);
        ui.reachedRouteLine = ui.routeLine.Add("Unlocked").Place((.5f, 1), (0, 0), (LineWidth, 100), (.5f, 1));
        ui.reachedRouteLine.PaintRoute(Palette.Gold, 1);

        // Panel with the progress towards the next goal.
        ui.topPanel = body.Top(116, "TopPanel").Panel(690, 96, y: -10, rimRole: ColourRole.Theme);
        ui.topPanel.Icon(Icon.Fish, 78, -284, 2);
        ui.progressBar = ui.topPanel.Progress(432, 44, -14);
        var goal = ui.topPanel.Box(84, 84, 270, 0, "Goal");
        ui.currentGoalNumberText = goal.AddRouteMarker(64, Palette.Gold, y: 1);
        ui.currentGoalBtn = goal.MakeTappable();
        ui.guideHand = body.PointingHand();
        ui.guideHand.Node.Name = "Hand";
    });
}
