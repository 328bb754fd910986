using Coralby.Engine;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

/// <summary>Shows a reward in a cell, with its icon and count.</summary>
public sealed partial class CommonrewardItemUI : Component
{
    float initialIconY;

    public Text? num { get; set; }
    public Image icon { get; set; } = null!;

    public CommonRewardItemData? data { get; private set; }

    /// <summary>Whether the cell shows this very reward object, not just an equal one.</summary>
    public bool DataRefrenceEqual(CommonRewardItemData reward) => ReferenceEquals(data, reward);

    /// <summary>Shows a reward. Card backs and decks have no count.</summary>
    public void SetData(CommonRewardItemData reward, bool useSingleIcon = false, bool withPlusChar = false)
    {
        data = reward;
        (icon.KeepsAspectRatio, icon.Picture) = (true, null);
        if (reward.config is { } row) UIUtil.SetSpriteByKey(icon, useSingleIcon ? row.SingleIconName : row.IconName);
        if (!num.Exists()) return;
        num.Node.Active = ItemHelper.GetItemClass(reward.ID) is not (ItemClass.eCardBack or ItemClass.eCardDeck);
        icon.Node.Y = num.Node.Active ? initialIconY : 0;
        num.Value = withPlusChar ? ItemHelper.GetItemCountWithPlus(reward.Count) : $"{reward.Count}";
    }

    protected override void Created() => initialIconY = icon.Node.Y;
}
