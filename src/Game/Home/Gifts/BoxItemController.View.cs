/*
 * Builds the view of one day's gift box and defines the clips that turn its chest into the reward.
 * "Closed" and "Opened" are resting states without length, and "Open" leads from one to the other.
 * The clips find their targets by the names "Chest" and "Reward", so a node renamed in Build must
 * be renamed in the clips as well.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.Home;

partial class BoxItemController
{
    public const float Width = 145, Height = 212;

    // The chest is pressed down, springs up and gives way to the reward.
    internal static readonly AnimationClip[] StateClips =
    [
        new AnimationClip("Closed", 0).AnimateNode("Chest").SetActive((0, true)).AnimateNode("Reward").SetActive((0, false)),
        new AnimationClip("Open", .7f).AnimateNode("Chest").SetActive((0, true), (.4f, false)).Scale((0, 1), (.14f, .86f),
            (.34f, 1.22f, Ease.OutBack), (.4f, 1.1f), (.7f, 1))
            .AnimateNode("Reward").SetActive((0, false), (.4f, true)).Alpha((.4f, 0), (.6f, 1)).Scale((.4f, .6f), (.7f, 1, Ease.OutBack)),
        new AnimationClip("Opened", 0).AnimateNode("Chest").SetActive((0, false))
            .AnimateNode("Reward").SetActive((0, true)).Alpha((0, 1)).Scale((0, 1)),
    ];

    /// <summary>
    /// Starts and ends at .75, so the loop has no visible seam.
    /// </summary>
    static readonly AnimationClip shineClip = new AnimationClip("Shine", 1.6f).Loop().Alpha((0, .75f), (.8f, 1, Ease.InOutSine),
        (1.6f, .75f, Ease.InOutSine));

    /// <summary>
    /// Build sets these fields after attaching the controller; until then they are null.
    /// </summary>
    Image bgImg = null!, boxGO = null!;
    Node todayFlag = null!, todayFrame = null!, fishParent = null!, finishAnimator = null!, newSign = null!;
    Text daythText = null!;
    RewardCell reward = null!;

    public static BoxItemController Build(Node parent, bool isBig, float x, float y)
    {
        // A big box spans two normal ones and a gap of 10: 145 * 2 + 10 = 300.
        var width = isBig ? Width * 2 + 10 : Width;
        var node = parent.Box(width, Height, x, y, "Day");
        var box = node.Attach(new BoxItemController { isBig = isBig });
        box.todayFlag = node.Box(width, Height, name: "Light");
        box.todayFlag.Picture(PictureLibrary.GetOrAdd("today light", WidgetArt.Glow(270, new SKColor(0xFFFFC52E))));
        box.todayFlag.Attach<AlphaGroup>();
        box.todayFlag.Animator.Add(shineClip);
        box.bgImg = node.Add("Ground").Fill().Attach<Image>();
        box.bgImg.TakesTouch = false;
        box.todayFrame = node.Box(0, 0, 0, 18, "Rays");
        box.todayFrame.Rays(210);
        box.fishParent = node.Box(0, 0, 0, -14, "Fish");
        box.boxGO = node.Icon(Icon.Chest, 104, 0, -18);
        // The state clips look for this name, so the icon's node can't keep its own.
        box.boxGO.Node.Name = "Chest";
        var gift = node.Box(Width, 150, 0, -20, "Reward");
        // Lets "Open" fade the icon and the count together, from .4 to .6 seconds.
        gift.Attach<AlphaGroup>();
        box.reward = gift.Attach(new RewardCell { Icon = gift.Icon(Icon.Coin, 92, 0, 16), Count = gift.Amount("", Width - 16, 0, -50, 36) });
        box.daythText = node.Heading("", width - 24, size: 27, y: Height / 2 - 27);
        // Follows the edge of the box: x is 42.5 in a normal box and 120 in a big one.
        box.finishAnimator = node.CheckMark(62, width / 2 - 30, -8).Node;
        box.newSign = node.NewItemTag(36, 40 - width / 2, 46 - Height / 2);
        node.Animator.Add(StateClips).InitialClipName = "";
        node.MakeTappable();
        return box;
    }
}
