using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>An item that was picked up from a card. It rises from there, with its number.</summary>
public sealed class GameUIBonusRewardUpwardMoveItem : Component
{
    public const float moveTime = 1.15f;

    const float Size = 84, CountTextX = Size * .5f;

    /// <summary>An item beyond this horizontal position shows its number on the left, so that the number stays inside the window.</summary>
    const float TextSideSwitchX = Screen.DesignWidth / 2 - Size;

    static readonly AnimationClip appearClip = new AnimationClip("Appear", moveTime).AnimateNode("Item")
        .Move((0, 0, 0), (.35f, 0, 62, Ease.OutBack), (.8f, 0, 70), (moveTime, 0, 130, Ease.InQuad))
        .Scale((0, .45f), (.3f, 1.12f, Ease.OutQuad), (.42f, 1), (.85f, 1), (moveTime, .8f))
        .Alpha((0, 1), (.85f, 1), (moveTime, 0));

    Image icon = null!;
    Text countText = null!;
    Canvas canvas = null!;

    public static GameUIBonusRewardUpwardMoveItem Build(Node parent)
    {
        var root = parent.Add("BonusRewardUpwardMoveItem").Place(0, 0, 0, 0);
        var rising = root.Attach<GameUIBonusRewardUpwardMoveItem>();
        rising.canvas = root.Attach<Canvas>();
        var item = root.Box(0, 0, name: "Item");
        rising.icon = item.Icon(Icon.Puzzle, Size);
        rising.countText = item.Amount("", x: CountTextX, y: -Size * .34f, size: 44);
        root.Animator.Add(appearClip).InitialClipName = "";
        return rising;
    }

    public void SetSortOrder(int order) => canvas.Order = order;

    /// <summary>Shows the item rising, with its icon from the given deck.</summary>
    public void Rise(CommonRewardItemData reward, CardDeckConfig? deck)
    {
        countText.Value = ItemHelper.GetItemCountWithPlus(reward.Count);
        countText.Node.X = Node.X < TextSideSwitchX ? CountTextX : -CountTextX;
        Node.X = Math.Min(Node.X, TextSideSwitchX + Size / 2);
        icon.PictureName = CardDeckConfigMgr.Instance.GetBonusIcon(deck?.Id ?? ConfigManager.GetCardDeckConfigData()[0].Id, reward.ID);
        Node.Animator.Play("Appear");
    }
}
