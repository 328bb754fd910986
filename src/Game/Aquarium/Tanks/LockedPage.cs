using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Common;
using Coralby.Game.Framework;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <summary>Shown instead of a page that is still locked. Its data is the number of fish still needed to unlock the page.</summary>
public abstract class LockedPage(string tipKey) : UIWindowBase<int>
{
    Text tipText = null!;

    public override void AfterOpen()
    {
        base.AfterOpen();
        GameMain.Event.Broadcast(MessageEventName.AQUARIUM_SCENE_STATE_CHANGED, true);
    }

    protected override void InitExternalData(int missingFishCount) => tipText.SetText(tipKey, missingFishCount);

    protected static T Build<T>(Node parent, string title, WaterPalette water, string picture) where T : LockedPage, new() =>
        UiKit.BuildSeaPage<T>(parent, title, water, (ui, body) =>
    {
        var view = body.Box(560, 560, 0, 40, "Later");
        view.Bubble(430, y: 60, colour: Palette.Lagoon);
        var icon = view.Picture(PictureLibrary.Get(picture), 230, 230, 0, 90);
        icon.KeepsAspectRatio = true;
        icon.Node.StartFloating();
        view.Icon(Icon.Lock, 120, y: -50);
        ui.tipText = view.Title("", 620, 2, y: -210, size: 34, colourBehind: Palette.Sea);
    });
}

/// <summary>Shown instead of the list of tanks while the list is locked.</summary>
public sealed class AquariumListLockUI() : LockedPage("Aquariums_PageTips")
{
    public static AquariumListLockUI Build(Node parent) =>
        Build<AquariumListLockUI>(parent, "Aquariums_title", WaterPalette.Glass, "fishtank_icon_41002");
}

/// <summary>Shown instead of the ocean tour while the tour is locked.</summary>
public sealed class OceanTourLockUI() : LockedPage("OceanTour_Page_unlock_Tips")
{
    public static OceanTourLockUI Build(Node parent) => Build<OceanTourLockUI>(parent, "OceanTour_title", WaterPalette.Deep, "deco_icon_42001");
}
