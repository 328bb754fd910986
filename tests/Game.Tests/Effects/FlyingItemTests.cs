using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Tests.Effects;

public sealed class FlyingItemTests : IDisposable
{
    readonly List<(int Cur, int Total)> arrivals = [];
    readonly Node start, end;

    // Starts the logic and the window system, but opens no window.
    readonly TestPlay play = new(static world =>
    {
        world.Sounds.Library = Game.Sounds.SoundBook.Library;
        PreviewStage.Of(static _ =>
        {
            var root = new GameCtrl();
            root.Init();
            root.InitNecessaryData();
            GameViewController.Instance.InitController(root);
        })(world);
    });

    public FlyingItemTests()
    {
        start = play.World.Root.Add("Start");
        end = play.World.Root.Add("End").Place(200, 500, 10, 10);
    }

    static FlyItemMgr Flights => FlyItemMgr.Instance;

    static PlayerPropertyCtrl Purse => GameCtrl.Instance!.PlayerPropertyCtrl;

    int LockCount => play.World.Input.Locks.Count;

    public void Dispose() => play.Dispose();

    void RecordArrival(int cur, int total) => arrivals.Add((cur, total));

    static IEnumerable<(int, int)> All(int count) => Enumerable.Range(1, count).Select(cur => (cur, count));

    [Fact]
    public void Coins_arrive_one_by_one_and_then_the_input_is_unlocked()
    {
        Flights.FlyCoins(start, end, RecordArrival, 0, 10, 100, 0);
        Assert.Equal((FlyState.BeFlying, 1), (Flights.FlyState, LockCount));
        play.StepUntil(() => arrivals.Count == 1, 1.5);
        Assert.Equal(FlyState.None, Flights.FlyState);
        play.Step(1);
        Assert.Equal(All(10), arrivals);
        play.Step(1.5);
        Assert.Equal(0, LockCount);
    }

    [Fact]
    public void Flying_icons_leave_one_by_one_and_the_first_created_leaves_last()
    {
        Flights.FlyStars(start, end, RecordArrival, 0, 5);
        var leaving = Flights.Node.FindAll<OneItemBase>(activeOnly: true);
        play.Step(0.3);
        // The icon that was made last is the first one in drawing order, and leaves first.
        Assert.Equal([true, true, true, false, false], leaving.Select(static icon => icon.Node.X > 0));
        play.StepUntil(() => arrivals.Count == 5, 2);
        Assert.Equal(All(5), arrivals);
        Assert.Equal(0, LockCount);
        play.Step(1.1);
        Assert.Empty(Flights.Node.FindAll<OneItemBase>());
    }

    [Theory]
    [InlineData("FlyStarItem")]
    [InlineData("OneStarItem")]
    [InlineData("Effect_flyitem_star")]
    public void Flying_items_whose_pictures_cannot_be_loaded_count_as_arrived(string missing)
    {
        play.MakeLoadingFail(missing);
        Flights.FlyStars(start, end, RecordArrival, 0, 3);
        play.Step(2);
        Assert.Equal(((3, 3), 0, FlyState.None), (arrivals[^1], LockCount, Flights.FlyState));
    }

    [Fact]
    public void Flying_items_that_are_disabled_count_as_arrived()
    {
        Flights.FlyCoins(start, end, RecordArrival, 0, 4, 0, 0);
        Flights.FlyStars(start, end, RecordArrival, 1, 3);
        play.Step(0.2);
        foreach (var group in Flights.Node.Children.ToArray()) group.Active = false;
        Assert.Equal(All(4).Concat(All(3)), arrivals);
        Assert.Equal(0, LockCount);
        play.Step(5);
        Assert.Equal(7, arrivals.Count);
    }

    [Fact]
    public void A_reward_that_is_shown_later_does_not_replace_another_one()
    {
        var gone = new List<int>();
        Show(ItemConst.GoldID, after: 1);
        play.Step(0.5);
        Flights.EndFlights();
        Show(ItemConst.Diamond, after: 0);
        play.Step(1);
        Assert.Equal([ItemConst.Diamond, ItemConst.GoldID], Flights.Node.FindAll<FlyAddItem>().Select(static shown => shown.rewardData!.ID));
        play.Step(2);
        Assert.Equal([ItemConst.Diamond, ItemConst.GoldID], gone);

        void Show(int item, float after) => Flights.FlyAddItem(default, new(item, 5), () => gone.Add(item), after);
    }

    [Fact]
    public void A_flight_without_a_start_a_target_or_items_calls_back_at_once()
    {
        Flights.FlyCoins(start, null, RecordArrival, 0, 7, 0, 0);
        Flights.FlyDiamond(null, end, RecordArrival, 0, 7, 0);
        Flights.FlyStars(start, null, RecordArrival, 0, 5);
        Flights.FlyStars(start, end, RecordArrival, 0, 0);
        Assert.Equal([(7, 7), (10, 10), (1, 1), (1, 1)], arrivals);
        start.DestroyNow();
        Flights.FlyStars(start, end, RecordArrival, 0, 5);
        Assert.Equal((5, (1, 1)), (arrivals.Count, arrivals[^1]));
        Assert.Equal((FlyState.None, 0), (Flights.FlyState, LockCount));
    }

    [Fact]
    public void Coins_count_as_shown_when_the_first_one_arrives_and_the_counter_climbs_without_a_jump()
    {
        Purse.AddItem(ItemConst.GoldID, 1000, ItemGotSourceType.init, isAddTemp: false);
        var bar = play.World.Build(() => play.World.Root.CoinBar(0, 500));
        bar.Init(null, null);
        var before = Purse.GetItemCount(ItemConst.GoldID, isAddTemp: false);
        Purse.AddItem(ItemConst.GoldID, 90, ItemGotSourceType.wheel, isAddTemp: true);
        var finished = 0;
        GameViewController.Instance.FlyCoins(start, bar.Node, 90, () => finished++);

        var shown = new List<int>();
        for (var frame = 0; frame < 240; frame++)
        {
            play.Step();
            shown.Add(int.Parse(bar.itemCountText.Value, System.Globalization.NumberStyles.AllowThousands, System.Globalization.CultureInfo.InvariantCulture));
            Assert.Equal(finished == 0 ? 90 : 0, Purse.GetTempItemCount(ItemConst.GoldID));
        }
        Assert.Equal((1, before, before + 90), (finished, shown[0], shown[^1]));
        Assert.Equal(shown.Order(), shown);
        Assert.True(shown.Distinct().Count() > 15, "The number jumps.");
        Assert.Single(play.PlayedSounds, nameof(SoundConfigEnum.au_common_coinCollect));
        Assert.Equal(before + 90, Purse.GetItemCount(ItemConst.GoldID, isAddTemp: false));
    }

    [Fact]
    public void Stars_count_as_shown_when_the_last_star_arrives_but_not_when_coins_arrive()
    {
        play.ExpectError("no star bar exists now");
        Purse.AddItem(ItemConst.Star, 3, ItemGotSourceType.init, isAddTemp: true);
        var (stars, coins) = (0, 0);
        GameViewController.Instance.FlySmallCoin(start, end, () => coins++, 5, 0);
        play.StepUntil(() => coins == 1, timeout: 4);
        Assert.Equal(3, Purse.GetTempItemCount(ItemConst.Star));
        GameViewController.Instance.FlyStars(start, end, () => stars++, 3);
        play.StepUntil(() => stars == 1, timeout: 4);
        play.Step(2);
        Assert.Equal((1, 1, 0), (coins, stars, Purse.GetTempItemCount(ItemConst.Star)));
    }

    [Fact]
    public void Coins_whose_flight_cannot_be_shown_count_as_shown_at_once()
    {
        play.MakeLoadingFail("FxFlyGold");
        Purse.AddItem(ItemConst.GoldID, 90, ItemGotSourceType.wheel, isAddTemp: true);
        var finished = 0;
        GameViewController.Instance.FlyCoins(start, end, 90, () => finished++);
        Assert.Equal((1, 0), (finished, Purse.GetTempItemCount(ItemConst.GoldID)));
    }

    [Fact]
    public void The_multiplier_is_shown_before_the_whole_amount()
    {
        Flights.FlyCoins(start, end, RecordArrival, 0, 5, 100, 3);
        var group = Flights.Node.Find<FlyParticleItem>(activeOnly: true)!;
        Assert.Equal((GetSpriteText("+33"), GetSpriteText("×3"), GetSpriteText("+100")),
            (group.plusNumDesText1.Value, group.mulTimesText.Value, group.plusNumDesText.Value));
        play.Step(1.2);
        Assert.Empty(arrivals);
        play.Step(4);
        Assert.Equal(All(5), arrivals);

        static string GetSpriteText(string amount) => TextConfigManager.GetScoreSpriteText(amount);
    }
}
