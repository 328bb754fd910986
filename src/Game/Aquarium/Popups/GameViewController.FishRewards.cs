using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Screens;

// Fish that are won anywhere in the game.
partial class GameViewController
{
    /// <summary>Shows a fish large, and lets a won one go to its tank.</summary>
    public void ShowFishDetailUI(DailyRewardFishUIData fish) => showUIController.Show(GameViewConfigEnum.DailyRewardFishUI, fish);

    /// <summary>The home screen shows how a fish arrives that was given before.</summary>
    public void ClaimFishByDailyReward(int fishId)
    {
        GameMain.Event.Broadcast(MessageEventName.FISH_GOT_NEW, fishId);
        GameMain.Event.Broadcast(MessageEventName.OCEAN_TOUR_REFRESH, fishId);
        ShowHomeUI();
    }
}
