/*
 * Registers the Build method of each board game window with the assets under the name of its
 * class. The methods are passed on, not called, so registering builds no window.
 */
using Coralby.Engine;

namespace Coralby.Game.MiniGames;

/// <summary>The templates of save the fish, piggy bank, fish clash, endless treasure and lucky wheel.</summary>
public static class BoardTemplates
{
    public static void AddTo(Assets assets)
    {
        // The keys equal the GameViewConfigEnum names used by the previews. nameof follows a
        // renamed class, so the enum member has to be renamed along with it.
        assets.Add(nameof(BigEatSmallEnableUI), BigEatSmallEnableUI.Build);
        assets.Add(nameof(BigEatSmallMainUI), BigEatSmallMainUI.Build);
        assets.Add(nameof(BigEatSmallFailUI), BigEatSmallFailUI.Build);
        assets.Add(nameof(BigEatSmallRewardUI), BigEatSmallRewardUI.Build);
        assets.Add(nameof(EndlessRV_MainUI), EndlessRV_MainUI.Build);
        assets.Add(nameof(EndlessRV_ActiveEndUI), EndlessRV_ActiveEndUI.Build);
        assets.Add(nameof(MiniGameSaveFishUI), MiniGameSaveFishUI.Build);
        assets.Add(nameof(MiniGamePigUI), MiniGamePigUI.Build);
        assets.Add(nameof(MiniGamePigBreakUI), MiniGamePigBreakUI.Build);
        assets.Add(nameof(MiniGamePigRewardUI), MiniGamePigRewardUI.Build);
        assets.Add(nameof(TurnTableUI), TurnTableUI.Build);
        assets.Add(nameof(LuckyWheelClaimUI), LuckyWheelClaimUI.Build);
    }
}
