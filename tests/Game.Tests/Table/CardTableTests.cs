/*
 * Tests the card table by laying out a few cards, tapping and dragging them with a simulated
 * pointer, and comparing the piles in GetDeskData with what a player would expect. A layout is a
 * list of strings, each with the name of a pile and its cards from the bottom to the top, where a
 * minus marks a hidden card. LayOutCards turns them into a running table and lets it settle before
 * a test touches it. To aim at a card, the tests take its place from CardPosLayer and convert it
 * to world coordinates. Time passes only when a test steps the play, so the seconds between two
 * touches are part of what is tested.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;
using Coralby.Game.Tests.Solitaire;
using Coralby.Soak;
using static Coralby.Game.Solitaire.SolitairePos;

namespace Coralby.Game.Tests.Table;

/// <summary>Tests the card table for mistakes that a player would notice. The layouts contain only the cards that matter.</summary>
public class CardTableTests
{
    /// <summary>
    /// The cards run from the ace up, as a foundation needs them. Spades stop at the jack, so that
    /// the queen and the king are left for the tests to play.
    /// </summary>
    const string
        Hearts = "AH 2H 3H 4H 5H 6H 7H 8H 9H 10H JH QH KH", Diamonds = "AD 2D 3D 4D 5D 6D 7D 8D 9D 10D JD QD KD",
        Clubs = "AC 2C 3C 4C 5C 6C 7C 8C 9C 10C JC QC KC", SpadesUpToJack = "AS 2S 3S 4S 5S 6S 7S 8S 9S 10S JS";

    /// <summary>
    /// These are all 52 cards: three full suits, eleven spades, and two in the waste. The queen
    /// lies on top of the king, so two taps on the waste win the deal.
    /// </summary>
    static readonly string[] nearlyWonPiles = [$"Final0 {Hearts}", $"Final1 {Diamonds}", $"Final2 {Clubs}", $"Final3 {SpadesUpToJack}", "Open KS QS"];

    /// <summary>
    /// The other overload and the tests with special settings end up here. The data carries
    /// settings such as quick play and callbacks such as AndroidBackAction, so a test can keep a
    /// reference to it and watch it change.
    /// </summary>
    static AutomaticDealPlayer LayOutCards(MainGameUIData data, bool isDraw3, params string[] piles)
    {
        var player = new AutomaticDealPlayer(1, isDraw3, data, desk => TestDeals.LayOutCards(desk, piles));
        player.Begin();
        // Dealing turns up only the top cards, so the others are updated here.
        player.Table.UpdateCardsState(SolitaireMoveType.Shuffle, null);
        // Half a second of game time lets the cards come to rest, so that the first touch of a
        // test doesn't meet a moving card.
        player.Play.Step(0.5);
        return player;
    }

    /// <summary>
    /// Takes default settings and draws one card at a time.
    /// </summary>
    internal static AutomaticDealPlayer LayOutCards(params string[] piles) => LayOutCards(new(), false, piles);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_deal_won_by_two_quick_taps_is_won_once(bool isQuickPlay)
    {
        var data = new MainGameUIData { isQuickPlayForCollect = isQuickPlay };
        using var player = LayOutCards(data, true, nearlyWonPiles);
        player.Tap(Open, 1);
        // With quick play on, the game may collect the king by itself after the first tap, so this
        // tap competes with it for the last move.
        player.Tap(Open, 1);
        player.Play.StepUntil(() => player.Window.GameLifeState == GameLevelLifeState.WinAnimation);
        player.Play.StepUntil(() => data.levelID > 1, timeout: 8);
        player.Begin();
        // A win that was counted twice would have led to level 3.
        Assert.Equal(2, data.levelID);
    }

    [Fact]
    public void A_tap_outside_the_game_area_of_a_wide_window_also_ends_the_win_dance()
    {
        using var player = LayOutCards(nearlyWonPiles);
        player.Play.World.Screen.Resize(1920, 1080);
        player.Tap(Open, 1);
        player.Tap(Open, 1);
        player.Play.StepUntil(() => player.Window.GameLifeState == GameLevelLifeState.WinAnimation);
        player.Play.Step(0.5);
        player.Play.Tap(-1100, 0);
        // The timeout is short, so that the dance can't pass the test by simply coming to its end.
        player.Play.StepUntil(() => player.Window.GameLifeState != GameLevelLifeState.WinAnimation, timeout: 0.1);
        player.Begin();
    }

    [Fact]
    public void A_double_click_is_one_move_but_draws_two_cards()
    {
        using var player = LayOutCards("Final0 AH", "Open 4H 3H 2H", "Close 9C 8C 7C");
        Click(Open);
        Click(Open);
        // Only the two has moved. The second click came a tenth of a second after the first and
        // hit the three, which has to stay.
        Assert.Equal([TestDeals.ParseCard("AH"), TestDeals.ParseCard("2H")], player.Level.GetDeskData()[Final0]);
        player.Play.Step(0.1);
        Click(Open);
        // After another tenth of a second, a click counts as a new move again and sends the three.
        Assert.Equal(3, player.Level.GetDeskData()[Final0].Count);
        Click(Close);
        Click(Close);
        // Only the four was left in the waste, and the two clicks on the stock add the seven and
        // the eight. Here a double click does count twice.
        Assert.Equal(3, player.Level.GetDeskData()[Open].Count);

        void Click(SolitairePos pos)
        {
            var places = player.Table.CardPosLayer;
            // The place is computed anew for each click, because the top card changes between
            // them.
            var point = places.Node.PointToWorld(places.GetCardPos(new(pos, player.Level.GetDeskData()[pos].Count - 1)));
            player.Play.Tap(point.X, point.Y);
            player.Play.Step(0.1);
        }
    }

    /// <summary>
    /// From clicks on a pile with one playable card, and from later single taps, the game learns whether the player double-clicks. Depending
    /// on that, two clicks on the last pile play one card or two. Clicks on cards that can't be played have no influence.
    /// </summary>
    [Theory]
    [InlineData(2, 0, Desk1, 1)]
    [InlineData(1, 0, Desk1, 0)]
    [InlineData(2, 3, Desk1, 0)]
    [InlineData(2, 0, Desk4, 0)]
    public void A_double_click_plays_one_card_but_quick_taps_play_one_each(int firstClickCount, int laterSingleClickCount,
        SolitairePos lastClickedPile, int remainingCardCount)
    {
        // The two goes to the foundation, but the nine below it has nowhere to go. That makes
        // Desk0 the pile with one playable card. Desk1 offers two cards for the foundation. On
        // Desk4, the five fits on the six of clubs and then the six of spades on the seven, so
        // both go from column to column.
        using var player = LayOutCards("Final0 AH", "Desk0 9C 2H", "Desk1 4H 3H", "Desk2 2C AC", "Desk3 AS", "Desk4 6S 5D", "Desk5 6C", "Desk6 7D", "Close 9D");
        Click(Desk0, firstClickCount);
        // The second click of a pair hits the nine, which can't be played. It must not be refused
        // with a sound, since it may belong to a double click.
        Assert.DoesNotContain(nameof(SoundConfigEnum.au_game_wrong), player.Play.PlayedSounds);
        // Only the nine is left to click on here, so this pair must not change what the game has
        // learned.
        Click(Desk0, 2);
        // The taps alternate between Desk2 and Desk3. Three of them play the ace of clubs, the ace
        // of spades and the two of clubs, each with a single click.
        for (var i = 0; i < laterSingleClickCount; i++) Click(Desk2 + i % 2, 1);
        Click(lastClickedPile, 2);
        Assert.Equal(remainingCardCount, player.Level.GetDeskData()[lastClickedPile].Count);

        void Click(SolitairePos pos, int times)
        {
            var places = player.Table.CardPosLayer;
            // The point is computed once, so a series of clicks hits the same spot even when the
            // card on top changes.
            var point = places.Node.PointToWorld(places.GetCardPos(new(pos, 0)));
            for (var i = 0; i < times; i++)
            {
                player.Play.Tap(point.X, point.Y);
                // Clicks of one series are 0.3 seconds apart. The additional step after the loop
                // makes it 0.6 seconds before the next series, so that two series don't look like
                // one.
                player.Play.Step(0.3);
            }
            player.Play.Step(0.3);
        }
    }

    [Fact]
    public void Four_taps_a_second_send_four_cards_though_each_has_to_turn_over()
    {
        using var player = LayOutCards("Desk0 -4H -3H -2H AH", "Close 9C");
        var places = player.Table.CardPosLayer;
        // The point stays the same for all four taps, as it would with a finger that doesn't move.
        // It has to hit the top card whether four cards are left or one.
        var point = places.Node.PointToWorld(places.GetCardPos(new(Desk0, 1)));
        for (var i = 0; i < 4; i++)
        {
            player.Play.Tap(point.X, point.Y);
            // Four taps take 0.88 seconds. Apart from the ace, each card is still hidden when the
            // one above it leaves, so a tap must not be lost while it turns over.
            player.Play.Step(0.22);
        }
        Assert.Empty(player.Level.GetDeskData()[Desk0]);
    }

    [Fact]
    public void A_double_click_does_not_move_the_card_that_it_has_just_turned_up()
    {
        using var player = LayOutCards("Desk0 -3H 4S", "Desk1 5D", "Close 9C");
        player.Tap(Desk0, 1);
        player.Tap(Desk0, 1);
        // The four has gone to the five. The three would fit on it at once, so only the short time
        // since the first tap keeps it here.
        Assert.Equal([TestDeals.ParseCard("3H")], player.Level.GetDeskData()[Desk0]);
        // After this pause, the same tap is a new move and sends the three after the four.
        player.Play.Step(0.3);
        player.Tap(Desk0, 1);
        Assert.Empty(player.Level.GetDeskData()[Desk0]);
    }

    [Fact]
    public void A_tap_skips_the_win_animation()
    {
        using var player = LayOutCards(nearlyWonPiles);
        player.Tap(Open, 1);
        player.Tap(Open, 1);
        player.Play.StepUntil(() => player.Window.GameLifeState == GameLevelLifeState.WinAnimation);
        player.Play.Step(1);
        player.Play.Tap(0, 0);
        // The timeout starts at the tap, so the next deal has to begin within 0.6 seconds of it.
        player.Play.StepUntil(() => player.Window.GameLifeState == GameLevelLifeState.DealCardsToDesk, timeout: 0.6);
        player.Begin();
    }

    [Fact]
    public void Cards_follow_the_finger_exactly_and_return_when_the_drag_is_cancelled()
    {
        using var player = LayOutCards("Desk0 KS QH JS", "Desk3 KD");
        var (queen, places) = (player.Table.GetCardItemByID(SolitaireHelper.GetCardId(PokerSuit.Heart, 11))!, player.Table.CardPosLayer);
        // The jack covers the lower part of the queen, so the grip lies 55 above her middle, where
        // she can still be touched.
        var grip = places.Node.PointToWorld(queen.TargetPosition + new Vector2(-20, 55));
        player.Play.PointerDown(grip);
        foreach (var way in new Vector2[] { new(3, -4), new(40, -90), new(260, -300) })
        {
            // The first way, (3, -4), is only 5 long and isn't checked below, because the drag may
            // not have begun yet. The next one is about 98 long.
            player.Play.MovePointerTo(grip + way, 0);
            // The card moves only beyond the drag threshold, so it stays behind by up to that distance.
            if (way.Length() > 10)
                Assert.Equal(player.Play.World.Input.PointerWorldPosition.X - grip.X, queen.Node.Position.X - queen.TargetPosition.X, 10f);
        }
        var before = queen.Node.Position;
        // Once the card follows, its distance from the finger is constant and cancels out in the
        // difference. That is why this step can be checked to 0.01, and the ones before it only to
        // 10.
        player.Play.MovePointerTo(player.Play.World.Input.PointerWorldPosition + new Vector2(77, 31), 0);
        Assert.Equal(77, queen.Node.Position.X - before.X, 0.01f);
        // Losing the focus cancels the drag without a release of the pointer.
        player.Play.SetFocus(false);
        player.Play.SetFocus(true);
        player.Play.Step(0.5);
        player.Check();
        // A tap on the whole column and another check show that the cancelled drag has left the
        // cards playable.
        player.Tap(Desk0, 3);
        player.Play.Step(0.5);
        player.Check();
    }

    /// <summary>When the computer was busy for a moment, the game gets the whole drag at once, with the card still on its way from the stock.</summary>
    [Fact]
    public void A_card_caught_in_flight_lands_where_it_is_dropped_even_if_the_drag_takes_only_one_frame()
    {
        using var player = LayOutCards("Desk3 4H", "Close 3C");
        player.Tap(Close, 1);
        var (input, places) = (player.Play.World.Input, player.Table.CardPosLayer);
        // These four calls go to the input directly, without a step between them, so the next
        // frame has to work through the whole drag.
        input.MovePointer(GetPixel(Open));
        input.PressPointer();
        input.MovePointer(GetPixel(Desk3));
        input.ReleasePointer();
        player.Play.Step();
        Assert.Equal([TestDeals.ParseCard("4H"), TestDeals.ParseCard("3C")], player.Level.GetDeskData()[Desk3]);

        // The input takes pixels of the window, unlike the pointer methods of the play, which take
        // world coordinates.
        Vector2 GetPixel(SolitairePos pos) => player.Play.World.Screen.ToPixels(places.Node.PointToWorld(places.GetCardPos(new(pos, 0))));
    }

    /// <summary>The ten fits on both jacks. It is dropped between them, nearer to one.</summary>
    [Theory]
    [InlineData(-30, Desk2)]
    [InlineData(30, Desk3)]
    public void A_card_goes_to_the_pile_that_it_covers_best(int dropOffsetX, SolitairePos expected)
    {
        using var player = LayOutCards("Desk0 10H", "Desk2 JS", "Desk3 JC");
        var places = player.Table.CardPosLayer;
        // The target is the middle between both jacks. The offset of 30 to either side then makes
        // one of them the nearer one.
        var (from, between) = (places.GetCardPos(new(Desk0, 0)), (places.GetCardPos(new(Desk2, 0)) + places.GetCardPos(new(Desk3, 0))) / 2);
        player.Play.PointerDown(places.Node.PointToWorld(from));
        player.Play.MovePointerTo(places.Node.PointToWorld(between + new Vector2(dropOffsetX, -37)));
        player.Play.PointerUp();
        // The jack at the bottom of the pile is skipped.
        Assert.Equal([TestDeals.ParseCard("10H")], player.Level.GetDeskData()[expected].Skip(1));
    }

    /// <summary>The queen fits on the king beside her, and the four fits on the five at the end of the long column.</summary>
    [Theory]
    [InlineData("QH", 60, -30, -16, 4, Desk0)]
    [InlineData("QH", -60, 0, -80, 0, Desk0)]
    [InlineData("4H", 0, 0, -106, 0, Desk3)]
    [InlineData("4H", 0, 0, -106, -90, Desk3)]
    [InlineData("4H", 0, 0, -100, -400, Desk2)]
    public void A_card_lands_on_a_pile_only_if_it_covers_its_top_card(string name, int viaX, int viaY, int endX, int endY, SolitairePos expected)
    {
        // The long column has nine cards, so its five lies far below the four in Desk3. Moved only
        // 106 to the left, the four is beside the middle of that column, where it fits on nothing.
        // It reaches the five only when it is also dropped 400 lower.
        using var player = LayOutCards("Desk0 KS", "Desk1 -2C QH", "Desk2 KC QD JC 10D 9C 8D 7C 6D 5C", "Desk3 -2D 4H");
        var card = player.Table.GetCardItemByID(TestDeals.ParseCard(name).GetId())!;
        var from = player.Table.CardPosLayer.Node.PointToWorld(card.TargetPosition);
        player.Play.PointerDown(from);
        // The detour matters in the first case: the queen ends only about 16 from where she
        // started, but she has been 60 to the other side before.
        player.Play.MovePointerTo(from + new Vector2(viaX, viaY));
        player.Play.MovePointerTo(from + new Vector2(endX, endY));
        player.Play.PointerUp();
        Assert.Equal(expected, player.Level.GetCardLocationByCardId(card.CardDataInView.GetId())!.position);
        player.Play.Step(0.6);
        player.Check();
    }

    /// <summary>The table contains the longest possible column: six hidden cards and a run from king to ace.</summary>
    [Theory]
    [InlineData(750, 1334, 1)]
    [InlineData(600, 1300, 1)]
    [InlineData(450, 800, 1)]
    [InlineData(830, 1334, 1.09375f)]
    [InlineData(1920, 1080, 1.3f)]
    public void Cards_grow_with_a_wide_window_until_the_longest_column_reaches_the_buttons(int width, int height, float size)
    {
        // Six hidden cards and thirteen open ones make 19. The ace at the end is the lowest card
        // on the screen, so its corners show whether the column still fits.
        using var player = LayOutCards("Desk6 -2D -3D -4D -5D -6D -7D KS QH JS 10H 9S 8H 7S 6H 5S 4H 3S 2H AS");
        player.Play.World.Screen.Resize(width, height);
        player.Play.Step(0.5);
        var corners = player.Table.GetCardItemByID(TestDeals.ParseCard("AS").GetId())!.Node.GetWorldCorners();
        // The corners start at the lower left and go round, so the first and the third give the
        // width. The windows with a size of 1 are too narrow for larger cards.
        Assert.Equal(CardPaintings.Width * size, corners[2].X - corners[0].X, 0.01f);
        // The lower edge of the ace has to stay above the upper edge of the hint button, with 1
        // allowed for rounding.
        Assert.True(corners[0].Y > player.Play.Find("GameUIBottomBar/Hint").GetWorldCorners()[1].Y - 1);
        // The tap lies 5 inside the lower right corner, so it hits only if the touchable area has
        // grown with the card.
        player.Play.Tap(corners[2].X - 5, corners[0].Y + 5);
        Assert.Single(player.Level.GetDeskData()[Final0]);
    }

    [Theory]
    [InlineData(20, Final0)]
    [InlineData(30, Desk1)]
    public void A_slightly_trembling_tap_still_counts(int trembleDistance, SolitairePos expected)
    {
        using var player = LayOutCards("Desk1 -3C AH", "Open 9S 9C", "Close 2C 3S 4H");
        TapWithTremble(Desk1);
        // A tap sends the ace to its foundation, but a tremble of 30 counts as a drag, after which
        // it returns to Desk1. There the hidden three lies below it, so only visible cards are
        // compared.
        Assert.Single(player.Level.GetDeskData()[expected].Where(card => card.visible), TestDeals.ParseCard("AH"));
        TapWithTremble(Close);
        // The stock can't be dragged, so both distances draw a card: two cards in the waste and
        // one new one make three.
        Assert.Equal(3, player.Level.GetDeskData()[Open].Count);
        player.Play.Step(0.6);
        player.Check();

        void TapWithTremble(SolitairePos pos)
        {
            var places = player.Table.CardPosLayer;
            // The upper edge of the card, where it borders on others.
            var point = places.Node.PointToWorld(places.GetCardPos(new(pos, player.Level.GetDeskData()[pos].Count - 1))
                + new Vector2(0, CardPaintings.Height / 2 - 1));
            player.Play.PointerDown(point);
            player.Play.MovePointerTo(point + new Vector2(trembleDistance, 0), 0.05);
            // The finger ends only 12 from where it began. So the farthest point on its way
            // decides between tap and drag, not the place where it is lifted.
            player.Play.MovePointerTo(point - new Vector2(0, 12), 0.05);
            player.Play.PointerUp();
        }
    }

    [Theory]
    [InlineData(Desk1, 1, 3, -6, Desk0, 4)]
    [InlineData(Close, 2, -3, 16, Open, 1)]
    public void A_tap_that_slips_over_an_edge_counts_where_it_began(SolitairePos pos, int cardIndex, float distanceFromEdge, float slipDistance,
        SolitairePos end, int expectedCardCount)
    {
        // In the first case, the finger goes down 3 above the edge of the jack, which is on the
        // queen, and slips 3 below it. The queen was meant, so she takes the jack and the ten to
        // the king, which makes four cards. In the second case, it starts 3 inside the top card of
        // the stock and ends 13 outside, and one card is still drawn.
        using var player = LayOutCards("Desk0 KS", "Desk1 QH JC 10D", "Close 9C 8C 7C");
        var places = player.Table.CardPosLayer;
        var point = places.Node.PointToWorld(places.GetCardPos(new(pos, cardIndex)) + new Vector2(0, CardPaintings.Height / 2 + distanceFromEdge));
        player.Play.PointerDown(point);
        player.Play.MovePointerTo(point + new Vector2(0, slipDistance), 0.05);
        player.Play.PointerUp();
        Assert.Equal(expectedCardCount, player.Level.GetDeskData()[end].Count);
    }

    [Fact]
    public void A_card_that_goes_back_to_its_foundation_is_heard()
    {
        using var player = LayOutCards("Final0 AH 2H", "Desk1 KC");
        var places = player.Table.CardPosLayer;
        player.Play.PointerDown(places.Node.PointToWorld(places.GetCardPos(new(Final0, 1))));
        // No pile that takes the two lies here, so it has to go back to where it came from.
        player.Play.MovePointerTo(default);
        player.Play.PointerUp();
        player.Play.Step(1);
        player.Check();
        Assert.Contains(nameof(SoundConfigEnum.au_game_Collect1), player.Play.PlayedSounds);
    }

    [Fact]
    public void A_dragged_card_returns_to_the_waste_when_auto_collect_starts()
    {
        using var player = LayOutCards($"Final0 {Hearts}", $"Final1 {Diamonds}", $"Final2 {Clubs}", $"Final3 {SpadesUpToJack}", "Desk3 KS",
            "Open QS");
        var places = player.Table.CardPosLayer;
        player.Play.PointerDown(places.Node.PointToWorld(places.GetCardPos(new(Open, 0))));
        player.Play.MovePointerTo(default);
        // Without a drag under way, the rest of the test would prove nothing.
        Assert.True(player.Table.TapDragEventHandler.IsDrag);
        // The pointer is holding the queen and can't press the button, so the handler is called
        // directly.
        player.Window.OnClickAutoCollect();
        Assert.False(player.Table.TapDragEventHandler.IsDrag);
        // The finger is lifted only after the drag has been ended for it. This late release must
        // not move a card.
        player.Play.PointerUp();
        player.Begin();
    }

    [Fact]
    public void The_clock_starts_with_a_move_and_stops_when_the_game_is_interrupted()
    {
        using var player = LayOutCards("Desk0 KS", "Desk1 KH", "Close 2H 3H 4H");
        player.Play.Step(20);
        // Twenty seconds of thinking before the first move are free.
        Assert.Equal(0, player.Level.GetLevelDuration());
        player.Tap(Close, 1);
        player.Play.Step(5);
        Assert.Equal(5, player.Level.GetLevelDuration(), 0.1f);
        // This is one single frame of 1.2 seconds, as when the computer hangs for a moment. It
        // must not count as playing time.
        player.Play.World.Step(1.2);
        Assert.Equal(5, player.Level.GetLevelDuration(), 0.1f);
        player.Play.SetFocus(false);
        player.Play.Step(10);
        Assert.Equal(5, player.Level.GetLevelDuration(), 0.1f);
        player.Play.SetFocus(true);
        player.Window.OnCover();
        player.Window.OnReveal();
        player.Play.Step(10);
        // Neither the returning focus nor the uncovered window starts the clock again. The ten
        // seconds without a move aren't counted.
        Assert.Equal(5, player.Level.GetLevelDuration(), 0.1f);
    }

    [Fact]
    public void Collected_cards_play_rising_notes_and_auto_collect_ends_in_a_single_sound()
    {
        using var player = LayOutCards($"Final0 {Clubs}", $"Final1 {Diamonds}", "Desk0 KS QH JS 10H 9S 8H 7S 6H 5S 4H 3S 2H AS",
            "Desk1 KH QS JH 10S 9H 8S 7H 6S 5H 4S 3H 2S AH");
        player.Tap(Desk0, 1);
        player.Play.Step(1);
        // The ace of spades is the first card collected, so it plays the first note.
        Assert.Equal("au_game_Collect1", player.Play.PlayedSounds[^1]);
        player.Tap(Desk1, 1);
        player.Play.Step(1);
        // The ace of hearts follows about a second later, soon enough to continue the scale.
        Assert.Equal("au_game_Collect2", player.Play.PlayedSounds[^1]);
        // After a pause of ten seconds, the notes start from the first one again.
        player.Play.Step(10);
        player.Tap(Desk0, 1);
        player.Play.Step(1);
        Assert.Equal("au_game_Collect1", player.Play.PlayedSounds[^1]);
        player.Play.Tap("AutoCollect");
        player.Play.Step(1.7);
        // 23 cards are left to collect. If each of them played its note, the last sound would be
        // one of those and not this one.
        Assert.Equal("au_game_autoCollect", player.Play.PlayedSounds[^1]);
    }

    [Fact]
    public void A_refused_tap_shakes_the_cards_and_moves_nothing()
    {
        // The queen would need a black king, but the only one is the king she already lies on.
        using var player = LayOutCards("Desk0 KS QH", "Desk1 9H");
        player.Tap(Desk0, 1);
        Assert.Equal("au_game_wrong", player.Play.PlayedSounds[^1]);
        player.Play.Step(0.5);
        player.Check();
        Assert.Equal(0, player.Level.gameDataSnapshot.move);
    }

    /// <summary>No move is left. The wand frees the hidden ace.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_wand_frees_a_hidden_card_even_if_the_wand_cannot_be_shown(bool isWandMissing)
    {
        using var player = LayOutCards("Desk0 -AH 9S", "Desk1 9C", "Desk2 -5D 7C");
        // The loading has to fail before the wand is used, because that is when it is needed.
        if (isWandMissing) player.Play.MakeLoadingFail("MagicStick");
        player.Window.UseMagicStick(ItemUsedSourceType.coin);
        player.Play.Step(3);
        Assert.Single(player.Level.GetDeskData()[Final0]);
        player.Check();
        // The input must be released even if there was no wand whose animation could end.
        player.Play.AssertInputUnlocked();
    }

    [Fact]
    public void Hidden_cards_can_be_shuffled_only_once_every_two_seconds()
    {
        // This test needs a complete deal, since there must be enough hidden cards for the shuffle
        // to show.
        using var player = new AutomaticDealPlayer(1, false);
        player.Begin();
        // This move is there to be undone, so that the check of the undo button below means
        // something.
        player.Tap(Close, 1);
        player.Play.Step(0.5);
        player.Play.Tap("GameUIBottomBar/Hint");
        player.Play.Step(0.2);
        // The copy keeps the old order, which the shuffle could otherwise change along with the
        // desk.
        var before = player.Level.GetDeskData().DeepClone();
        player.Play.Tap("GameUIBottomBar/shuffle");
        // The play refuses to tap a button that is disabled, and reports that as a failure.
        Assert.Throws<TestFailure>(() => player.Play.Tap("GameUIBottomBar/shuffle"));
        // The hint and earlier moves belong to another layout, so nothing can be undone either.
        Assert.Null(player.Play.TryFind("Top/GameCardItemForMovingHint"));
        Assert.All(["Undo", "shuffle"], name => Assert.False(player.Play.Find($"GameUIBottomBar/{name}").Get<Button>()!.Enabled));
        // This is just over the two seconds, so the button has to work again below.
        player.Play.Step(2.1);
        Assert.NotEqual(before[Desk6][0].GetId(), player.Level.GetDeskData()[Desk6][0].GetId());
        player.Check();
        player.Play.Tap("GameUIBottomBar/shuffle");
        player.Play.Step(1);
        player.Check();
    }

    [Fact]
    public void A_hesitating_player_gets_a_hint_that_disappears_at_the_next_touch()
    {
        using var player = LayOutCards("Desk0 KS", "Desk1 -5C QH", "Desk2 9D");
        // The reminder comes after ten seconds without a touch, so twelve leave some time for it
        // to appear.
        player.Play.StepUntil(() => player.Play.TryFind("Top/GameCardItemForMovingHint") != null, timeout: 12);
        player.Play.Tap(0, -300);
        Assert.Null(player.Play.TryFind("Top/GameCardItemForMovingHint"));
    }

    /// <summary>The finger goes down after nine seconds. After ten seconds without a touch, a reminder would show a move.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_reminder_appears_while_a_finger_touches_the_screen(bool isDrag)
    {
        using var player = LayOutCards("Desk0 KS", "Desk1 -5C QH JS", "Desk2 9D");
        var places = player.Table.CardPosLayer;
        player.Play.Step(9.2);
        player.Play.PointerDown(places.Node.PointToWorld(places.GetCardPos(new(Desk1, 1)) + new Vector2(0, 60)));
        // 9.2 and 1.5 seconds make 10.7, so the ten seconds have passed while the finger is down.
        player.Play.Step(1.5);
        Assert.Null(player.Play.TryFind("Top/GameCardItemForMovingHint"));
        // With or without the drag, the queen and the jack go to the king, since a release on the
        // spot counts as a tap. So both cases end with three cards in Desk0.
        if (isDrag) player.Play.MovePointerTo(places.Node.PointToWorld(places.GetCardPos(new(Desk0, 0))));
        player.Play.PointerUp();
        Assert.Equal(3, player.Level.GetDeskData()[Desk0].Count);
        player.Play.Step(3);
        // The touch has to start the ten seconds anew. If they only paused, the reminder would
        // come up now.
        Assert.Null(player.Play.TryFind("Top/GameCardItemForMovingHint"));
    }

    [Fact]
    public void Dropping_a_card_does_not_move_another_one_that_was_collected_during_the_drag()
    {
        // The four of spades in the waste is the move that sets off quick play. It then collects
        // the six of hearts on the five, which is in the player's hand at that time.
        using var player = LayOutCards(new() { isQuickPlayForCollect = true }, false,
            "Final0 AH 2H 3H 4H 5H", "Final1 AC 2C 3C 4C", "Final2 AS 2S 3S", "Open 4S", "Desk0 6H", "Desk1 7C", "Desk2 -9D KS");
        var places = player.Table.CardPosLayer;
        player.Tap(Open, 1);
        player.Play.PointerDown(places.Node.PointToWorld(places.GetCardPos(new(Final0, 4))));
        player.Play.MovePointerTo(places.Node.PointToWorld(places.GetCardPos(new(Desk1, 0))));
        player.Play.Step(1);
        // The five still counts as part of its foundation while it is dragged, and the six has
        // been put on top of it.
        Assert.Equal(6, player.Level.GetDeskData()[Final0].Count);
        // The five doesn't fit on the seven of clubs below the finger, but the six, now the top
        // card of the foundation, would. It must not go there in its place.
        player.Play.PointerUp();
        player.Play.Step(1);
        Assert.Equal((6, 1), (player.Level.GetDeskData()[Final0].Count, player.Level.GetDeskData()[Desk1].Count));
        player.Check();
    }

    [Fact]
    public void Undoing_one_of_two_flying_cards_still_lets_the_other_land_on_its_foundation()
    {
        using var player = LayOutCards(new() { isQuickPlayForCollect = true }, false,
            "Final0 AH", "Final1 AC 2C", "Final2 AS", "Open 2S", "Desk0 -9C 3H 2H", "Desk2 -KC KD");
        player.Tap(Open, 1);
        // The data changes before the cards arrive. When it shows three cards, the two and the
        // three of hearts are still flying.
        player.Play.StepUntil(() => player.Level.GetDeskData()[Final0].Count == 3);
        player.Window.OnClickUndo();
        player.Play.Step(1);
        // The undo takes back only the three. The two has to finish its flight and stay beside the
        // ace.
        Assert.Equal(2, player.Level.GetDeskData()[Final0].Count);
        player.Check();
    }

    [Fact]
    public void A_touched_card_is_not_collected_before_it_is_dragged_away()
    {
        using var player = LayOutCards(new() { isQuickPlayForCollect = true }, false,
            "Final0 AH", "Final1 AC 2C", "Final2 AS 2S", "Open 2H", "Desk0 -9C 3H", "Desk1 4S", "Desk2 -KC KD");
        var places = player.Table.CardPosLayer;
        player.Tap(Open, 1);
        player.Play.PointerDown(places.Node.PointToWorld(places.GetCardPos(new(Desk0, 1))));
        // The two of hearts has made room for the three, so quick play would take it in this time
        // if no finger were on it.
        player.Play.Step(0.3);
        player.Play.MovePointerTo(places.Node.PointToWorld(places.GetCardPos(new(Desk1, 0))));
        player.Play.PointerUp();
        Assert.Equal([TestDeals.ParseCard("4S"), TestDeals.ParseCard("3H")], player.Level.GetDeskData()[Desk1]);
    }

    /// <summary>
    /// One second later, the same click plays the next card. A click on a card deeper in the column can't have been meant for the collected one.
    /// </summary>
    [Theory]
    [InlineData(0.1, 1, 3)]
    [InlineData(1, 1, 2)]
    [InlineData(0.1, 2, 1)]
    public void A_click_on_a_card_that_has_just_collected_itself_does_not_move_the_next_one(double seconds, int cards, int remainingCardCount)
    {
        // The two of hearts lets the three at the end of Desk0 collect itself, which leaves three
        // cards. The eight then fits on the nine of diamonds, and the nine with the eight on the
        // ten of clubs.
        using var player = LayOutCards(new() { isQuickPlayForCollect = true }, false,
            "Final0 AH", "Final1 AC 2C", "Final2 AS 2S", "Open 2H", "Desk0 -9C 9H 8S 3H", "Desk1 9D", "Desk2 -KC KD", "Desk3 10C");
        player.Tap(Open, 1);
        player.Play.StepUntil(() => player.Level.GetDeskData()[Final0].Count == 3);
        player.Play.Step(seconds);
        // Soon after the three has gone, a click on the eight is ignored and three cards stay. One
        // second later, it plays the eight and two stay. A click on the nine takes both cards,
        // even at once, and only the hidden one stays.
        player.Tap(Desk0, cards);
        Assert.Equal(remainingCardCount, player.Level.GetDeskData()[Desk0].Count);
    }

    [Fact]
    public void A_won_deal_can_no_longer_be_paused_or_have_its_reward_multiplied()
    {
        var pauses = 0;
        using var player = LayOutCards(new() { AndroidBackAction = (_, _) => pauses++ }, false, nearlyWonPiles);
        player.Play.World.First<GameUIMultiTimesRvLayer>()!.EnterNewState(MultiTimesRvInLevelState.BeforeRv);
        player.Play.Step(1);
        player.Play.Key(Key.Escape);
        // The key does pause the game before the win, so the unchanged count below isn't due to a
        // key without effect.
        Assert.Equal(1, pauses);
        player.Tap(Open, 1);
        player.Tap(Open, 1);
        player.Play.Key(Key.Escape);
        // The second escape has added no pause, and the offer to multiply the reward is gone.
        Assert.Equal((1, null), (pauses, player.Play.TryFind("ShowOffer")));
    }

    [Fact]
    public void Auto_collect_waits_while_another_window_covers_the_table()
    {
        using var player = LayOutCards(new() { isQuickPlayForCollect = true }, false, $"Final0 {Hearts}", $"Final1 {Diamonds}", $"Final2 {Clubs}",
            $"Final3 {SpadesUpToJack}", "Desk0 KS", "Close QS");
        player.Tap(Close, 1);
        // The window is covered right after the queen has been drawn, before quick play can
        // collect her and the king.
        player.Window.OnCover();
        player.Play.Step(2);
        Assert.Equal(GameLevelLifeState.InGame, player.Window.GameLifeState);
        player.Window.OnReveal();
        // No further tap is needed: the collecting goes on by itself when the table is visible
        // again.
        player.Play.StepUntil(player.Level.IsLevelFinished);
        player.Begin();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Quick_play_collects_all_cards_after_the_next_move_once_it_is_switched_on(bool keepsQuickPlayOn)
    {
        using var player = LayOutCards($"Final0 {Hearts}", $"Final1 {Diamonds}", $"Final2 {Clubs}", $"Final3 {SpadesUpToJack}", "Desk0 KS",
            "Open QS");
        player.Window.OnCover();
        // The event stands for a switch in a window that lies over the table, which is why the
        // table is covered first.
        GameMain.Event.Broadcast(MessageEventName.UI_GAME_PLAY_QUICK_PLAY_ENABLE_IN_GAME, true);
        player.Play.Step(1);
        if (!keepsQuickPlayOn) GameMain.Event.Broadcast(MessageEventName.UI_GAME_PLAY_QUICK_PLAY_ENABLE_IN_GAME, false);
        player.Play.Step(1);
        // Switching it on must not move a card, though the queen could be collected at once.
        Assert.Single(player.Level.GetDeskData()[Open]);
        player.Window.OnReveal();
        player.Play.Step(1);
        // The button for collecting is offered only without quick play, which would make it
        // needless.
        Assert.Equal((false, !keepsQuickPlayOn), (player.Level.IsLevelFinished(), player.Play.TryFind("AutoCollect") != null));
        player.Tap(Open, 1);
        player.Play.Step(1);
        // The tap plays the queen. With quick play the king follows by itself; without it he stays
        // in Desk0.
        Assert.Equal(keepsQuickPlayOn, player.Level.IsLevelFinished());
        player.Begin();
    }

    [Fact]
    public void Nothing_else_happens_while_the_wand_is_at_work()
    {
        var pauses = 0;
        using var player = LayOutCards(new() { isQuickPlayForCollect = true, AndroidBackAction = (_, _) => pauses++ }, false,
            "Final0 AH", "Final1 AC", "Open 2H", "Desk0 -3H AS", "Desk1 -9C KD");
        player.Tap(Open, 1);
        // The wand starts right after the tap, when quick play would be about to collect the ace
        // of spades.
        player.Window.UseMagicStick(ItemUsedSourceType.coin);
        player.Play.Key(Key.Escape);
        player.Play.Step(4);
        // The wand has brought the hidden three to the ace and the two of hearts. The ace of
        // spades still lies in Desk0, so quick play has stood still, and the escape key hasn't
        // paused the game.
        Assert.Equal((3, 1, 0), (player.Level.GetDeskData()[Final0].Count, player.Level.GetDeskData()[Desk0].Count, pauses));
        player.Check();
    }

    [Fact]
    public void Quick_play_goes_on_at_the_next_tap_after_the_magic_wand_frees_the_last_hidden_card()
    {
        // Cutting six characters removes " QH KH", so the hearts end with the jack. The queen, the
        // last hidden card, then lies under the king of spades.
        using var player = LayOutCards(new() { isQuickPlayForCollect = true }, false,
            $"Final0 {Hearts[..^6]}", $"Final1 {Diamonds}", $"Final2 {Clubs}", $"Final3 {SpadesUpToJack}", "Desk0 -QH KS", "Desk1 KH QS");
        player.Window.UseMagicStick(ItemUsedSourceType.coin);
        player.Play.Step(4);
        // All cards are open now and could be collected, but the wand doesn't count as the
        // player's move.
        Assert.False(player.Level.IsLevelFinished());
        // The king can't go to his foundation before the queen of spades. The tap is enough to
        // start the collecting all the same.
        player.Tap(Desk0, 1);
        player.Play.StepUntil(player.Level.IsLevelFinished);
        player.Begin();
    }

    [Fact]
    public void A_card_table_without_a_deal_can_be_paused_and_closed()
    {
        using var play = new TestPlay(PreviewStage.CreatePreview(static _ => { }));
        // Without data the table reports this error. It has to be announced first, because it is
        // part of the test.
        play.ExpectError("The table can't be opened with");
        KvUIMgr.Instance!.Show(GameViewConfigEnum.MainGameUI, null);
        play.Step(1);
        KvUIMgr.Instance.Show(GameViewConfigEnum.GamePauseUI, new GamePauseUIData());
        play.Step(1);
        play.Key(Key.Escape);
        play.Step(1);
        // The table has no deal that could end, so closing it must work without one.
        play.World.First<BaseGameUI>()!.CloseView();
        play.Step(1);
        Assert.Null(play.World.First<BaseGameUI>());
    }

    [Theory]
    [InlineData("Desk0 -3C 9D 8S", true)]
    [InlineData("Desk0 -3C 8S", false)]
    public void A_hint_says_that_a_deal_is_lost_even_if_cards_can_still_move_back_and_forth(string column, bool isLost)
    {
        var told = 0;
        using var player = LayOutCards(new() { ShowGameStuck = (_, _, _) => told++ }, false, column, "Desk1 -4S 9H", "Desk2 QC", "Desk3 QD",
            "Desk4 QH", "Desk5 QS", "Desk6 2C");
        player.Play.Tap("Hint");
        // In the first layout, the eight can only go from one red nine to the other, and the three
        // below stays hidden. No column is empty and no ten or king is there to take the rest. In
        // the second, moving the eight turns up the three, so an ordinary hint is shown and nobody
        // is told that the deal is stuck.
        Assert.Equal((isLost ? 1 : 0, !isLost), (told, player.Table.IsNormalHinting()));
    }

    [Fact]
    public void A_second_tap_speeds_up_animations_until_a_window_opens()
    {
        using var player = LayOutCards(nearlyWonPiles);
        var speed = AnimationSpeedCtrl.Instance;
        Tap();
        speed.RegisinInfoController(new NewPlayerAnimationSpeed(1));
        speed.ReadyAnimationScaleOpen(syncWithView: true);
        Tap();
        // A player who has only reached level 1 isn't offered the faster animations, so the tap
        // has no effect.
        Assert.Equal(AnimationSpeedLogicState.Disable, speed.AnimationSpeedUpLogicState);
        speed.RegisinInfoController(new NewPlayerAnimationSpeed(2));
        speed.ReadyAnimationScaleOpen(syncWithView: true);
        player.Play.Step();
        Tap();
        // From level 2 on, the first tap shows the clue, and the second one speeds things up and
        // takes the clue away.
        Assert.Equal((AnimationSpeedLogicState.ClickOnce, AnimationSpeedViewState.Show), (speed.AnimationSpeedUpLogicState, speed.AnimationSpeedUpViewState));
        Assert.True(IsClueSeen());
        Tap();
        Assert.Equal((AnimationSpeedLogicState.ClickTwice, AnimationSpeedViewState.Disable), (speed.AnimationSpeedUpLogicState, speed.AnimationSpeedUpViewState));
        // The clue needs a moment to fade out after its state has changed.
        player.Play.Step(0.2);
        Assert.False(IsClueSeen());
        player.Play.World.TimeScale = 5;
        KvUIMgr.Instance!.Show(GameViewConfigEnum.GamePauseUI, new GamePauseUIData());
        // No step lies between, so opening the window has to reset the speed at once. Otherwise
        // the window itself would run five times as fast.
        Assert.Equal((1, AnimationSpeedLogicState.Disable), (player.Play.World.TimeScale, speed.AnimationSpeedUpLogicState));

        void Tap()
        {
            player.Play.Tap(0, -600);
            player.Play.Step(0.1);
        }

        // A faded clue may stay in the tree, so its text alone doesn't prove that it is seen. The
        // group with the alpha value sits on the same node as the text.
        bool IsClueSeen() => player.Window.Node.FindAll<AlphaGroup>()
            .Exists(static group => group.Alpha > 0 && group.Node.Get<Text>()?.Value == TextConfigManager.GetText("Game_TapToSkip"));
    }

    /// <summary>
    /// Gives the speed control a highest level chosen by the test, in place of the real player's
    /// progress.
    /// </summary>
    sealed record NewPlayerAnimationSpeed(int LastPlayMaxLevelId) : IAnimationSpeedInfo;
}
