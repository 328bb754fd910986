/*
 * Builds the node tree of the mission bar and fills the fields that the rest of the component
 * works on. Build has to come before Init, which wires the two buttons made here, and before
 * Refresh, which picks the reward to show. The three reward nodes share one place, so ShowReward
 * activates just one of them.
 */
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Events;

partial class CollectMissionItem
{
    const float Height = 96, RewardSize = 104;

    Image missionTypeIcon = null!;
    BaseProgressBarUIController progressBar = null!;
    Node rewardItemOfGold = null!, rewardItemOfDiamond = null!, rewardItemOfChest = null!;
    Text goldRewardText = null!, diamondRewardText = null!;
    RewardChest chest = null!;
    EventButtonController clickBtn = null!, showTipItemBtn = null!;

    public static CollectMissionItem Build(Node parent, float width, float x = 0, float y = 0)
    {
        var node = parent.Box(width, Height, x, y, "Mission");
        var item = node.Attach<CollectMissionItem>();
        item.clickBtn = node.MakeTappable();
        item.progressBar = node.Progress(width - Height * 1.5f, 50, Height * -.14f, 0);
        // The items that fly into the bar have a sound of their own.
        item.progressBar.WithProgressSound = false;
        // With a width of 600, the icon is centred at -252 and the reward at 248; given their
        // sizes of 96 and 104, they end flush at -300 and 300.
        item.missionTypeIcon = node.Icon(Game.Icon.Shell, Height, (Height - width) / 2, 2);
        var place = node.Box(RewardSize, RewardSize, (width - RewardSize) / 2, 0, "Reward");
        item.showTipItemBtn = place.MakeTappable();
        item.rewardItemOfGold = Reward(Game.Icon.MediumCoinHeap, out item.goldRewardText);
        item.rewardItemOfDiamond = Reward(Game.Icon.Diamonds, out item.diamondRewardText);
        item.rewardItemOfChest = place.Box(RewardSize, RewardSize, name: "Chest");
        item.chest = RewardChest.Build(item.rewardItemOfChest);
        // Fits the chest to the reward's width: one built 208 wide would get a scale of 0.5.
        item.chest.Node.Scale = new(RewardSize / item.chest.Node.Width);
        return item;

        Node Reward(string icon, out Text count)
        {
            var reward = place.Box(RewardSize, RewardSize, name: icon);
            reward.Icon(icon, RewardSize * .94f, 0, 8);
            // The amount stays empty until ShowReward finds exactly one reward.
            count = reward.Amount("", RewardSize, 0, -36, 32);
            return reward;
        }
    }
}
