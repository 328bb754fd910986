using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;

namespace Coralby.Game.MiniGames;

// Shows the fight between two fish, from the player's drag to the new number. The outcome is saved before it is shown.
partial class BigEatSmallMainUI
{
    bool isAnimating, isTimeUp;

    IEnumerator<Wait> Fight(BigEatSmallBaseItem target)
    {
        HideGuide();
        if (FishClash.CurRoundId != roundId)
        {
            OnTimeUp();
            yield break;
        }
        EnterAnimatingState();
        var outcome = FishClash.ResolveEncounter(target.columnId, target.rowId);
        // Read before the animation: meanwhile the time may run out and end the round.
        var newStrength = FishClash.CurValue;
        // From now on, the reward isn't lost when the time runs out, unless the player quits the game.
        FishClash.IsShowingReward = outcome == ClashOutcome.Won;
        yield return Wait.For(SwimTo(target));
        yield return Wait.Seconds(.6f);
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
    }

    /// <summary>Moves the player's fish and the view to a target. If that is in the next column, the column after it fades in.</summary>
    IEnumerator<Wait> SwimTo(BigEatSmallBaseItem target)
    {
        var place = Enemies.PointFromNode(target.Node, default);
        // The fish stops in front of another fish, but right inside a bubble.
        var distance = target == Shark ? 300 : 214;
        if (target is BigEatSmallBubbleItem) distance = 0;
        place.X -= distance;
        // Keeps both fish in view. The view scrolls the rest of the way once the other one is eaten.
        if (target != Shark) ScrollView.MoveXTo(GetScrollX(target.columnId) + distance, 1).Ease(Ease.InOutSine);
        if (target.columnId > PlayerFish.columnId && target != Shark)
        {
            if (PlayerFish.columnId > 0) columns[PlayerFish.columnId - 1].FadeTo(0, 1);
            columns[target.columnId].FadeTo(1, 1);
        }
        yield return Wait.For(PlayerFish.Node.MoveTo(place, 1).Ease(Ease.InOutSine));
    }

    /// <summary>Shows how the winner seizes the loser, shakes it and swallows it.</summary>
    IEnumerator<Wait> Bite(BigEatSmallBaseItem winner, BigEatSmallBaseItem loser)
    {
        (winner == PlayerFish ? PlayerFish.Node : columns[winner.columnId - 1]).MoveToFront();
        Restart(EnemyEffect, loser);
        winner.SetMouthOpen(true);
        yield return Wait.Seconds(.4f);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_clash_battle);
        winner.Swimmer.Animator.Add(winner == PlayerFish ? rightBiteClip : leftBiteClip).Play("Bite");
        loser.Swimmer.Animator.Add(struggleClip).Play("Struggle");
        yield return Wait.Seconds(1);
        winner.SetMouthOpen(false);
        if (loser != Shark) loser.Vanish();
    }

    IEnumerator<Wait> BurstBubble(BigEatSmallBaseItem bubble, float newStrength)
    {
        Restart(BubbleEffect, bubble);
        yield return Wait.Seconds(.5f);
        bubble.Vanish();
        yield return Wait.For(Grow(newStrength, .5f));
        yield return Wait.Seconds(.5f);
    }

    IEnumerator<Wait> Eat(BigEatSmallBaseItem fish, float newStrength)
    {
        var place = Enemies.PointFromNode(fish.Node, default);
        yield return Wait.For(Bite(PlayerFish, fish));
        ScrollView.MoveXTo(GetScrollX(fish.columnId), 1).Ease(Ease.InOutSine);
        yield return Wait.For(PlayerFish.Node.MoveTo(place, 1).Ease(Ease.InOutSine));
        yield return Wait.For(Grow(newStrength, .1f));
    }

    IEnumerator<Wait> Grow(float newStrength, float secondsUntilNumber)
    {
        Restart(SelfEffect, PlayerFish);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_clash_bonus);
        PlayerFish.Node.Animator.Add(growClip).Play("Grow");
        yield return Wait.Seconds(secondsUntilNumber);
        PlayerFish.SetValue(newStrength);
    }

    IEnumerator<Wait> LoseTo(BigEatSmallBaseItem fish)
    {
        yield return Wait.For(Bite(fish, PlayerFish));
        fish.Node.Animator.Add(growClip).Play("Grow");
        yield return Wait.Seconds(2);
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
        Restart(EnemyEffect, Shark);
        Shark.ShowDefeat();
        Run(Grow(newStrength, .1f));
        PlayerFish.Swimmer.Animator.Add(joyClip).Play("Joy");
        yield return Wait.Seconds(2);
        Data.onWon();
        CloseView();
    }

    void EnterAnimatingState()
    {
        isAnimating = true;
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
