/*
 * Delays calls by seconds or frames in routines of the window; the returned routine is the handle
 * that cancels a pending call.
 */
using Coralby.Engine;

namespace Coralby.Game.Screens;

partial class UIWindowBase
{
    public Routine DelayCall(float seconds, Action action) => RunAfter(seconds, action);

    public Routine DelayCallFrames(int frames, Action action) => RunAfterFrames(frames, action);

    public void CancelDelayCall(Routine? call) => call?.Stop();
}
