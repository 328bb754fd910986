/*
 * Adds a button to the star reward window in debug builds that shows cycle, segment and fish id,
 * and steps through the fish. InitDebugInfo runs each time the window gets its data and sets
 * debugFishId, from which each tap on ShowNextFish counts on.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Events;

// Shows developers the id of the current cycle. A tap on it previews the next fish.
partial class StarRewardCycleUI
{
    const int IdBeforeFirstFish = 40000;

    NormalButtonTextController? debugBtn;
    int debugFishId;

    void InitDebugInfo()
    {
        // Created once and then kept, so that new data does not stack a second button on the
        // first.
        if (!debugBtn.Exists()) debugBtn = Node.Top(56, "Debug").Button("", ColourRole.Secondary, 240, 52, y: -40);
        debugBtn.Init(ShowNextFish);
        ShowDebugInfo(Data.isFinalFishReward ? Data.rewards[0].ID : IdBeforeFirstFish);
    }

    void ShowNextFish()
    {
        // Steps by one, so the walk ends at the first id without a row. It then returns to 40000,
        // where only the label changes, and the next tap tries 40001.
        var next = ConfigManager.GetFishConfig().Exists(row => row.ID == debugFishId + 1) ? debugFishId + 1 : IdBeforeFirstFish;
        if (next > IdBeforeFirstFish)
        {
            (fishCell.Node.Active, chestCell.Node.Active) = (true, false);
            fishCell.SetData(Data.cost, next, RewardClaimState.Lock);
            ShowFish(next);
        }
        ShowDebugInfo(next);
    }

    void ShowDebugInfo(int id)
    {
        debugFishId = id;
        debugBtn!.buttonInfoLabel!.PlainText = FormattableString.Invariant($"{Data.currentSegment.Cycle}-{Data.currentSegment.Segment}-{id}");
    }
}
