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

    /// <summary>Ends a step that only tells something, once it is seen. False: the present one asks for more.</summary>
    bool Dismiss();

    void SetCanvasLayer(int order);
}
