/*
 * Asks for a rating in the message dialog and opens the store page for the current distribution
 * channel. TryShowRateUs checks the conditions and records the request before it calls ShowRateUs;
 * a direct call to ShowRateUs skips both steps.
 */
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

/// <summary>
/// The value rate is the default, so code that stores this type must set close before the player
/// has chosen, as RateUsUI does.
/// </summary>
public enum RateUsCloseType { rate, close }

// Asks once how the player likes the game.
partial class GameViewController
{
    public bool TryShowRateUs()
    {
        // Without a store page the player could not rate anything.
        if (StorePageAddress.Length == 0 || !GetGameCtrl().CanShowRateUs) return false;
        // Marked before the dialog opens, so the request counts whatever the player answers.
        GetGameCtrl().MarkShowRate();
        ShowRateUs();
        return true;
    }

    public void ShowRateUs() => showUIController.Show(GameViewConfigEnum.RateUsUI, new MessageDialogUIData
    {
        TitleInfo = TextConfigManager.GetText("Message_RateUs_Title"),
        ContentInfo = TextConfigManager.GetText("Message_RateUs_Content"),
        ButtonInfo =
        [
            new(TextConfigManager.GetText("Message_RateUs_Rate_Button"), () =>
            {
                OpenStorePage();
                GameLogController.RateUs(RateUsCloseType.rate, 0);
            }),
        ],
        CloseAction = static () => GameLogController.RateUs(RateUsCloseType.close, 0),
    });

    void OpenStorePage()
    {
        // The device would log a warning about an empty address.
        if (StorePageAddress is { Length: > 0 } page) World.Device.OpenUrl(page);
    }

    /// <summary>
    /// Read from the config at each use; other channels give an empty address.
    /// </summary>
    string StorePageAddress => PlatformManager.Instance.GetSDKType() switch
    {
        DistChannel.Google => GetGameCtrl().GetValueByKey<string>(FeatureConfigEnum.RateUs_GoogleUrl),
        DistChannel.Apple => GetGameCtrl().GetValueByKey<string>(FeatureConfigEnum.RateUs_AppleUrl),
        _ => "",
    };
}
