using Coralby.Engine;
using Coralby.Game.Effects;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Keeps the loading picture above everything until the first window is open, then fades it out.</summary>
sealed class LoadingPictureFade : Component
{
    const int TopmostOrder = 10_000;
    const float FadeDelay = .15f, FadeTime = .4f;

    // Started at once: otherwise the windows would lie above the picture for one frame.
    protected override void Created() => Run(FadeOutAfterLoading());

    IEnumerator<Wait> FadeOutAfterLoading()
    {
        Node.SurvivesSceneChange = true;
        Node.GetOrAttach<Canvas>().Order = TopmostOrder;
        foreach (var picture in Node.FindAll<Visual>()) picture.TakesTouch = false;
        // Without the cover, the background is already painted while the picture still hides it.
        Node.Find<FullScreenCover>()!.IsOn = false;
        yield return Wait.Until(static () => KvUIMgr.Instance?.GetTopShowView() is not (null or LoadingWindowUI), timeout: 5);
        yield return Wait.Seconds(FadeDelay);
        yield return Wait.For(Node.GetOrAttach<AlphaGroup>().FadeTo(0, FadeTime));
        Node.Destroy();
    }
}
