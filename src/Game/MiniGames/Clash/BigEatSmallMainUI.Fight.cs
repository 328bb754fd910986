using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;

namespace Coralby.Game.MiniGames;

// What happens between the player's hand and the next number. How it ends is saved when it begins.
partial class BigEatSmallMainUI
{
    bool isInScene;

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
        // From now on the time can't take it away any more.
        Clash.IsRewardShown = outcome == ClashOutcome.Won;
        yield return Wait.For(SwimTo(target));
        Level(.1f);
        yield return Wait.For(outcome switch
        {
            ClashOutcome.Bubble => Swallow(target),
            ClashOutcome.Lost => Lose(target),
            ClashOutcome.Won => Win(),
            _ => Eat(target),
        });
        Self.Move(target.columnId, target.rowId);
        if (outcome is ClashOutcome.Bubble or ClashOutcome.Eaten) EndScene();
    }

    /// <summary>When it leaves its column, the sea goes along, and the column after the next comes into sight.</summary>
    IEnumerator<Wait> SwimTo(BigEatSmallBaseItem target)
    {
        var place = Enemies.FromNode(target.Node, default);
        // It stops before the mouth of a fish, and right in a bubble.
        var distance = target is BigEatSmallBubbleItem ? 0 : target == Shark ? 300 : 176;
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
        yield return Wait.For(Self.Node.MoveTo(place, seconds).Ease(Ease.InOutSine));
    }

    /// <summary>The stronger one snaps twice. With the second bite it has the other, which shrinks into its mouth.</summary>
    IEnumerator<Wait> Bite(BigEatSmallBaseItem winner, BigEatSmallBaseItem loser)
    {
        winner.Node.ToFront();
        winner.Swimmer.Clips.Add(winner == Self ? bite : biteBack).Play("Bite");
        yield return Wait.Seconds(FirstBite);
        Restart(EnemyEffect, loser);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_clash_battle);
        loser.Swimmer.Clips.Add(struggle).Play("Struggle");
        yield return Wait.Seconds(SecondBite - FirstBite);
        Restart(EnemyEffect, loser);
    }

    IEnumerator<Wait> Swallow(BigEatSmallBaseItem bubble)
    {
        Restart(BubbleEffect, bubble);
        yield return Wait.Seconds(.5f);
        bubble.Vanish();
        yield return Wait.For(Grow());
    }

    IEnumerator<Wait> Eat(BigEatSmallBaseItem fish)
    {
        yield return Wait.For(Bite(Self, fish));
        var place = Enemies.FromNode(fish.Node, default);
        fish.Node.MoveTo(new(fish.Node.Position.X - 60, fish.Node.Position.Y), Gulp);
        yield return Wait.For(fish.Node.ScaleTo(0, Gulp).Ease(Ease.InQuad));
        fish.Vanish();
        Self.Node.MoveTo(place, .3f);
        ScrollView.MoveXTo(ScrollFor(fish.columnId), .3f);
        yield return Wait.Seconds(.3f);
        yield return Wait.For(Grow());
    }

    IEnumerator<Wait> Grow()
    {
        Restart(SelfEffect, Self);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_clash_bonus);
        Self.Node.Clips.Add(grow).Play("Grow");
        var from = Self.value;
        yield return Wait.For(Self.Node.Vary(0, 1, .5f, part => Self.SetValue(from + (Clash.CurValue - from) * part)));
        Self.SetValue(Clash.CurValue);
    }

    IEnumerator<Wait> Lose(BigEatSmallBaseItem fish)
    {
        yield return Wait.For(Bite(fish, Self));
        Self.Node.MoveTo(new(Self.Node.Position.X + 40, Self.Node.Position.Y), Gulp);
        yield return Wait.For(Self.Node.ScaleTo(0, Gulp).Ease(Ease.InQuad));
        fish.Node.Clips.Add(grow).Play("Grow");
        yield return Wait.Seconds(1.4f);
        Data.lost();
        CloseView();
    }

    IEnumerator<Wait> Win()
    {
        yield return Wait.For(Bite(Self, Shark));
        Restart(SelfEffect, Shark);
        Shark.Beat();
        yield return Wait.For(Grow());
        Self.Swimmer.Clips.Add(joy).Play("Joy");
        yield return Wait.Seconds(1);
        Data.won();
        CloseView();
    }

    void BeginScene()
    {
        isInScene = true;
        BtnClose.SetButtonState(false);
    }

    void EndScene()
    {
        isInScene = false;
        BtnClose.SetButtonState(true);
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
