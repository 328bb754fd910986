/*
 * Plays the player's climb from oldRank to the present place. The list first appears as it was
 * before, with GetFakeRankData naming who held each place. A copy of the player's row then flies
 * to the new place while the overtaken rows slide down. Setting oldRank to 0 ends the pretence,
 * and a refresh shows the real ranking.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Events;

// Animates the player's row when it climbs to a better place in the ranking.
partial class RankListUI
{
    const float PauseBeforeClimb = .5f, changeRankScaleBigTime = .3f, changeRankScaleNormalTime = .1f, changeRankMoveTime = .3f, changeRankSlideTime = .5f,
    CloseGapTime = .3f, LiftedRowScale = 1.1f;

    /// <summary>
    /// Returns the player who held a place before the climb and is shown there until the animation is over;
    /// null if the place has not changed.
    /// </summary>
    UserRankData? GetFakeRankData(int rank)
    {
        // For a climb from 6 to 3, place 6 gives the player, and places 3 to 5 give dataList[3] to
        // dataList[5], who now stand one place lower. Other places give null, as does an oldRank
        // of 0.
        if (myRankData is not { } own || own.rank >= oldRank || rank < own.rank || rank > oldRank) return null;
        return rank == oldRank ? own : dataList[Math.Min(rank, dataList.Count - 1)];
    }

    IEnumerator<Wait> AnimateClimb(UserRankData ownRankData)
    {
        // Places count from 1, rows from 0: a climb from 6 to 3 goes from row 5 to row 2.
        var (from, to) = (oldRank - 1, ownRankData.rank - 1);
        scroller.Show(dataList.Count, cellHeight, PrepareRow);
        scroller.ScrollToRow(from, .8f, 1);
        yield return Wait.Seconds(PauseBeforeClimb);
        if (scroller.GetRow<RankListItemCellView>(from) is not { } left) yield break;

        var flying = RankListItemCellView.Build(Node);
        flying.Node.BlocksTouches = true;
        // Leaves only the content of the copy visible, since it is the content alone that lifts
        // off the list.
        foreach (var part in flying.Node.Children) part.Active = part == flying.rowContent;
        flying.Show(dataList[from], ownRankData);
        flying.Node.WorldPosition = left.Node.WorldPosition;
        // Hides the content under the copy, or the player would appear twice.
        left.rowContent.Active = false;
        yield return Wait.For(flying.Node.ScaleTo(LiftedRowScale, changeRankScaleBigTime).Ease(Ease.OutCubic));

        // Scrolls only if the new place begins above the visible part of the list.
        if (scroller.GetRowOffset(to) < scroller.View.Offset.Y) yield return Wait.For(ScrollToRow(to));
        // If the scroller has no row there, the flight is left out, but the steps that restore the
        // list still run.
        if (scroller.GetRow(to) is { } place)
        {
            SoundConfigManager.PlayAudio(SoundConfigEnum.au_StarRank_up);
            yield return Wait.For(flying.Node.MoveToWorldPosition(place.Node.WorldPosition, changeRankMoveTime).Ease(Ease.InOutCubic));
            SoundConfigManager.PlayAudio(SoundConfigEnum.au_StarRank_down);
        }
        flying.Show(ownRankData, ownRankData);
        flying.Node.ScaleTo(1, changeRankScaleNormalTime);
        // The rows of the overtaken players move down by one.
        for (var i = to; i < from; i++)
            if (scroller.GetRow<RankListItemCellView>(i) is { } row) row.rowContent.MoveYTo(-cellHeight, CloseGapTime).Ease(Ease.InOutCubic);
        yield return Wait.Seconds(CloseGapTime);
        // Must be 0 before the refresh, or the rows would be filled with the former places again.
        // The copy goes last, when the real row is back beneath it.
        oldRank = 0;
        scroller.Refresh();
        flying.Node.Destroy();
    }

    IEnumerator<Wait> ScrollToRow(int index)
    {
        var hasArrived = false;
        var isPartlyVisible = scroller.GetRow(index) != null;
        scroller.ScrollToRow(index, .2f, 0, isPartlyVisible ? changeRankSlideTime / 2 : changeRankSlideTime, Ease.InOutCubic, () => hasArrived = true);
        // The second argument, 1 s, is twice the longest slide, so a callback that does not come
        // cannot hold up the climb.
        yield return Wait.Until(() => hasArrived, 2 * changeRankSlideTime);
    }
}
