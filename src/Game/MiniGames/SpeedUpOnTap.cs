using Coralby.Engine;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

/// <summary>
/// While this exists, the first tap speeds up time, so that players can hurry a long animation that they know. The very first time, a hint says so.
/// </summary>
sealed class SpeedUpOnTap : IDisposable
{
    const float Fast = 3, HintDelay = .5f, HintFadeTime = .2f;

    readonly World world;
    readonly Routine watching;
    readonly Routine? hintRoutine;
    Group? hint;

    public SpeedUpOnTap(UIWindowBase board)
    {
        world = board.World;
        watching = board.Run(WaitForTap(board));
        if (GameCtrl.Instance?.OneOffEventCtrl is { } marks && !marks.CheckEventTriggered(OneOffEventType.TapHurriesShow))
            hintRoutine = board.After(HintDelay, () =>
            {
                marks.TriggerEvent(OneOffEventType.TapHurriesShow, true);
                hint = board.Node.TapToSkip(36);
                hint.FadeTo(1, HintFadeTime);
            });
    }

    public void Dispose()
    {
        watching.Stop();
        if (world.TimeScale == Fast) world.TimeScale = 1;
        EndHint();
    }

    IEnumerator<Wait> WaitForTap(UIWindowBase board)
    {
        // Taps in a window above the board, such as that of a won fish, don't speed up time.
        yield return Wait.Until(() => world.Input.AnyDown && board.IsTop);
        world.TimeScale = Fast;
        EndHint();
    }

    void EndHint()
    {
        hintRoutine?.Stop();
        if (hint.Exists()) hint.FadeTo(0, HintFadeTime).Then(hint.Node.Destroy);
        hint = null;
    }
}
