using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

partial class GameUIBottomBar
{
    /// <summary>How much of the window the bar takes.</summary>
    public const float Height = 154;

    EventButtonController playMenuBtn = null!, hintBtn = null!;
    LongPressButtonController undoBtn = null!;
    Image undoFace = null!;

    public static GameUIBottomBar Build(Node parent)
    {
        var root = parent.Add("GameUIBottomBar").Place((0.5f, 0), (0, Height / 2), (Screen.DesignWidth, Height));
        var bar = root.Attach<GameUIBottomBar>();
        TableWidgets.AddSlide(root, -Height - 20);
        // A tap beside a button is not a tap on the table.
        TableWidgets.AddPicture(root.Add("Wave").Fill(), Pictures.Of("table wave", Ui.Wave(Screen.DesignWidth, Height)), takesTouch: true);
        var row = root.Add("Buttons").Fill(bottom: 38);
        var layout = row.Attach<Row>();
        (layout.Spacing, layout.Align) = (96, Align.Middle);
        bar.playMenuBtn = TableWidgets.AddRound<EventButtonController>(row, "Menu", Palette.Gold, "pause", key: "Game_Menu");
        bar.hintBtn = TableWidgets.AddRound<EventButtonController>(row, "Hint", Palette.Sky, "hint", key: "Game_Hint");
        bar.undoBtn = TableWidgets.AddRound<LongPressButtonController>(row, "Undo", Palette.Amber, "undo", key: "Game_Undo");
        bar.undoFace = bar.undoBtn.Node.Find("Face")!.Get<Image>()!;
        return bar;
    }
}
