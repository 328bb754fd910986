/*
 * Tests the flights of coins, stars and reward icons between two nodes: the order of their arrival
 * callbacks, the input lock, what a newly opened window does to icons in the air, and when a won
 * amount is credited. xUnit creates a new instance of the class for each test, so every test has
 * its own world, end nodes and empty arrival list. Many tests start a flight through FlyItemMgr
 * with RecordArrival as the callback, move time forward with Step or StepUntil, and compare
 * arrivals with All. Others go through GameViewController, whose flights also settle the pending
 * amount in the inventory.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Tests.Effects;

public sealed class FlyingItemTests : IDisposable
{
    /// <summary>
    /// One entry per arrival callback, in the order of the calls, so comparing the list with All
    /// finds missing, repeated and swapped arrivals alike.
    /// </summary>
    readonly List<(int Cur, int Total)> arrivals = [];
    readonly Node start, end;

    // Starts the logic and the window system, but opens no window.
    readonly TestPlay play = new(static world =>
    {
        world.Sounds.Library = Game.Sounds.SoundCatalogue.Library;
        PreviewStage.CreatePreview(static _ =>
        {
            // The logic is fully initialised before the view controller receives it, because the
            // tests use both from their first line.
            var logic = new GameCtrl();
            logic.Init();
            logic.InitNecessaryData();
            GameViewController.Instance.InitController(logic);
        })(world);
    });

    /// <summary>
    /// Field initialisers run before this body, so the world already exists when the two nodes are
    /// added to it.
    /// </summary>
    public FlyingItemTests()
    {
        start = play.World.Root.Add("Start");
        end = play.World.Root.Add("End").Place(200, 500, 10, 10);
    }

    /// <summary>
    /// Looked up on each access rather than kept, since every test builds a new world.
    /// </summary>
    static FlyItemMgr FlyItemManager => FlyItemMgr.Instance;

    static PlayerPropertyCtrl Inventory => GameCtrl.Instance!.PlayerPropertyCtrl;

    int LockCount => play.World.Input.Locks.Count;

    public void Dispose() => play.Dispose();

    void RecordArrival(int cur, int iconCount) => arrivals.Add((cur, iconCount));

    /// <summary>
    /// The expected arrivals of a complete flight: All(3) gives (1, 3), (2, 3), (3, 3).
    /// </summary>
    static IEnumerable<(int, int)> All(int count) => Enumerable.Range(1, count).Select(cur => (cur, count));

    [Fact]
    public void Coins_arrive_one_by_one_and_then_the_input_is_unlocked()
    {
        FlyItemManager.FlyCoins(start, end, RecordArrival, 0, 10, 100, 0);
        // The lock is taken within the call itself, before any time has passed.
        Assert.Equal((FlyState.BeFlying, 1), (FlyItemManager.FlyState, LockCount));
        play.StepUntil(() => arrivals.Count == 1, 1.5);
        // The state is None again as soon as the first coin lands, while the lock outlasts it
        // until the last one. Code that has to wait for the whole flight can't rely on the state.
        Assert.Equal(FlyState.None, FlyItemManager.FlyState);
        // Something flies for as long as the input is locked.
        play.Step(1.8);
        // At most nine of ten have landed, so at least one coin is still on its way here.
        Assert.InRange(arrivals.Count, 5, 9);
        play.Step(.5);
        Assert.Equal(All(10), arrivals);
        Assert.Equal(0, LockCount);
    }

    [Fact]
    public void If_a_window_opens_over_flying_coins_the_first_still_lands_and_the_rest_fades()
    {
        FlyItemManager.FlyCoins(start, end, RecordArrival, 0, 10, 100, 0);
        play.Step(.3);
        FlyItemManager.HurryFlights();
        // Fetched while the coins still fly, because the search only finds active nodes. The later
        // checks read this same group.
        var coins = FlyItemManager.Node.Find<FlyParticleItem>(activeOnly: true)!.Node.Get<AlphaGroup>()!;
        play.StepUntil(() => arrivals.Count > 0, 1.5);
        Assert.True(coins.Alpha > .5f);
        play.Step(.25);
        Assert.Equal(0, coins.Alpha);
        play.Step(3);
        // Coins that have faded out are still reported, so a caller that counts arrivals gets all
        // ten.
        Assert.Equal(All(10), arrivals);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(.5)]
    public void Coins_land_soon_if_a_window_opens_below_them(double delay)
    {
        FlyItemManager.FlyCoins(start, end, RecordArrival, 0, 10, 100, 0);
        play.Step(delay);
        GameViewController.Instance.ShowRankListHTP();
        play.Step(1.2);
        Assert.Equal(All(10), arrivals);
        // One lock is still held although all ten coins have been reported.
        Assert.Equal(1, LockCount);
        play.Step(2);
    }

    [Theory]
    // The first coin has landed; a video has multiplied the coins, which therefore leave a second later.
    [InlineData(0, 1)]
    [InlineData(2, 1.5)]
    public void Coins_that_the_player_has_seen_fade_out_if_a_window_opens_below_them(int times, double delay)
    {
        FlyItemManager.FlyCoins(start, end, RecordArrival, 0, 10, 100, times);
        play.Step(delay);
        GameViewController.Instance.ShowRankListHTP();
        play.Step(.25);
        // Unlike coins that have only just started, these vanish within a quarter of a second, and
        // their arrivals are complete a second later.
        Assert.Equal(0, FlyItemManager.Node.Find<FlyParticleItem>(activeOnly: true)!.Node.Get<AlphaGroup>()!.Alpha);
        play.Step(1);
        Assert.Equal(All(10), arrivals);
        play.Step(3);
    }

    /// <summary>
    /// With a multiplier the coins leave a second later, so 1.3 seconds in the last case is about
    /// as early in their flight as 0.3 seconds in the first.
    /// </summary>
    [Theory]
    [InlineData(0, .3)]
    [InlineData(0, 1)]
    [InlineData(5, 1.3)]
    public void Coins_stay_visible_until_they_land_if_a_lesson_begins(int times, double delay)
    {
        FlyItemManager.FlyCoins(start, end, RecordArrival, 0, 10, 100, times);
        play.Step(delay);
        KvUIMgr.Instance!.ShowGuideOnlyBlockLayer();
        var coins = FlyItemManager.Node.Find<FlyParticleItem>(activeOnly: true)!.Node.Get<AlphaGroup>()!;
        // The assertion sits inside the condition, so the alpha is checked at every poll until the
        // tenth arrival and not just at the end.
        play.StepUntil(() =>
        {
            Assert.Equal(1, coins.Alpha);
            return arrivals.Count == 10;
        }, 1.5);
        play.Step(4);
    }

    [Fact]
    public void Flying_icons_leave_one_by_one_and_the_first_created_leaves_last()
    {
        FlyItemManager.FlyStars(start, end, RecordArrival, 0, 5);
        var leaving = FlyItemManager.Node.FindAll<OneItemBase>(activeOnly: true);
        // The start lies at X 0 and the end at X 200, so an X above 0 means that the icon has
        // left. After 0.3 seconds three of the five have.
        play.Step(0.3);
        // The icon that was made last is the first one in drawing order, and leaves first.
        Assert.Equal([true, true, true, false, false], leaving.Select(static icon => icon.Node.X > 0));
        play.StepUntil(() => arrivals.Count == 5, 2);
        Assert.Equal(All(5), arrivals);
        Assert.Equal(0, LockCount);
        play.Step(1.1);
        // This search includes inactive nodes, so an empty result means that the icons have been
        // removed and not merely hidden.
        Assert.Empty(FlyItemManager.Node.FindAll<OneItemBase>());
    }

    [Theory]
    [InlineData("FlyStarItem")]
    [InlineData("OneStarItem")]
    [InlineData("Effect_flyitem_star")]
    public void Flying_items_whose_pictures_cannot_be_loaded_count_as_arrived(string missingAssetName)
    {
        play.MakeLoadingFail(missingAssetName);
        FlyItemManager.FlyStars(start, end, RecordArrival, 0, 3);
        play.Step(2);
        // Only the last callback is compared, so the number of callbacks before it may differ
        // between the three assets.
        Assert.Equal(((3, 3), 0, FlyState.None), (arrivals[^1], LockCount, FlyItemManager.FlyState));
    }

    [Fact]
    public void Flying_items_that_are_disabled_count_as_arrived()
    {
        FlyItemManager.FlyCoins(start, end, RecordArrival, 0, 4, 0, 0);
        FlyItemManager.FlyStars(start, end, RecordArrival, 1, 3);
        play.Step(0.2);
        // Loops over a copy, so a change to the children during deactivation can't disturb it. The
        // arrivals are reported from within this loop, as no step follows before the check.
        foreach (var group in FlyItemManager.Node.Children.ToArray()) group.Active = false;
        Assert.Equal(All(4).Concat(All(3)), arrivals);
        Assert.Equal(0, LockCount);
        play.Step(5);
        // Still 4 + 3 = 7 after five more seconds: an arrival that was reported early isn't
        // reported again.
        Assert.Equal(7, arrivals.Count);
    }

    [Fact]
    public void A_reward_that_is_shown_later_does_not_replace_another_one()
    {
        var gone = new List<int>();
        Show(ItemConst.GoldID, delaySeconds: 1);
        play.Step(0.5);
        Show(ItemConst.Diamond, delaySeconds: 0);
        play.Step(1);
        // The gold was requested first but is due at 1 second, while the diamond is due at 0.5. At
        // 1.5 seconds both are present, in the order in which they appeared.
        Assert.Equal([ItemConst.Diamond, ItemConst.GoldID],
            FlyItemManager.Node.FindAll<FlyAddItem>().Select(static flyingItem => flyingItem.rewardData!.ID));
        play.Step(2);
        Assert.Equal([ItemConst.Diamond, ItemConst.GoldID], gone);

        void Show(int item, float delaySeconds) => FlyItemManager.FlyAddItem(default, new(item, 5), () => gone.Add(item), delaySeconds);
    }

    [Fact]
    public void A_flight_without_a_start_a_target_or_items_calls_back_at_once()
    {
        FlyItemManager.FlyCoins(start, null, RecordArrival, 0, 7, 0, 0);
        FlyItemManager.FlyDiamond(null, end, RecordArrival, 0, 7, 0);
        FlyItemManager.FlyStars(start, null, RecordArrival, 0, 5);
        FlyItemManager.FlyStars(start, end, RecordArrival, 0, 0);
        // A flight that can't start makes one callback with two equal numbers. Coins report the 7
        // that were asked for, diamonds 10 despite the 7, and stars 1 whether 5 or 0 were asked
        // for.
        Assert.Equal([(7, 7), (10, 10), (1, 1), (1, 1)], arrivals);
        // A destroyed node counts like a missing one.
        start.DestroyNow();
        FlyItemManager.FlyStars(start, end, RecordArrival, 0, 5);
        Assert.Equal((5, (1, 1)), (arrivals.Count, arrivals[^1]));
        Assert.Equal((FlyState.None, 0), (FlyItemManager.FlyState, LockCount));
    }

    [Fact]
    public void The_coin_counter_starts_to_climb_when_the_first_coin_arrives_and_never_jumps()
    {
        Inventory.AddItem(ItemConst.GoldID, 1000, ItemGotSourceType.init, isAddTemp: false);
        var bar = play.World.Build(() => play.World.Root.CoinBar(0, 500));
        bar.Init(null, null);
        // Leaves out pending amounts, so the 90 added next don't change this number.
        var before = Inventory.GetItemCount(ItemConst.GoldID, isAddTemp: false);
        Inventory.AddItem(ItemConst.GoldID, 90, ItemGotSourceType.wheel, isAddTemp: true);
        var finished = 0;
        GameViewController.Instance.FlyCoins(start, bar.Node, 90, () => finished++);

        var shown = new List<int>();
        for (var frame = 0; frame < 240; frame++)
        {
            play.Step();
            // The counter shows separators, as in "1,090", which the plain integer format would
            // reject.
            shown.Add(int.Parse(bar.itemCountText.Value, System.Globalization.NumberStyles.AllowThousands, System.Globalization.CultureInfo.InvariantCulture));
            // The pending 90 must go in the same frame in which the callback runs, neither earlier
            // nor later.
            Assert.Equal(finished == 0 ? 90 : 0, Inventory.GetTempItemCount(ItemConst.GoldID));
        }
        Assert.Equal((1, before, before + 90), (finished, shown[0], shown[^1]));
        // Equal to its own sorted copy, so the number never falls.
        Assert.Equal(shown.Order(), shown);
        Assert.True(shown.Distinct().Count() > 15, "The number jumps.");
        Assert.Single(play.PlayedSounds, nameof(SoundConfigEnum.au_common_coinCollect));
        Assert.Equal(before + 90, Inventory.GetItemCount(ItemConst.GoldID, isAddTemp: false));
    }

    [Fact]
    public void Won_stars_stay_pending_until_the_last_star_arrives_even_if_coins_arrive_first()
    {
        play.ExpectError("no star bar exists now");
        Inventory.AddItem(ItemConst.Star, 3, ItemGotSourceType.init, isAddTemp: true);
        var (stars, coins) = (0, 0);
        GameViewController.Instance.FlySmallCoin(start, end, () => coins++, 5, 0);
        play.StepUntil(() => coins == 1, timeout: 4);
        // Pending amounts are settled per item: the end of the coin flight must not credit the
        // stars.
        Assert.Equal(3, Inventory.GetTempItemCount(ItemConst.Star));
        GameViewController.Instance.FlyStars(start, end, () => stars++, 3);
        play.StepUntil(() => stars == 1, timeout: 4);
        play.Step(2);
        Assert.Equal((1, 1, 0), (coins, stars, Inventory.GetTempItemCount(ItemConst.Star)));
    }

    [Fact]
    public void Coins_are_credited_immediately_if_their_flight_cannot_be_shown()
    {
        play.MakeLoadingFail("FxFlyGold");
        Inventory.AddItem(ItemConst.GoldID, 90, ItemGotSourceType.wheel, isAddTemp: true);
        var finished = 0;
        GameViewController.Instance.FlyCoins(start, end, 90, () => finished++);
        // No step comes before this check, so callback and credit both happen inside the call.
        Assert.Equal((1, 0), (finished, Inventory.GetTempItemCount(ItemConst.GoldID)));
    }

    [Fact]
    public void The_multiplier_is_shown_before_the_whole_amount()
    {
        FlyItemManager.FlyCoins(start, end, RecordArrival, 0, 5, 100, 3);
        var group = FlyItemManager.Node.Find<FlyParticleItem>(activeOnly: true)!;
        // 100 coins with a multiplier of 3 are shown as 100 / 3 = 33, rounded down, then x3, then
        // the full 100.
        Assert.Equal((GetSpriteText("+33"), GetSpriteText("x3"), GetSpriteText("+100")),
            (group.plusNumDesText1.Value, group.mulTimesText.Value, group.plusNumDesText.Value));
        play.Step(1.2);
        Assert.Empty(arrivals);
        play.Step(4);
        Assert.Equal(All(5), arrivals);

        static string GetSpriteText(string amount) => TextConfigManager.GetScoreSpriteText(amount);
    }
}
