using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Events;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

// The cup's button with the player's place.
partial class HomeUI
{
    EventButtonWithRedPointController rankListBtn = null!;
    Text rank = null!;
    Routine? rankRefresh;

    StarRankCtrl Cup => Data.gameCtrl.StarRankCtrl;

    /// <summary>Animates a better place on the button: the badge grows, changes its number and shrinks again.</summary>
    public void PlayStarRankUpRankAnim() => Run(RankUp(), "a better place in the tournament");

    EventButtonWithRedPointController AddTournament()
    {
        rankListBtn = leftEvents.Event(Icon.Trophy, Role.Second);
        var badge = rankListBtn.Node.Box(62, 62, -32, 34, "Rank");
        badge.Picture(Pictures.Of("home rank", SeaThings.Rosette(62, Palette.Gold)));
        rank = badge.Title("", 50, y: 4, size: 25, on: Palette.Amber);
        return rankListBtn;
    }

    void ShowTournament(ViewUpdateType type)
    {
        if (type == ViewUpdateType.Init)
        {
            rankListBtn.Init(GameViewController.Instance.TryShowRanklistUI);
            rankRefresh?.Stop();
            rankRefresh = Every(FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.StarRank_Home_Rank_Refresh_Interval), ShowRank);
        }
        var state = Cup.GetStarRankState();
        if (type == ViewUpdateType.Init && state == StarRankState.eOpen) Cup.CheckRankListActivity();
        rankListBtn.Node.Active = state is StarRankState.eOpen or StarRankState.eEndNormal;
        if (!rankListBtn.Node.Active) return;
        ShowRank();
        rankListBtn.StartCountDown(Cup.GetEndTimePoint(), state == StarRankState.eOpen ? EndTournament : null);
    }

    void EndTournament()
    {
        ShowTournament(ViewUpdateType.Others);
        if (IsOneByOneProcessed && CanContinueWithOneByOne && HasRoomFor(1)) GameViewController.Instance.CheckShowRankListEndUI();
    }

    /// <summary>Shows the player's place. A better one stays hidden until its animation.</summary>
    void ShowRank()
    {
        var now = Cup.ProcessSettlementAndGetStarRank();
        var (shown, seenInList) = Cup.GetOldRanks();
        var isOpen = Cup.GetStarRankState() == StarRankState.eOpen;
        Show(isOpen && now > 0 ? Math.Max(now, shown) : now);
        rankListBtn.ShowRedPoint(isOpen && now > 0 && now < seenInList, null);
    }

    void Show(int place)
    {
        rank.Node.Parent!.Active = place > 0;
        rank.PlainText = place.ToString(CultureInfo.InvariantCulture);
    }

    IEnumerator<Wait> RankUp()
    {
        using (Input.Lock(this, canBeInterrupted: true))
        {
            var badge = rank.Node.Parent!;
            SoundConfigManager.PlayAudio(SoundConfigEnum.au_StarRank_up);
            yield return Wait.For(badge.ScaleTo(1.5f, .8f).Ease(Ease.OutCubic));
            Cup.CleanEntryPointOldState();
            ShowRank();
            yield return Wait.For(badge.ScaleTo(1, .2f).Ease(Ease.InCubic));
        }
        ContinueWithOneByOne();
    }
}
