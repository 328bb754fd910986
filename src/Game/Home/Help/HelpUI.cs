/*
 * Shows a picture button for each help topic. Build creates the entries and keeps each button with
 * its topic in btnArray. The callback arrives only with the window's data, so InitExternalData
 * gives the buttons their actions.
 */
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

public sealed record HelpUIData(Action<HelpContentType, ShowHelpContentType> OnClickShowHelpContent);

/// <summary>Lets the player choose a help topic.</summary>
public sealed class HelpUI : UIWindowBase<HelpUIData>
{
    const float Width = 580, Height = 350;

    readonly List<(EventButtonController Button, HelpContentType Type)> btnArray = [];

    public static HelpUI Build(Node parent) => UiKit.BuildPopup<HelpUI>(parent, 660, 800, "Help_Title", static (ui, body) =>
    {
        var column = body.Column(22);
        ui.FitToContent(column, 28);
        AddEntry("Help_HowToPlay_Button", HelpContentType.HowToPlay);
        AddEntry("Help_DailyChallenge_Button", HelpContentType.DailyChallenge);

        void AddEntry(string name, HelpContentType type)
        {
            var panel = column.RaisedPanel(Width, Height);
            panel.Name = type.ToString();
            panel.Picture(HelpContentItem.GetPicture(type, 1), 350, 250, 0, 32);
            // Counted from the panel's middle, 44 - 350 / 2 = -131 puts the heading 44 above the
            // lower edge.
            panel.Heading(name, Width - 60, y: 44 - Height / 2, size: 38);
            ui.btnArray.Add((panel.MakeTappable(), type));
        }
    });

    protected override void InitExternalData(HelpUIData data)
    {
        foreach (var (button, type) in btnArray)
            button.Init(() =>
            {
                // The lock comes before the callback, so that a quick second tap doesn't open
                // another topic on top.
                LockButtonsFor(Input.LockAfterLink);
                data.OnClickShowHelpContent(type, ShowHelpContentType.Normal);
            });
    }
}
