using Coralby.Engine;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

/// <summary>Lets a tap speed up time until this is disposed, so that players can hurry long animations. The first time, a hint explains it.</summary>
sealed class FastForwardOnTap : IDisposable
{
    const float FastTimeScale = 3, HintDelay = .5f, HintFadeTime = .2f;

    readonly World world;
    readonly Routine tapRoutine;
    readonly Routine? hintRoutine;
    AlphaGroup? hint;

    public FastForwardOnTap(UIWindowBase board)
    {
        world = board.World;
        tapRoutine = board.Run(WaitForTap(board));
        if (GameCtrl.Instance?.OneOffEventCtrl is { } marks && !marks.CheckEventTriggered(OneOffEventType.TapHurriesShow))
            hintRoutine = board.RunAfter(HintDelay, () =>
            {
                marks.TriggerEvent(OneOffEventType.TapHurriesShow, true);
                hint = board.Node.TapToSkip(36);
                hint.FadeTo(1, HintFadeTime);
            });
    }

    public void Dispose()
    {
        tapRoutine.Stop();
        if (world.TimeScale == FastTimeScale) world.TimeScale = 1;
        HideHint();
    }

    IEnumerator<Wait> WaitForTap(UIWindowBase board)
    {
        // Taps in a window above the board, such as that of a won fish, don't speed up time.
        yield return Wait.Until(() => world.Input.AnyPressBegan && board.IsTop);
        world.TimeScale = FastTimeScale;
        HideHint();
    }

    void HideHint()
    {
        hintRoutine?.Stop();
        if (hint.Exists()) hint.FadeTo(0, HintFadeTime).Then(hint.Node.Destroy);
        hint = null;
    }
}
