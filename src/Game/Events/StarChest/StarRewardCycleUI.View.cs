/*
 * Builds the star reward window: picture, reward, progress bar and footer. The callback of Build
 * stores the parts in fields, which InitExternalData and the animation then fill, so these must
 * not run before it. Chest and fish share one box, and the window's data decides which of them is
 * active.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;

namespace Coralby.Game.Events;

partial class StarRewardCycleUI
{
    const float PictureHeight = 540, FooterHeight = 200;

    /// <summary>
    /// Null until the callback of Build has run, in spite of their types.
    /// </summary>
    StarRewardCycleChestItem chestCell = null!;
    StarRewardCycleFishItem fishCell = null!;
    BaseProgressBarUIController progressBar = null!;
    NormalButtonTextController claimBtn = null!;
    Text description = null!, fishName = null!;

    public static StarRewardCycleUI Build(Node parent) => UiKit.BuildPicturePopup<StarRewardCycleUI>(parent, "StarReward_title", "",
        WaterArt.View(WaterPalette.Lagoon, UiKit.PopupPictureWidth, PictureHeight), WidgetArt.HeaderHeight + PictureHeight + FooterHeight + 28,
        static (ui, popup) =>
    {
        popup.PictureArea.Rays(700, y: 40).CoversWindow = false;
        popup.PictureArea.Glints(480, 360, 0, 40);
        var reward = popup.PictureArea.Box(300, 300, 0, 40, "Reward");
        ui.chestCell = StarRewardCycleChestItem.Build(reward, 300);
        // Placed low to leave room for its tip, which would otherwise cover the window's title.
        ui.fishCell = StarRewardCycleFishItem.Build(reward, 260, y: -62);
        ui.fishName = reward.Title("", 400, y: 154, size: 40, colourBehind: Palette.Sea);
        // 44 - 270 + 20 = -206 from the middle of the picture, which is 64 above its lower edge.
        // Bar and star keep that distance if PictureHeight changes.
        ui.progressBar = popup.PictureArea.Progress(430, 54, 26, 44 - PictureHeight / 2 + 20, ColourRole.Price);
        popup.PictureArea.Icon(Icon.Star, 92, -190, 44 - PictureHeight / 2 + 22);
        ui.description = popup.Footer.Text("", 520, 2, y: 6, size: 36);
        ui.claimBtn = popup.Footer.Button("PlayerLevelReward_ClaimBtn", ColourRole.Main, 400, 116, y: 6);
    }, ColourRole.Price, FooterHeight);
}
