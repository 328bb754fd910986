/*
 * Starts the guide controller with this instance as its root.
 */
namespace Coralby.Game.Player;

partial class GameCtrl
{
    partial void StartTutorial() => GuideCtrl.Instance.Init(this);
}
