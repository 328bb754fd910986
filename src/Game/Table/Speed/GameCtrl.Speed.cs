using Coralby.Game.Table;

namespace Coralby.Game.Player;

partial class GameCtrl : IAnimationSpeedInfo;
