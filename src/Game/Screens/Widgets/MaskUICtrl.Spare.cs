namespace Coralby.Game.Screens;

// Members that only previews or planned features need.
partial class MaskUICtrl
{
    public int Order => baseCanvas.Order;
}
