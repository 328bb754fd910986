using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Events;

// Shows developers the id of the current cycle. A tap on it previews the next fish.
partial class StarRewardCycleUI
{
    const int BeforeFirstFish = 40000;

    NormalButtonTextController? debugBtn;
    int debugFish;

    void InitDebugInfo()
    {
        if (!debugBtn.Exists()) debugBtn = Node.Top(56, "Debug").Button("", Role.Second, 240, 52, y: -40);
        debugBtn.Init(ShowNextFish);
        ShowDebugInfo(Data.isFinalFishReward ? Data.rewards[0].ID : BeforeFirstFish);
    }

    void ShowNextFish()
    {
        var next = ConfigManager.GetFishConfig().Exists(row => row.ID == debugFish + 1) ? debugFish + 1 : BeforeFirstFish;
        if (next > BeforeFirstFish)
        {
            (fishCell.Node.Active, chestCell.Node.Active) = (true, false);
            fishCell.SetData(Data.cost, next, RewardClaimState.Lock);
            ShowFish(next);
        }
        ShowDebugInfo(next);
    }

    void ShowDebugInfo(int id)
    {
        debugFish = id;
        debugBtn!.buttonInfoLabel!.PlainText = FormattableString.Invariant($"{Data.place.Cycle}-{Data.place.Segment}-{id}");
    }
}
