/*
 * Drives the daily goals window. InitExternalData draws the stored state without animation, and
 * AfterOpen moves cached progress into the missions and draws again with it. The window keeps no
 * progress itself: a tap changes the controller's data or calls back through Data, and Refresh
 * then reads everything anew.
 */
using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Events;

/// <param name="missions">The goals of the day.</param>
/// <param name="onGoClick">Opens the place where a mission can be played; takes the mission's id.</param>
/// <param name="claimRewardBox">Pays the coins in a box and shows them.</param>
public sealed record DailyMissionUIData(DailyMissionCtrl missions, Action<int> onGoClick, Action<int> claimRewardBox);

/// <summary>Lists the goals of the day. Finished goals bring points, and points open boxes.</summary>
public sealed partial class DailyMissionUI : UIWindowBase<DailyMissionUIData>
{
    DailyMissionCtrl Missions => Data.missions;

    /// <summary>
    /// Points at the right end of the bar. Taking the maximum makes this independent of the order
    /// of the boxes.
    /// </summary>
    int MaxRewardBoxPoints => Missions.GetProgressConfig().Max(static box => box.Points);

    public override void AfterOpen()
    {
        base.AfterOpen();
        // Animates the progress since the last visit.
        foreach (var mission in Missions.GetDailyMissions()) Missions.CleanMissionCache(mission.id);
        Refresh(withAnim: true);
    }

    protected override void InitExternalData(DailyMissionUIData data)
    {
        // Build sized the panel for the maximum number of rows; this fits it to the goals of the
        // day.
        Node.Find("Panel")!.Height = GetHeight(Missions.GetDailyMissions().Count);
        Refresh(withAnim: false);
    }

    void Refresh(bool withAnim)
    {
        var missions = Missions.GetDailyMissions();
        var boxes = Missions.GetProgressConfig();
        var points = Missions.GetDailyMissionPoint();
        for (var i = 0; i < rows.Length; i++)
        {
            rows[i].Node.Active = i < missions.Count;
            if (i < missions.Count) rows[i].Show(missions[i], Missions, withAnim, Claim, PlayMission);
        }
        // The total isn't capped when points are added, so it can pass the last box: 350 of 300
        // points still gives a full bar, while the label shows 350.
        pointsBar.UpdateProgress(Math.Min(1, (float)points / MaxRewardBoxPoints), withAnim);
        pointsBar.UpdateDisplayContent(string.Create(CultureInfo.InvariantCulture, $"{points}"));
        for (var i = 0; i < chests.Length; i++)
        {
            chests[i].Node.Active = i < boxes.Count;
            if (i >= boxes.Count) continue;
            // With boxes at 100, 200 and 300 points, the first chest is at -215 + 470 * 100 / 300,
            // about -58, and the last at the bar's right end, 255.
            chests[i].Node.X = BarLeft + BarWidth * boxes[i].Points / MaxRewardBoxPoints;
            var isClaimed = Missions.GetDailyMissionClaimedBoxIndex().Contains(i);
            chests[i].SetData(boxes[i].Points, RewardClaimStates.GetState(isClaimed, isReached: boxes[i].Points <= points));
            // Has to follow SetData, which enables the button for locked chests instead.
            chests[i].button.SetButtonState(chests[i].claimStateInView == RewardClaimState.Unlock);
            chests[i].SetTouchAction(Open);
        }
    }

    void Claim(int missionId)
    {
        if (!Missions.ClaimMissinPoint(missionId)) return;
        // ClaimMissinPoint only puts the points in the cache. They must move to the total before
        // Refresh, which reads the total alone.
        Missions.CleanTotalProgressCache(Missions.GetMissionReward(missionId));
        Refresh(withAnim: true);
    }

    void PlayMission(int missionId)
    {
        CloseView();
        Data.onGoClick(missionId);
    }

    void Open(int boxIndex)
    {
        Data.claimRewardBox(boxIndex);
        Refresh(withAnim: false);
    }
}
