using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Framework;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>The languages that the game speaks, each by its own name.</summary>
public sealed class SettingLocalizationSelectUI : UIWindowBase
{
    readonly List<NormalButtonTextController> allLanBtns = [];
    LocalizationSelectUIData? data;

    public static SettingLocalizationSelectUI Build(Node parent) => Kit.Popup<SettingLocalizationSelectUI>(parent, 600, 600, "Localization_title", static (ui, body) =>
    {
        var grid = body.Grid(2, 16);
        ui.Hug(grid, 36);
        for (var language = LocalizationType.en; language <= LocalizationType.kr; language++)
        {
            var button = grid.Button($"Localization_{language}", Role.Second, 246, 84);
            button.Node.Name = language.ToString();
            ui.allLanBtns.Add(button);
        }
    });

    public override void InitExternalData(object? record)
    {
        base.InitExternalData(record);
        data = record as LocalizationSelectUIData;
        if (data == null) Debugger.LogDError("error in SettingLocalizationSelectUI InitExternalData");
        for (var i = 0; i < allLanBtns.Count; i++)
        {
            var language = (LocalizationType)i;
            allLanBtns[i].Init(() => Choose(language));
        }
        ShowChosen();
    }

    void Choose(LocalizationType language)
    {
        if (data == null) return;
        Debugger.LogD($"NewLanguage: {TextConfigManager.GetLocalizationName(language)}");
        data.PlayerSettingCtrl.LocalizationType = language;
        ShowChosen();
        GameMain.Event.Broadcast(MessageEventName.LOCALIZATION_EXCHNAGE);
        data.closeAllUIAction();
    }

    void ShowChosen()
    {
        for (var i = 0; i < allLanBtns.Count; i++)
            allLanBtns[i].Node.Get<ButtonFace>()!.Role = (LocalizationType)i == data?.PlayerSettingCtrl.LocalizationType ? Role.Price : Role.Second;
    }
}
