/*
 * Shows the results and rewards of a won deal and marks its records. Show stores the data, fills
 * the rows and cells and hides the rewards; two animation events later mark the records and reveal
 * the rewards. Records aren't stored but worked out from the data whenever they are needed, so
 * Show must come first. Celebrate and MoveRecordToRow present the greatest record and make sense
 * only if there is one.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>
/// Ordered from least to greatest, because IsCelebrated compares the values with &gt;=.
/// </summary>
public enum LevelSummaryRecordType { None, RecordOfToday, RecordOfHistory }

/// <summary>
/// All asks whether at least one of the three results is a record. None never counts as one.
/// </summary>
public enum LevelSummaryRecordParamType { None, Score, Time, Moves, All }

partial class LevelSummaryRewardLayer
{
    /// <summary>
    /// The order decides which of several equal records is celebrated, since RecordToCelebrate
    /// takes the first match.
    /// </summary>
    static readonly LevelSummaryRecordParamType[] recordKinds =
        [LevelSummaryRecordParamType.Score, LevelSummaryRecordParamType.Time, LevelSummaryRecordParamType.Moves];

    static readonly TextStyle gold = TextStyle.Outlined(Ink.Tone(Palette.Amber, -.36f)),
        violet = TextStyle.Outlined(WidgetArt.GetOutlineColour(Palette.Violet));

    BaseCompleteData data = new();
    /// <summary>
    /// Number of cells at the start of rewardItems that hold experience, coins or diamonds. Only
    /// these count up.
    /// </summary>
    int mainRewardTypeCount;

    /// <summary>Number of filled reward cells.</summary>
    public int rewardTypeCount { get; private set; }

    /// <summary>Returns which record a result has beaten; the record of all time takes precedence over that of today. A tie is no record.</summary>
    public LevelSummaryRecordType GetRecordType(LevelSummaryRecordParamType kind)
    {
        // With a score of 900, a best of 1000 and a best of 800 today, the first check fails and
        // the second makes it a record of today.
        if (BeatsRecord(data.bestLevelSummary, kind)) return LevelSummaryRecordType.RecordOfHistory;
        return BeatsRecord(data.bestLevelSummaryToday, kind) ? LevelSummaryRecordType.RecordOfToday : LevelSummaryRecordType.None;
    }

    internal void Show(BaseCompleteData winData)
    {
        // Must come first, since RecordToCelebrate and GetRecordType read this field.
        data = winData;
        var result = data.curLevelSummary;
        // The row whose number will fly in from the celebration. It is None without a record, so
        // no row waits then.
        var awaited = RecordToCelebrate;
        var drawModeSuffix = data.isDraw3 ? "_draw3" : "_draw1";
        // The draw mode is named only if there are records of both modes, and then only in rows
        // with a record.
        if (!data.hasRecordsOfBothDrawModes) drawModeSuffix = "";
        ShowRow(LevelSummaryRecordParamType.Score, FormatNumber(result.score));
        ShowRow(LevelSummaryRecordParamType.Time, FormatTime(result.timeInSecond));
        ShowRow(LevelSummaryRecordParamType.Moves, FormatNumber(result.moves));
        SetRewardInfo();
        rewardAppearAnimator.Play("Hide");

        void ShowRow(LevelSummaryRecordParamType kind, string value) =>
            GetRow(kind).Show(value, colorForNormalText, awaited == kind, GetRecordType(kind) == LevelSummaryRecordType.None ? "" : drawModeSuffix);
    }

    /// <summary>Celebrates the greatest record of the deal. If several are equally great, the score takes precedence.</summary>
    internal IEnumerator<Wait> Celebrate(NewRecord newRecord)
    {
        var result = data.curLevelSummary;
        // All yields the greatest record of the deal, so the title fits the result chosen below.
        var title = GetRecordType(LevelSummaryRecordParamType.All) == LevelSummaryRecordType.RecordOfHistory
            ? "Deal_Report_NewRecord" : "Deal_Report_NewRecordToday";
        // The last case also catches None, so without a record this would celebrate the moves.
        return RecordToCelebrate switch
        {
            LevelSummaryRecordParamType.Score => newRecord.Show(title, result.score, FormatNumber),
            LevelSummaryRecordParamType.Time => newRecord.Show(title, result.timeInSecond, FormatTime),
            _ => newRecord.Show(title, result.moves, FormatNumber),
        };
    }

    /// <summary>
    /// Works out the record again. It finds the same row as Celebrate as long as the data is
    /// unchanged.
    /// </summary>
    internal IEnumerator<Wait> MoveRecordToRow(NewRecord newRecord) => newRecord.FlyNumberTo(GetRow(RecordToCelebrate).contentText.Node);

    protected override void Created()
    {
        // The handlers read the fields when an event arrives, so they use the data of the latest
        // Show.
        this.ListenTo(MessageEventName.ANI_EVENT_LEVEL_SUMMARY_NEW_RECORD, MarkNewRecords);
        this.ListenTo(MessageEventName.ANI_EVENT_LEVEL_SUMMARY_REWARDS, () =>
        {
            if (rewardTypeCount == 0) return;
            rewardAppearAnimator.Play(CommonAnimalName.GetRewardAppearAniNameByCount(rewardTypeCount));
            for (var i = 0; i < rewardTypeCount; i++)
                RunAfter(i * DealSummaryTimeline.RewardInterval, static () => SoundConfigManager.PlayAudio(SoundConfigEnum.au_StarBox_pop));
            // The cells start together, and each one counts a little longer than the one before:
            // three cells take .5, .6 and .7 seconds.
            for (var i = 0; i < mainRewardTypeCount; i++)
                CountUp(rewardItems[i], DealSummaryTimeline.RewardCountUpTime + i * DealSummaryTimeline.RewardInterval);
        });
    }

    /// <summary>Counts a reward up from 0. Only for experience, coins and diamonds: items for events are too few to be counted up.</summary>
    static void CountUp(CommonrewardItemUI cell, float seconds)
    {
        // Written at once, so that the full amount isn't seen before the count starts.
        Write(0);
        cell.Node.Count(0, cell.data!.Count, seconds, Write).Ease(Ease.OutQuad);

        void Write(int count) => cell.num!.Value = ItemHelper.GetItemCountWithPlus(count);
    }

    static string FormatNumber(int number) => $"{number}";

    static string FormatTime(int seconds) => ToolDateTime.GetTimeCountDownString(TimeSpan.FromSeconds(seconds));

    /// <summary>The greatest record of the deal. If several are equally great, the score takes precedence.</summary>
    LevelSummaryRecordParamType RecordToCelebrate
    {
        get
        {
            var best = GetRecordType(LevelSummaryRecordParamType.All);
            // First always finds a match here: All is a record only if one of the three kinds
            // beats the same best result.
            return best == LevelSummaryRecordType.None ? LevelSummaryRecordParamType.None : recordKinds.First(kind => GetRecordType(kind) == best);
        }
    }

    UILevelSummaryParamItem GetRow(LevelSummaryRecordParamType kind) => kind switch
    {
        LevelSummaryRecordParamType.Score => scoreInfoItem,
        LevelSummaryRecordParamType.Time => timeInfoItem,
        _ => moveInfoItem,
    };

    /// <summary>
    /// A higher score is better, but a lower time and fewer moves are. The comparisons are strict,
    /// so 100 moves against a best of 100 don't count.
    /// </summary>
    bool BeatsRecord(LevelSummaryBaseData best, LevelSummaryRecordParamType kind)
    {
        var result = data.curLevelSummary;
        var hasHigherScore = result.score > best.score;
        var isFaster = result.timeInSecond < best.timeInSecond;
        var hasFewerMoves = result.moves < best.moves;
        return kind switch
        {
            LevelSummaryRecordParamType.Score => hasHigherScore,
            LevelSummaryRecordParamType.Time => isFaster,
            LevelSummaryRecordParamType.Moves => hasFewerMoves,
            LevelSummaryRecordParamType.All => hasHigherScore || isFaster || hasFewerMoves,
            _ => false,
        };
    }

    /// <summary>Returns whether a record is among the greatest of the deal. Only those are celebrated.</summary>
    bool IsCelebrated(LevelSummaryRecordType recordType) => recordType != LevelSummaryRecordType.None
        && recordType >= GetRecordType(LevelSummaryRecordParamType.All);

    void MarkNewRecords()
    {
        // Each record is marked, but only the greatest get the record colour. With an all-time
        // record for the score and one of today for the time, the time is marked in the normal
        // colour.
        foreach (var kind in recordKinds)
            if (GetRecordType(kind) is var recordType and not LevelSummaryRecordType.None)
                GetRow(kind).MarkAsRecord(recordType, IsCelebrated(recordType) ? colorForNewRecordText : colorForNormalText,
                    IsCelebrated(recordType));
    }

    void SetRewardInfo()
    {
        // Starts again from the first cell, so that a second Show doesn't append to the cells of
        // the first.
        rewardTypeCount = 0;
        Add(ItemConst.Exp, data.addExpCount, isSingle: true);
        Add(ItemConst.GoldID, data.addGoldCount, isSingle: true);
        Add(ItemConst.Diamond, data.addDiamondCount, isSingle: true);
        // Taken before the event items are added, so it counts only the rewards above. With coins,
        // experience and 4 puzzle fragments, main is 2 and Arrange gets 2 and 1.
        var main = rewardTypeCount;
        Add(ItemConst.MiniGamePuzzleFragment, data.addPuzzleFragmentCount);
        Add(ItemConst.MiniGameSaveFishScissor, data.addSaveFishScissorCount);
        Add(ItemConst.MiniGameBingoBall, data.addBingoBallCount);
        Arrange(main, rewardTypeCount - main, withoutVideoButton: !data.NeedShowRvBtn);
        mainRewardTypeCount = main;

        void Add(int item, int count, bool isSingle = false)
        {
            // A missing reward takes no cell, so the filled cells have no gaps and their indexes
            // run from 0 to rewardTypeCount - 1. With six calls to Add, up to six cells are
            // needed.
            if (count <= 0) return;
            var cell = rewardItems[rewardTypeCount++];
            cell.SetData(new(item, count), isSingle, withPlusChar: true);
            cell.num!.Style = item == ItemConst.Exp ? violet : gold;
        }
    }
}
