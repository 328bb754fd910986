using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.Events;

// The opponents: who they are, when they play and what they win. Their results are computed only when the game needs the ranking.
partial class StarRankCtrl
{
    static RandomGenerator Random => World.Current.Random;

    /// <summary>Hours of the day between which many opponents play. Few do at other times.</summary>
    public static (int From, int To) GetWhiteDayTimeSection() => ReadRangeSetting(StarRank_Settlement_TimeRange, (5, 24));

    public static bool IsWhiteDayTime(DateTime time)
    {
        var (from, to) = GetWhiteDayTimeSection();
        return time.Hour >= from && time.Hour < to;
    }

    /// <summary>Creates the opponents of a new round, with new names and portraits.</summary>
    List<AIData> GenerateAIs()
    {
        var rows = ConfigManager.GetStarRankAIConfigData();
        var names = NameLibraryMgr.GetNoRepeatNames(rows.Count);
        return [.. rows.Zip(names, (row, name) => new AIData
        {
            id = row.ID,
            config = new()
            {
                id = row.ID, userName = name.Name, headIconId = HeadLibraryMgr.GetFilteredHeadConfig(1, name.Gender, allowRepeat: true)[0].ID,
                onePlayGainStarNum = gameCtrl.GetValueByKey<int>(StarRank_OnePlay_StarNum), onePlayTakeSeconds = PickPlayTime(row.WinTimeRange),
            },
        })];

        // The default times make an opponent of average strength.
        static int PickPlayTime(IReadOnlyList<int> playTimeRange)
        {
            var (least, most) = playTimeRange is [var from, var to, ..] ? (from, to) : (150, 360);
            return Random.Next(least, most + 1);
        }
    }

    /// <summary>Chooses the opponents who play from now on: all of them at the start of a round, later some from each part of the ranking.</summary>
    void UpdateActiveAIs(DateTime time)
    {
        var all = saveData.allAIRankedList;
        foreach (var opponent in all) opponent.SetInactive();
        saveData.activeAIList = saveData.currentSetlementTimes == 0 ? [.. all.Select(static opponent => opponent.id)] : PickActiveAIs(time);
        var (least, most) = ReadRangeSetting(StarRank_AIActiveDurationRange, (600, 3600));
        foreach (var opponent in GetActiveAIs())
        {
            opponent.expectiveActiveTime = Random.Next(least, most);
            opponent.StartActive(time);
        }
        saveData.lastActiveStartTimePoint = time;
        saveData.currentChooseActiveTimes++;
    }

    /// <summary>Returns the ranking's sections for day or night, each as first place, last place, fewest opponents and most opponents.</summary>
    static List<List<int>> ChooseRankSections(DateTime time) =>
        ReadNumberLists(IsWhiteDayTime(time) ? StarRank_ChoosActiveAI_Rule : StarRank_ChoosActiveAI_Rule_Midnight);

    List<int> PickActiveAIs(DateTime time) => [.. ChooseRankSections(time).SelectMany(GetRandomAIsFromRankSection)];

    List<int> GetRandomAIsFromRankSection(List<int> rankSection)
    {
        var count = rankSection.Count >= 4 ? Random.Next(rankSection[2], rankSection[3] + 1) : 1;
        return Random.Pick(saveData.allAIRankedList.Take(rankSection[1]).Skip(rankSection[0] - 1).Select(static opponent => opponent.id), count);
    }

    IEnumerable<AIData> GetActiveAIs() => saveData.allAIRankedList.Where(opponent => saveData.activeAIList.Contains(opponent.id));

    /// <summary>Returns the longest time that an opponent is going to play, in seconds.</summary>
    int GetLongestOpponentPlayTime() =>
        saveData.allAIRankedList.Count == 0 ? 0 : saveData.allAIRankedList.Max(static opponent => opponent.expectiveActiveTime);

    /// <summary>Computes what the opponents have won until now. Once all have stopped playing, others may begin.</summary>
    void CheckProcessSettlement()
    {
        if (GetStarRankState() != StarRankState.eOpen) return;
        var now = Now;
        saveData.currentSetlementTimes++;
        saveData.lastSettlementTimePoint = now;
        ProcessSettlement(now, GetActiveAIs());
        var seconds = (now - saveData.lastActiveStartTimePoint).TotalSeconds;
        if (seconds < GetLongestOpponentPlayTime()) TryProcessSettlementWhenAlone(now);
        else if (seconds >= gameCtrl.GetValueByKey<int>(StarRank_UpdateActivitAI_CD))
        {
            UpdateActiveAIs(now);
            // Resets currentActiveStarNum to 0 for the opponents who begin to play now.
            ProcessSettlement(now, GetActiveAIs());
        }
    }

    /// <summary>Computes what these opponents have won. Those who win at the same moment are ordered at random.</summary>
    void ProcessSettlement(DateTime time, IEnumerable<AIData> opponents)
    {
        var playing = opponents.ToArray();
        foreach (var (offset, opponent) in Random.Pick(playing, playing.Length).Index()) opponent.ProcessSettlement(time, offset);
        saveData.allAIRankedList.Sort();
    }

    /// <summary>If nobody but the player has stars, gives some opponents the time for one more deal.</summary>
    void TryProcessSettlementWhenAlone(DateTime now)
    {
        if (GetUserRankData().Count > 1) return;
        var drawn = PickActiveAIs(now);
        var lucky = saveData.allAIRankedList.Where(opponent => opponent.isActive && drawn.Contains(opponent.id)).ToArray();
        foreach (var opponent in lucky) opponent.activeStartTimePoint = opponent.activeStartTimePoint.AddSeconds(-opponent.config.onePlayTakeSeconds);
        ProcessSettlement(now, lucky);
        Debugger.LogD($"Nobody but the player has stars: {lucky.Length} opponents got the time for one more deal.");
    }

    /// <summary>
    /// Called after the end of a round. If it was the player's first, and nobody has begun to play since its start, some opponents
    /// play now: once for each day without the player.
    /// </summary>
    void ProcessSettlementBeforeEndActivity()
    {
        if (saveData.currentChooseActiveTimes != 1) return;
        var now = Now;
        for (var days = (now - saveData.lastSettlementTimePoint).Days; days > 0; days--)
        {
            UpdateActiveAIs(now);
            ProcessSettlement(now.AddSeconds(GetLongestOpponentPlayTime()), GetActiveAIs());
        }
    }

    /// <summary>
    /// Returns the player's place, from 1. With equal stars, whoever had them first ranks higher.
    /// A player behind all opponents gets the last place.
    /// </summary>
    public int GetSelfRank()
    {
        var (stars, since) = (saveData.selfStarNum, saveData.lastStarNumUpdateTimeStamp);
        var next = saveData.allAIRankedList.FindIndex(IsBehind);
        return next < 0 ? gameCtrl.GetValueByKey<int>(StarRank_Player_Num) : next + 1;

        bool IsBehind(AIData opponent)
        {
            if (opponent.currentActivityTotalStarCount != stars) return opponent.currentActivityTotalStarCount < stars;
            return opponent.lastTotalStarNumUpdateTimeStamp >= since;
        }
    }

    /// <summary>Returns the ranking of all players who have stars, the best first.</summary>
    public List<UserRankData> GetUserRankData()
    {
        var places = saveData.allAIRankedList.ConvertAll(static opponent =>
            (Name: opponent.config.userName, Stars: opponent.currentActivityTotalStarCount, IsAI: true, Head: opponent.config.headIconId));
        var player = gameCtrl.PlayerInfoCtrl;
        places.Insert(Math.Clamp(GetSelfRank() - 1, 0, places.Count),
            (player.GetPlayerDisplayNickName(), saveData.selfStarNum, false, player.GetAllPlayInfo().PlayerProfilePictureId));
        return
        [
            .. places.Select(static (entry, index) =>
                    new UserRankData(index + 1, entry.Name, entry.Stars, entry.IsAI, GetRankReward(index + 1), entry.Head))
                .Where(static entry => entry.score > 0),
        ];
    }

    /// <summary>For developers: returns the opponents who are playing now and their places among the opponents. Longest playing time first.</summary>
    public List<(AIData Opponent, int Rank)> GetActiveOpponents() =>
    [
        .. saveData.allAIRankedList.Select(static (opponent, index) => (opponent, index + 1))
            .Where(static entry => entry.opponent.IsChoosedActiveAI).OrderByDescending(static entry => entry.opponent.expectiveActiveTime),
    ];
}
