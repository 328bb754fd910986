/*
 * Reads the backdrop's sorting order, which PutBelow sets to 5 less than the window's.
 */
namespace Coralby.Game.Screens;

partial class MaskUICtrl
{
    public int Order => baseCanvas.Order;
}
