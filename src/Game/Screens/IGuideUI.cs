namespace Coralby.Game.Screens;

/// <summary>What follows when a step of a lesson has ended.</summary>
public enum GuideFinishResultType { JustOneStep, WholeEventWithNext, WholeEventWithoutNext }

/// <summary>The tutorial's overlay, controlled by the window manager.</summary>
public interface IGuideUI
{
    void InitGuideData(object? data);

    void ShowGuide();

    /// <summary>Shows only the layer that blocks touches.</summary>
    void ShowGuideOnlyBlockLayer();

    /// <summary>Ends the current step. <paramref name="result"/> tells what follows.</summary>
    void CloseGuide(GuideFinishResultType result);

    void SetCanvasLayer(int order);
}
