using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;

namespace Coralby.Game.MiniGames;

// What happens between the player's hand and the next number. How it ends is saved when it begins. A touch hurries it.
partial class BigEatSmallMainUI
{
    readonly List<Tween> moves = [];
    bool isInScene, isHurried;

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
        yield return Rest(.6f);
        if (outcome == ClashOutcome.Bubble) yield return Wait.For(Swallow(target));
        else
        {
            Restart(EnemyEffect, target);
            target.Node.Clips.Add(struggle).Play("Struggle");
            Self.FishContainer.Clips.Add(bite).Play("Bite");
            yield return Rest(.4f);
            SoundConfigManager.PlayAudio(SoundConfigEnum.au_clash_battle);
            yield return Rest(.6f);
            Self.FishContainer.Clips.Play("");
            target.Node.Clips.Play("");
            if (outcome == ClashOutcome.Lost) yield return Wait.For(Lose(target));
            else if (outcome == ClashOutcome.Won) yield return Wait.For(Win());
            else yield return Wait.For(Eat(target));
        }
        Self.Move(target.columnId, target.rowId);
        if (outcome is ClashOutcome.Bubble or ClashOutcome.Eaten) EndScene();
    }

    /// <summary>When it leaves its column, the sea goes along, and the column after the next comes into sight.</summary>
    IEnumerator<Wait> SwimTo(BigEatSmallBaseItem target)
    {
        var place = Enemies.FromNode(target.Node, default);
        // It stops before the mouth of a fish, and right in a bubble.
        var distance = target is BigEatSmallBubbleItem ? 0 : target == Shark ? 300 : 176;
        // Both stay in sight. The sea follows to the end when the fish is eaten.
        if (target != Shark) moves.Add(ScrollView.MoveXTo(ScrollFor(target.columnId) + distance, 1).Ease(Ease.InOutSine));
        if (target.columnId > Self.columnId && target != Shark)
        {
            if (Self.columnId > 0) columns[Self.columnId - 1].FadeTo(0, 1);
            columns[target.columnId].FadeTo(1, 1);
        }
        place.X -= distance;
        yield return Moved(Self.Node.MoveTo(place, 1).Ease(Ease.InOutSine));
    }

    IEnumerator<Wait> Swallow(BigEatSmallBaseItem bubble)
    {
        Restart(BubbleEffect, bubble);
        Level(.1f);
        yield return Rest(.5f);
        bubble.Vanish();
        yield return Wait.For(Grow());
    }

    IEnumerator<Wait> Eat(BigEatSmallBaseItem fish)
    {
        Level(.1f);
        var place = Enemies.FromNode(fish.Node, default);
        fish.Node.ScaleTo(0, .16f);
        fish.Node.MoveTo(new(fish.Node.Position.X - 110, fish.Node.Position.Y), .16f);
        yield return Wait.Seconds(.16f);
        fish.Vanish();
        moves.Add(Self.Node.MoveTo(place, .3f));
        moves.Add(ScrollView.MoveXTo(ScrollFor(fish.columnId), .3f));
        yield return Rest(.4f);
        yield return Wait.For(Grow());
    }

    IEnumerator<Wait> Grow()
    {
        Restart(SelfEffect, Self);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_clash_bonus);
        Self.Node.Clips.Add(grow).Play("Grow");
        var from = Self.value;
        yield return Moved(Self.Node.Vary(0, 1, .5f, part => Self.SetValue(from + (Clash.CurValue - from) * part)));
        Self.SetValue(Clash.CurValue);
    }

    IEnumerator<Wait> Lose(BigEatSmallBaseItem fish)
    {
        Self.Node.ScaleTo(0, .15f);
        fish.Node.Clips.Add(grow).Play("Grow");
        yield return Rest(2);
        CloseView();
        Data.lost();
    }

    IEnumerator<Wait> Win()
    {
        Level(.1f);
        Restart(SelfEffect, Shark);
        Shark.Beat();
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_clash_bonus);
        yield return Rest(2);
        CloseView();
        Data.won();
    }

    void BeginScene()
    {
        (isInScene, isHurried) = (true, false);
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

    void Hurry()
    {
        isHurried = true;
        foreach (var move in moves.ToArray()) move.Finish();
    }

    Wait Rest(float seconds) => Wait.Until(() => isHurried, seconds);

    Wait Moved(Tween tween)
    {
        moves.RemoveAll(static move => move.HasEnded);
        moves.Add(tween);
        if (isHurried) Hurry();
        return Wait.For(tween);
    }

    void Restart(Node effect, BigEatSmallBaseItem at)
    {
        effect.Active = false;
        effect.Position = Enemies.FromNode(at.Node, default);
        effect.Active = true;
        effect.ToFront();
    }
}
