using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Effects;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.Events;

partial class DailyChallengeUI
{
    const int Columns = 7;
    const float ColumnWidth = 100, RowHeight = 96;

    readonly DailyChallengeDayCell[] cells = new DailyChallengeDayCell[6 * Columns];
    readonly DailyChallengeLevelBtn[] levelBtns = new DailyChallengeLevelBtn[3];
    AlphaGroup days = null!;
    FlyCoinBar flyCoinBar = null!;
    Text monthText = null!, dayText = null!;
    EventButtonController previousBtn = null!, nextBtn = null!, helpBtn = null!, settingBtn = null!;
    NormalButtonTextController playBtn = null!, solvedBtn = null!;

    public static DailyChallengeUI Build(Node parent) =>
        Kit.SeaPage<DailyChallengeUI>(parent, "Message_DailyChallengeQuestionTip_Title", Water.Evening, static (ui, body) =>
    {
        var top = body.AddCounterStrip();
        ui.flyCoinBar = top.CoinBar(-260, 4, 208);
        ui.settingBtn = top.Round(Icon.Gear, Role.Secondary, 76, 232, 4);
        ui.helpBtn = top.Round(Icon.Help, Role.Secondary, 76, 322, 4);
        var head = body.Top(120, "Month");
        ui.monthText = head.Title("", 460, size: 46, on: Palette.Violet);
        ui.previousBtn = head.Round(Icon.Left, Role.Secondary, 80, -300);
        ui.nextBtn = head.Round(Icon.Right, Role.Secondary, 80, 300);
        var days = body.Top(0, "Days");
        ui.days = days.Attach<AlphaGroup>();
        // The week begins on a Sunday here.
        for (var i = 0; i < Columns; i++)
            days.Heading(FormattableString.Invariant($"DailyChallenge_Week_{(i + 6) % Columns + 1}"), 92, x: (i - Columns / 2) * ColumnWidth, y: -138, size: 28)
                .Tint = new(0xFF8A2F5E);
        for (var i = 0; i < ui.cells.Length; i++)
        {
            var (row, column) = Math.DivRem(i, Columns);
            ui.cells[i] = DailyChallengeDayCell.Build(days, (column - Columns / 2) * ColumnWidth, -208 - row * RowHeight);
        }
        var foot = body.Bottom(290, "Day");
        ui.dayText = foot.Title("", 220, x: -230, y: 70, size: 44, on: Palette.Violet);
        for (var i = 0; i < 3; i++) ui.levelBtns[i] = DailyChallengeLevelBtn.Build(foot, i + 1, -30 + i * 130, 74);
        ui.playBtn = foot.Button("Common_play", Role.Main, 380, 108, y: -62);
        ui.solvedBtn = foot.Button("DailyChallenge_solved", Role.Secondary, 380, 108, y: -62, icon: Icon.Tick);
    });
}

/// <summary>A day of the calendar.</summary>
public sealed class DailyChallengeDayCell : Component
{
    static readonly SKColor open = Palette.Ivory, chosen = Palette.Gold, closed = new(0xFFB79ACB);

    public required Node today { get; init; }
    public required Image background { get; init; }
    public required Image crown { get; init; }
    public required Text number { get; init; }
    public required EventButtonController button { get; init; }

    /// <summary>Returns the name of a crown's picture: bronze for one solved deal up to gold for three.</summary>
    public static string Crown(int solvedCount) => FormattableString.Invariant($"ui_dailychallenge_level{Math.Clamp(solvedCount, 1, 3)}_icon");

    public static DailyChallengeDayCell Build(Node parent, float x, float y)
    {
        var node = parent.Box(92, 88, x, y, "Day");
        return node.Attach(new DailyChallengeDayCell
        {
            today = node.Add("Today").Fill(-7, -7, -7,
                -7).Attach(new Image { Picture = Pictures.Of("calendar today", AquariumArt.RaisedPanel(Palette.Coral)) }).Node,
            background = node.Add("Ground").Fill().Attach<Image>(), crown = node.Icon(Crown(1), 56, 0, 12), number = node.Heading("", 80, size: 34),
            button = node.MakeTappable(),
        });
    }

    public void Show(DailyChallengeDayData day, bool isToday, bool isOpen, bool isChosen, Action<DailyChallengeDayData> choose)
    {
        today.Active = isToday;
        var solved = day.GetDisplayFinishedLevelCount();
        var colour = isChosen ? chosen : isOpen ? open : closed;
        background.Picture = Pictures.Of($"calendar day {colour}", AquariumArt.RaisedPanel(colour));
        crown.Node.Active = solved > 0;
        crown.PictureName = Crown(solved);
        number.Value = day.Day.ToString(CultureInfo.InvariantCulture);
        number.Node.Y = solved > 0 ? -27 : 0;
        number.Node.Scale = new(solved > 0 ? .72f : 1);
        button.Init(() => choose(day));
        button.SetButtonState(isOpen && !isChosen);
    }
}
