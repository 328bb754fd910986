/*
 * Lays out the prize window: one row with a coin icon and an amount, a claim button below it, and
 * a heap of coins with three shards of the pig above. Build stores the row and the button in
 * fields that InitExternalData later fills, so a window has to come from Build before it gets its
 * data.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

partial class MiniGamePigRewardUI
{
    /// <summary>
    /// The length decides how many entries of RewardItems are shown, so the data needs at least
    /// one.
    /// </summary>
    readonly CommonrewardItemUI[] rewardItems = new CommonrewardItemUI[1];
    NormalButtonTextController claimBtn = null!;

    public static MiniGamePigRewardUI Build(Node parent)
    {
        var window = UiKit.BuildCelebration<MiniGamePigRewardUI>(parent, PrizeDisplay.Width, PrizeDisplay.Height, "Claim_Title_Reward",
            static (ui, body) =>
        {
            var prize = body.Row(18, 0, 46);
            var icon = prize.Icon(Icon.Coin, 128);
            ui.rewardItems[0] = prize.Attach(new CommonrewardItemUI { icon = icon, num = prize.Amount("", size: 104) });
            ui.claimBtn = body.Bottom(130).Button("Claim_button", width: 340, height: 104, y: 20);
        }, ColourRole.Price, ColourRole.Undo);
        // Pieces of the broken pig lie among its coins.
        var hoard = PrizeDisplay.Add(window, "Hoard", "pig prize light", new(0xE8FFF6D0), "pig hoard", PigArt.TreasureHeap);
        hoard.Icon(Icon.LargeCoinHeap, 350, 0, 124);
        // Each entry holds shard number, x, y and rotation. The f suffixes in the first entry make
        // the other three values floats for the whole array, so the integers after it convert.
        foreach (var (shard, x, y, turn) in new[] { (6, -196f, 40f, 74f), (0, 196, 44, -64), (3, 96, 8, 150) })
            hoard.Picture(PictureLibrary.GetOrAdd($"small pig shard {shard}", PigShards.CreatePiece(shard, .62f).Picture), x: x,
                y: y).Node.Rotation = turn;
        hoard.Glints(520, 360, 0, 150);
        return window;
    }
}
