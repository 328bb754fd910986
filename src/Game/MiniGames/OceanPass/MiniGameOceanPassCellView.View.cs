/*
 * Builds one row of the ocean pass ladder: ropes, a rung with its number plate, the free gift at
 * the left, gifts for videos at the right, and the lock between them. Build creates the nodes for
 * all states at once, and the animation clips show, hide and move them. The clips find nodes by
 * name, so a name set in Build must match the path in the clips. TierGift is the bubble with icon
 * and number that the row uses for its three gifts.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.MiniGames;

public sealed partial class MiniGameOceanPassCellView : Component
{
    /// <summary>
    /// Positions count from the middle of the row. At y -66 a rung 44 high reaches from -88 to -44,
    /// just above the row's lower edge at -100.
    /// </summary>
    const float Width = 700, Height = 200, LadderRungY = -66;

    /// <summary>X of a single gift for a video; X of the first of two such gifts, and the scale of both.</summary>
    const float VideoGiftX = 186, FirstOfTwoGiftsX = 146, GiftPairScale = .82f;

    /// <summary>Seconds until the key has turned and the lock bursts, and until the whole rung is lit.</summary>
    internal const float SecondsUntilLockBursts = .75f, SecondsUntilRungGlows = 1.7f;

    /// <summary>Opacity of the gifts on locked rungs, except the next one.</summary>
    const float LockedGiftAlpha = .6f;

    public required Text TierNumberText { get; init; }
    public required TierGift FreeGift { get; init; }
    public required TierGift FirstVideoGift { get; init; }
    public required TierGift SecondVideoGift { get; init; }
    public required NormalButtonTextController FreeClaimBtn { get; init; }
    public required NormalButtonAdIconController VideoClaimBtn { get; init; }
    public required Node FreeGiftClaimedMark { get; init; }
    public required Node VideoGiftClaimedMark { get; init; }

    /// <summary>Sign at the corner of the bubble that marks a gift for a video.</summary>
    public required Node VideoSign { get; init; }

    /// <summary>Touch areas over the free gift, the gift for a video and the lock. While these are closed, a tap tells how to open them.</summary>
    public required EventButtonController[] TipBtns { get; init; }

    /// <summary>
    /// The Normal clips are still poses, and the others lead from one pose to the next. FinishAnim
    /// starts as the current rung and ends open: the lit rung fades in over the unlit one from .75
    /// s to 1.7 s, and only then is the unlit one hidden. OpenAnim starts closed and ends as the
    /// current rung, swapping the plain lock for the one with the key at .3 s. ShowBtn holds the
    /// open pose while the buttons grow, the video button .1 s later.
    /// </summary>
    static readonly AnimationClip[] stateClips =
    [
        CreateStateClip("NormalOpen", true, false), CreateStateClip("NormalCurrent", false, true), CreateStateClip("NormalClose", false, false),
        // The key turns, the lock bursts, and the rung lights up.
        new AnimationClip("FinishAnim", 2).AnimateNode("Next").SetActive((0, true), (SecondsUntilLockBursts, false)).Rotate((0, 0), (.15f, -14),
            (.3f, 14), (.45f, -10), (.55f, 0))
            .Scale((0, 1), (.5f, 1), (.62f, 1.35f, Ease.OutQuad), (SecondsUntilLockBursts, .2f, Ease.InQuad))
            .AnimateNode("Lock").SetActive((0, false)).AnimateNode("Plate").Scale((0, 1), (.7f, 1), (.85f, 1.35f, Ease.OutQuad),
                (1.1f, 1, Ease.OutBack))
            .AnimateNode("Plate/Next").SetActive((0, true), (SecondsUntilLockBursts, false)).AnimateNode("Plate/Open").SetActive((0, false),
                (SecondsUntilLockBursts, true)).AnimateNode("Plate/Closed").SetActive((0, false))
            .AnimateNode("Rung/Closed").SetActive((0, true), (SecondsUntilRungGlows, false)).AnimateNode("Rung/Open").SetActive((0, false),
                (SecondsUntilLockBursts, true)).Alpha((0, 0), (SecondsUntilLockBursts, 0), (SecondsUntilRungGlows, 1)),
        new AnimationClip("OpenAnim", 1).AnimateNode("Lock").SetActive((0, true),
            (.3f, false)).AnimateNode("Next").Rotate((0, 0)).SetActive((0, false), (.3f, true))
            .Scale((0, 0), (.3f, 0), (.6f, 1.2f, Ease.OutQuad), (.85f, 1, Ease.OutBack))
            .AnimateNode("Plate").Scale((0, 1), (.3f, 1), (.5f, 1.25f, Ease.OutQuad),
                (.8f, 1, Ease.OutBack)).AnimateNode("Plate/Open").SetActive((0, false)).AnimateNode("Plate/Next")
                .SetActive((0, false), (.3f, true)).AnimateNode("Plate/Closed").SetActive((0, true), (.3f, false))
            .AnimateNode("Rung/Closed").SetActive((0, true)).AnimateNode("Rung/Open").SetActive((0, false)).AnimateNode("Gifts").Alpha((0,
                LockedGiftAlpha), (.6f, 1)),
        CreateStateClip("ShowBtn", true, false, .45f).AnimateNode("Take").Scale((0, 0), (.3f, 1.12f, Ease.OutQuad), (.45f, 1)).AnimateNode("Watch")
            .Scale((0, 0), (.1f, 0), (.35f, 1.12f, Ease.OutQuad), (.45f, 1)),
    ];

    /// <summary>
    /// Sets a full pose, including scale, turn and opacity, so that nothing remains of an animation
    /// that was cut short. Only one of isOpen and isNext may be true, or two plates would show.
    /// With both false, the closed plate and the plain lock appear; with isNext, the rung itself
    /// still looks closed.
    /// </summary>
    static AnimationClip CreateStateClip(string name, bool isOpen, bool isNext, float seconds = 0) => new AnimationClip(name, seconds)
        .AnimateNode("Rung/Open").SetActive((0, isOpen)).Alpha((0, 1)).AnimateNode("Rung/Closed").SetActive((0, !isOpen))
        .AnimateNode("Plate").Scale((0, 1)).AnimateNode("Plate/Open").SetActive((0, isOpen)).AnimateNode("Plate/Next").SetActive((0,
            isNext)).AnimateNode("Plate/Closed").SetActive((0, !isOpen && !isNext))
        .AnimateNode("Next").SetActive((0, isNext)).Scale((0, 1)).Rotate((0, 0)).AnimateNode("Lock").SetActive((0, !isOpen
            && !isNext)).AnimateNode("Gifts").Alpha((0, 1));

    /// <summary>
    /// The lock shakes for .65 s and then rests until 1.8 s, when the loop begins again.
    /// </summary>
    static readonly AnimationClip wiggleClip = new AnimationClip("Wiggle", 1.8f).Loop().Rotate((0, 0), (.15f, -9), (.35f, 8), (.5f, -5), (.65f, 0),
        (1.8f, 0));

    public static MiniGameOceanPassCellView Build(Node list)
    {
        var node = list.Add("Rung").Place(0, 0, Width, Height);
        // The ropes hang at x -320 and 320, each as tall as the row, so they run from its upper
        // edge to its lower one.
        foreach (var side in Ink.BothSides)
            node.Picture(PictureLibrary.GetOrAdd("rope", LadderArt.Rope(Height)), x: side * (Width / 2 - 30)).Node.Name = "Rope";
        var rung = node.Box(Width, 44, 0, LadderRungY, "Rung");
        // Both looks of the rung lie in the same box, and the clips switch or blend between them.
        // The plate below works the same way with three colours.
        foreach (var (name, isOpen) in new[] { ("Closed", false), ("Open", true) })
            rung.Picture(PictureLibrary.GetOrAdd($"rung {isOpen}", LadderArt.Rung(Width, 44, isOpen))).Node.Name = name;

        var gifts = node.Add("Gifts").Fill();
        // Lets the clips fade the gifts and the video sign together. Check marks and buttons hang
        // on the row itself and keep their opacity.
        gifts.Attach<AlphaGroup>();
        var free = TierGift.Build(gifts, Game.Icon.Bubble, -186);
        var firstVideoGift = TierGift.Build(gifts, Game.Icon.VioletBubble, VideoGiftX);
        // Sized for a pair: at scale .82 a gift is about 95 wide, so with the first one moved to x
        // 146, 96 away, the two stand side by side without overlapping.
        var secondVideoGift = TierGift.Build(gifts, Game.Icon.VioletBubble, 242, GiftPairScale);
        var sign = gifts.Picture(PictureLibrary.GetOrAdd("rung video", WidgetArt.Round(46, Palette.Violet, Game.Icon.Video)), x: VideoGiftX + 52,
            y: 74).Node;
        sign.Name = "Video";

        var plate = node.Box(78, 78, 0, LadderRungY, "Plate");
        foreach (var (name, colour) in new[] { ("Closed", new SKColor(0xFF8A80CC)), ("Next", Palette.Gold), ("Open", Palette.Leaf) })
            plate.Picture(PictureLibrary.GetOrAdd($"plate {name}", LadderArt.RungNumberPlate(colour))).Node.Name = name;
        // A child of the plate, so the number grows along with it when the clips scale the plate.
        var number = plate.Title("", 60, size: 36, colourBehind: Palette.DeepBlue);
        node.Icon(Game.Icon.Lock, 64, 0, 22).Node.Name = "Lock";
        // A box without size that serves as a common pivot: light, lock and key turn and grow as
        // one when the clips animate it.
        var next = node.Box(0, 0, 0, 32, "Next");
        next.Picture(PictureLibrary.GetOrAdd("next light", WidgetArt.Glow(230, new(0xC0FFE69A))));
        // The wiggle runs on the lock's own animator, so it adds to the turning of the whole group
        // instead of competing with the row's clips.
        next.Icon(Game.Icon.Lock, 104, -8, 4).Node.Animator.Add(wiggleClip);
        next.Icon(Game.Icon.Key, 76, 42, -18);

        var freeTaken = node.CheckMark(70, -136, 58).Node;
        var videoTaken = node.CheckMark(70, 240, 58).Node;
        // The buttons are centred on the rung and reach up to y -36. The tip areas below end at y
        // -35, so the two don't overlap.
        var take = node.Button("OceanPass_take", ColourRole.Main, 168, 60, -186, LadderRungY);
        var watch = node.VideoButton("OceanPass_take", 190, 60, 186, LadderRungY);
        (take.Node.Name, watch.Node.Name) = ("Take", "Watch");
        LockedButtonLook.Add(node, take);
        LockedButtonLook.Add(node, watch);
        // The touch areas that explain a closed gift end above the buttons on the rung.
        var tips = new[] { -186f, 186, 0 }.Select(x => node.Box(x == 0 ? 150 : 240, 130, x, 30, "Tip").MakeTappable()).ToArray();
        node.Animator.Add(stateClips).InitialClipName = "";
        return node.Attach(new MiniGameOceanPassCellView
        {
            TierNumberText = number, FreeGift = free, FirstVideoGift = firstVideoGift, SecondVideoGift = secondVideoGift,
            FreeClaimBtn = take, VideoClaimBtn = watch, FreeGiftClaimedMark = freeTaken, VideoGiftClaimedMark = videoTaken, VideoSign = sign,
            TipBtns = tips,
        });
    }
}

/// <summary>A tier's gift in its bubble, which stands on the rung.</summary>
public sealed class TierGift : Component
{
    public required Image Bubble { get; init; }
    public required Image Icon { get; init; }
    public required Text Count { get; init; }

    /// <summary>Stays on the rung while the gift itself is animated.</summary>
    public Node Container => Node.Parent!;

    /// <summary>
    /// Uses two nodes: the outer one holds place and scale, the inner one is animated. The Appear
    /// clip sets the scale to 1 at its start and end, which on a single node would wipe out the .82
    /// of a paired gift.
    /// </summary>
    internal static TierGift Build(Node parent, string bubbleIcon, float x, float scale = 1)
    {
        var container = parent.Box(116, 116, x, 32, "Place");
        container.Scale = new(scale);
        var node = container.Box(116, 116, name: "Gift");
        node.Animator.Add(appearClip).InitialClipName = "";
        return node.Attach(new TierGift { Bubble = node.Icon(bubbleIcon, 128), Icon = node.Icon(Game.Icon.Coin, 74, 0, 8),
            Count = node.Amount("", 112, 0, -34, 32) });
    }

    /// <summary>
    /// Swells to 1.3 times the size within .12 s and settles back at .5 s.
    /// </summary>
    static readonly AnimationClip appearClip = new AnimationClip("Appear", .5f).Scale((0, 1), (.12f, 1.3f, Ease.OutQuad), (.5f, 1, Ease.OutBack));

    /// <summary>
    /// Fills the bubble for the tier that the row now stands for; place, scale and opacity stay as
    /// they were set before.
    /// </summary>
    public void Show(string icon, string count)
    {
        Icon.Picture = UiKit.GetIconPicture(icon, Palette.Violet);
        Count.Value = count;
        // The list may have reused this row in the middle of an animation.
        Node.Animator.Reset();
    }

    /// <summary>Fades the pictures of the gift. Its number stays legible.</summary>
    public void SetAlpha(float alpha) => Bubble.Tint = Icon.Tint = SKColors.White.A(alpha);
}
