/*
 * Builds the fish cell of the star reward window and switches it between its states. Build creates
 * the nodes once, InitWithAction stores the tap handler, and SetData can then run again for each
 * new state without rebuilding. It sets the glow for Unlock, the check mark for Claimed, and
 * passes true to the button's state only for Lock.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Events;

/// <summary>A fish as the reward at the end of a progress bar, in its bubble. While it is locked, a tap on it shows what it costs.</summary>
public sealed class StarRewardCycleFishItem : Component
{
    Action? clickAction;

    public required Image fishImage { get; init; }
    public required Text costText { get; init; }
    public required Node checkMark { get; init; }
    public required Node unlockEffect { get; init; }
    public required EventButtonController button { get; init; }

    public static StarRewardCycleFishItem Build(Node parent, float size, float x = 0, float y = 0)
    {
        var cell = parent.Box(size, size, x, y, "Fish");
        // The size belongs in the key because the glow is drawn for it: a cell of 260 needs a
        // picture of 390. Under a shared key, a second size would get the first one's picture.
        var light = cell.Picture(PictureLibrary.GetOrAdd($"fish cell light {size}", WidgetArt.Glow(size * 1.5f, Palette.Gold.A(.8f)))).Node;
        cell.Bubble(size);
        var fish = cell.Picture(PictureLibrary.Get("fish_icon_40001"), size * .8f, size * .66f);
        fish.KeepsAspectRatio = true;
        return cell.Attach(new StarRewardCycleFishItem
        {
            fishImage = fish, unlockEffect = light, checkMark = cell.CheckMark(size * .34f, size * .34f, size * -.34f).Node,
            costText = cell.Title("", size * .6f, y: size * -.42f, size: size * .17f, colourBehind: Palette.Amber), button = cell.MakeTappable(),
        });
    }

    public void InitWithAction(Action? action) => clickAction = action;

    public void SetData(int cost, int fishId, RewardClaimState state)
    {
        costText.Value = $"{cost}";
        // An id without a row in the config leaves the former picture name in place.
        if (ConfigManager.GetFishConfig().Find(row => row.ID == fishId) is { } fish) fishImage.PictureName = fish.FishImg;
        (unlockEffect.Active, checkMark.Active) = (state == RewardClaimState.Unlock, state == RewardClaimState.Claimed);
        // Reads clickAction at the tap, so InitWithAction may come before or after SetData. A null
        // action makes the tap do nothing.
        button.Init(() => clickAction?.Invoke());
        button.SetButtonState(state == RewardClaimState.Lock);
    }
}
