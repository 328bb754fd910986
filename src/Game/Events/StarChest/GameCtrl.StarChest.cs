using Coralby.Game.Events;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public StarChestCtrl StarChestCtrl { get; } = new();

    partial void StartStarChest() => StarChestCtrl.Init(this);
    partial void CountStarsForChest(int stars) => StarChestCtrl.AddStarChestSelfStarNum(stars, addTmp: true);
}
