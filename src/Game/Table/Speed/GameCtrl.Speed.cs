using Coralby.Game.Table;

namespace Coralby.Game.Player;

partial class GameCtrl : IAnimationSpeedInfo
{
    partial void StartAnimationSpeed() => AnimationSpeedCtrl.Instance.RegisinInfoController(this);
}
