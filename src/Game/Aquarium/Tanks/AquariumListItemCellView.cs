using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <summary>A tank in the list, with a view of it, its number of fish, and a button to move there.</summary>
public sealed partial class AquariumListItemCellView : Component
{
    /// <summary>Null until the cell is first used.</summary>
    AquariumListItemData? item;

    public void SetData(AquariumListItemData item, AquariumListUIData data)
    {
        this.item = item;
        (tankFrame.Active, comingSoonFrame.Active) = (item.config != null, item.config == null);
        Node.Get<EventButtonController>()!.Init(() => data.onSwitch(item), withSound: false);
        if (item.config == null) return;
        fishListBtn.Init(() => data.onClick(item));
        switchBtn.Init(() => data.onSwitch(item), withSound: false);
        var count = data.getFishCount(item.config.ID);
        fishCountText.Value = string.Create(CultureInfo.InvariantCulture, $"{count}/{item.config.MaxFishNum}");
        // An empty tank has no list of fish to open.
        fishListBtn.Node.BlocksTouches = count == 0;
        fishListBtnFace.IsOn = count > 0;
        Refresh(item, item.config);
    }

    /// <summary>Plays the unlock animation of a tank that was just won. Does nothing if it has been played before.</summary>
    public IEnumerator<Wait> AnimateUnlock()
    {
        if (item?.config is not { } tank || item.isNeedStress?.Invoke(tank.ID) != true) yield break;
        item.onStressOver?.Invoke(tank.ID);
        // After a restart, a tank with a new decoration is already open.
        var isLockShown = lockedLayer.Active;
        lockedLayer.Animator.Play("Open");
        yield return Wait.Seconds(.5f);
        Refresh(item, tank);
        unlockedLayer.Animator.Play("Open");
        newTag.Scale = new(.2f);
        newTag.ScaleTo(1, .5f).Ease(Ease.OutElastic);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_unlock);
        tankFrame.ShowEffect("Effect_shuizuguan_jiesuo", 2.5f);
        lockedLayer.Active = isLockShown;
        yield return Wait.For(lockedLayer.FadeTo(0, .5f));
        lockedLayer.Active = false;
    }

    void Refresh(AquariumListItemData item, AquariumsConfig tank)
    {
        const float inset = 22;
        var isCurrent = item.state == AquariumState.eCurrentSelected;
        var isLocked = item.state == AquariumState.eLocked;
        thumbnail.Picture = PictureLibrary.GetOrAdd($"tank view {tank.ID}", AquariumArt.TankView(tank.ID, Width - inset, Height - inset));
        rim.Picture = GetRimPicture(isCurrent ? ColourRole.Price : ColourRole.Secondary);
        nameText.SetText(tank.AquariumsName);
        fishListBtn.Node.X = isCurrent ? 0 : -86;
        switchBtn.Node.Active = !isCurrent;
        unlockedLayer.Active = !isLocked;
        lockedLayer.Active = isLocked;
        currentTankTag.Active = isCurrent;
        lockedLayer.GetOrAttach<AlphaGroup>().Alpha = 1;
        newTag.Active = item.isNew?.Invoke(tank.ID) == true && item.isNeedStress?.Invoke(tank.ID) != true;
        var decoration = item.newDecoConfig?.Invoke(tank.ID);
        if (decoration != null) newDecorationImage.PictureName = decoration.Thumbnail;
        newDecorationBubble.Active = decoration != null;
    }
}
