/*
 * Receives the clicks on the weekly challenge pages through callbacks in their data: a day opens
 * its details, and the details start a deal. WeeklyChallengeCtrl keeps the progress and decides
 * whether a reward is due; a reward window opens only after it has accepted the claim.
 */
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Events;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// Opens the weekly challenge from the calendar tab, starts its deals and pays its rewards.
partial class GameViewController
{
    public void ShowWeeklyChallengeUI()
    {
        // The player may click the tab of the open page.
        if (KvUIMgr.Instance?.GetTopShowView() is WeeklyChallengeUI page && page.TryEndWeek()) return;
        var week = GetGameCtrl().WeeklyChallengeCtrl;
        // Must be read before EnterWeeklyChallenge, which stores the time of this visit; after
        // that the answer is false.
        var isFirstEnterToday = week.IsTodayFirstEnter();
        week.EnterWeeklyChallenge();
        showUIController.Show(GameViewConfigEnum.WeeklyChallengeUI, GetWeeklyChallengeUIData(isFirstEnterToday));
    }

    WeeklyChallengeUIData GetWeeklyChallengeUIData(bool isFirstEnterToday) => new()
    {
        weeklyChallengeCtrl = GetGameCtrl().WeeklyChallengeCtrl,
        isFirstEnterToday = isFirstEnterToday,
        playRvAction = UnlockMissedDay,
        showWeeklyChallengeDetailUI = ShowWeeklyChallengeDetailsUI,
        showClaimUI = ClaimWeeklyCoins,
        claimFishAction = ClaimWeeklyFish,
    };

    public void ShowWeeklyChallengeDetailsUI(WeeklyChallengeDayData day) => showUIController.Show(GameViewConfigEnum.WeeklyChallengeDetailsUI,
        new WeeklyChallengeDetailsUIData(day, () => PlayWeeklyDeal(day)));

    void PlayWeeklyDeal(WeeklyChallengeDayData day)
    {
        var week = GetGameCtrl().WeeklyChallengeCtrl;
        // Checked at the click, because details opened on Sunday may still be on screen on Monday,
        // when the week has changed.
        if (week.IsOver)
        {
            // A win would count for the old week and be lost. The page claims its fish only if it is on top.
            showUIController.Close(GameViewConfigEnum.WeeklyChallengeDetailsUI);
            ShowWeeklyChallengeUI();
        }
        else StartDailyChallenge(week.GetDailyChallengeDayData(day));
    }

    void UnlockMissedDay(WeeklyChallengeDayData day) => ShowRewardVideoAd(RVAdsSourceType.weekly_challenge, status =>
    {
        if (status != RewardVideoStatus.Successful) return;
        GetGameCtrl().WeeklyChallengeCtrl.SetHasPlayedRv(day.dayIndexInWeek);
        ShowWeeklyChallengeDetailsUI(day);
    });

    void ClaimWeeklyCoins()
    {
        var week = GetGameCtrl().WeeklyChallengeCtrl;
        // ClaimSmallReward itself adds the coins; a second click in the same week gets false and
        // opens no window.
        if (week.ClaimSmallReward()) ShowClaimUI(ItemGotSourceType.weekly_challenge, week.GetSmallRewardData());
    }

    void ClaimWeeklyFish()
    {
        var week = GetGameCtrl().WeeklyChallengeCtrl;
        // StartNewCycle moves the fish on by one and wraps at the end of the list: with 4 fish,
        // index 3 is followed by 0.
        var fish = week.GetFinalRewardFishId();
        if (!week.ClaimFinalFishReward()) return;
        ShowFishDetailUI(new() { fishId = fish, strTitle = TextConfigManager.GetText("WeeklyChallenge_bonus_fish_title"), isGetNewFish = true,
            claimFishReward = ClaimFishByDailyReward });
    }
}
