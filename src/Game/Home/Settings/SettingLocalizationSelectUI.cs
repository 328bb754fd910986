/*
 * Builds a popup with one button per language and applies the player's choice. Build creates the
 * buttons in the order of LocalizationType, and InitExternalData then gives each its tap handler
 * and marks the current language. A tap goes to Choose, which stores the language, moves the
 * highlight, broadcasts the change and calls the callback that closes the windows.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Framework;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Lists the supported languages, each by its own name.</summary>
public sealed class SettingLocalizationSelectUI : UIWindowBase<LocalizationSelectUIData>
{
    /// <summary>
    /// A button's index is cast back to its LocalizationType, so Build must add the buttons in enum
    /// order, starting from the value 0.
    /// </summary>
    readonly List<NormalButtonTextController> allLanBtns = [];

    public static SettingLocalizationSelectUI Build(Node parent) =>
        UiKit.BuildPopup<SettingLocalizationSelectUI>(parent, 600, 600, "Localization_title", static (ui, body) =>
    {
        var column = body.Column();
        ui.FitToContent(column, 36);
        var grid = column.Grid(2, UiKit.ButtonGap);
        var lacksLetters = false;
        for (var language = LocalizationType.en; language <= LocalizationType.kr; language++)
        {
            var name = TextConfigManager.GetLocalizationName(language);
            var canShow = Fonts.CanShow(name);
            lacksLetters |= !canShow;
            var button = grid.Button(canShow ? name : GetLatinName(language), ColourRole.Secondary, 240, 84);
            button.Node.Name = language.ToString();
            ui.allLanBtns.Add(button);
        }
        if (lacksLetters) column.SmallText("Localization_no_font", 500, 3);
    });

    static string GetLatinName(LocalizationType language) => language == LocalizationType.jp ? "Nihongo" : "Hangugeo";

    protected override void InitExternalData(LocalizationSelectUIData data)
    {
        for (var i = 0; i < allLanBtns.Count; i++)
        {
            // Copied to a local, because the handlers would otherwise share i and see its final
            // value.
            var language = (LocalizationType)i;
            allLanBtns[i].Init(() => Choose(language));
        }
        ShowChosenLanguage();
    }

    void Choose(LocalizationType language)
    {
        Debugger.LogD($"NewLanguage: {TextConfigManager.GetLocalizationName(language)}");
        // Stored first, so that the highlight and the listeners of the event already read the new
        // language.
        Data.PlayerSettingCtrl.LocalizationType = language;
        ShowChosenLanguage();
        GameMain.Event.Broadcast(MessageEventName.LOCALIZATION_EXCHNAGE);
        Data.closeAllUIAction();
    }

    void ShowChosenLanguage()
    {
        for (var i = 0; i < allLanBtns.Count; i++)
            allLanBtns[i].Node.Get<ButtonFace>()!.Role = (LocalizationType)i == Data.PlayerSettingCtrl.LocalizationType ? ColourRole.Price
                : ColourRole.Secondary;
    }
}
