/*
 * Shows one reward for two seconds, then returns it to the pool. The callback runs only from
 * Disabled, so a reward that is removed early reports its end too.
 */
using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Effects;

/// <summary>A reward that pops up where it was won, with its amount, and stays for a moment.</summary>
public sealed class FlyAddItem : FlyItemBase
{
    const float ADD_ITEM_TIME = 2;

    Action? onFinished;

    public required Image itemIcon { get; init; }
    public CommonRewardItemData? rewardData { get; private set; }

    public void SetItemData(CommonRewardItemData data)
    {
        rewardData = data;
        Node.Scale = new(data.Scale);
        // A config row takes precedence over the data's own picture. Its scale is in percent: 80
        // becomes 0.8.
        var (name, scale) = data.config is { } row ? (row.IconName, row.IconScale / 100f) : (data.ImageName, data.ImageScale);
        if (name.Length == 0) return;
        itemIcon.PictureName = name;
        itemIcon.UseNativeSize().Node.Scale = new(scale);
    }

    public void Fly(CommonRewardItemData rewardData, Action? finishFly)
    {
        onFinished = finishFly;
        SetItemData(rewardData);
        ShowAmount(rewardData.Count);
        RunAfter(ADD_ITEM_TIME, () => AAStageObjectPool.RecycleStageObject(Node));
    }

    protected override void Disabled()
    {
        base.Disabled();
        // The node is reused from the pool, so the scale set by SetItemData is undone.
        Node.Scale = System.Numerics.Vector2.One;
        var ended = onFinished;
        // Cleared before the call, so that a callback that starts this reward again doesn't lose
        // its new callback.
        onFinished = null;
        ended?.Invoke();
    }
}
