namespace Coralby.Game.Screens;

// What the game itself doesn't call.
partial class MaskUICtrl
{
    public int Order => baseCanvas.Order;
}
