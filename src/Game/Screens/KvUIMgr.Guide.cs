using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Effects;

namespace Coralby.Game.Screens;

// Loads the tutorial's overlay when it is first needed, and keeps it for the whole run. Calls are queued while it loads.
partial class KvUIMgr
{
    readonly Queue<Action<IGuideUI>> showGuideActions = [];
    IGuideUI? guideUI;
    bool isLoadingGuide;

    /// <summary>Whether a lesson is going on, including the time between two of its steps.</summary>
    public bool IsLessonRunning { get; private set; }

    /// <summary>Shows only the layer that blocks touches. Called before a lesson starts, so that the player can't leave the screen.</summary>
    public void ShowGuideOnlyBlockLayer()
    {
        IsLessonRunning = true;
        FlyItemMgr.Instance.HurryFlights(forLesson: true);
        QueueGuideAction(static guide => guide.ShowGuideOnlyBlockLayer());
    }

    /// <summary>Ends the current step of the tutorial; the overlay stays loaded.</summary>
    public void CloseGuide(GuideFinishResultType result)
    {
        IsLessonRunning = result == GuideFinishResultType.JustOneStep && guideUI != null;
        showGuideActions.Clear();
        guideUI?.CloseGuide(result);
    }

    void ShowGuide(object? data)
    {
        IsLessonRunning = true;
        QueueGuideAction(guide =>
        {
            guide.InitGuideData(data);
            guide.ShowGuide();
        });
    }

    void QueueGuideAction(Action<IGuideUI> action)
    {
        showGuideActions.Enqueue(action);
        if (guideUI != null) RunGuideActions();
        else if (!isLoadingGuide) LoadGuide();
    }

    void LoadGuide()
    {
        isLoadingGuide = true;
        var hold = Input.Lock(this);
        World.Pool.Take(nameof(GameViewConfigEnum.GuideUI), taken =>
        {
            isLoadingGuide = false;
            hold.Dispose();
            if (taken.Failed)
            {
                IsLessonRunning = false;
                showGuideActions.Clear();
                return;
            }
            taken.Node.SetParent(GuideRootPoint);
            guideUI = taken.Node.Get<IGuideUI>();
            RunGuideActions();
        });
    }

    void RunGuideActions()
    {
        // A step may queue the next one.
        while (guideUI != null && showGuideActions.TryDequeue(out var action))
        {
            try { action(guideUI); }
            catch (Exception error) { World.Log.Error("A step of the tutorial could not be shown", error); }
        }
        RefreshAllCanvas();
    }
}
