/*
 * Builds the page around an empty scrolling list, which InitExternalData later fills with rows.
 */
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

partial class AquariumListMainUI
{
    /// <summary>
    /// Both equal the size of the box in AquariumListRowView.Build; change them together.
    /// </summary>
    const float RowHeight = 500, Width = 738;

    ListView scroller = null!;

    public static AquariumListMainUI Build(Node parent) =>
        UiKit.BuildSeaPage<AquariumListMainUI>(parent, "Aquariums_title", WaterPalette.Glass, static (ui, body) =>
    {
        ui.scroller = body.List(Width, 100, spacing: 0);
        ui.scroller.Node.Fill(6, -40, 6, -14);
        ui.scroller.Padding = (34, 80);
    });
}
