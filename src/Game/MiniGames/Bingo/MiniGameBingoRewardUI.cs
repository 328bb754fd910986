/*
 * Shows the prize that NextBall put into the ball completing a card. InitExternalData fills the
 * window with either a fish or amounts of coins and diamonds. On closing, amounts fly off in
 * BeforeClose, while a fish leads on to its own window from CloseView.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

/// <summary>The prize of a complete card: coins, diamonds or both, or a fish.</summary>
public sealed class MiniGameBingoRewardUI : UIWindowBase<NewBingoBallData>
{
    UiKit.PrizeParts parts;
    /// <summary>
    /// Set only for a positive amount. BeforeClose tests the same amounts, so it doesn't use a node
    /// left from an earlier prize.
    /// </summary>
    Node? coins, diamonds;

    static GameViewController ViewController => GameViewController.Instance;

    public static MiniGameBingoRewardUI Build(Node parent) =>
        UiKit.BuildPrizeWindow<MiniGameBingoRewardUI>(parent, "Bingo_reward_title", "Claim_button", static (ui, parts) => ui.parts = parts);

    protected override void InitExternalData(NewBingoBallData data)
    {
        parts.Next.Init(CloseView);
        // Removes what an earlier prize left behind. The loop runs over a copy because Destroy may
        // change Children.
        foreach (var old in parts.Item.Children.ToArray()) old.Destroy();
        if (data.fishId > 0)
        {
            parts.Item.BigFish(data.fishId, 600, 500);
            parts.Name.SetText(ViewController.GetGameCtrl().AquariumController.GetFishConfig(data.fishId)?.NameKey ?? "");
            return;
        }
        // Two prizes share the width: icons of 210 with centres 236 apart leave a gap of 26. A
        // single one is 300 wide and centred.
        var both = data.finalCoin > 0 && data.finalDiamond > 0;
        if (data.finalCoin > 0) coins = Add(Icon.LargeCoinHeap, data.finalCoin, both ? -118 : 0);
        if (data.finalDiamond > 0) diamonds = Add(Icon.Diamonds, data.finalDiamond, both ? 118 : 0);

        Node Add(string icon, int count, float x)
        {
            var (size, thing) = (both ? 210 : 300, parts.Item.Box(0, 0, x, 20, icon));
            thing.Icon(icon, size);
            thing.Amount(ItemHelper.GetItemCountWithPlus(count), y: size * -.62f, size: both ? 62 : 84);
            return thing;
        }
    }

    public override void AfterOpen()
    {
        base.AfterOpen();
        this.ShowConfetti();
    }

    /// <summary>Makes coins and diamonds fly to their counters, however the window is closed.</summary>
    public override void BeforeClose()
    {
        // NextBall has already granted these amounts, with isAddTemp set.
        if (Data.finalCoin > 0) ViewController.FlyCoins(coins, Data.finalCoin, null);
        if (Data.finalDiamond > 0) ViewController.FlyDiamond(diamonds, null, Data.finalDiamond, null);
        base.BeforeClose();
    }

    public override void CloseView()
    {
        // A further call after closing must not open the fish window again.
        if (!IsActive) return;
        if (Data.fishId > 0) ViewController.ShowBingoFish(Data.fishId);
        base.CloseView();
    }

    /// <summary>If the game restarts after a long absence, the fish goes straight to its tank.</summary>
    protected override void Created() => this.ListenTo(MessageEventName.APP_FAKE_REBOOT, () =>
    {
        if (IsActive && Data.fishId > 0) ViewController.ClaimFishByDailyReward(Data.fishId);
    });

    /// <summary>
    /// The back key does nothing while the buttons are locked.
    /// </summary>
    protected override void DoAndroidBack()
    {
        if (!CurrentButtonLockState) CloseView();
    }
}
