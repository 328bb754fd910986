/*
 * Shows the tournament's button on the home screen while the state is eOpen or eEndNormal, with
 * the player's place on a badge. ShowTournamentButton wires the button on Init and starts a
 * routine that repeats ShowRank; each update sets visibility and countdown anew. During a round
 * ShowRank holds back a better place until PlayStarRankUpRankAnim has animated it, after which the
 * home screen goes on with its next step.
 */
using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Events;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

// Shows the tournament's button with the player's place.
partial class HomeUI
{
    EventButtonWithRedPointController rankListBtn = null!;
    Text rank = null!;
    Routine? rankRefreshRoutine;

    StarRankCtrl Tournament => Data.gameCtrl.StarRankCtrl;

    /// <summary>Animates a better place on the button: the badge grows and shrinks again, then changes its number.</summary>
    public void PlayStarRankUpRankAnim() => RunStepAnimation(ShowRankUp(), "a better place in the tournament");

    EventButtonWithRedPointController AddTournamentButton()
    {
        rankListBtn = leftColumn.Event(Icon.Trophy, ColourRole.Secondary);
        var badge = rankListBtn.Node.Box(62, 62, -32, 34, "Rank");
        badge.Picture(PictureLibrary.GetOrAdd("home rank", AquariumArt.Rosette(62, Palette.Gold)));
        rank = badge.Title("", 50, y: 4, size: 25, colourBehind: Palette.Amber);
        return rankListBtn;
    }

    void ShowTournamentButton(ViewUpdateType type)
    {
        if (type == ViewUpdateType.Init)
        {
            rankListBtn.Init(GameViewController.Instance.TryShowRanklistUI);
            // Without this, a second Init would leave two routines refreshing the badge.
            rankRefreshRoutine?.Stop();
            rankRefreshRoutine = RunEvery(FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.StarRank_Home_Rank_Refresh_Interval), ShowRank);
        }
        var state = Tournament.GetStarRankState();
        if (type == ViewUpdateType.Init && state == StarRankState.eOpen) Tournament.CheckRankListActivity();
        rankListBtn.Node.Active = state is StarRankState.eOpen or StarRankState.eEndNormal;
        if (!rankListBtn.Node.Active) return;
        ShowRank();
        // Only an open round gets a callback. When it fires, OnTournamentEnded comes back here,
        // and a state that is no longer eOpen then passes null.
        rankListBtn.StartCountDown(Tournament.GetEndTimePoint(), state == StarRankState.eOpen ? OnTournamentEnded : null);
    }

    void OnTournamentEnded()
    {
        // Others rather than Init, so the button is updated without being wired again or
        // restarting the refresh routine.
        ShowTournamentButton(ViewUpdateType.Others);
        // The result may open from here only once the home screen has finished its own steps, so
        // that it does not cut in on them.
        if (IsOneByOneProcessed && CanContinueWithOneByOne) GameViewController.Instance.CheckShowRankListEndUI();
    }

    /// <summary>Shows the player's place once the ranking has shown it. An improvement stays hidden until it is animated.</summary>
    void ShowRank()
    {
        // Comes first because the settlement can change the opponents' stars and with them the
        // places read below.
        var now = Tournament.ProcessSettlementAndGetStarRank();
        var (shown, seenInList) = Tournament.GetOldRanks();
        var isOpen = Tournament.GetStarRankState() == StarRankState.eOpen;
        // A larger number is a worse place. With 5 shown and 3 reached, the badge stays at 5 until
        // the animation; with 7 reached, it shows 7 at once. If either is 0, the badge is hidden.
        if (isOpen) Show(now > 0 && shown > 0 ? Math.Max(now, shown) : 0);
        else Show(now);
        rankListBtn.ShowRedPoint(isOpen && now > 0 && now < seenInList, null);
    }

    void Show(int playerRank)
    {
        // The parent is the badge, so its rosette disappears together with the number.
        rank.Node.Parent!.Active = playerRank > 0;
        rank.PlainText = playerRank.ToString(CultureInfo.InvariantCulture);
    }

    IEnumerator<Wait> ShowRankUp()
    {
        using (Input.Lock(this))
        {
            var badge = rank.Node.Parent!;
            SoundConfigManager.PlayAudio(SoundConfigEnum.au_StarRank_up);
            yield return Wait.For(badge.ScaleTo(1.5f, .8f).Ease(Ease.OutCubic));
            yield return Wait.For(badge.ScaleTo(1, .2f).Ease(Ease.InCubic));
            // Must precede ShowRank, which would otherwise compare with the old place and write
            // the old number again.
            Tournament.CleanEntryPointOldState();
            ShowRank();
        }
        // Called after the lock is released, so the next step does not start under it.
        ContinueWithOneByOne();
    }
}
