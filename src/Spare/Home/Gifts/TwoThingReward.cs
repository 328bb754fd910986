/*
 * Shows a day's coins and card back in two chests side by side. Build creates both chests; SetData
 * then matches each reward to a chest by its item, and remembers the day's state. CheckAutoOpen
 * relies on that state, so it belongs after SetData.
 */
using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>A daily reward of two items, coins and a card back, each in its own chest.</summary>
public sealed class TwoThingReward : Component
{
    const float GiftSize = 160;

    DailyRewardDayState state;

    public required CommonrewardItemUI goldReward { get; init; }
    public required CommonrewardItemUI cardBackReward { get; init; }

    public static TwoThingReward Build(Node parent)
    {
        var node = parent.Box(2 * GiftSize, GiftSize, name: "Two things");
        return node.Attach(new TwoThingReward { goldReward = Chest(-GiftSize / 2), cardBackReward = Chest(GiftSize / 2) });

        CommonrewardItemUI Chest(float x)
        {
            var place = node.Box(GiftSize, GiftSize, x, name: "Place");
            place.Icon(Icon.Chest, 104).Node.Name = "Chest";
            var gift = place.Box(GiftSize, GiftSize, name: "Reward");
            gift.Attach<AlphaGroup>();
            place.Animator.Add(BoxItemController.StateClips).InitialClipName = "";
            // The cell sits on "Reward", one level below the "Place" node that has the chest and
            // the animator. GetCellContainer depends on this nesting.
            return gift.Attach(new CommonrewardItemUI { icon = gift.Icon(Icon.Coin, 92, 0, 16), num = gift.Amount("", GiftSize - 16, 0, -50, 36) });
        }
    }

    public void SetData(List<CommonRewardItemData> rewards, DailyRewardDayState state)
    {
        this.state = state;
        // Hides both chests first, so one without a reward in the new list doesn't keep showing
        // old data.
        GetCellContainer(goldReward).Active = GetCellContainer(cardBackReward).Active = false;
        foreach (var reward in rewards)
        {
            // Two rewards of the same kind share a chest, and the later one replaces the earlier.
            var cell = reward.ID == ItemConst.GoldID ? goldReward : ItemHelper.GetItemClass(reward.ID) == ItemClass.eCardBack ? cardBackReward : null;
            if (cell == null)
            {
                Debugger.LogDError("not support reward!");
                continue;
            }
            GetCellContainer(cell).Active = true;
            cell.SetData(reward, withPlusChar: true);
            GetCellContainer(cell).Animator.Play(state == DailyRewardDayState.eFinished ? "Opened" : "Closed");
        }
    }

    /// <summary>Opens the chest with the coins if today's gift can be claimed.</summary>
    public void CheckAutoOpen()
    {
        // Only the coin chest opens here; the card back's chest stays as SetData left it.
        if (state == DailyRewardDayState.eClaimable) GetCellContainer(goldReward).Animator.Play("Open");
    }

    static Node GetCellContainer(CommonrewardItemUI cell) => cell.Node.Parent!;
}
