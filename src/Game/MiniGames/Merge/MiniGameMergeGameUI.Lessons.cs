using Coralby.Engine;
using Coralby.Game.Player;

namespace Coralby.Game.MiniGames;

// Starts lessons, and shows hints to players who have had them.
partial class MiniGameMergeGameUI
{
    /// <summary>Starts the lesson that is due. Returns false if there is none. The one about the first pair waits until there is a pair.</summary>
    bool TryStartGuide()
    {
        var pair = cellItems.FindAll(static sweet => sweet.Data.pos == MiniGameMergeCtrl.guidePosLeft || sweet.Data.pos == MiniGameMergeCtrl.guidePosRight);
        mergeLessonLayer.Active = pair is [var one, var other] && MergeCtrl.CheckMerge(one.Data, other.Data);
        var isLesson = Data.TryShowGuide();
        mergeLessonLayer.Active &= GuideCtrl.Instance.CurrentEventType == GuideEventType.MiniGameMergeFinishOneMerge;
        if (!mergeLessonLayer.Active) return isLesson;
        foreach (var sweet in pair) sweet.Node.SetParent(mergeLessonLayer, PlacementToKeep.Local);
        guideHand.MoveToFront();
        guideHand.Active = true;
        return isLesson;
    }

    /// <summary>Ends the lesson about the first pair after it was merged.</summary>
    void FinishMergeLesson(MiniGameMergeCellItem mergedItem)
    {
        mergedItem.Node.SetParent(cellLayer, PlacementToKeep.Local);
        Data.FinishLesson(GuideEventType.MiniGameMergeFinishOneMerge);
        mergeLessonLayer.Active = false;
        RunAfter(.5f, () => TryStartGuide());
    }

    /// <summary>After some time without a move, shakes a pair that can be merged. Only for players who know how to merge.</summary>
    IEnumerator<Wait> ShowHints()
    {
        nextHintTime = World.Time + HintDelayAfterMove;
        while (true)
        {
            yield return Wait.Until(IsTimeForHint);
            nextHintTime = World.Time + HintDelayAfterHint;
            if (MergeCtrl.GetAutoTipMatchPair() is not var (one, other)) continue;
            foreach (var item in cellItems)
                if (item.Data == one || item.Data == other) item.Node.Animator.Play("Tip");
        }
    }

    bool IsTimeForHint()
    {
        if (World.Time < nextHintTime || !IsTop || dragged != null || isBusy) return false;
        return MergeCtrl.SaveData.mergeTimes > 0 || GuideCtrl.Instance.CheckFinishedByEventType(GuideEventType.MiniGameMergeFinishOneMerge);
    }
}
