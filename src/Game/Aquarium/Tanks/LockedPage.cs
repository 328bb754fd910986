using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Common;
using Coralby.Game.Framework;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <summary>Takes the place of a page that is still locked. Its data is the number of fish that are missing.</summary>
public abstract class LockedPage(string tip) : UIWindowBase<int>
{
    Text tipText = null!;

    public override void AfterOpen()
    {
        base.AfterOpen();
        GameMain.Event.Broadcast(MessageEventName.AQUARIUM_SCENE_STATE_CHANGED, true);
    }

    protected override void InitExternalData(int missingFishCount) => tipText.SetText(tip, missingFishCount);

    protected static T Build<T>(Node parent, string title, Water water, string picture) where T : LockedPage, new() =>
        Kit.SeaPage<T>(parent, title, water, (ui, body) =>
    {
        var view = body.Box(560, 560, 0, 40, "Later");
        view.Bubble(430, y: 60, colour: Palette.Lagoon);
        var icon = view.Picture(Pictures.Get(picture), 230, 230, 0, 90);
        icon.KeepProportions = true;
        icon.Node.StartFloating();
        view.Icon(Icon.Lock, 120, y: -50);
        ui.tipText = view.Title("", 620, 2, y: -210, size: 34, on: Palette.Sea);
    });
}

/// <summary>Takes the place of the list of tanks while that is locked.</summary>
public sealed class AquariumListLockUI() : LockedPage("Aquariums_PageTips")
{
    public static AquariumListLockUI Build(Node parent) => Build<AquariumListLockUI>(parent, "Aquariums_title", Water.Glass, "fishtank_icon_41002");
}

/// <summary>Takes the place of the ocean tour while that is locked.</summary>
public sealed class OceanTourLockUI() : LockedPage("OceanTour_Page_unlock_Tips")
{
    public static OceanTourLockUI Build(Node parent) => Build<OceanTourLockUI>(parent, "OceanTour_title", Water.Deep, "deco_icon_42001");
}
