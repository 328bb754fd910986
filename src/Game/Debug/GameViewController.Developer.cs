/*
 * Shows or hides the frame rate by attaching or destroying one FpsTool.
 */
using Coralby.Game.Debug;

namespace Coralby.Game.Screens;

partial class GameViewController
{
    public void BD_ShowFPs(bool isShown)
    {
        if (isShown) Node.GetOrAttach<FpsTool>();
        else Node.Get<FpsTool>()?.Destroy();
    }
}
