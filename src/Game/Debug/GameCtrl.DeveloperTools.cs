using Coralby.Game.Debug;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    partial void StartDeveloperTools() => BackDoorCtrl.Instance.Init(this);
}
