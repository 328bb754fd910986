using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;

namespace Coralby.Game.MiniGames;

// Shows the fight between two fish, from the player's tap to the new number. The outcome is saved before it is shown.
partial class BigEatSmallMainUI
{
    bool isAnimating, isTimeUp;

    /// <summary>The item that the player tapped while the fish was still busy. The fish goes there next.</summary>
    BigEatSmallBaseItem? next;

    IEnumerator<Wait> Fight(BigEatSmallBaseItem target)
    {
        HideGuide();
        if (FishClash.CurRoundId != roundId)
        {
            OnTimeUp();
            yield break;
        }
        EnterAnimatingState();
        using var fastForward = new FastForwardOnTap(this);
        var outcome = FishClash.ResolveEncounter(target.columnId, target.rowId);
        // Read before the animation: meanwhile the time may run out and end the round.
        var newStrength = FishClash.CurValue;
        // From now on, the reward can't be lost when the time runs out.
        FishClash.IsShowingReward = outcome == ClashOutcome.Won;
        yield return Wait.For(SwimTo(target, outcome == ClashOutcome.Lost ? target : PlayerFish));
        StraightenFish(.1f);
        yield return Wait.For(outcome switch
        {
            ClashOutcome.BubbleEaten => BurstBubble(target, newStrength),
            ClashOutcome.Lost => LoseTo(target),
            ClashOutcome.Won => Win(newStrength),
            _ => Eat(target, newStrength),
        });
        PlayerFish.SetColumnAndRow(target.columnId, target.rowId);
        if (outcome is ClashOutcome.BubbleEaten or ClashOutcome.FishEaten) LeaveAnimatingState();
        if (!isAnimating && !isTimeUp && next is { } wanted && IsReachable(wanted)) Run(Fight(wanted));
        next = null;
    }

    /// <summary>Moves the player's fish and the view to a target. If that is in the next column, the column after it fades in.</summary>
    IEnumerator<Wait> SwimTo(BigEatSmallBaseItem target, BigEatSmallBaseItem eater)
    {
        var place = Enemies.PointFromNode(target.Node, default);
        // The fish stops in front of another fish, but right inside a bubble.
        var distance = target == Shark ? 300 : 214;
        if (target is BigEatSmallBubbleItem) distance = 0;
        place.X -= distance;
        // The shark is right next to the last fish, so the way may be very short.
        var seconds = Math.Clamp(Vector2.Distance(PlayerFish.Node.Position, place) / RowDistance, .25f, 1);
        // Keeps both fish in view. The view scrolls the rest of the way once the other one is eaten.
        if (target != Shark) ScrollView.MoveXTo(GetScrollX(target.columnId) + distance, seconds).Ease(Ease.InOutSine);
        if (target.columnId > PlayerFish.columnId && target != Shark)
        {
            if (PlayerFish.columnId > 0) columns[PlayerFish.columnId - 1].FadeTo(0, seconds);
            columns[target.columnId].FadeTo(1, seconds);
        }
        var swimming = PlayerFish.Node.MoveTo(place, seconds).Ease(Ease.InOutSine);
        yield return Wait.Seconds(seconds - MouthOpenTime);
        eater.SetMouthOpen(true);
        yield return Wait.For(swimming);
    }

    /// <summary>Shows how the winner snaps up the loser.</summary>
    IEnumerator<Wait> Bite(BigEatSmallBaseItem winner, BigEatSmallBaseItem loser)
    {
        (winner == PlayerFish ? PlayerFish.Node : columns[winner.columnId - 1]).MoveToFront();
        winner.Swimmer.Animator.Add(winner == PlayerFish ? rightBiteClip : leftBiteClip).Play("Bite");
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_clash_battle);
        yield return Wait.Seconds(MouthCloseTime);
        winner.SetMouthOpen(false);
        Restart(EnemyEffect, loser);
        if (loser == Shark) yield break;
        var mouth = new Vector2(winner == PlayerFish ? -90 : 90, 0);
        loser.Node.MoveTo(loser.Node.Position + mouth, GulpTime);
        yield return Wait.For(loser.Node.ScaleTo(0, GulpTime).Ease(Ease.InQuad));
    }

    IEnumerator<Wait> BurstBubble(BigEatSmallBaseItem bubble, float newStrength)
    {
        PlayerFish.SetMouthOpen(false);
        Restart(BubbleEffect, bubble);
        yield return Wait.Seconds(BubbleBurstTime);
        bubble.Vanish();
        yield return Wait.For(Grow(newStrength));
    }

    IEnumerator<Wait> Eat(BigEatSmallBaseItem fish, float newStrength)
    {
        var place = Enemies.PointFromNode(fish.Node, default);
        yield return Wait.For(Bite(PlayerFish, fish));
        fish.Vanish();
        PlayerFish.Node.MoveTo(place, FishMoveTime).Ease(Ease.InOutSine);
        ScrollView.MoveXTo(GetScrollX(fish.columnId), FishMoveTime).Ease(Ease.InOutSine);
        yield return Wait.For(Grow(newStrength));
    }

    IEnumerator<Wait> Grow(float newStrength)
    {
        Restart(SelfEffect, PlayerFish);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_clash_bonus);
        PlayerFish.Node.Animator.Add(growClip).Play("Grow");
        var from = PlayerFish.value;
        yield return Wait.For(PlayerFish.Node.TweenValue(0, 1, GrowTime, progress => PlayerFish.SetValue(from + (newStrength - from) * progress)));
        PlayerFish.SetValue(newStrength);
    }

    IEnumerator<Wait> LoseTo(BigEatSmallBaseItem fish)
    {
        yield return Wait.For(Bite(fish, PlayerFish));
        fish.Node.Animator.Add(growClip).Play("Grow");
        yield return Wait.Seconds(1.4f);
        if (isTimeUp)
        {
            LeaveAnimatingState();
            yield break;
        }
        Data.onLost();
        CloseView();
    }

    IEnumerator<Wait> Win(float newStrength)
    {
        yield return Wait.For(Bite(PlayerFish, Shark));
        Restart(SelfEffect, Shark);
        Shark.ShowDefeat();
        yield return Wait.For(Grow(newStrength));
        PlayerFish.Swimmer.Animator.Add(joyClip).Play("Joy");
        yield return Wait.Seconds(1);
        Data.onWon();
        CloseView();
    }

    void EnterAnimatingState()
    {
        // Discards a target that was tapped during the preview of the route, because such taps only speed up the preview.
        (isAnimating, next) = (true, null);
        BtnClose.SetButtonState(false);
    }

    void LeaveAnimatingState()
    {
        isAnimating = false;
        BtnClose.SetButtonState(true);
        if (isTimeUp) OnTimeUp();
    }

    protected override void DoAndroidBack()
    {
        if (!isAnimating) base.DoAndroidBack();
    }

    void Restart(Node effect, BigEatSmallBaseItem item)
    {
        effect.Active = false;
        effect.Position = Enemies.PointFromNode(item.Node, default);
        effect.Active = true;
        effect.MoveToFront();
    }
}
