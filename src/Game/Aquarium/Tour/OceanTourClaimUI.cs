using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <summary>A decoration or a tank that the tour has brought.</summary>
public sealed partial class OceanTourClaimUI : UIWindowBase<OceanTourClaimUIData>
{
    public override void AfterOpen()
    {
        base.AfterOpen();
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_boxOpen);
        this.ShowFeast();
    }

    protected override void InitExternalData(OceanTourClaimUIData data)
    {
        var (tank, decoration) = (data.rewardData.aquariumConfig, data.rewardData.decoConfig);
        (aquariumIcon.Node.Active, decorationIcon.Node.Active) = (tank != null, tank == null);
        var icon = tank != null ? aquariumIcon : decorationIcon;
        icon.PictureName = tank?.FishTankImg ?? decoration?.Thumbnail ?? "";
        titleText.Say(tank != null ? "OceanTour_claim_aquarium_title" : "OceanTour_claim_decor_title");
        nameText.Say(tank?.AquariumsName ?? decoration?.Des ?? "");
        claimBtn.Init(() =>
        {
            LockAllButton();
            data.claimClick(data.rewardData, icon.Node);
        });
    }
}
