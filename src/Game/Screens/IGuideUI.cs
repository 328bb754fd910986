namespace Coralby.Game.Screens;

/// <summary>What follows when a step of a lesson has ended.</summary>
public enum GuideFinishResultType { JustOneStep, WholeEventWithNext, WholeEventWithoutNext }

/// <summary>The tutorial's overlay, as the window manager drives it.</summary>
public interface IGuideUI
{
    void InitGuideData(object? data);

    void ShowGuide();

    /// <summary>Shows only the layer that blocks touches.</summary>
    void ShowGuideOnlyBlockLayer();

    /// <summary>Ends the current step. The result says what follows.</summary>
    void CloseGuide(GuideFinishResultType result);

    /// <summary>Ends the current step if it only tells something and is fully visible. Returns whether it has ended.</summary>
    bool Dismiss();

    void SetCanvasLayer(int order);
}
