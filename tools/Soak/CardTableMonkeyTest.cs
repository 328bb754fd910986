/*
 * Stresses the card table with a seeded stream of random input and checks now and then that it has
 * recovered. Play sets up a deal through AutomaticDealPlayer, then calls MakeRandomInput in a loop
 * and Check after every 50 inputs and at the end. One Random supplies the options and all inputs,
 * so adding, removing or reordering a draw changes what a given seed plays. Input may leave the
 * pointer pressed or cards moving; Check first lets that settle.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Soak;

/// <summary>Makes random input on the card table, much faster than its cards can follow: taps, drags, keys, pauses and new window sizes.</summary>
public static class CardTableMonkeyTest
{
    public static void Play(int seed, int inputCount)
    {
        var random = new Random(seed);
        using var player = new AutomaticDealPlayer(seed, isDraw3: random.Next(2) == 0,
            new() { isQuickPlayForCollect = random.Next(2) == 0, isRightHanded = random.Next(2) == 0 });
        var play = player.Play;
        player.Begin();
        for (var i = 0; i < inputCount; i++)
        {
            try
            {
                MakeRandomInput(player, random);
                // Runs after inputs 49, 99 and so on, counted from 0.
                if (i % 50 == 49) Check(player);
            }
            catch (Exception error)
            {
                // Seed and input index go into the message so that the failing run can be
                // repeated.
                throw new TestFailure($"Seed {seed}, input {i}: {error.Message}", error);
            }
        }
        Check(player);
    }

    static void MakeRandomInput(AutomaticDealPlayer player, Random random)
    {
        var play = player.Play;
        var input = play.World.Input;
        // The order of cases matters, because a number whose condition fails falls through to a
        // later match. Without a usable hint, 0 to 8 become random taps under "< 14"; 21 to 23 end
        // in the default pause.
        switch (random.Next(25))
        {
            case < 9 when player.Level.GetHintStepsWithHint() is { Count: > 0 } hints && !input.IsLocked
                && player.Window.GameLifeState == GameLevelLifeState.InGame:
                // Follows a hint; otherwise no deal would ever come near its end.
                var pos = hints[0].IsOpenToCloseStep() ? SolitairePos.Close : hints[0].start;
                // Only moves that neither turn the stock over nor draw from it may be dragged, and
                // a third of those are.
                if (random.Next(3) == 0 && !hints[0].IsOpenToCloseStep() && !hints[0].IsCloseToOpenStep()) player.Drag(hints[0]);
                else player.Tap(pos, hints[0].count);
                break;
            case < 14:
                Point();
                input.PressPointer();
                // In one of three taps, press and release come without a frame between them.
                if (random.Next(3) > 0) play.Step();
                input.ReleasePointer();
                break;
            case < 18:
                Point();
                input.PressPointer();
                for (var moves = random.Next(1, 12); moves > 0; moves--)
                {
                    Point();
                    if (random.Next(3) > 0) play.Step();
                    if (random.Next(40) == 0) play.SetFocus(false);
                }
                // Focus may have been lost during the drag, so it is given back before the
                // release.
                play.SetFocus(true);
                // One drag in twelve stays pressed and runs into the next input.
                if (random.Next(12) > 0) input.ReleasePointer();
                break;
            case 18:
                play.Key(random.Next(2) == 0 ? Key.Escape : Key.H);
                break;
            case 19:
                play.World.Screen.Resize(random.Next(300, 1400), random.Next(300, 1400));
                break;
            case 20:
                play.Pause();
                play.Pause(false);
                break;
            case 21 when player.Window.GameLifeState == GameLevelLifeState.InGame:
                // Changes between the layouts for right-handed and left-handed players, even in the middle of a move.
                GameMain.Event.Broadcast(MessageEventName.UI_GAME_PLAY_REFRESH_HAND_DIRECTION, random.Next(2) == 0);
                break;
            // Together with the outer draw, this comes up about once in 250 inputs, so most deals
            // are played on normally for a while.
            case 22 when random.Next(10) == 0:
                // From here on, the deal can be won at once, with the button or by quick play.
                GameMain.Event.Broadcast(MessageEventName.BD_RAPID_PASS, true);
                if (play.TryFind("AutoCollect") is { } button && !input.IsLocked) play.Tap(button);
                break;
            case 23 when player.Window is { IsTop: true, GameLifeState: GameLevelLifeState.InGame } && !input.IsLocked:
                player.Window.BottomBarItem.ShuffleBtn.clickButton.Click();
                break;
            default:
                play.Step(random.NextDouble() * 0.4);
                break;
        }
        for (var rest = random.Next(6); rest > 0; rest--) play.Step();

        // Scales by the current size, so points stay inside the window after a resize.
        void Point() => input.MovePointer(new Vector2(random.NextSingle(), random.NextSingle()) * play.World.Screen.SizeInPixels);
    }

    /// <summary>Waits until nothing moves. Fails unless every card is in its place and the table accepts taps.</summary>
    static void Check(AutomaticDealPlayer player)
    {
        // The last drag may have left the pointer pressed.
        player.Play.World.Input.ReleasePointer();
        player.Play.StepUntil(() => player.Window.GameLifeState == GameLevelLifeState.InGame && !player.Play.World.Input.IsLocked, 30);
        player.Play.Step(1.5);
        // The deal can leave this state during the extra 1.5 seconds, and then there is no table
        // left to check.
        if (player.Window.GameLifeState != GameLevelLifeState.InGame) return;
        player.Check();
        player.Play.AssertInputUnlocked();
        if (player.Table.GetCloseTopCardItem() == null) return;
        // With a card on the stock, a tap must change the size of the waste: if it holds 3 cards
        // before and after, the check fails.
        var wasteBefore = player.Level.GetDeskData()[SolitairePos.Open].Count;
        player.Tap(SolitairePos.Close, 1);
        if (player.Level.GetDeskData()[SolitairePos.Open].Count == wasteBefore)
            throw new TestFailure($"The stock cannot be tapped any more.\n{player.Play.DescribeScreen()}");
    }
}
