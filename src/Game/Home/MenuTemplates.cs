/*
 * Registers the build function of each window under the window's name, so that the assets can
 * supply it by that name. AddTo only stores the functions; a window is built when its function is
 * called with a parent node. A new window of the home screen needs a line here as well as its
 * Build method.
 */
using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Home;

/// <summary>The templates of the windows that the home screen leads to.</summary>
public static class MenuTemplates
{
    public static void AddTo(Assets assets)
    {
        assets.Add(nameof(SettingUI), SettingUI.Build);
        // The key is the name in GameViewConfigEnum, not that of the class, wherever the two
        // differ. Using nameof on the class here would register another key.
        assets.Add(nameof(GameViewConfigEnum.LocalizationSelectUI), SettingLocalizationSelectUI.Build);
        assets.Add(nameof(GameViewConfigEnum.DailyRewardUI), DailyRewardUIController.Build);
        assets.Add(nameof(PlayerLevelRewardUI), PlayerLevelRewardUI.Build);
        assets.Add(nameof(ShopUI), ShopUI.Build);
        assets.Add(nameof(CollectionInGameUI), CollectionInGameUI.Build);
        assets.Add(nameof(CardDeckDetailUI), CardDeckDetailUI.Build);
        assets.Add(nameof(BackgroundUnlockUI), BackgroundUnlockUI.Build);
        assets.Add(nameof(FreeCoinsUI), FreeCoinsUI.Build);
        assets.Add(nameof(PersonalCenterUI), PersonalCenterUI.Build);
        assets.Add(nameof(EditPlayerInfoUI), EditPlayerInfoUI.Build);
        assets.Add(nameof(HighScoreUI), HighScoreUI.Build);
        assets.Add(nameof(HelpContentUI), HelpContentUI.Build);
        assets.Add(nameof(HelpContentUIOld), HelpContentUIOld.Build);
        assets.Add(nameof(GameViewConfigEnum.HelpMenuUI), HelpUI.Build);
        assets.Add(nameof(CollectionUI), CollectionUI.Build);
        assets.Add(nameof(DrawCardUI), DrawCardUI.Build);
        assets.Add(nameof(GameViewConfigEnum.NotEnoughCoinsUI), NotEnoughCoinsUIController.Build);
        assets.Add(nameof(ChapterUI), ChapterUI.Build);
    }
}
