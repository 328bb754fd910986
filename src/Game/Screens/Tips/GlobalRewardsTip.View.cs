/*
 * Builds the node tree of the reward bubble, and holds its sizes and animation clips. Build fills
 * the node and text fields, so it must run before the show methods, which fill, toggle and resize
 * what it made. The root has no size and is moved onto the target; the body and both arrows are
 * placed around it.
 */
using Coralby.Engine;
using Coralby.Game.Art;

namespace Coralby.Game.Screens;

partial class GlobalRewardsTip
{
    /// <summary>A sorting order above all windows.</summary>
    const int Order = 5000;
    const int MAX_ITEM_COUNT = 3;
    /// <summary>
    /// ShowRewards takes off one item width per missing reward, so a single reward gives 390 - 2 *
    /// 110 = 170. offsetToTargetInV is the distance from the target to the near edge of the body.
    /// </summary>
    const float widthOfTipItem = 110, parentBgOriginalWidth = MAX_ITEM_COUNT * widthOfTipItem + 60, parentBgOriginalHeight = 172, offsetToTargetInV = 58;

    /// <summary>
    /// ShowTip plays these clips by name, and they find the body by its node name. Close
    /// deactivates the body only at its end, so that it can fade first.
    /// </summary>
    static readonly AnimationClip
        openClip = new AnimationClip("Open", 0.15f).Alpha((0, 0), (0.1f, 1)).Scale((0, 0.8f), (0.15f, 1, Ease.OutBack))
            .AnimateNode("Body").SetActive((0, true)),
        closeClip = new AnimationClip("Close", 0.1f).Alpha((0, 1), (0.1f, 0)).Scale((0, 1), (0.1f, 0.9f, Ease.InQuad))
            .AnimateNode("Body").SetActive((0, true), (0.1f, false)),
        hideClip = new AnimationClip("Hide", 0).Alpha((0, 0)).AnimateNode("Body").SetActive((0, false));

    readonly GlobalRewardTipItem[] itemsInView = new GlobalRewardTipItem[MAX_ITEM_COUNT];
    Canvas canvas = null!;
    Node parentLayer = null!, rewardItemLayer = null!, textContentLayer = null!, arrowTop = null!, arrowBottom = null!;
    Text titleText = null!, descriptionText = null!;

    public static GlobalRewardsTip Build(Node parent)
    {
        var node = parent.Add(nameof(GlobalRewardsTip)).Place(0, 0, 0, 0);
        node.Animator.InitialClipName = "Hide";
        node.Animator.Add(openClip, closeClip, hideClip);
        node.Attach<AlphaGroup>().CoversWindow = true;
        var tip = node.Attach<GlobalRewardsTip>();
        tip.canvas = node.Attach<Canvas>();
        tip.SetCanvasOrder(Order);

        tip.parentLayer = node.Add("Body").Place(0, 0, parentBgOriginalWidth, parentBgOriginalHeight);
        AddImage(tip.parentLayer, TipBubble.Body);
        // The title hangs from the top edge and the contents are placed from the bottom edge,
        // because Show makes the body taller by the title's height.
        tip.titleText = AddText(tip.parentLayer.Add("Title").Place((0.5f, 1), (0, -26), (300, 40), (0.5f, 1)), 30);
        tip.rewardItemLayer = tip.parentLayer.Add("Rewards").Place((0.5f, 0), (0, 84), (parentBgOriginalWidth, 110));
        tip.rewardItemLayer.Attach<Row>();
        for (var i = 0; i < tip.itemsInView.Length; i++) tip.itemsInView[i] = AddItem(tip.rewardItemLayer);
        tip.textContentLayer = tip.parentLayer.Add("Text").Place((0.5f, 0), (0, 89), (300, 80));
        tip.descriptionText = AddText(tip.textContentLayer, 28);

        // The arrows belong to the root, so they stay at the target when UpdatePanelPos shifts the
        // body sideways. Their centres are 58 - 16 = 42 from it, so they reach from 26 to 58,
        // where the body begins.
        tip.arrowTop = AddArrow(node, -offsetToTargetInV + TipBubble.ArrowHeight / 2, TipBubble.UpArrow);
        tip.arrowBottom = AddArrow(node, offsetToTargetInV - TipBubble.ArrowHeight / 2, TipBubble.DownArrow);
        return tip;
    }

    static GlobalRewardTipItem AddItem(Node parent)
    {
        var node = parent.Add("Reward").Place(0, 0, widthOfTipItem, 110);
        var item = node.Attach<GlobalRewardTipItem>();
        item.iconImage = node.Add("Icon").Place(0, 15, 76, 76).Attach<Image>();
        (item.iconImage.KeepsAspectRatio, item.iconImage.TakesTouch) = (true, false);
        // SetItemData hides this label when the count is 1.
        item.countText = AddText(node.Add("Count").Place(0, -42, widthOfTipItem, 32), 28);
        return item;
    }

    static Node AddArrow(Node parent, float y, Picture picture)
    {
        var node = parent.Add("Arrow").Place(0, y, TipBubble.ArrowWidth, TipBubble.ArrowHeight);
        AddImage(node, picture);
        return node;
    }

    static void AddImage(Node node, Picture picture)
    {
        var image = node.Attach<Image>();
        (image.Picture, image.TakesTouch) = (picture, false);
    }

    static Text AddText(Node node, float size)
    {
        var text = node.Attach<Text>();
        (text.FontSize, text.Tint) = (size, Palette.Text);
        return text;
    }
}
