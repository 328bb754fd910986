/*
 * Checks that a seed or a fixed card layout gives exactly the expected table, and which source
 * wins when both are given. Each test builds a SolitaireController, calls Init and then
 * GenerateSolitaire, and compares the text from Show with a constant. The table of seed 1 is also
 * expected from a layout, and that of seed 7 serves as the fallback for a broken one.
 */
using Coralby.Engine;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Tests.Solitaire;

public class DealTests
{
    /// <summary>
    /// Piles are written bottom card first, and a minus marks a card that lies face down. An empty
    /// pile keeps the space after its name, because Show prints name, space and cards, so trimming
    /// these lines breaks the comparison.
    /// </summary>
    const string CardsDealtBySeed1 = """
        Close 4D 8D 8H KH 2S 9C 3C 7C 10S KD 5S 6D QD 9D QS 10H 6C 4H 10D KC 6H 2C 4C QC
        Open 
        Final0 
        Final1 
        Final2 
        Final3 
        Desk0 JC
        Desk1 -JS JH
        Desk2 -9S -KS AS
        Desk3 -8S -AC -9H 8C
        Desk4 -5H -QH -6S -3H 4S
        Desk5 -10C -AH -3S -7S -2D 5D
        Desk6 -3D -JD -7H -AD -5C -7D 2H
        """;

    const string CardsDealtBySeed7 = """
        Close JS AC KD 2S 8C 7H AS 8S JC JH 3D 9H QH 6C AH 10D 2C QC 3H 10C 2D AD JD 9S
        Open 
        Final0 
        Final1 
        Final2 
        Final3 
        Desk0 7S
        Desk1 -4C 10H
        Desk2 -KC -5H KH
        Desk3 -5C -4H -10S 3S
        Desk4 -2H -6H -KS -5D 9D
        Desk5 -6D -3C -8H -4D -7D QD
        Desk6 -4S -7C -QS -5S -9C -6S 8D
        """;

    /// <summary>
    /// The digit is the suit (1 D, 2 H, 3 S, 4 C) and the rest the rank, with 0 for ten. The first
    /// 28 cards fill the columns from left to right, bottom card first: 4J is JC in Desk0, then 3J
    /// 2J are -JS JH in Desk1. The other 24 form the stock from the bottom up.
    /// </summary>
    const string LayoutOfSeed1 =
        "4J 3J 2J 39 3K 31 38 41 29 48 25 2Q 36 23 34 40 21 33 37 12 15 13 1J 27 11 45 17 22 14 18 28 " +
        "2K 32 49 43 47 30 1K 35 16 1Q 19 3Q 20 46 24 10 4K 26 42 44 4Q";

    [Theory]
    [InlineData(1, CardsDealtBySeed1)]
    [InlineData(7, CardsDealtBySeed7)]
    public void A_seed_deals_the_same_table_on_every_machine(int seed, string expectedTable)
    {
        // Dealing another seed first shows that nothing left over from an earlier deal changes the
        // next one.
        TestDeals.DealFromSeed(99);
        Assert.Equal(expectedTable, TestDeals.DealFromSeed(seed).Show());
        Assert.Equal(expectedTable, TestDeals.DealFromSeed(seed, isDraw3: true).Show());
        // The generator's seed is static, and a deal leaves it 52 above the seed it started from.
        Assert.Equal(seed + 52, ToolConsistentRandom.Seed);
    }

    [Fact]
    public void A_fixed_layout_puts_each_card_into_its_named_place() =>
        Assert.Equal(CardsDealtBySeed1, DealFromLayout(LayoutOfSeed1).Show());

    [Theory]
    [InlineData("3J", "3K", "cards 2 and 5 are both [♠-K]")]
    [InlineData("3J", "?", "card 2, \"?\", is no card")]
    [InlineData(" 4Q", "", "it has 51 cards instead of 52")]
    public void A_broken_layout_is_rejected_and_the_seed_is_dealt_instead(string validText, string invalidText, string message)
    {
        // The world's Log callback collects its entries here, so the layout has to be dealt after
        // Enter for the refusal to be seen.
        var errors = new List<string>();
        using var world = new World(new()
        {
            DataFolder = Path.Combine(Path.GetTempPath(), $"coralby-deals-{Guid.NewGuid():n}"), Log = entry => errors.Add(entry.Text),
        });
        using var here = world.Enter();
        Assert.Equal(CardsDealtBySeed7, DealFromLayout(LayoutOfSeed1.Replace(validText, invalidText)).Show());
        Assert.Equal($"[default]: Card layout refused: {message}. Seed 7 is dealt instead.", Assert.Single(errors));
    }

    [Fact]
    public void A_forced_seed_takes_precedence_over_a_layout()
    {
        var game = new SolitaireController(new(1));
        // The layout would give the table of seed 1 and curSeed that of seed 3, so only the forced
        // seed explains the table of seed 7. The requested level Hard is dropped as well.
        game.Init(new() { curSeed = 3, hareLevel = SolitaireHardLevel.Hard, debugForceSeed = 7, cardArray = [.. LayoutOfSeed1.Split(' ')] });
        var result = game.GenerateSolitaire();
        Assert.Equal((CardsDealtBySeed7, 7, SolitaireHardLevel.None), (game.Show(), result.seed, result.hardLevel));
    }

    static SolitaireController DealFromLayout(string layout)
    {
        var game = new SolitaireController(new(1));
        game.Init(new() { curSeed = 7, cardArray = [.. layout.Split(' ')] });
        game.GenerateSolitaire();
        return game;
    }
}
