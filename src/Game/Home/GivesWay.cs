using Coralby.Engine;
using Coralby.Game.Effects;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>The loading picture stays above all until the first window is there, and fades into it.</summary>
sealed class GivesWay : Component
{
    const int AboveAll = 10_000;
    const float Settling = .15f, FadeTime = .4f;

    // At once: the windows would lie above it for a frame.
    protected override void Created() => Run(Leave());

    IEnumerator<Wait> Leave()
    {
        Node.Persistent = true;
        Node.GetOrAttach<Canvas>().Order = AboveAll;
        foreach (var picture in Node.AllBelow<Visual>()) picture.Touch = false;
        // What lies behind is painted meanwhile.
        Node.Below<HidesBackground>()!.On = false;
        yield return Wait.Until(static () => KvUIMgr.Instance?.GetTopShowView() is not (null or LoadingWindowUI), atMost: 5);
        yield return Wait.Seconds(Settling);
        yield return Wait.For(Node.GetOrAttach<Group>().FadeTo(0, FadeTime));
        Node.Destroy();
    }
}
