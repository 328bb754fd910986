using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Events;

/// <summary>Progress bar of a mission: the item to collect, the count, and the next reward at its end.</summary>
public sealed partial class CollectMissionItem : Component
{
    const float NextRewardDelay = .1f, BarFillTime = 1, PauseAfterFill = .2f, MoveToCentreTime = .35f, ChestOpenTime = 1.1f, FadeTime = .2f,
        MoveBackTime = .35f,
    RewardScaleAtCentre = 2.2f;

    CollectMissionCtrl missions = null!;
    Node? rewardItemForFly;

    /// <param name="open">Called when the bar is tapped; null if taps do nothing.</param>
    public void Init(CollectMissionCtrl missions, Action? open = null)
    {
        this.missions = missions;
        clickBtn.Init(open);
        clickBtn.SetButtonState(open != null);
        showTipItemBtn.Init(ShowRewardTip);
    }

    /// <summary>Shows the mission as the player saw it last.</summary>
    /// <param name="showsSurplus">Whether to count items that are left over for the next reward.</param>
    public void Refresh(bool showsSurplus = false)
    {
        missionTypeIcon.PictureName = IconName;
        ShowCollectedCount(withAnim: false, showsSurplus);
        ShowReward();
    }

    /// <summary>Makes the items of the last deal fly into the mission bar, and waits until it is filled.</summary>
    public IEnumerator<Wait> CollectItems(Node start)
    {
        var count = missions.GetItemCountOfCache(forView: true);
        if (FlyItemMgr.Instance.FlyState != FlyState.None)
            yield return Wait.Seconds(Pause(SolitaireArtConfigEnum.Ani_DelayBeforeCollectMissionItemAppear));
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_HeartAppear);
        var hasArrived = false;
        FlyItemMgr.Instance.FlyCollectMissionItems(start, missionTypeIcon.Node, (_, _) => hasArrived = true, 0, 1, count,
            FlyItemType.Fly_CollectMissionItem, IconName);
        yield return Wait.Until(() => hasArrived, 3);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_CollectHearts);
        missionTypeIcon.Node.Swell();
        missions.CleanCollectMissionCache(forView: true);
        ShowCollectedCount(withAnim: true);
        yield return Wait.Seconds(BarFillTime + PauseAfterFill);
    }

    /// <summary>Moves the reward to the middle of the screen, opens it if it is a chest, and fades it out as its window appears.</summary>
    public IEnumerator<Wait> MoveRewardToCentre()
    {
        if (rewardItemForFly is not { } reward) yield break;
        reward.ScaleTo(RewardScaleAtCentre, MoveToCentreTime).Ease(Ease.InOutCubic);
        yield return Wait.For(reward.MoveToWorldPosition(default, MoveToCentreTime).Ease(Ease.InOutCubic));
        if (reward == rewardItemOfChest)
        {
            chest.Node.Animator.Play("Opening");
            yield return Wait.Seconds(ChestOpenTime);
        }
        reward.FadeTo(0, FadeTime);
    }

    /// <summary>Moves the next reward from the middle of the screen to its place at the end of the bar.</summary>
    public IEnumerator<Wait> MoveNextRewardToBar()
    {
        Refresh();
        if (rewardItemForFly is not { } reward) yield break;
        reward.Active = false;
        yield return Wait.Seconds(FlyItemMgr.Instance.FlyState == FlyState.None
            ? NextRewardDelay : Pause(SolitaireArtConfigEnum.Ani_DelayBeforeCollectMissionNextRewardAppear));
        var place = reward.Position;
        reward.Active = true;
        reward.WorldPosition = default;
        reward.Scale = new(RewardScaleAtCentre);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_sea_collection_NextGoalAppear);
        reward.ScaleTo(1, MoveBackTime).Ease(Ease.InQuad);
        yield return Wait.For(reward.MoveTo(place, MoveBackTime).Ease(Ease.InQuad));
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_sea_collection_NextGoalFall);
        reward.Swell();
    }

    string IconName => FormattableString.Invariant($"ui_item_icon_collect_mission_{missions.GetSaveData(forView: true).missionId}");

    static float Pause(SolitaireArtConfigEnum key) => SolitaireArtConfigMgr.GetValueByKey<float>(key);

    /// <summary>Shows the count and the target, and leaves the reward as it is.</summary>
    public void ShowCollectedCount(bool withAnim, bool showsSurplus = false)
    {
        var (count, target) = (missions.GetUnClaimItemCount(includeCache: false, forView: true), missions.GetCurrentTargetCollectCount(forView: true));
        if (!showsSurplus) count = Math.Min(count, target);
        progressBar.SetAnimTime(BarFillTime);
        progressBar.UpdateProgress(target == 0 ? 0 : (float)count / target, withAnim);
        progressBar.UpdateDisplayContent(string.Create(CultureInfo.InvariantCulture, $"{count}/{target}"));
    }

    void ShowReward()
    {
        var rewards = missions.GetCurrentTargetReward(forView: true);
        rewardItemForFly = rewards switch
        {
            [{ ID: ItemConst.GoldID }] => rewardItemOfGold,
            [{ ID: ItemConst.Diamond }] => rewardItemOfDiamond,
            _ => rewardItemOfChest,
        };
        foreach (var reward in new[] { rewardItemOfGold, rewardItemOfDiamond, rewardItemOfChest })
        {
            reward.Active = reward == rewardItemForFly;
            reward.Place(0, 0, reward.Width, reward.Height);
            reward.Scale = new(1);
            reward.GetOrAttach<AlphaGroup>().Alpha = 1;
        }
        chest.Node.Animator.Play("Locked");
        // A single reward needs no tip.
        showTipItemBtn.clickButton.Enabled = rewards.Count > 1;
        if (rewards is not [{ } only]) return;
        goldRewardText.SetText(only.Count);
        diamondRewardText.SetText(only.Count);
    }

    /// <summary>Shows the contents of a chest.</summary>
    void ShowRewardTip() => GlobalRewardsTip.Instance?.ShowRewards(showTipItemBtn.Node.WorldPosition, missions.GetCurrentTargetReward(forView: true),
        null, float.NegativeInfinity);
}
