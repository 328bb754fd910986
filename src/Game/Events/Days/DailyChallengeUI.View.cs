/*
 * Builds the calendar page's controls and draws its day cells. Build creates the nodes once and
 * fills the fields that the other part of DailyChallengeUI uses; button actions are attached
 * later. Changing the month or day rebuilds nothing: Choose calls Show again on the same cells,
 * which hand a tapped day back to Choose.
 */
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

    /// <summary>
    /// Six rows are needed because a 31-day month that begins on a Saturday fills 6 + 31 = 37
    /// cells, more than five rows hold. Choose hides the cells before the first day and after the
    /// last.
    /// </summary>
    readonly DailyChallengeDayCell[] cells = new DailyChallengeDayCell[6 * Columns];
    readonly DailyChallengeLevelBtn[] levelBtns = new DailyChallengeLevelBtn[3];
    /// <summary>
    /// These fields are null until Build assigns them, so nothing may use them earlier.
    /// </summary>
    AlphaGroup calendarDays = null!;
    FlyCoinBar flyCoinBar = null!;
    Text monthText = null!, dayText = null!;
    EventButtonController previousMonthBtn = null!, nextMonthBtn = null!, helpBtn = null!, settingBtn = null!;
    NormalButtonTextController playBtn = null!, allSolvedBtn = null!;

    public static DailyChallengeUI Build(Node parent) =>
        UiKit.BuildSeaPage<DailyChallengeUI>(parent, "Message_DailyChallengeQuestionTip_Title", WaterPalette.Evening, static (ui, body) =>
    {
        var top = body.AddCounterStrip();
        ui.flyCoinBar = top.CoinBar(-260, 4, 208);
        ui.settingBtn = top.Round(Icon.Gear, ColourRole.Secondary, 76, 232, 4);
        ui.helpBtn = top.Round(Icon.Help, ColourRole.Secondary, 76, 322, 4);
        var head = body.Top(120, "Month");
        ui.monthText = head.Title("", 460, size: 46, colourBehind: Palette.Violet);
        ui.previousMonthBtn = head.Round(Icon.Left, ColourRole.Secondary, 80, -300);
        ui.nextMonthBtn = head.Round(Icon.Right, ColourRole.Secondary, 80, 300);
        var days = body.Top(0, "Days");
        // The group sits on the node that holds both weekday headings and cells, so RevealMonth
        // fades them together. The heading keys count from Monday as 1: column 0 gives (0 + 6) % 7
        // + 1 = 7, column 1 gives 1.
        ui.calendarDays = days.Attach<AlphaGroup>();
        // The week begins on a Sunday here.
        for (var i = 0; i < Columns; i++)
            days.Heading(FormattableString.Invariant($"DailyChallenge_Week_{(i + 6) % Columns + 1}"), 92, x: (i - Columns / 2) * ColumnWidth, y: -138, size: 28)
                .Tint = new(0xFF8A2F5E);
        for (var i = 0; i < ui.cells.Length; i++)
        {
            // Cells run left to right, then down, with column 3 at x = 0. Cell 9 is row 1, column
            // 2, so it lies at x = -100, y = -304. Choose relies on this order when it maps days
            // to cells.
            var (row, column) = Math.DivRem(i, Columns);
            ui.cells[i] = DailyChallengeDayCell.Build(days, (column - Columns / 2) * ColumnWidth, -208 - row * RowHeight);
        }
        var foot = body.Bottom(290, "Day");
        ui.dayText = foot.Title("", 220, x: -230, y: 70, size: 44, colourBehind: Palette.Violet);
        // Levels count from 1 but the array from 0, so levelBtns[2] is the draw three deal.
        for (var i = 0; i < 3; i++) ui.levelBtns[i] = DailyChallengeLevelBtn.Build(foot, i + 1, -30 + i * 130, 74);
        ui.playBtn = foot.Button("Common_play", ColourRole.Main, 380, 108, y: -62);
        // Shares its place with playBtn; Choose activates just one of them, depending on whether
        // all three deals are solved.
        ui.allSolvedBtn = foot.Button("DailyChallenge_solved", ColourRole.Secondary, 380, 108, y: -62, icon: Icon.Tick);
    });
}

/// <summary>A day of the calendar.</summary>
public sealed class DailyChallengeDayCell : Component
{
    static readonly SKColor open = Palette.Ivory, chosen = Palette.Gold, closed = new(0xFFB79ACB);

    public required Node todayFrame { get; init; }
    public required Image background { get; init; }
    public required Image crown { get; init; }
    public required Text number { get; init; }
    public required EventButtonController button { get; init; }

    /// <summary>Returns the name of a crown's picture: bronze for one solved deal up to gold for three.</summary>
    public static string GetCrownPictureName(int solvedDealCount) =>
        FormattableString.Invariant($"ui_dailychallenge_level{Math.Clamp(solvedDealCount, 1, 3)}_icon");

    public static DailyChallengeDayCell Build(Node parent, float x, float y)
    {
        var node = parent.Box(92, 88, x, y, "Day");
        return node.Attach(new DailyChallengeDayCell
        {
            todayFrame = node.Add("Today").Fill(-7, -7, -7,
                -7).Attach(new Image { Picture = PictureLibrary.GetOrAdd("calendar today", AquariumArt.RaisedPanel(Palette.Coral)) }).Node,
            background = node.Add("Ground").Fill().Attach<Image>(), crown = node.Icon(GetCrownPictureName(1), 56, 0, 12),
            number = node.Heading("", 80, size: 34), button = node.MakeTappable(),
        });
    }

    public void Show(DailyChallengeDayData day, bool isToday, bool isOpen, bool isChosen, Action<DailyChallengeDayData> choose)
    {
        todayFrame.Active = isToday;
        // Leaves out a crown that is still to be revealed, so the cell keeps its old look until
        // ShowCrown has cleared the mark and calls Choose again.
        var solved = day.GetDisplayFinishedLevelCount();
        // The chosen colour wins over the open one, so the selected day stands out whether or not
        // it is open.
        var colour = isChosen ? chosen : isOpen ? open : closed;
        // The colour is part of the name so that each of the three backgrounds is stored under its
        // own key.
        background.Picture = PictureLibrary.GetOrAdd($"calendar day {colour}", AquariumArt.RaisedPanel(colour));
        crown.Node.Active = solved > 0;
        // With no solved deals the name is clamped to level 1, which does not show because the
        // crown is inactive.
        crown.PictureName = GetCrownPictureName(solved);
        number.Value = day.Day.ToString(CultureInfo.InvariantCulture);
        // Moves the number aside and shrinks it to make room for the crown. Both values are set in
        // either case, since the cell may have shown another day before.
        number.Node.Y = solved > 0 ? -27 : 0;
        number.Node.Scale = new(solved > 0 ? .72f : 1);
        // Set anew on each call, because the same cell stands for different days as the month
        // changes.
        button.Init(() => choose(day));
        button.SetButtonState(isOpen && !isChosen);
    }
}
