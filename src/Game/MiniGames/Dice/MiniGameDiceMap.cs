using System.Globalization;
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

/// <summary>The ring of floes, the die in its middle, and the penguin on its way.</summary>
partial class MiniGameDiceMap
{
    MiniGameDicePenguin actor = null!;
    int actorCurPos;

    int NextBlockIndex => (actorCurPos + 1) % mapBlocks.Length;

    public void InitActor(MiniGameDicePenguin penguin) => actor = penguin;

    /// <summary>Shows the player's board, with the penguin on its floe.</summary>
    public void Init(MiniGameDiceCtrl diceCtrl)
    {
        for (var i = 0; i < mapBlocks.Length; i++)
        {
            if (i == 0) mapBlocks[i].ShowArraw();
            else mapBlocks[i].SetData(diceCtrl.GetBlockConfig(diceCtrl.CurDiceConfig.RewardIds[i]));
        }
        actorCurPos = diceCtrl.SaveData.currentBlockPos;
        actor.Node.SetParent(Node);
        actor.Node.Scale = Vector2.One;
        actor.Node.Position = mapBlocks[actorCurPos].StandingPosition;
        actor.SetDirection(GetActorNextDirection());
    }

    public ActorDirection GetActorNextDirection()
    {
        var way = mapBlocks[NextBlockIndex].StandingPosition - mapBlocks[actorCurPos].StandingPosition;
        if (way.Y < 0) return way.X < 0 ? ActorDirection.DownLeft : ActorDirection.DownRight;
        return way.X < 0 ? ActorDirection.UpLeft : ActorDirection.UpRight;
    }

    /// <summary>Rolls the die until it shows the given number. If there are more steps than a die can show, it ends on a random face.</summary>
    public IEnumerator<Wait> RollDice(int stepCount)
    {
        const int faceCount = 8;
        const float faceTime = .09f, rollTime = 1.3f;
        animator.Play("Open");
        for (var i = 0; i < faceCount; i++)
        {
            yield return Wait.Seconds(faceTime);
            var face = i == faceCount - 1 && diceRoot.Find(FormattableString.Invariant($"Dice{stepCount}")) != null ? stepCount
                : ToolMath.GetRandom(1, 7);
            rollResult.Picture = diceRoot.Find(FormattableString.Invariant($"Dice{face}"))!.Get<Image>()!.Picture;
        }
        yield return Wait.Seconds(rollTime - faceCount * faceTime);
    }

    /// <summary>Phases of a hop, in seconds: the penguin rises above its floe, and flies to the next one.</summary>
    internal const float HopRiseTime = .3f, HopFlightTime = .35f;

    /// <summary>Moves the penguin hop by hop. Only the last landing makes bubbles.</summary>
    public IEnumerator<Wait> JumpStep(int stepCount, MiniGameDiceBlockConfig? block)
    {
        for (; stepCount > 0; stepCount--)
        {
            var direction = GetActorNextDirection();
            if (direction != actor.Direction)
            {
                actor.SetDirection(direction);
                yield return Wait.Seconds(.05f);
            }
            SoundConfigManager.PlayAudio(SoundConfigEnum.au_dice_jump);
            actor.Jump();
            yield return Wait.Seconds(HopRiseTime);
            actorCurPos = NextBlockIndex;
            actor.Node.MoveTo(mapBlocks[actorCurPos].StandingPosition, .4f);
            yield return Wait.Seconds(HopFlightTime);
            var isLast = stepCount == 1;
            mapBlocks[actorCurPos].PlayOnGroundEfx(withBubble: isLast);
            if (isLast && block?.RewardId is ItemConst.GoldID or ItemConst.Diamond or ItemConst.MiniGameDice)
            {
                actor.PlayOnGroundEfx();
                SoundConfigManager.PlayAudio(SoundConfigEnum.au_dice_reward);
            }
            yield return Wait.Seconds(.35f);
        }
    }
}

/// <summary>A floe and what lies on it.</summary>
partial class MiniGameDiceBlock
{
    /// <summary>Position on the map at which the penguin stands.</summary>
    public Vector2 StandingPosition => Node.Position + playerPosition.Position;

    /// <summary>Shows the arrow of the first floe, which has no reward.</summary>
    public void ShowArraw()
    {
        SetData(null);
        upArrow.Active = true;
    }

    public void SetData(MiniGameDiceBlockConfig? row)
    {
        var id = row is { RewardId: > 1 } ? row.RewardId : 0;
        var isThing = id is not (0 or ItemConst.MiniGameDice or ItemConst.MiniGameDiceMove);
        groundEfx.Active = groundEfxPopo.Active = upArrow.Active = false;
        bgReward.Node.Active = id > 0;
        dice.Active = id == ItemConst.MiniGameDice;
        stepRewardNum.Node.Active = id == ItemConst.MiniGameDiceMove;
        rewardIcon.Node.Active = rewardNum.Node.Active = isThing;
        stepRewardNum.Value = ItemHelper.GetItemCountWithPlus(row?.RewardNum ?? 0);
        rewardNum.Value = (row?.RewardNum ?? 0).ToString(CultureInfo.InvariantCulture);
        if (isThing) UIUtil.SetSpriteByKey(rewardIcon, ItemConfigMgr.GetItemConfig(id).SingleIconName);
    }

    /// <summary>Shows a landing: the floe dips, and a ring spreads on the water.</summary>
    public void PlayOnGroundEfx(bool withBubble)
    {
        groundEfx.Active = groundEfxPopo.Active = false;
        groundEfx.Active = true;
        groundEfxPopo.Active = withBubble;
        addStepAnim.Play("Open");
        mapAnim.Play("Open");
    }
}

public enum ActorDirection { UpLeft, UpRight, DownRight, DownLeft }

/// <summary>The player's piece.</summary>
partial class MiniGameDicePenguin
{
    public ActorDirection Direction { get; private set; }

    public void SetDirection(ActorDirection direction)
    {
        Direction = direction;
        var isBack = direction is ActorDirection.UpLeft or ActorDirection.UpRight;
        skeletonCtrl.Node.Active = !isBack;
        skeletonCtrlBack.Node.Active = isBack;
        var shown = isBack ? skeletonCtrlBack : skeletonCtrl;
        shown.Node.Find("Body")!.Scale = new(direction is ActorDirection.UpLeft or ActorDirection.DownRight ? -1 : 1, 1);
    }

    public void Jump()
    {
        var shown = skeletonCtrl.Node.Active ? skeletonCtrl : skeletonCtrlBack;
        shown.PlayAnim("tiao", 1, () => shown.PlayAnim("loop", -1));
    }

    public void PlayOnGroundEfx()
    {
        jumpExf.Active = false;
        jumpExf.Active = true;
    }
}
