namespace Coralby.Game.Screens;

/// <summary>What follows when a step of a lesson has ended.</summary>
public enum GuideFinishResultType { JustOneStep, WholeEventWithNext, WholeEventWithoutNext }

/// <summary>The tutorial's overlay, as the window manager drives it.</summary>
public interface IGuideUI
{
    void InitGuideData(object? data);

    void ShowGuide();

    /// <summary>Only keeps touches away.</summary>
    void ShowGuideOnlyBlockLayer();

    /// <summary>Ends the present step; the result says how.</summary>
    void CloseGuide(GuideFinishResultType result);

    void SetCanvasLayer(int order);
}
