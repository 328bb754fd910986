using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;

namespace Coralby.Game.MiniGames;

// What happens between the player's hand and the next number. How it ends is saved when it begins.
partial class BigEatSmallMainUI
{
    bool isInScene, isTimeUp;

    /// <summary>What the player has tapped while the fish was still busy: it goes there next.</summary>
    BigEatSmallBaseItem? next;

    IEnumerator<Wait> Fight(BigEatSmallBaseItem target)
    {
        HideGuide();
        if (Clash.CurRoundId != roundId)
        {
            OnTimeUp();
            yield break;
        }
        BeginScene();
        using var haste = new Haste(this);
        var outcome = Clash.Meet(target.columnId, target.rowId);
        // The round may end with its time before the fish has grown.
        var strength = Clash.CurValue;
        // From now on the time can't take it away any more.
        Clash.IsRewardShown = outcome == ClashOutcome.Won;
        yield return Wait.For(SwimTo(target, outcome == ClashOutcome.Lost ? target : Self));
        Level(.1f);
        yield return Wait.For(outcome switch
        {
            ClashOutcome.Bubble => Swallow(target, strength),
            ClashOutcome.Lost => Lose(target),
            ClashOutcome.Won => Win(strength),
            _ => Eat(target, strength),
        });
        Self.Move(target.columnId, target.rowId);
        if (outcome is ClashOutcome.Bubble or ClashOutcome.Eaten) EndScene();
        if (!isInScene && !isTimeUp && next is { } wanted && IsReachable(wanted)) Run(Fight(wanted));
        next = null;
    }

    /// <summary>When it leaves its column, the sea goes along, and the column after the next comes into sight.</summary>
    IEnumerator<Wait> SwimTo(BigEatSmallBaseItem target, BigEatSmallBaseItem eater)
    {
        var place = Enemies.FromNode(target.Node, default);
        // It stops before the mouth of a fish, and right in a bubble.
        var distance = target is BigEatSmallBubbleItem ? 0 : target == Shark ? 300 : 214;
        place.X -= distance;
        // The shark waits right before the last fish.
        var seconds = Math.Clamp(Vector2.Distance(Self.Node.Position, place) / RowStep, .25f, 1);
        // Both stay in sight. The sea follows to the end when the fish is eaten.
        if (target != Shark) ScrollView.MoveXTo(ScrollFor(target.columnId) + distance, seconds).Ease(Ease.InOutSine);
        if (target.columnId > Self.columnId && target != Shark)
        {
            if (Self.columnId > 0) columns[Self.columnId - 1].FadeTo(0, seconds);
            columns[target.columnId].FadeTo(1, seconds);
        }
        var swimming = Self.Node.MoveTo(place, seconds).Ease(Ease.InOutSine);
        yield return Wait.Seconds(seconds - Opens);
        eater.OpenMouth(true);
        yield return Wait.For(swimming);
    }

    /// <summary>The stronger one comes with its mouth open, and has the other at one snap.</summary>
    IEnumerator<Wait> Bite(BigEatSmallBaseItem winner, BigEatSmallBaseItem loser)
    {
        (winner == Self ? Self.Node : columns[winner.columnId - 1]).ToFront();
        winner.Swimmer.Clips.Add(winner == Self ? bite : biteBack).Play("Bite");
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_clash_battle);
        yield return Wait.Seconds(Snaps);
        winner.OpenMouth(false);
        Restart(EnemyEffect, loser);
        if (loser == Shark) yield break;
        var mouth = new Vector2(winner == Self ? -90 : 90, 0);
        loser.Node.MoveTo(loser.Node.Position + mouth, Gulp);
        yield return Wait.For(loser.Node.ScaleTo(0, Gulp).Ease(Ease.InQuad));
    }

    IEnumerator<Wait> Swallow(BigEatSmallBaseItem bubble, float strength)
    {
        Self.OpenMouth(false);
        Restart(BubbleEffect, bubble);
        yield return Wait.Seconds(BubbleBursts);
        bubble.Vanish();
        yield return Wait.For(Grow(strength));
    }

    IEnumerator<Wait> Eat(BigEatSmallBaseItem fish, float strength)
    {
        var place = Enemies.FromNode(fish.Node, default);
        yield return Wait.For(Bite(Self, fish));
        fish.Vanish();
        Self.Node.MoveTo(place, MovesOn).Ease(Ease.InOutSine);
        ScrollView.MoveXTo(ScrollFor(fish.columnId), MovesOn).Ease(Ease.InOutSine);
        yield return Wait.For(Grow(strength));
    }

    IEnumerator<Wait> Grow(float strength)
    {
        Restart(SelfEffect, Self);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_clash_bonus);
        Self.Node.Clips.Add(grow).Play("Grow");
        var from = Self.value;
        yield return Wait.For(Self.Node.Vary(0, 1, Grows, part => Self.SetValue(from + (strength - from) * part)));
        Self.SetValue(strength);
    }

    IEnumerator<Wait> Lose(BigEatSmallBaseItem fish)
    {
        yield return Wait.For(Bite(fish, Self));
        fish.Node.Clips.Add(grow).Play("Grow");
        yield return Wait.Seconds(1.4f);
        if (isTimeUp)
        {
            EndScene();
            yield break;
        }
        Data.lost();
        CloseView();
    }

    IEnumerator<Wait> Win(float strength)
    {
        yield return Wait.For(Bite(Self, Shark));
        Restart(SelfEffect, Shark);
        Shark.Beat();
        yield return Wait.For(Grow(strength));
        Self.Swimmer.Clips.Add(joy).Play("Joy");
        yield return Wait.Seconds(1);
        Data.won();
        CloseView();
    }

    void BeginScene()
    {
        // Who hurries the look at the way has chosen nothing yet.
        (isInScene, next) = (true, null);
        BtnClose.SetButtonState(false);
    }

    void EndScene()
    {
        isInScene = false;
        BtnClose.SetButtonState(true);
        if (isTimeUp) OnTimeUp();
    }

    protected override void DoAndroidBack()
    {
        if (!isInScene) base.DoAndroidBack();
    }

    void Restart(Node effect, BigEatSmallBaseItem at)
    {
        effect.Active = false;
        effect.Position = Enemies.FromNode(at.Node, default);
        effect.Active = true;
        effect.ToFront();
    }
}
