using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Table;

public enum LevelSummaryRecordType { None, RecordOfToday, RecordOfHistory }

public enum LevelSummaryRecordParamType { None, Score, Time, Moves, All }

partial class LevelSummaryRewardLayer
{
    BaseCompleteData data = new();

    /// <summary>How many cells are filled.</summary>
    public int rewardTypeCount { get; private set; }

    /// <summary>What was beaten, the older record first. A tie is no record.</summary>
    public LevelSummaryRecordType GetRecordType(LevelSummaryRecordParamType kind) =>
        Beats(data.bestLevelSummary, kind) ? LevelSummaryRecordType.RecordOfHistory
        : Beats(data.bestLevelSummaryToday, kind) ? LevelSummaryRecordType.RecordOfToday
        : LevelSummaryRecordType.None;

    internal void Show(BaseCompleteData complete)
    {
        data = complete;
        var result = data.curLevelSummary;
        SetSummaryInfo(scoreInfoItem, LevelSummaryRecordParamType.Score, WriteNumber(result.score));
        SetSummaryInfo(timeInfoItem, LevelSummaryRecordParamType.Time, WriteTime(result.timeInSecond));
        SetSummaryInfo(moveInfoItem, LevelSummaryRecordParamType.Moves, WriteNumber(result.moves));
        SetRewardInfo();
        rewardAppearAnimator.Play("Hide");
    }

    /// <summary>Shows the greatest record of the deal, the score before all else, until it has gone to its place.</summary>
    internal IEnumerator<Wait> Celebrate(NewRecord record)
    {
        var result = data.curLevelSummary;
        var best = GetRecordType(LevelSummaryRecordParamType.All);
        var title = best == LevelSummaryRecordType.RecordOfHistory ? "Deal_Report_NewRecord" : "Deal_Report_NewRecordToday";
        return GetRecordType(LevelSummaryRecordParamType.Score) == best ? record.Show(title, result.score, WriteNumber, scoreInfoItem.Node)
            : GetRecordType(LevelSummaryRecordParamType.Time) == best ? record.Show(title, result.timeInSecond, WriteTime, timeInfoItem.Node)
            : record.Show(title, result.moves, WriteNumber, moveInfoItem.Node);
    }

    protected override void Created()
    {
        this.Hears(MessageEventName.ANI_EVENT_LEVEL_SUMMARY_NEW_RECORD, ShowFlags);
        this.Hears(MessageEventName.ANI_EVENT_LEVEL_SUMMARY_REWARDS, () =>
        {
            if (rewardTypeCount > 0) rewardAppearAnimator.Play(CommonAnimalName.GetRewardAppearAniNameByCount(rewardTypeCount));
        });
    }

    static string WriteNumber(int number) => GameUtils.GetCommaFormat(number);

    static string WriteTime(int seconds) => ToolDateTime.GetTimeCountDownString(TimeSpan.FromSeconds(seconds));

    bool Beats(LevelSummaryBaseData best, LevelSummaryRecordParamType kind)
    {
        var result = data.curLevelSummary;
        return Asks(LevelSummaryRecordParamType.Score) && result.score > best.score
            || Asks(LevelSummaryRecordParamType.Time) && result.timeInSecond < best.timeInSecond
            || Asks(LevelSummaryRecordParamType.Moves) && result.moves < best.moves;

        bool Asks(LevelSummaryRecordParamType one) => kind == one || kind == LevelSummaryRecordParamType.All;
    }

    /// <summary>Only the greatest records of the deal are celebrated.</summary>
    bool IsCelebrated(LevelSummaryRecordType record) => record != LevelSummaryRecordType.None && record >= GetRecordType(LevelSummaryRecordParamType.All);

    void SetSummaryInfo(UILevelSummaryParamItem row, LevelSummaryRecordParamType kind, string value)
    {
        var record = GetRecordType(kind);
        row.Show(value, record switch
        {
            LevelSummaryRecordType.RecordOfHistory => "Deal_Report_RecordHistory",
            LevelSummaryRecordType.RecordOfToday => "Deal_Report_RecordToday",
            _ => "",
        }, IsCelebrated(record) ? colorForNewRecordText : colorForNormalText);
    }

    void ShowFlags()
    {
        Flag(scoreInfoItem, LevelSummaryRecordParamType.Score);
        Flag(timeInfoItem, LevelSummaryRecordParamType.Time);
        Flag(moveInfoItem, LevelSummaryRecordParamType.Moves);

        void Flag(UILevelSummaryParamItem row, LevelSummaryRecordParamType kind)
        {
            if (GetRecordType(kind) is var record && IsCelebrated(record)) row.ShowFlag(record);
        }
    }

    void SetRewardInfo()
    {
        rewardTypeCount = 0;
        Add(ItemConst.Exp, data.addExpCount, isSingle: true);
        Add(ItemConst.GoldID, data.addGoldCount, isSingle: true);
        Add(ItemConst.Diamond, data.addDiamondCount, isSingle: true);
        Add(ItemConst.MiniGamePuzzleFragment, data.addPuzzleFragmentCount);
        Add(ItemConst.MiniGameSaveFishScissor, data.addSaveFishScissorCount);
        Add(ItemConst.MiniGameBingoBall, data.addBingoBallCount);
        Arrange(rewardTypeCount, hasMoreRoom: !data.NeedShowRvBtn);

        void Add(int item, int count, bool isSingle = false)
        {
            if (count > 0) rewardItems[rewardTypeCount++].SetData(new(item, count), isSingle, withPlusChar: true);
        }
    }
}
