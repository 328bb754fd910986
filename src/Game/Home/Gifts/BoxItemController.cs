using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.Home;

/// <summary>The gift of one day: a chest that hides its reward, or a fish.</summary>
public sealed partial class BoxItemController : Component
{
    AnimatedSprite? fish;
    int fishId;

    /// <summary>Whether the box is twice as wide, like that of the last day.</summary>
    public bool isBig { get; private init; }

    public DailyRewardConfig? data { get; private set; }

    public DailyRewardDayState state { get; private set; }

    public void SetData(DailyRewardConfig day, DailyRewardDayState state, bool isToday, bool hasNewFish)
    {
        (data, this.state) = (day, state);
        var isTaken = state == DailyRewardDayState.eFinished;
        var colour = day.FishID > 0 ? Palette.Violet : Palette.Sky;
        if (isTaken) colour = Palette.Slate;
        if (isToday) colour = Palette.Gold;
        bgImg.Picture = HomeArt.DayBox(colour, day.FishID > 0);
        todayFlag.Active = todayFrame.Active = isToday;
        daythText.SetText(isToday ? "DailyReward_today_title" : "DailyReward_Day", day.Days);
        (daythText.Tint, daythText.Style) = (SKColors.White, TextStyle.Outlined(WidgetArt.GetOutlineColour(colour)));
        finishAnimator.Active = isTaken;
        newSign.Active = hasNewFish && !isTaken;
        SetFish(day.FishID);
        // Chests don't respond to touches.
        Node.Get<Button>()!.Area.TakesTouch = day.FishID > 0;
        if (day.FishID > 0) boxGO.Node.Active = reward.Node.Active = false;
        else
        {
            reward.Show(day.Coins switch { > 200 => Icon.LargeCoinHeap, > 100 => Icon.MediumCoinHeap, > 0 => Icon.Coin, _ => Icon.Diamond },
                ItemHelper.GetItemCountWithPlus(day.Coins > 0 ? day.Coins : day.Diamond));
            // A chest that is just opening must not jump to its end.
            if (Node.Animator.CurrentClipName != "Open") Node.Animator.Play(isTaken ? "Opened" : "Closed");
        }
        var enlarged = isBig ? 1.03f : 1.08f;
        Node.Get<BaseButtonAnimPlayer>()!.RestScale = isToday ? enlarged : 1;
        // The glow of today's box must lie below the other boxes.
        if (isToday) Node.MoveToBack();
    }

    /// <summary>Plays the opening of today's gift, if it can be claimed. A fish is heard only.</summary>
    public void CheckAutoOpen()
    {
        if (state != DailyRewardDayState.eClaimable) return;
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_boxOpen);
        if (data is { FishID: 0 }) Node.Animator.Play("Open");
    }

    public void GradullayShowFinish()
    {
        finishAnimator.Active = true;
        finishAnimator.Animator.Play("Appear");
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_check);
    }

    void SetFish(int id)
    {
        if (fishId == id) return;
        fish?.Node.Destroy();
        fish = id == 0 ? null : fishParent.Fish(id, isBig ? 190 : 96, isBig ? -14 : 0, isBig ? -12 : 0, facesLeft: true);
        fishId = id;
    }
}
