/*
 * Plays dialogs in a simulated game and checks which callbacks they fire, in which order, and
 * whether the window is gone afterwards. xUnit makes a new instance per test, so every test has
 * its own world and its own callback list. A test shows a window through the KvUIMgr singleton,
 * lets simulated time pass with play.Step, then taps nodes by path or presses the back key. The
 * callbacks add words to the shared list, and the assertions compare that list as a sequence, so a
 * missing, extra or misplaced call fails the test.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Services;
using Coralby.Soak;

namespace Coralby.Game.Tests.Screens;

public sealed class DialogTests : IDisposable
{
    readonly List<string> callbacks = [];
    readonly TestPlay play = new(static world =>
    {
        WindowMonkeyTest.Start(world);
        ItemConfigMgr.Init();
        AllNodeTemplates.AddTo(world.Assets);
    });

    /// <summary>
    /// Field initialisers run before this body, so the world has already been created. The second
    /// of simulated time passes before the test method begins.
    /// </summary>
    public DialogTests() => play.Step(1);

    public void Dispose() => play.Dispose();

    /// <summary>
    /// Looked up at each use rather than kept in a static field, which would outlive the test that
    /// filled it.
    /// </summary>
    static KvUIMgr Manager => KvUIMgr.Instance!;

    /// <summary>
    /// Waits a second after showing, so the window has had time to appear before the test touches
    /// it. A test that needs an earlier moment has to call Manager.Show itself.
    /// </summary>
    void Open(GameViewConfigEnum view, object data)
    {
        Manager.Show(view, data);
        play.Step(1);
    }

    /// <summary>
    /// Each way out leaves its own word: "A" or "B" for an answer, "X" for the close button and
    /// "closed" for the closing itself. With canClose false, the window has no Close node and the
    /// back key does nothing.
    /// </summary>
    MessageDialogUIData CreateQuestion(bool canClose) => new()
    {
        ButtonInfo = [new("A", () => callbacks.Add("A")), new("B", () => callbacks.Add("B"))],
        CloseAction = () => callbacks.Add("closed"), CloseButtonAction = () => callbacks.Add("X"), OwnCloseButton = canClose,
    };

    [Fact]
    public void A_tap_on_the_edge_drawn_below_a_button_presses_the_button()
    {
        Open(GameViewConfigEnum.MessageUI, CreateQuestion(canClose: true));
        var button = play.Find("MessageUI/Left");
        // Local coordinates start at the centre, so the rectangle ends at -.5 of the height. At
        // -.55, a button 100 high is touched 5 units below its lower edge.
        var lip = button.PointToWorld(new(0, -.55f * button.Height));
        play.Tap(lip.X, lip.Y);
        // Looks at the first entry alone, because "closed" may follow the answer.
        Assert.Equal("A", callbacks[0]);
    }

    [Theory]
    [InlineData("Left", "A closed")]
    [InlineData("Right", "B closed")]
    [InlineData("Close", "X closed")]
    [InlineData("", "closed")]
    public void A_dialog_reports_one_answer_and_then_that_it_closes(string button, string expected)
    {
        // An empty button name stands for the back key, which closes the dialog without an answer,
        // so "closed" is then the whole report.
        Open(GameViewConfigEnum.MessageUI, CreateQuestion(canClose: true));
        if (button.Length == 0) play.Key(Key.Escape);
        else play.Tap("MessageUI/" + button);
        // The second tap and the second back key come after the dialog was answered. If either got
        // through to it, the joined string would be longer than expected.
        play.Tap(0, 0);
        play.Key(Key.Escape);
        play.Step(1);
        Assert.Equal(expected, string.Join(' ', callbacks));
        Assert.Null(Manager.GetTargetUICtrl(GameViewConfigEnum.MessageUI));
    }

    [Fact]
    public void A_question_that_needs_an_answer_ignores_the_back_key()
    {
        Open(GameViewConfigEnum.MessageUI, CreateQuestion(canClose: false));
        play.Key(Key.Escape);
        play.Step(1);
        Assert.Empty(callbacks);
        Assert.Null(play.TryFind("MessageUI/Close"));
        // Answering is the way out that remains. Tap throws if its target can't be tapped, so this
        // also shows that the ignored back key left the dialog usable.
        play.Tap("MessageUI/Left");
    }

    [Fact]
    public void A_dialog_reports_that_it_closed_no_matter_what_closed_it()
    {
        // Both dialogs write the same word, and just the second is closed explicitly. Two entries
        // at the end mean that the first has reported its closing too.
        Open(GameViewConfigEnum.MessageUI, CreateQuestion(canClose: true));
        Open(GameViewConfigEnum.RateUsUI, CreateQuestion(canClose: true));
        Manager.Close(GameViewConfigEnum.RateUsUI);
        Assert.Equal(["closed", "closed"], callbacks);
    }

    [Fact]
    public void The_callback_of_a_dialog_may_fail_or_open_the_next_dialog()
    {
        // Announces the exception by its message, so that the one thrown in CloseAction counts as
        // expected. The window must still be removed, as the same view is opened again right
        // after.
        play.ExpectError("broken");
        Open(GameViewConfigEnum.MessageUI, new MessageDialogUIData { CloseAction = () => throw new InvalidOperationException("broken") });
        play.Tap("MessageUI/Close");
        play.Step(1);
        // This CloseAction shows the same view while its predecessor is closing. The new dialog
        // must survive that clean-up: the tap on Right can reach it, and "B", "closed" come from
        // its own callbacks, since the earlier dialogs add nothing to the list.
        Open(GameViewConfigEnum.MessageUI,
            new MessageDialogUIData { CloseAction = () => Manager.Show(GameViewConfigEnum.MessageUI, CreateQuestion(canClose: true)) });
        play.Tap("MessageUI/Close");
        play.Step(1);
        play.Tap("MessageUI/Right");
        play.Step(1);
        Assert.Equal(["B", "closed"], callbacks);
        // Works only if the home window gets touches again, so no closed dialog may still cover
        // it.
        play.Tap("HomeUI/Close");
    }

    [Fact]
    public void A_dialog_closes_even_if_the_action_of_its_button_fails()
    {
        play.ExpectError("broken");
        Open(GameViewConfigEnum.MessageUI, new MessageDialogUIData { ButtonInfo = [new("A", () => throw new InvalidOperationException("broken"))] });
        // A dialog with one button names it Single instead of Left or Right. The close has to
        // happen although the action throws before it can return.
        play.Tap("MessageUI/Single");
        play.Step(1);
        Assert.Null(Manager.GetTargetUICtrl(GameViewConfigEnum.MessageUI));
    }

    [Fact]
    public void Two_quick_taps_close_the_settings_only_once()
    {
        static bool ReturnFalse() => false;
        static void DoNothing() { }
        // The stubs fill the delegates that this test isn't about. OnClickPrivacy alone leaves a
        // trace, so the list counts how often the window was left.
        Open(GameViewConfigEnum.SettingUI, new SettingUIData
        {
            GetSoundState = ReturnFalse, GetDrawOptionState = ReturnFalse, GetHandDirectionState = ReturnFalse, GetShowTimerState = ReturnFalse,
                GetAutoHintEnable = ReturnFalse,
            GetIsQuickPlayForCollect = ReturnFalse,
            OnClickSound = DoNothing, OnClickDrawOptioin = DoNothing, OnClickHandDirection = DoNothing, OnClickShowTimer = DoNothing,
            OnClickBAutoHint = DoNothing, OnClickQuickPlayForCollect = DoNothing,
            getUserName = static () => "", getUserHeadIconID = static () => 0, OnClickPrivacy = () => callbacks.Add("left"),
        });
        play.Tap("SettingUI/privacy");
        // No Step stands between the taps, so the second comes before the window has had its
        // second to go away. It must not run the action again.
        play.Tap("SettingUI/privacy");
        play.Step(1);
        Assert.Equal(["left"], callbacks);
    }

    [Fact]
    public void Coins_of_several_rewards_fly_together_from_the_last_reward()
    {
        // Three gold rewards, 10 + 20 + 30, are to be merged into one flight of 60 coins. The five
        // rewards with ID 11001 fly separately, giving five further entries.
        var rewards = new[] { 10, 20, 30 }.Select(count => new CommonRewardItemData(ItemConst.GoldID, count))
            .Concat(Enumerable.Repeat(0, 5).Select(_ => new CommonRewardItemData(11001, 1))).ToList();
        Node? start = null;
        Open(GameViewConfigEnum.ClaimUI, new ClaimUIData
        {
            RewardItems = rewards,
            ClaimClickCallBack = () => Manager.Close(GameViewConfigEnum.ClaimUI),
            FlyCoinAction = (from, count, _) =>
            {
                start = from;
                callbacks.Add($"coins {count}");
            },
            FlyCardBackOrFaceAction = (id, _, kind, _) => callbacks.Add($"{kind} {id}"),
        });
        var claim = (ClaimUI)Manager.GetTargetUICtrl(GameViewConfigEnum.ClaimUI)!;
        Assert.All(claim.Node.FindAll<CommonrewardItemUI>(), cell => Assert.True(cell.Node.ActiveInTree));
        play.Tap("ClaimUI/Claim");
        Assert.Equal(["coins 60", .. Enumerable.Repeat("Fly_CardBack 11001", 5)], callbacks);
        // rewards[2] is the last gold reward, not the last of the list, so the coins start from
        // the cell that shows 30.
        Assert.Same(claim.GetFlyStart(rewards[2]), start);
        play.Step(1);
    }

    [Fact]
    public void Rewards_cannot_be_claimed_before_they_have_appeared()
    {
        // Doesn't use Open, whose full second would already make the button usable. The tap is
        // refused after 0.7 seconds and accepted after 0.7 + 0.3 = 1 second.
        Manager.Show(GameViewConfigEnum.ClaimUI,
            new ClaimUIData { RewardItems = [new(ItemConst.GoldID, 10)], ClaimClickCallBack = () => callbacks.Add("claimed") });
        play.Step(0.7);
        Assert.Throws<TestFailure>(() => play.Tap("ClaimUI/Claim"));
        play.Step(0.3);
        play.Tap("ClaimUI/Claim");
        Assert.Equal(["claimed"], callbacks);
    }

    [Theory]
    [InlineData(RewardVideoStatus.Successful, 4, "Successed")]
    [InlineData(RewardVideoStatus.Cancel, 4, "UserClose")]
    [InlineData(RewardVideoStatus.Other, 4, "Failed")]
    [InlineData(RewardVideoStatus.Successful, 60, "OutTime late")]
    [InlineData(null, 4, "UserClose")]
    public void A_caller_that_waits_for_a_video_hears_once_how_it_ended(RewardVideoStatus? end, double secondsUntilReady, string expected)
    {
        // The video counts as ready from this moment on. With 4 seconds it starts within the 40
        // that are played, and PlayRVAction answers at once. With 60 it isn't ready in time, so
        // the window gives up with "OutTime" and then runs OutTimeAcation.
        var ready = play.World.RealTime + secondsUntilReady;
        Open(GameViewConfigEnum.WaitDialogUI, new WaitDialogUIData
        {
            CanPlayRV = () => play.World.RealTime >= ready, PlayRVAction = (onStatus, _) => onStatus(end!.Value),
            RvCallBack = status => callbacks.Add(status.ToString()), OutTimeAcation = () => callbacks.Add("late"),
        });
        // A null end means that the player leaves before the video is ready. PlayRVAction is then
        // not reached, which is why end!.Value can't fail there.
        if (end == null) play.Key(Key.Escape);
        play.Step(40);
        // The window translates the status: Successful arrives as Successed, Cancel as UserClose
        // and Other as Failed.
        Assert.Equal(expected, string.Join(' ', callbacks));
        Assert.Null(Manager.GetTargetUICtrl(GameViewConfigEnum.WaitDialogUI));
        play.AssertInputUnlocked();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_reward_for_a_watched_video_is_paid_even_if_the_video_or_its_window_closes_at_once(bool closesWindow)
    {
        Open(GameViewConfigEnum.WaitDialogUI, new WaitDialogUIData
        {
            CanPlayRV = static () => true, RvCallBack = status => callbacks.Add(status.ToString()),
            PlayRVAction = (onStatus, _) =>
            {
                // Success comes first, then either the window is closed from within the callback
                // or the video reports Close. The second event must neither replace the success
                // nor add another report, so the list holds exactly one entry.
                onStatus(RewardVideoStatus.Successful);
                if (closesWindow) Manager.Close(GameViewConfigEnum.WaitDialogUI);
                else onStatus(RewardVideoStatus.Close);
            },
        });
        play.Step(5);
        Assert.Equal(["Successed"], callbacks);
        Assert.Null(Manager.GetTargetUICtrl(GameViewConfigEnum.WaitDialogUI));
    }
}
