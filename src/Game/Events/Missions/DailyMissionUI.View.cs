/*
 * Builds the daily goals window in code and draws each goal as a row. Build makes a fixed set of
 * rows and chests and keeps them in arrays; the other part of the class fills or hides them on
 * each refresh, so no controls are rebuilt when goals change. A DailyMissionItem holds only
 * controls: Show gives it the mission, the controller to ask for texts and points, and the
 * callbacks for its two buttons.
 */
using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Screens;

namespace Coralby.Game.Events;

partial class DailyMissionUI
{
    /// <summary>
    /// Also the number of chests. Goals or boxes beyond it have no control to show them.
    /// </summary>
    const int MaxMissions = 3;
    /// <summary>
    /// BarLeft is the x of the bar's left end: -470 / 2 + 20 = -215, which puts its centre at 20.
    /// Refresh places the chests from the same end, so bar and chests stay aligned.
    /// </summary>
    const float Width = 680, PointsPanelHeight = 214, BarWidth = 470, BarLeft = -BarWidth / 2 + 20, RowHeight = 158;

    readonly DailyMissionItem[] rows = new DailyMissionItem[MaxMissions];
    readonly StarRewardCycleChestItem[] chests = new StarRewardCycleChestItem[MaxMissions];
    BaseProgressBarUIController pointsBar = null!;

    public static DailyMissionUI Build(Node parent) =>
        UiKit.BuildPopup<DailyMissionUI>(parent, Width, GetHeight(MaxMissions), "DailyMission_title", static (ui, body) =>
    {
        var points = body.Top(PointsPanelHeight, "Points");
        ui.pointsBar = points.Progress(BarWidth, 50, BarLeft + BarWidth / 2, -54, ColourRole.Price);
        points.Icon(Icon.Missions, 92, BarLeft - 14, -52);
        for (var i = 0; i < MaxMissions; i++) ui.chests[i] = StarRewardCycleChestItem.Build(points, 104, i, y: 26);
        var goals = body.Top(0, "Goals");
        // The box for the goals has no height, so each row is moved past the points panel. The
        // extra half row aims at the middle of its slot: -214 - 79 = -293, then -451 and -609.
        for (var i = 0; i < MaxMissions; i++) ui.rows[i] = DailyMissionItem.Build(goals, -PointsPanelHeight - (i + .5f) * RowHeight);
    }, ColourRole.Price);

    static float GetHeight(int goalCount) => Art.WidgetArt.HeaderHeight + 13 + PointsPanelHeight + goalCount * RowHeight + 22;
}

/// <summary>Row for one goal, with its progress and the points that it brings.</summary>
public sealed class DailyMissionItem : Component
{
    public required Image icon { get; init; }
    public required Text des { get; init; }
    public required Text reward { get; init; }
    public required BaseProgressBarUIController progress { get; init; }
    public required NormalButtonTextController claimBtn { get; init; }
    public required NormalButtonTextController goBtn { get; init; }
    public required Node done { get; init; }

    public static DailyMissionItem Build(Node parent, float y)
    {
        const float width = 614, room = 306;
        var row = parent.RaisedPanel(width, 144, 0, y);
        return row.Attach(new DailyMissionItem
        {
            icon = row.Icon(Icon.Missions, 84, -250, 10),
            des = row.Heading("", room, x: -36, y: 28, size: 32, align: Alignment.Left), progress = row.Progress(room, 42, -36, -26),
            reward = row.Amount("", 96, -250, -42, 30), claimBtn = row.Button("WeeklyChallenge_claim", ColourRole.Main, 150, 88, 218),
            goBtn = row.Button("Common_play", ColourRole.Secondary, 150, 88, 218), done = row.CheckMark(92, 218).Node,
        });
    }

    /// <summary>
    /// Draws mission.count only, without progress that is still in the cache, so CleanMissionCache
    /// has to run first for new progress to appear.
    /// </summary>
    public void Show(DailyMissionProgress mission, DailyMissionCtrl missions, bool withAnim, Action<int> claim, Action<int> go)
    {
        icon.Picture = UiKit.GetIconPicture(mission.id switch
        {
            DailyMissionCtrl.MISSION_ID_DAILY_CHALLENGE => Icon.Calendar,
            DailyMissionCtrl.MISSION_ID_MAIN_LEVEL => Icon.Cards,
            _ => Icon.Star,
        }, Art.Palette.Sky);
        des.SetText(missions.GetMissionDes(mission.id), mission.target);
        reward.PlainText = string.Create(CultureInfo.InvariantCulture, $"+{missions.GetMissionReward(mission.id)}");
        // Without the cast, 2 / 3 would be an integer division and give 0.
        progress.UpdateProgress((float)mission.count / mission.target, withAnim);
        progress.UpdateDisplayContent(string.Create(CultureInfo.InvariantCulture, $"{mission.count}/{mission.target}"));
        var isDone = mission.count >= mission.target;
        var isClaimed = missions.IsDailyMissionClaimed(mission.id);
        // Both buttons and the check mark share one place, and one of the three is active. With 2
        // of 3 it is the play button, with 3 of 3 the claim button, and after the claim the check
        // mark. A claimed mission is also done, because ClaimMissinPoint accepts only reached
        // targets and moves the cached progress into the count.
        claimBtn.Node.Active = isDone && !isClaimed;
        goBtn.Node.Active = !isDone;
        done.Active = isClaimed;
        claimBtn.Init(() => claim(mission.id));
        goBtn.Init(() => go(mission.id));
    }
}
