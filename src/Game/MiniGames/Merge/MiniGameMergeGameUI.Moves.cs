/*
 * Turns taps and drags into selections, moves and merges. A merge starts when an equal sweet is
 * tapped after the selected one, or when a dragged sweet is dropped near an equal one; both run
 * MergeSweets. That coroutine changes the board's data first and then plays the animation, while
 * isBusy holds off new taps and drags. BeginDrag sets the field dragged, and Drag and EndDrag
 * ignore any sweet that isn't in it.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Services;

namespace Coralby.Game.MiniGames;

// Handles taps and drags on sweets.
partial class MiniGameMergeGameUI
{
    void TapCellItem(MiniGameMergeCellItem item)
    {
        if (isBusy) return;
        if (selected != null && MergeCtrl.CheckMerge(selected.Data, item.Data)) Run(MergeSweets(selected, item));
        else Select(item, withAnimation: true);
    }

    void BeginDrag(MiniGameMergeCellItem item)
    {
        if (isBusy) return;
        dragged = item;
        Select(item);
        item.Node.MoveToFront();
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_minimerge_drag);
    }

    void Drag(MiniGameMergeCellItem item, Vector2 fingerPosition)
    {
        if (item != dragged) return;
        // Keeps the offset between finger and sweet, so the sweet doesn't jump to the finger.
        item.Node.Position = sweetStart + fingerPosition - fingerStart;
        var target = FindMergeTarget(item);
        canMergeEffectTip.Active = target != null;
        if (target != null) canMergeEffectTip.Position = GetCellPosition(target.Data.pos);
    }

    void EndDrag(MiniGameMergeCellItem item)
    {
        if (item != dragged) return;
        dragged = null;
        canMergeEffectTip.Active = false;
        if (FindMergeTarget(item) is { } equal)
        {
            Run(MergeSweets(item, equal));
            return;
        }
        var from = item.Data.pos;
        // A drop outside the board or on the sweet's own cell changes nothing, and the sweet
        // glides back. The same goes for the merge lesson, whose pair must stay on its two cells.
        if (GridPosAt(item.Node.Position) is { } to && to != from && !mergeLessonLayer.Active)
        {
            // Look up the other sweet before the data changes: afterwards the dragged one has this
            // position too, and Find could return it.
            var other = cellItems.Find(sweet => sweet.Data.pos == to);
            MergeCtrl.MoveCellToNewPos(item.Data, to);
            other?.Node.MoveTo(GetCellPosition(from), MoveTime);
            if (GameBuildSettings.IsDebug) CheckAllCellItemData();
        }
        item.Node.MoveTo(GetCellPosition(item.Data.pos), MoveTime);
        nextHintTime = World.Time + HintDelayAfterHint;
    }

    /// <summary>For developers: logs an error if a sweet of the board isn't shown, or shares its place with another.</summary>
    void CheckAllCellItemData()
    {
        var cells = MergeCtrl.GetAllCellDatas();
        if (cellItems.Count != cells.Count) Debugger.LogDError($"{cellItems.Count} sweets are shown, but the board has {cells.Count}.");
        foreach (var cell in cells)
        {
            if (!cellItems.Exists(item => item.Data == cell)) Debugger.LogDError($"A sweet of the board isn't shown: {cell}");
            if (cells.Exists(other => other != cell && other.pos == cell.pos)) Debugger.LogDError($"A sweet shares its place with another: {cell}");
        }
    }

    static GridPos? GridPosAt(Vector2 place)
    {
        // The reverse of GetCellPosition, rounded to the nearest cell. X = 100 gives 1 + 3 = 4; X
        // = 310 gives 4 + 3 = 7, which is off the board.
        var (x, y) = ((int)MathF.Round(place.X / CellSize) + CellsPerSide / 2, (int)MathF.Round(place.Y / CellSize) + CellsPerSide / 2);
        return x >= 0 && x < CellsPerSide && y >= 0 && y < CellsPerSide ? new(x, y) : null;
    }

    /// <summary>
    /// Returns the nearest sweet that a dragged one can merge with; null if none is close enough. In the merge lesson, only its two sweets count.
    /// </summary>
    MiniGameMergeCellItem? FindMergeTarget(MiniGameMergeCellItem item)
    {
        // Lesson sweets have a parent of their own, so comparing parents keeps them apart from the
        // rest. The limit is 83.6, just under one cell, so an equal neighbour doesn't count before
        // the sweet has moved towards it.
        return cellItems
            .Where(other => other.Node.Parent == item.Node.Parent && MergeCtrl.CheckMerge(item.Data, other.Data)
                && GetDistance(other) <= .95f * CellSize)
            .MinBy(GetDistance);

        float GetDistance(MiniGameMergeCellItem other) => Vector2.Distance(GetCellPosition(other.Data.pos), item.Node.Position);
    }

    /// <summary>Merges two sweets into one in the place of the second, with an animation.</summary>
    IEnumerator<Wait> MergeSweets(MiniGameMergeCellItem from, MiniGameMergeCellItem to)
    {
        if (MergeCtrl.MergeCellData(from.Data, to.Data) is not { } merged) yield break;
        isBusy = true;
        nextHintTime = World.Time + HintDelayAfterMove;
        cellItems.Remove(from);
        guideHand.Active = false;
        from.Node.MoveToFront();
        from.Node.MoveTo(to.Node.Position, MoveTime);
        yield return Wait.Seconds(.15f);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_minimerge_merge_success);
        ShowBurst(to.Node.Position);
        UpdateProgress(withAnim: true);
        yield return Wait.Seconds(.05f);
        from.Node.Destroy();
        to.UpdateCellData(merged);
        // The tap or BeginDrag had selected the sweet that is now destroyed, so the selection
        // passes to the merged one.
        Select(to);
        to.Node.Animator.Play("Merge");
        isBusy = false;
        GameLogController.MiniMergeMergeSuccess(merged.cellContent);
        UpdateUnlockRewardTipState();
        if (mergeLessonLayer.Active) FinishMergeLesson(to);
        yield return Wait.For(ClaimReachedBoxes());
    }
}
