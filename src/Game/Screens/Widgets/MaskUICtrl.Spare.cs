namespace Coralby.Game.Screens;

// Unused by the game itself.
partial class MaskUICtrl
{
    public int Order => baseCanvas.Order;
}
