using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <summary>The window for a decoration or a tank won in the ocean tour.</summary>
public sealed partial class OceanTourClaimUI : UIWindowBase<OceanTourClaimUIData>
{
    const float SecondConfettiDelay = 1.2f;

    Node prize = null!;

    public override void AfterOpen()
    {
        base.AfterOpen();
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_boxOpen);
        this.ShowConfetti();
        // Tanks are the rarest prizes of the tour, so they are celebrated twice.
        if (Data.rewardData.aquariumConfig != null) RunAfter(SecondConfettiDelay, this.ShowConfetti);
    }

    protected override void InitExternalData(OceanTourClaimUIData data)
    {
        var (tank, decoration) = (data.rewardData.aquariumConfig, data.rewardData.decoConfig);
        water.Node.Active = porthole.Active = tank != null;
        decorationIcon.Node.Active = tank == null;
        var icon = tank != null ? aquariumIcon : decorationIcon;
        if (tank != null) ShowTank(tank);
        else icon.PictureName = decoration?.Thumbnail ?? "";
        titleText.SetText(tank != null ? "OceanTour_claim_aquarium_title" : "OceanTour_claim_decor_title");
        nameText.SetText(tank?.AquariumsName ?? decoration?.Des ?? "");
        prize = icon.Node;
        claimBtn.Init(Claim);
    }

    /// <summary>The back key claims the prize, like the button.</summary>
    protected override void DoAndroidBack()
    {
        if (!CurrentButtonLockState) Claim();
    }

    void Claim()
    {
        LockAllButton();
        Data.claimClick(Data.rewardData, prize);
    }

    /// <summary>Shows the tank, with some of the fish that it unlocks.</summary>
    void ShowTank(AquariumsConfig tank)
    {
        water.Picture = PictureLibrary.GetOrAdd($"porthole water {tank.ID}", Porthole.Water(tank.ID));
        aquariumIcon.Picture = PictureLibrary.GetOrAdd($"porthole {tank.ID}", Porthole.View(tank.ID));
        foreach (var old in fish.Children.ToArray()) old.Destroy();
        foreach (var (clip, row) in fishSwimClips.Zip(ConfigManager.GetFishConfig().Where(row => row.UnlockAquarium == tank.ID)))
        {
            var way = fish.Box(0, 0, name: "Way");
            way.BigFish(row.ID, 190, 150);
            way.Animator.Add(clip).Play(clip.Name);
        }
    }
}
