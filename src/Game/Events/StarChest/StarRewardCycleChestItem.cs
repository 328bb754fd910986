/*
 * Provides a tappable chest whose look follows its claim state. Build creates it with an id,
 * SetData sets state, button and animation, and SetTouchAction chooses what receives the id on a
 * tap. The daily goals window uses it for its boxes, with the box index as the id.
 */
using Coralby.Engine;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Events;

/// <summary>A chest on a progress bar or a path. By default, it reacts to taps only while it is locked.</summary>
public sealed class StarRewardCycleChestItem : Component
{
    /// <summary>
    /// Read at the moment of the tap, so it may be set before or after SetData. While it is null, a
    /// tap does nothing.
    /// </summary>
    Action<int>? clickAction;

    public int chestId { get; init; }
    public required RewardChest chest { get; init; }
    public required EventButtonController button { get; init; }
    public Text? costText { get; init; }

    public RewardClaimState claimStateInView { get; private set; }

    /// <param name="size">Width and height. The chest is scaled to fit.</param>
    public static StarRewardCycleChestItem Build(Node parent, float size = 130, int chestId = 0, float x = 0, float y = 0)
    {
        var cell = parent.Box(size, size, x, y, "Chest");
        var chest = RewardChest.Build(cell);
        // Scales by the ratio of the widths: a chest 208 wide in a cell of 104 would get 0.5.
        chest.Node.Scale = new(size / chest.Node.Width);
        return cell.Attach(new StarRewardCycleChestItem { chestId = chestId, chest = chest, button = cell.MakeTappable() });
    }

    public void SetData(int cost, RewardClaimState state)
    {
        // Build leaves costText unset, so chests made there show no cost.
        if (costText.Exists()) costText.Value = $"{cost}";
        claimStateInView = state;
        button.Init(() => clickAction?.Invoke(chestId));
        button.SetButtonState(state == RewardClaimState.Lock);
        PlayAnimationByState(state);
    }

    public void PlayAnimationByState(RewardClaimState state) => chest.Node.Animator.Play(state switch
    {
        RewardClaimState.Unlock => "Unlocked",
        RewardClaimState.Claimed => "Opened",
        RewardClaimState.Opening => "Opening",
        _ => "Locked",
    });

    public void SetTouchAction(Action<int>? action) => clickAction = action;
}
