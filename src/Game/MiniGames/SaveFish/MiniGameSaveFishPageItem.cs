/*
 * Builds and animates the page of one fish: a light, a bubble with a tick, and the net with the
 * fish inside it. Build assembles the nodes and connects taps to OnTouched. Show sets the page for
 * a given fish and state, and can be called again for another. ShowRescue plays the escape step by
 * step, but keeps no record of it, so the caller has to pass isFreed to a later Show. Clips are
 * played by name, so the names in the clip tables must match those given to Play.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

/// <summary>State of a fish: still to come, current, or freed.</summary>
public enum MapLevelPointState { Lock, Current, Passed }

/// <summary>One fish in its net. The page of a fish that was claimed only has a tick in a bubble.</summary>
public sealed class MiniGameSaveFishPageItem : Component
{
    /// <summary>
    /// Size of the fish's box and also of the portrait painted for it, so that both keep the same
    /// proportions.
    /// </summary>
    const float Width = 450, Height = 390;

    /// <summary>Animation of a net that swings on its rope.</summary>
    internal static readonly AnimationClip SwingingNetClip = new AnimationClip("idle", 5).Loop().Rotate((0, -1.4f), (2.5f, 1.4f, Ease.InOutSine),
        (5, -1.4f, Ease.InOutSine));

    /// <summary>Animation of a fish that waits in its net.</summary>
    internal static readonly AnimationClip WaitingFishClip = new AnimationClip("putongxunhuan", 3).Loop().Scale((0, 1))
        .Move((0, -5, 0), (1.5f, 6, 7, Ease.InOutSine), (3, -5, 0, Ease.InOutSine)).Rotate((0, 0));

    // The net jerks when there are enough scissors (locked), and falls off the fish in two halves (unlocking).
    static readonly AnimationClip[] fishingNetStateClips =
    [
        SwingingNetClip,
        new AnimationClip("locked", 1.2f).Loop().Rotate((0, 0), (.15f, -2.4f), (.4f, 2.4f), (.6f, -1.4f), (.8f, 0), (1.2f, 0)),
        new AnimationClip("unlocking", .5f).Rotate((0, 0)).AnimateNode("Before").Move((0, 0, 0), (.5f, 0, -420, Ease.InQuad)).Alpha((0, 1), (.25f, 1),
            (.5f, 0))
            .AnimateNode("Behind").Move((0, 0, 0), (.5f, 0, 300, Ease.InQuad)).Alpha((0, 1), (.25f, 1), (.5f, 0)),
    ];

    /// <summary>
    /// "Appear" fades out again by its end, so the bubble needs no further call to vanish after a
    /// rescue.
    /// </summary>
    static readonly AnimationClip[] bubbleStateClips =
    [
        new AnimationClip("Hide", 0).Alpha((0, 0)),
        new AnimationClip("Appear", .5f).Alpha((0, 0), (.1f, 1), (.5f, 0)).Scale((0, .4f), (.5f, 1.5f, Ease.OutQuad)),
    ];

    // Caught, breaking free, free, and touched.
    static readonly AnimationClip[] fishStateClips =
    [
        WaitingFishClip,
        new AnimationClip("zhengtuo", .9f).Rotate((0, 0), (.08f, 12), (.2f, -12), (.32f, 12), (.44f, -8), (.9f, 0, Ease.OutBack))
            .Scale((0, 1), (.44f, .9f), (.62f, 1.22f, Ease.OutQuad), (.9f, 1.08f)),
        new AnimationClip("zhengtuoxunhuan", 2.6f).Loop().Scale((0, 1.08f))
            .Move((0, 0, 0), (.65f, 26, 22, Ease.InOutSine), (1.3f, 0, 34, Ease.InOutSine), (1.95f, -26, 14, Ease.InOutSine), (2.6f, 0, 0, Ease.InOutSine))
            .Rotate((0, -3), (1.3f, 4, Ease.InOutSine), (2.6f, -3, Ease.InOutSine)),
        new AnimationClip("touched", .5f).Rotate((0, 0), (.07f, 9), (.18f, -9), (.3f, 6), (.5f, 0)),
    ];

    /// <summary>
    /// The fish shown last. Show compares it with the new id, so that the portrait is fetched only
    /// when the fish changes.
    /// </summary>
    int fishId;

    public required Image Fish { get; init; }
    public required Node FishingNetLayer { get; init; }
    public required Node SavedMark { get; init; }
    public required AnimationPlayer FishingNetAnimator { get; init; }
    public required AnimationPlayer BubbleAnimator { get; init; }

    AnimationPlayer FishAnimator => Fish.Node.Animator;

    public static MiniGameSaveFishPageItem Build(Node pages)
    {
        var page = pages.Add("Page").Place(0, 0, 750, 836);
        page.Picture(PictureLibrary.GetOrAdd("net light", WidgetArt.Glow(760, new(0xC0FFFFD8))), y: 60).Node.Name = "Light";
        var saved = page.Bubble(360, 0, 40).Node;
        saved.CheckMark(190, 0, 0);
        // The pivot is where the rope is attached, so that the net swings around it.
        var net = page.Add("Net").Place((.5f, .5f), (0, 410), (FishingNetArt.Width, FishingNetArt.Height), (.5f, 1.06f));
        // The order matters: back half, fish, front half, so that the fish hangs between the two.
        // The names "Behind" and "Before" are also used by the "unlocking" clip and by Show, which
        // finds the halves by them.
        AddNetHalf("Behind", FishingNetArt.BackLayer);
        var fish = net.Box(Width, Height, -4, -62, "Fish").Attach(new Image { KeepsAspectRatio = true });
        fish.Node.Animator.Add(fishStateClips);
        AddNetHalf("Before", FishingNetArt.FrontLayer);
        net.Animator.Add(fishingNetStateClips).InitialClipName = "idle";
        foreach (var swaying in new[] { net, fish.Node }) swaying.Attach<IdleSlowdown>();
        var bubble = page.Bubble(600, 0, 30).Node;
        bubble.Attach<AlphaGroup>();
        bubble.Animator.Add(bubbleStateClips).InitialClipName = "Hide";
        var item = page.Attach(new MiniGameSaveFishPageItem { Fish = fish, FishingNetLayer = net, SavedMark = saved,
            FishingNetAnimator = net.Animator, BubbleAnimator = bubble.Animator });
        // A tap reaches the item through this closure, so the item has to exist before the handler
        // is attached.
        fish.Node.Attach<TouchArea>().Clicked += _ => item.OnTouched();
        return item;

        void AddNetHalf(string name, Painting painting)
        {
            var half = net.Picture(PictureLibrary.GetOrAdd($"net {name}", painting)).Node;
            half.Name = name;
            half.Attach<AlphaGroup>();
        }
    }

    /// <param name="isFreed">Whether the net has already fallen, though the fish hasn't been claimed yet.</param>
    public void Show(int fish, MapLevelPointState state, bool isFreed, bool canBeFreed)
    {
        // An id of 0 or less keeps the old picture. The id is still stored, so the next valid fish
        // is compared with it and gets its portrait again.
        if (fish > 0 && fish != fishId) Fish.Picture = PictureLibrary.GetOrAdd($"portrait {fish}", FishingNetArt.Portrait(fish, Width, Height));
        fishId = fish;
        SavedMark.Active = state == MapLevelPointState.Passed;
        // The fish is a child of the net layer, so hiding the layer for a passed page hides the
        // fish too and leaves the tick.
        FishingNetLayer.Active = !SavedMark.Active;
        // Hides only the halves: with the whole layer off, a freed but unclaimed fish would vanish
        // as well.
        foreach (var half in new[] { "Behind", "Before" }) FishingNetLayer.Find(half)!.Active = !isFreed;
        // The net jerks only for the current fish, with enough scissors and the net still on. A
        // locked fish swings quietly even if canBeFreed is true.
        FishingNetAnimator.Play(state == MapLevelPointState.Current && canBeFreed && !isFreed ? "locked" : "idle");
        FishAnimator.Play(isFreed ? "zhengtuoxunhuan" : "putongxunhuan");
        BubbleAnimator.Play("Hide");
    }

    /// <summary>Shows how the scissors cut the net and the fish breaks free.</summary>
    public IEnumerator<Wait> ShowRescue()
    {
        FishingNetAnimator.Play("unlocking");
        BubbleAnimator.Play("Appear");
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_boxOpen);
        // Matches the .5 seconds that the falling net and the bubble take. The escape clip of .9
        // seconds follows, so the fish swims free after about 1.4 seconds.
        yield return Wait.Seconds(.5f);
        yield return Wait.For(FishAnimator.Play("zhengtuo"));
        FishAnimator.Play("zhengtuoxunhuan");
    }

    void OnTouched()
    {
        var before = FishAnimator.CurrentClipName;
        // Only the two endless loops may be interrupted. A tap during the escape would otherwise
        // cut it short, and one during "touched" would make that clip return to itself.
        if (before is not ("putongxunhuan" or "zhengtuoxunhuan")) return;
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_TapFish);
        // Returns to the loop that was playing, so a caught fish stays caught and a free one stays
        // free.
        FishAnimator.Play("touched", _ => FishAnimator.Play(before));
    }
}
