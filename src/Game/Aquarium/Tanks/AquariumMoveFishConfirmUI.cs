using System.Globalization;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <summary>Asks for confirmation before fish go into the bag. The shop can put them back into a tank.</summary>
public sealed partial class AquariumMoveFishConfirmUI : UIWindowBase<AquariumMoveFishUIData>
{
    protected override void InitExternalData(AquariumMoveFishUIData data)
    {
        bag.Picture = GetBagPicture(FishCatalogue.Find(data.fishConfig[0].ID)!);
        fishCountText.Value = data.fishConfig.Count.ToString(CultureInfo.InvariantCulture);
        closeBtn.Init(CloseView);
        cancelBtn.Init(CloseView);
        confirmBtn.Init(() =>
        {
            CloseView();
            data.onConfirmed();
        });
    }
}
