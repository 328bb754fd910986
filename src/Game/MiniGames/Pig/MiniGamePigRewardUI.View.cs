using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

partial class MiniGamePigRewardUI
{
    const float Width = 620, Height = 476;

    readonly CommonrewardItemUI[] rewardItems = new CommonrewardItemUI[1];
    NormalButtonTextController claimBtn = null!;
    Node confetti = null!;

    public static MiniGamePigRewardUI Build(Node parent)
    {
        var window = Kit.Celebration<MiniGamePigRewardUI>(parent, Width, Height, "Claim_Title_Reward", static (ui, body) =>
        {
            ui.confetti = body.Top(0, "Confetti");
            var prize = body.Row(18, 0, 46);
            var icon = prize.Icon("coin", 128);
            ui.rewardItems[0] = prize.Attach(new CommonrewardItemUI { icon = icon, num = prize.Amount("", size: 104) });
            ui.claimBtn = body.Bottom(130).Button("Claim_button", width: 340, height: 104, y: 20);
        }, Role.Price, Role.Undo);
        var panel = window.Node.Find("Panel")!;
        panel.Y = -190;
        // The savings lie above the ribbon; a new pig watches over them.
        var hoard = panel.Box(0, 0, 0, Height / 2 + 96, "Hoard");
        hoard.Index = 1;
        hoard.Picture(Pictures.Of("pig prize light", Ui.Glow(760, new(0xE8FFF6D0))), y: 140);
        hoard.Picture(Pictures.Of("pig hoard", PigArt.Hoard), y: -22);
        var pig = hoard.Picture(Pictures.Of("pig 0", PigArt.Pig(0))).Node;
        pig.Place((.5f, .5f), (0, -10), (PigArt.Width * .86f, PigArt.Height * .86f), (.5f, 0));
        pig.Clips.Add(MiniGamePigUI.Breathes);
        return window;
    }
}
