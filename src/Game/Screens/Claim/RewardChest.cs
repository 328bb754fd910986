using Coralby.Engine;
using Coralby.Game.Art;

namespace Coralby.Game.Screens;

/// <summary>A treasure chest: closed, waiting to be opened, springing open, or open. Each state is an animation clip of the node.</summary>
public sealed class RewardChest : Component
{
    /// <summary>Seconds from the first tremble of the chest until its lid springs open: with the chord of the sound <c>au_common_boxOpen</c>.</summary>
    public const float SecondsUntilLidOpens = .42f;

    const float Size = 130;
    const string BurstEvent = "burst";

    static readonly AnimationClip[] stateClips =
    [
        CreatePoseClip("Locked", isOpen: false),
        new AnimationClip("Unlocked", 1.6f).Loop().AnimateNode("Chest/Open").SetActive((0, false)).AnimateNode("Chest/Closed").SetActive((0, true))
            .AnimateNode("Chest").Rotate((0, 0), (.08f, -5), (.2f, 5), (.32f, -4), (.44f, 0, Ease.OutQuad), (1.6f, 0)),
        // The chest trembles, crouches and jumps open.
        new AnimationClip("Opening", 1).AnimateNode("Chest/Open").SetActive((0, false), (SecondsUntilLidOpens, true))
            .AnimateNode("Chest/Closed").SetActive((0, true), (SecondsUntilLidOpens, false))
            .AnimateNode("Chest").Rotate((0, 0), (.07f, -6), (.15f, 7), (.23f, -6), (.28f, 0), (1, 0))
            .ScaleXY((0, 1, 1), (.18f, 1, 1), (.34f, 1.14f, .78f, Ease.OutQuad), (SecondsUntilLidOpens, .92f, 1.2f, Ease.OutQuad),
                (1, 1, 1, Ease.OutBack))
            .Event(SecondsUntilLidOpens, BurstEvent),
        CreatePoseClip("Opened", isOpen: true),
    ];

    public static RewardChest Build(Node parent)
    {
        var node = parent.Add(nameof(RewardChest)).Place(0, 0, Size, Size);
        // The pivot is at the bottom, so that the chest crouches and jumps from there.
        var chest = node.Add("Chest").Place((.5f, 0), (0, 0), (Size, Size), (.5f, 0));
        foreach (var (name, icon) in new[] { ("Closed", Icon.Chest), ("Open", Icon.OpenChest) })
            chest.Picture(PictureLibrary.GetOrAdd($"reward {icon}",
                new Painting(2 * Size, 2 * Size, c => Icons.Draw(c, icon, Size, Size, 2 * Size)) { OuterMargins = Ink.UniformMargins(12) }), Size,
                    Size).Node.Name = name;
        node.Animator.InitialClipName = "Locked";
        node.Animator.Add(stateClips);
        return node.Attach<RewardChest>();
    }

    protected override void Created() => Node.Animator.EventRaised += name =>
    {
        if (name == BurstEvent) Node.ShowEffect("Effect_baoxiang_open", 2);
    };

    static AnimationClip CreatePoseClip(string name, bool isOpen) =>
        new AnimationClip(name, 0).AnimateNode("Chest/Open").SetActive((0, isOpen)).AnimateNode("Chest/Closed").SetActive((0, !isOpen));
}
