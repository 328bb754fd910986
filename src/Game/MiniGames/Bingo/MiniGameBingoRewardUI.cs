using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

/// <summary>What a complete card has brought: coins, diamonds or both, or a fish.</summary>
public sealed class MiniGameBingoRewardUI : UIWindowBase<NewBingoBallData>
{
    Kit.PrizeParts parts;

    static GameViewController Presenter => GameViewController.Instance;

    public static MiniGameBingoRewardUI Build(Node parent) =>
        Kit.Prize<MiniGameBingoRewardUI>(parent, "Bingo_reward_title", "Claim_button", static (ui, parts) => ui.parts = parts);

    protected override void InitExternalData(NewBingoBallData data)
    {
        parts.Next.Init(CloseView);
        foreach (var old in parts.Thing.Children.ToArray()) old.Destroy();
        if (data.fishId > 0)
        {
            parts.Thing.BigFish(data.fishId, 470, 400);
            parts.Name.Say(Presenter.GetGameCtrl().AquariumController.GetFishConfig(data.fishId)?.NameKey ?? "");
            return;
        }
        var both = data.finalCoin > 0 && data.finalDiamond > 0;
        if (data.finalCoin > 0) Add("coins 3", data.finalCoin, both ? -118 : 0);
        if (data.finalDiamond > 0) Add("diamonds", data.finalDiamond, both ? 118 : 0);

        void Add(string icon, int count, float x)
        {
            var (size, thing) = (both ? 210 : 300, parts.Thing.Box(0, 0, x, 20, icon));
            thing.Icon(icon, size);
            thing.Amount(ItemHelper.GetItemCountWithPlus(count), y: size * -.62f, size: both ? 62 : 84);
        }
    }

    public override void AfterOpen()
    {
        base.AfterOpen();
        this.ShowFeast();
    }

    /// <summary>However it is closed, coins fly to their counter and a fish to its tank.</summary>
    public override void BeforeClose()
    {
        if (Data.finalCoin > 0) Presenter.FlyCoins(parts.Thing, Data.finalCoin, null);
        if (Data.finalDiamond > 0) Presenter.FlyDiamond(parts.Thing, null, Data.finalDiamond, null);
        base.BeforeClose();
    }

    public override void CloseView()
    {
        if (!IsActive) return;
        base.CloseView();
        if (Data.fishId > 0) Presenter.ShowWonFish(Data.fishId, "Bingo_Fish_Title");
    }

    protected override void DoAndroidBack()
    {
        if (!CurrentButtonLockState) CloseView();
    }
}
