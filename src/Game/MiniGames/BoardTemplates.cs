using Coralby.Engine;

namespace Coralby.Game.MiniGames;

/// <summary>The templates of save the fish, piggy bank, fish clash, endless treasure and lucky wheel.</summary>
public static class BoardTemplates
{
    public static void AddTo(Assets assets)
    {
        assets.Add(nameof(MiniGamePigUI), MiniGamePigUI.Build);
        assets.Add(nameof(MiniGamePigBreakUI), MiniGamePigBreakUI.Build);
        assets.Add(nameof(MiniGamePigRewardUI), MiniGamePigRewardUI.Build);
        assets.Add(nameof(TurnTableUI), TurnTableUI.Build);
        assets.Add(nameof(LuckyWheelClaimUI), LuckyWheelClaimUI.Build);
    }
}
