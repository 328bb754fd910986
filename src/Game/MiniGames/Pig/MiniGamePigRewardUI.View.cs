using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

partial class MiniGamePigRewardUI
{
    readonly CommonrewardItemUI[] rewardItems = new CommonrewardItemUI[1];
    NormalButtonTextController claimBtn = null!;

    public static MiniGamePigRewardUI Build(Node parent)
    {
        var window = Kit.Celebration<MiniGamePigRewardUI>(parent, PrizeStand.Width, PrizeStand.Height, "Claim_Title_Reward", static (ui, body) =>
        {
            var prize = body.Row(18, 0, 46);
            var icon = prize.Icon("coin", 128);
            ui.rewardItems[0] = prize.Attach(new CommonrewardItemUI { icon = icon, num = prize.Amount("", size: 104) });
            ui.claimBtn = body.Bottom(130).Button("Claim_button", width: 340, height: 104, y: 20);
        }, Role.Price, Role.Undo);
        // A new pig watches over the savings.
        var hoard = PrizeStand.Add(window, "Hoard", "pig prize light", new(0xE8FFF6D0), "pig hoard", PigArt.Hoard);
        var pig = hoard.Picture(Pictures.Of("pig 0", PigArt.Pig(0))).Node;
        pig.Place((.5f, .5f), (0, -10), (PigArt.Width * .86f, PigArt.Height * .86f), (.5f, 0));
        pig.Clips.Add(MiniGamePigUI.Breathes);
        return window;
    }
}
