/*
 * Drives the window manager through a simulated game and checks the order, layering, data and life
 * cycle of its windows. xUnit makes a new instance for each test, so each gets its own play, which
 * has stepped one second before the test begins. Most tests show or close windows through Manager,
 * step the clock to let transitions run, then look at the view state or at the Diary in which a
 * SampleWindow notes its calls. Times matter: a step of 0.1 seconds lands in the middle of a
 * transition, while a full second lets it end.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Screens;
using Coralby.Soak;
using static Coralby.Game.Config.GameViewConfigEnum;

namespace Coralby.Game.Tests.Screens;

public sealed class WindowTests : IDisposable
{
    readonly TestPlay play = new(WindowMonkey.Start);

    static KvUIMgr Manager => KvUIMgr.Instance!;

    /// <summary>
    /// The first second lets the home screen open. Tests rely on this when they fetch
    /// Window(HomeUI) without showing it.
    /// </summary>
    public WindowTests() => play.Step(1);

    public void Dispose() => play.Dispose();

    /// <summary>
    /// Gives null when the manager has no such window, as the cast lets null through. Tests use
    /// that to assert that a window is gone.
    /// </summary>
    static SampleWindow Window(GameViewConfigEnum view) => (SampleWindow)Manager.GetTargetUICtrl(view)!;

    /// <summary>
    /// Steps a second after showing, so the window returned has normally finished opening. Tests
    /// that need a window halfway through call Manager.Show themselves.
    /// </summary>
    SampleWindow Open(GameViewConfigEnum view, object? data = null)
    {
        Manager.Show(view, data);
        play.Step(1);
        return Window(view);
    }

    [Fact]
    public void A_popup_covers_the_home_screen_and_Escape_gives_it_back()
    {
        var home = Window(HomeUI);
        var popup = Open(ShopUI, "data");
        Assert.Equal(["Init", "BeforeOpen", "AfterOpen"], popup.Diary);
        Assert.Equal("data", popup.Data);
        Assert.False(home.IsTop);
        Assert.Equal((ShopUI, HomeUI), (Manager.currentViewID, Manager.lastViewID));

        // Sent once while the popup is open and once after it has closed. The covered home screen
        // hears both, the popup only the first, so a closed window must no longer listen.
        GameMain.Event.Broadcast("sample");
        play.Key(Key.Escape);
        // The popup is already closing, so a tap on its button has to fail.
        Assert.Throws<TestFailure>(() => play.Tap("ShopUI/Close"));
        // While it closes, the key is not for the window beneath.
        play.Key(Key.Escape);
        play.Step(1);
        GameMain.Event.Broadcast("sample");

        Assert.Equal(["Init", "BeforeOpen", "AfterOpen", "Heard", "BeforeClose", "AfterClose"], popup.Diary);
        Assert.False(popup.Exists());
        // OnCover is filtered out, so the test leaves open when and how often it is noted.
        // OnReveal must come once, between the two broadcasts.
        Assert.Equal(["Init", "BeforeOpen", "AfterOpen", "Heard", "OnReveal", "Heard"], home.Diary.Where(note => note != "OnCover"));
        Assert.True(home.IsTop);
    }

    [Fact]
    public void Canvases_are_numbered_from_the_lowest_layer_up()
    {
        Open(FishShopUI);
        Assert.Equal((1, 22, 256), (Window(HomeUI).GetBaseCanvas(), Window(FishShopUI).GetBaseCanvas(), Manager.FlyItemLayer.Get<Canvas>()!.Order));
        Manager.Close(FishShopUI);
        Open(NavigationUI);
        Open(SettingUI);
        Open(RankListHTP);
        Assert.Equal([1, 23, 284, 314], new[] { HomeUI, NavigationUI, SettingUI, RankListHTP }.Select(view => Window(view).GetBaseCanvas()));
        var mask = Manager.Node.Below<MaskUICtrl>()!;
        // The backdrop at 309 lies between SettingUI at 284 and RankListHTP at 314, so it covers
        // everything but the topmost window.
        Assert.Equal((MaskType.Normal, 309), (mask.curMaskType, mask.Order));
    }

    [Fact]
    public void A_tab_page_waits_for_the_one_that_it_replaces_and_the_home_screen_is_not_revealed_in_between()
    {
        var first = Open(FishShopUI);
        var home = Window(HomeUI);
        // Forgets the notes from opening the first page. The diary is empty at the end only if the
        // switch neither covered nor revealed the home screen.
        home.Diary.Clear();
        Manager.Show(OceanTourMainUI);
        play.Step(0.1);
        // After 0.1 seconds the old page is still playing its way out, and the new one exists but
        // is held in ReadyIn.
        Assert.Equal((ViewLifeState.PlayOutAnimation, ViewLifeState.ReadyIn), (first.ViewLifeState, Window(OceanTourMainUI).ViewLifeState));
        play.Step(1);
        Assert.Equal(ViewLifeState.Normal, Window(OceanTourMainUI).ViewLifeState);
        Assert.Empty(home.Diary);
    }

    [Fact]
    public void The_backdrop_stays_up_between_two_windows_that_want_it()
    {
        Open(MessageUI);
        var mask = Manager.Node.Below<MaskUICtrl>()!;
        Manager.Show(RateUsUI);
        // Checks after every single step, because a backdrop that vanished for just one frame
        // would flicker and be missed by a check at the end.
        for (var i = 0; i < 60; i++)
        {
            play.Step();
            Assert.Equal(MaskType.Normal, mask.curMaskType);
        }
        play.Tap("RateUsUI/Close");
        play.Step(1);
        Assert.Equal(MaskType.None, mask.curMaskType);
        // The tap fails if input is still locked or something covers the home screen, so it proves
        // that the screen can be used.
        play.Tap("HomeUI/Close");
    }

    [Fact]
    public void The_table_takes_new_data_while_other_windows_ignore_it()
    {
        var table = Open(MainGameUI, 1);
        Open(SettingUI, 1);
        Open(MessageUI);
        // Showing a window that is already open beneath others closes those above it. SettingUI
        // comes back to the top but keeps its data 1, whereas the table, shown in the same way
        // below, remains the same object and takes 2.
        Manager.Show(SettingUI, 2);
        play.Step(1);
        Assert.Null(Window(MessageUI));
        Assert.Equal(1, Window(SettingUI).Data);
        Manager.Show(MainGameUI, 2);
        play.Step(1);
        Assert.Null(Window(SettingUI));
        Assert.Equal((table, 2), (Window(MainGameUI), table.Data));
    }

    [Fact]
    public void Windows_that_waited_for_one_that_closes_all_open()
    {
        Open(ShopUI);
        Manager.Close(ShopUI);
        // Both are asked for while ShopUI is still closing. Neither request may replace the other:
        // each window has to reach Normal once the shop is gone.
        Manager.Show(FishShopUI);
        Manager.Show(NavigationUI);
        play.Step(2);
        Assert.Equal((ViewLifeState.Normal, ViewLifeState.Normal), (Window(FishShopUI).ViewLifeState, Window(NavigationUI).ViewLifeState));
    }

    [Fact]
    public void The_table_takes_newer_data_before_it_is_seen()
    {
        Manager.Show(MainGameUI, 1);
        // No step lies between the two calls, so the newer data arrives before the table has
        // opened.
        Manager.Show(MainGameUI, 2);
        play.Step(2);
        Assert.Equal(2, Window(MainGameUI).Data);
        play.Tap("MainGameUI/Close");
    }

    [Fact]
    public void The_navigation_bar_goes_with_the_table_and_fades_in_again()
    {
        var bar = Open(NavigationUI);
        Assert.False(bar.Node.Parked);
        Open(MainGameUI);
        Assert.True(bar.Node.Parked);
        // A window that says nothing about the bar changes nothing.
        Open(SettingUI);
        Assert.True(bar.Node.Parked);
        Manager.Show(HomeUI);
        // Stops at the first step at which the bar is back. An alpha below 0.5 there shows that it
        // starts faint instead of appearing at full strength.
        play.StepUntil(() => !bar.Node.Parked);
        Assert.True(bar.Node.Get<Group>()!.Alpha < 0.5f);
        play.Step(1);
        Assert.Equal(1, bar.Node.Get<Group>()!.Alpha);
    }

    [Fact]
    public void A_window_that_is_wanted_again_on_its_way_out_is_seen()
    {
        var bar = Open(NavigationUI);
        // The bar is sent away and called back 0.1 seconds later. The end of the first transition
        // must not park it after all.
        bar.SetCleanThemeState(CleanThemeState.CleanTheme);
        play.Step(0.1);
        bar.SetCleanThemeState(CleanThemeState.NotCleanTheme);
        play.Step(1);
        Assert.Equal((false, 1), (bar.Node.Parked, bar.Node.Get<Group>()!.Alpha));
    }

    [Fact]
    public void Every_transition_tells_its_end_although_one_starts_another()
    {
        var ends = new List<string>();
        var moving = UIWindowBaseAnimation.Add(play.World.Root.Add("Moving"), new Clip("Open", 0.2f), new Clip("Cover", 0.2f), new Clip("Reveal", 0.2f));
        // Opening leads to revealing through its callback, while covering is started before the
        // opening has run its 0.2 seconds. Both final callbacks must still come. Their order
        // doesn't matter, so the list is sorted before it is compared.
        moving.PlayOpenAnimation(() => moving.PlayOnRevealAnimation(() => ends.Add("revealed")));
        moving.PlayOnCoverAnimation(() => ends.Add("covered"));
        play.Step(1);
        Assert.Equal(["covered", "revealed"], ends.Order());
    }

    [Fact]
    public void A_window_from_the_pool_is_as_new()
    {
        var first = Open(MessageUI, 1);
        Manager.Close(MessageUI);
        play.Step(0.1);
        // It is asked for again while it closes.
        Manager.Show(MessageUI, 2);
        play.Step(1);
        // The first object is still closing when the window is wanted again, so a second one has
        // to be made.
        Assert.NotSame(first, Window(MessageUI));
        Manager.Close(MessageUI);
        play.Step(1);
        var again = Open(MessageUI, 3);
        Assert.Contains(again.Diary, note => note == "AfterOpen");
        // A count of three shows that the diary holds only the notes of this opening and none from
        // the object's earlier use.
        Assert.Equal((3, 3, true), (again.Data, again.Diary.Count, again.IsTop));
        // Three openings have needed only two objects, so the last one was served from the pool.
        Assert.Equal(2, play.World.Root.AllBelow<SampleWindow>().Count(window => window.Node.Name == nameof(MessageUI)));
        play.Tap("MessageUI/Close");
    }

    /// <summary>Each ends on a screen that can be used.</summary>
    public static TheoryData<string> Troubles => ["no row", "no template", "broken template", "broken data", "closed while it loads",
        "closed while it opens", "covered while it opens", "opened again while it closes", "closed twice", "closed while it waits", "closed at once"];

    [Theory]
    [MemberData(nameof(Troubles))]
    public void Trouble_ends_on_a_usable_screen(string trouble)
    {
        // Counts the callbacks given to Manager.Close. A caller may be waiting for one, so it has
        // to come even when the window never got to open.
        var follows = 0;
        switch (trouble)
        {
            case "no row":
                Manager.Show(BackDoorUI);
                break;
            case "no template":
                play.Expect("There is no template");
                Manager.Show(TurnTableUI);
                break;
            case "broken template":
                play.Expect("Template");
                play.World.Assets.Add(nameof(TurnTableUI), new Func<Node, Component>(_ => throw new InvalidOperationException("broken")));
                Manager.Show(TurnTableUI);
                break;
            case "broken data":
                play.Expect("InvalidOperationException");
                Manager.Show(ShopUI, new InvalidOperationException());
                break;
            case "closed while it loads":
                play.Delay(5);
                Manager.Show(ShopUI);
                Manager.Close(ShopUI, () => follows++);
                // The callback has already run when Close returns, without a step in between.
                Assert.Equal(1, follows);
                play.Step(1);
                Manager.Close(ShopUI);
                break;
            case "closed while it opens":
                Manager.Show(ShopUI);
                play.Step(0.1);
                Manager.Close(ShopUI, () => follows++);
                play.Step(1);
                Assert.Equal(1, follows);
                break;
            case "covered while it opens":
                // The first has an animation for being covered.
                Manager.Show(FishShopUI);
                play.Step(0.1);
                Manager.Show(SettingUI);
                play.Step(1);
                Assert.Equal(ViewLifeState.Normal, Window(FishShopUI).ViewLifeState);
                Manager.Close(SettingUI);
                play.Step(1);
                play.Tap("FishShopUI/Close");
                break;
            case "opened again while it closes":
                Open(ShopUI);
                Manager.Close(ShopUI);
                play.Step(0.1);
                Manager.Show(ShopUI);
                play.Step(1);
                play.Tap("ShopUI/Close");
                break;
            case "closed twice":
                Open(ShopUI);
                Manager.Close(ShopUI, () => follows++);
                // The second call finds the window already closing. Its callback must be kept as
                // well, which makes two in all.
                Manager.Close(ShopUI, () => follows++);
                play.Step(1);
                Assert.Equal(2, follows);
                break;
            case "closed while it waits":
                Open(FishShopUI);
                Manager.Show(OceanTourMainUI);
                // OceanTourMainUI is still waiting for FishShopUI to leave. Giving it up must not
                // bring the old page back, since the checks below want the home screen on top.
                Manager.Close(OceanTourMainUI);
                break;
            case "closed at once":
                Open(ShopUI);
                Manager.CloseImmediately(ShopUI);
                break;
        }
        // Lets whatever is still moving come to an end, then applies the same checks to all cases:
        // no lock is left, the home screen is on top, and it can be tapped.
        play.Step(2);
        play.AssertNoLocks();
        Assert.Same(Window(HomeUI), Manager.GetTopShowView());
        Assert.True(Window(HomeUI).IsTop);
        play.Tap("HomeUI/Close");
    }

    [Fact]
    public void A_monkey_leaves_a_usable_screen() => WindowMonkey.Play(seed: 1, inputs: 2000);

    /// <summary>
    /// A lesson that writes down what the manager tells it. Data, block requests and results go
    /// into one list, so the tests can check their order too.
    /// </summary>
    sealed class Lesson : Component, IGuideUI
    {
        public List<object?> Steps { get; } = [];

        /// <summary>
        /// Runs inside ShowGuide, which lets a test ask for another step while the current one is
        /// being shown.
        /// </summary>
        public Action? Shown { get; set; }

        public void InitGuideData(object? data) => Steps.Add(data);

        public void ShowGuide() => Shown?.Invoke();

        public void ShowGuideOnlyBlockLayer() => Steps.Add("block");

        public void CloseGuide(GuideFinishResultType result) => Steps.Add(result);

        public void SetCanvasLayer(int order) { }
    }

    [Fact]
    public void A_lesson_hears_all_its_steps_and_keeps_the_back_key_to_itself()
    {
        play.World.Assets.Add(nameof(GuideUI), parent => parent.Add(nameof(GuideUI)).Attach<Lesson>());
        // Delays loading, so that the block request below is made before the lesson is there. It
        // must be kept and delivered after the first step's data.
        play.Delay(3);
        Open(ShopUI);
        Manager.Show(GuideUI, 1);
        Manager.ShowGuideOnlyBlockLayer();
        play.Step(1);
        Assert.Equal([1, "block"], play.World.Root.Below<Lesson>()!.Steps);
        // Ends one step but not the lesson, so Escape must leave the shop open. Only
        // WholeEventWithNext hands the key back, and the next Escape closes the shop.
        Manager.CloseGuide(GuideFinishResultType.JustOneStep);
        play.Key(Key.Escape);
        play.Step(1);
        Assert.NotNull(Window(ShopUI));
        Manager.CloseGuide(GuideFinishResultType.WholeEventWithNext);
        play.Key(Key.Escape);
        play.Step(1);
        Assert.Null(Window(ShopUI));
    }

    [Fact]
    public void A_step_of_a_lesson_that_leads_straight_to_the_next_is_shown_once()
    {
        play.World.Assets.Add(nameof(GuideUI), parent => parent.Add(nameof(GuideUI)).Attach<Lesson>());
        Manager.Show(GuideUI, 1);
        var lesson = play.World.Root.Below<Lesson>()!;
        lesson.Shown = () =>
        {
            // Cleared before the next step is shown. Otherwise showing step 3 would call this
            // handler again, and it would show step 3 without end.
            lesson.Shown = null;
            Manager.Show(GuideUI, 3);
        };
        Manager.Show(GuideUI, 2);
        // Step 3 is requested while step 2 is still being shown. Each number must appear once: 2
        // may not be repeated when the inner call returns.
        Assert.Equal([1, 2, 3], lesson.Steps);
    }

    [Fact]
    public void A_lesson_that_cannot_be_shown_leaves_the_back_key_free()
    {
        // This test registers no template for GuideUI, so showing it fails with a message. The
        // failed lesson must not keep hold of Escape.
        play.Expect("GuideUI");
        Open(ShopUI);
        Manager.Show(GuideUI, 1);
        play.Step(1);
        play.Key(Key.Escape);
        play.Step(1);
        Assert.Null(Window(ShopUI));
    }
}
