/*
 * Builds a wand and runs the routine that uses it on a card. Build adds a root node with the wand
 * image as its child, and gives the root's animator two clips. StartUseMagicStick moves the root
 * to the card while the clips turn and scale the child, so flight and swing don't disturb each
 * other. With a card, the routine takes 2 seconds, and the callback comes after 1.6.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Config;

namespace Coralby.Game.Table;

/// <summary>The magic wand, which flies to a hidden card, strikes it and frees it.</summary>
public sealed class MagicStickItem : Component
{
    /// <summary>Seconds from the start of the wand's swing until it strikes.</summary>
    internal const float TimeUntilStrike = 0.58f;

    const float FlyTime = 1, SwingTime = 1, Size = 130, HoverHeight = 20;

    /// <summary>
    /// Both clips find their node by the name Wand, so it must match the one in Build. The swing
    /// leans back until 0.35 s, strikes at 0.58 s and shrinks the wand to nothing from 0.75 s on.
    /// </summary>
    static readonly AnimationClip
        appearClip = new AnimationClip("Appear", FlyTime).AnimateNode("Wand")
            .Scale((0, 0), (0.3f, 1.15f, Ease.OutQuad), (0.45f, 1)).Rotate((0, -40), (0.4f, 12), (FlyTime, 0)),
        openClip = new AnimationClip("Open", SwingTime).AnimateNode("Wand")
            .Rotate((0, 0), (0.35f, -48, Ease.InOutQuad), (TimeUntilStrike, 34, Ease.InQuad), (0.75f, 20), (SwingTime, 20))
            .Scale((0, 1), (0.35f, 1.15f), (0.6f, 1), (0.75f, 1), (SwingTime, 0, Ease.InQuad));

    public static MagicStickItem Build(Node parent)
    {
        var root = parent.Add("MagicStick");
        var stick = root.Attach<MagicStickItem>();
        root.Attach<Canvas>();
        // The pivot near a corner makes the wand swing about that end instead of its middle.
        var wand = root.Add("Wand").Place((0.5f, 0.5f), (Size / 3, -Size / 3), (Size, Size), pivot: (0.85f, 0.15f)).Attach<Image>();
        wand.Picture = PictureLibrary.GetOrAdd("table wand",
            new(Size, Size, static c => Icons.Draw(c, Icon.MagicStick, Size / 2, Size / 2, Size)) { OuterMargins = Ink.UniformMargins(10) });
        wand.TakesTouch = false;
        root.Animator.Add(appearClip, openClip).InitialClipName = "";
        return stick;
    }

    /// <summary>Flies to a card and strikes it. The callback runs when the wand strikes, or at once if there is no card.</summary>
    public IEnumerator<Wait> StartUseMagicStick(GameCardItem? target, Action callBackOnAniOver)
    {
        if (target == null)
        {
            callBackOnAniOver();
            yield break;
        }
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_magicAppear);
        Node.ShowEffect("Effect_mafabang_chuxian", FlyTime);
        Node.Animator.Play("Appear");
        // The card's position is read once, so the wand doesn't follow a card that moves during
        // the flight.
        Node.MoveToWorldPosition(target.Node.WorldPosition + new Vector2(0, HoverHeight), FlyTime).Ease(Ease.InOutQuad);
        yield return Wait.Seconds(FlyTime);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_magicHit);
        Node.Animator.Play("Open");
        // This ends 0.02 s after the strike pose; the 0.4 below lets the wand finish shrinking.
        yield return Wait.Seconds(SwingTime * 0.6f);
        Node.ShowEffect("Effect_mafabang_xiaoshi", FlyTime);
        callBackOnAniOver();
        yield return Wait.Seconds(SwingTime * 0.4f);
    }
}
