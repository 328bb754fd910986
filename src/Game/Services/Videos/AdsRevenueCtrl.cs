using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Debug;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Services;

/// <summary>Revenue from videos, in US dollars.</summary>
public sealed class AdsRevenueSaveData
{
    /// <summary>Revenue since the last one-cent report, and since the last ten-cent report, in US dollars.</summary>
    public float countFor001, countFor01;

    public float countToday, countTotalInHistory;
}

/// <summary>Adds up the revenue from videos, and reports it when it reaches a cent, ten cents or one of the day's thresholds.</summary>
public sealed class AdsRevenueCtrl : BaseRecordCtrl<AdsRevenueSaveData>
{
    const int PERCENT_STAGE_COUNT = 5, ColumnCount = 8, FirstStageColumn = 2;

    /// <summary>Minimum daily revenue of the top 10, 20, 30, 40 and 50 percent of players, in US dollars.</summary>
    readonly List<float> segmentValue = [];

    public override string SaveContentKey => SaveModleName.AdsRevenue;

    public override void Init(GameCtrl gameController)
    {
        LoadConfig(ConfigManager.GetConfigStr(AAConst.GetUIAddress("ads_revenue_segment")));
        base.Init(gameController);
    }

    public void LoadConfig(string csvText)
    {
        segmentValue.Clear();
        if (ToolString.GetCsvData(csvText) is [{ Count: ColumnCount } row, ..])
            segmentValue.AddRange(row.Skip(FirstStageColumn).Take(PERCENT_STAGE_COUNT).Select(static cell => ToolString.GetFloat(cell, 0)));
        else Debugger.LogDError("The table of revenues can't be read.");
    }

    public void AddRevenue(double revenue)
    {
        var value = (float)(revenue * Math.Max(1, BackDoorCtrl.Instance.AdsRevenueTimes));
        var before = saveData.countToday;
        saveData.countToday += value;
        saveData.countTotalInHistory += value;
        saveData.countFor001 += value;
        saveData.countFor01 += value;
        Debugger.Log(LogTag.Ads, FormattableString.Invariant(
            $"valueToday:{saveData.countToday}; valueFor001:{saveData.countFor001}; valueFor01:{saveData.countFor01}"));
        if (saveData.countFor001 >= 0.01f)
        {
            GameLogController.AdsPaidEvent001(saveData.countFor001);
            saveData.countFor001 = 0;
        }
        if (saveData.countFor01 >= 0.1f)
        {
            GameLogController.AdsPaidEvent01(saveData.countFor01);
            saveData.countFor01 = 0;
        }
        if (segmentValue.Count == 0) Debugger.LogDError("Without the table of revenues no mark of the day is reported.");
        for (var i = 0; i < segmentValue.Count; i++)
            if (before < segmentValue[i] && saveData.countToday >= segmentValue[i]) GameLogController.AdsPaidNewPercentLevel(i + 1, segmentValue[i]);
    }

    public void OnEnterNewDay()
    {
        saveData.countToday = 0;
    }
}
