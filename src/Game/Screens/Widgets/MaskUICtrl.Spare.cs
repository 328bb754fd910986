namespace Coralby.Game.Screens;

// The game doesn't use these members.
partial class MaskUICtrl
{
    public int Order => baseCanvas.Order;
}
