/*
 * Checks the aquarium behind the game: how tanks replace each other, what happens when one fails
 * to load, and when the background reacts to taps or is drawn. The constructor creates the
 * background in a test world and registers the test as an observer, so the events it is interested
 * in collect in one list. Tests request tanks with LoadFishScene and let time pass with Step,
 * because a tank fades in over several frames. Then they look at the tanks that are still active.
 */
using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;

namespace Coralby.Game.Tests.Effects;

public sealed class AquariumBackgroundTests : IDisposable, IEventObserver
{
    readonly TestPlay play = EffectsTestWorld.Play();
    readonly List<string> events = [];
    readonly CommonBgRoot background;
    /// <summary>
    /// Runs during the first event only, and lets a test act from within a notification.
    /// </summary>
    Action? next;

    public AquariumBackgroundTests()
    {
        // Init has to come first, because it creates the instance that is read next.
        CommonBgRoot.Init();
        background = CommonBgRoot.Instance!;
        GameMain.Event.RegisterObserver(this);
    }

    /// <summary>
    /// Hidden tanks are left out. During a change two tanks can be active, so tests wait before
    /// they expect a single one.
    /// </summary>
    IEnumerable<AquariumUI> ShownTanks => background.Node.FindAll<AquariumUI>(activeOnly: true);

    /// <summary>
    /// Counts from 1, unlike the list.
    /// </summary>
    static AquariumsConfig GetTank(int number) => ConfigManager.GetAquariumConfig()[number - 1];

    IReadOnlyList<string> IEventObserver.ListEventInterests() =>
        [MessageEventName.FISH_SCENE_SWITCH_OVER, MessageEventName.FISH_DECO_APPEAR, MessageEventName.CLICK_FISH_SCENE];

    void IEventObserver.HandleEvent(EventData e)
    {
        events.Add($"{e.Name} {e.Body}");
        // The event is recorded before the action runs. If the action causes further events, the
        // count is then above 1 and the action is not started again.
        if (events.Count == 1) next?.Invoke();
    }

    public void Dispose() => play.Dispose();

    [Fact]
    public void Only_the_tank_that_was_requested_last_stays()
    {
        var starts = 0;
        background.LoadFishScene(GetTank(1), () => starts++);
        play.Step(0.3);
        Assert.True(background.IsAquariumReady);
        Assert.Equal(["FishSceneSwitchOver False"], events);
        // These four requests overlap: the shown tank again, then two others, and at last the
        // first one once more while the change is still under way.
        background.LoadFishScene(GetTank(1), () => starts++);
        background.LoadFishScene(GetTank(2), () => starts++);
        play.Step(0.4);
        background.LoadFishScene(GetTank(3), () => starts++);
        background.LoadFishScene(GetTank(1), () => starts++);
        play.Step(3);

        var only = Assert.Single(ShownTanks);
        Assert.Equal((GetTank(1).ID, 1), (only.ID, only.FadeGroup.Alpha));
        // Five requests passed a callback and four of them ran.
        Assert.Equal(4, starts);
        Assert.Equal(["FishSceneSwitchOver False", "fish_deco_appear ", "FishSceneSwitchOver True"], events);
    }

    [Fact]
    public void A_listener_notified_of_a_new_tank_can_request_another_tank()
    {
        // Set before the request, since the first event may come while LoadFishScene is still
        // running. The second request then starts in the middle of the first.
        next = () => background.LoadFishScene(GetTank(2));
        background.LoadFishScene(GetTank(1));
        play.Step(2);
        Assert.Equal(GetTank(2).ID, Assert.Single(ShownTanks).ID);
    }

    [Fact]
    public void Taps_on_the_sea_also_count_beside_the_game_in_a_wide_window()
    {
        play.World.Screen.Resize(1920, 1080);
        // The two outer taps lie beside the game's own area but still inside the wide window. No
        // tank is loaded here, so the three events are the three taps.
        foreach (var x in new[] { -1100, 0, 1100 }) play.Tap(x, 100);
        Assert.Equal(3, events.Count);
        background.ScaleCommonBg(true);
        play.Tap(1100, 100);
        // Once the background is set behind a deal, a tap on it no longer counts, so the number
        // stays at 3.
        Assert.Equal(3, events.Count);
    }

    [Fact]
    public void A_tank_shown_again_after_the_window_has_grown_is_not_stretched()
    {
        background.LoadFishScene(GetTank(1));
        play.Step(1);
        play.World.Screen.Resize(1920, 1080);
        // Tank 1 was first shown in the smaller window. Showing tank 2 in between makes it come
        // back, and its water must then have a picture of the new size.
        foreach (var tank in new[] { 2, 1 })
        {
            background.LoadFishScene(GetTank(tank));
            play.Step(2);
        }
        var water = Assert.Single(ShownTanks).Node.FindAll<Image>().First(static image => image.Node.Name.EndsWith("_Bg"));
        Assert.Equal(water.Node.Size, water.Picture!.Size);
    }

    [Fact]
    public void A_window_across_three_monitors_has_its_tank_behind_it()
    {
        play.World.Screen.Resize(5760, 1080);
        background.LoadFishScene(GetTank(1));
        play.Step(1);
        // An error while the tank is painted fails the test.
        play.TakeScreenshot().Dispose();
    }

    [Fact]
    public void The_new_tank_is_dimmed_if_a_deal_begins_while_tanks_change()
    {
        background.LoadFishScene(GetTank(1));
        play.Step(1);
        background.LoadFishScene(GetTank(2));
        play.Step(0.1);
        // Comes 0.1 seconds into the change, when the old tank is still fading. The state has to
        // reach the new tank too, not only the one that was shown before.
        background.ScaleCommonBg(true);
        play.Step(3);
        var only = Assert.Single(ShownTanks);
        Assert.Equal((GetTank(2).ID, true), (only.ID, only.IsBehindCards));
    }

    [Fact]
    public void A_tank_that_cannot_be_loaded_leaves_the_old_one_and_delays_nothing()
    {
        play.MakeLoadingFail(GetTank(2).SceneTemplateName);
        background.LoadFishScene(GetTank(2));
        // Ready even after a failure, so that whatever waits for the first tank can go on.
        Assert.True(background.IsAquariumReady);
        background.LoadFishScene(GetTank(1));
        play.Step(1);
        background.LoadFishScene(GetTank(2));
        play.Step(1);
        Assert.Equal(GetTank(1).ID, Assert.Single(ShownTanks).ID);
        Assert.Equal(3, events.Count);
    }

    [Fact]
    public void The_old_tank_stays_if_a_new_one_fails_to_open()
    {
        background.LoadFishScene(GetTank(1));
        play.Step(1);
        play.ExpectError("ArgumentNullException");
        // The copy has no FishScale, so this tank loads but throws when it opens. That tests a
        // later step than a failed load, and the old tank must survive it.
        background.LoadFishScene(GetTank(2) with { FishScale = null! });
        play.Step(1);
        Assert.Equal(GetTank(1).ID, Assert.Single(ShownTanks).ID);
        // A further request must still work, so the failure has not left the change half done.
        background.LoadFishScene(GetTank(3));
        play.Step(2);
        Assert.Equal(GetTank(3).ID, Assert.Single(ShownTanks).ID);
    }

    [Fact]
    public void A_tank_loaded_behind_a_window_is_painted_before_the_window_fades()
    {
        background.LoadFishScene(GetTank(1));
        Hide();
        play.Step(1);
        // A picture is taken before time goes on, so that the window has really been painted over
        // the background.
        using (play.TakeScreenshot()) play.Step(0.1);
        play.World.Renderer.PaintsOnWorkerThreads = true;
        background.LoadFishScene(GetTank(4));
        // The window stays opaque throughout, yet the new tank's picture has to become ready, or
        // it would be missing when the window starts to fade.
        play.WaitUntil(static () => PictureLibrary.Get($"scene_{GetTank(4).ID}_Bg").IsReady);
    }

    [Fact]
    public void The_background_is_not_drawn_while_a_window_hides_it()
    {
        background.LoadFishScene(GetTank(1));
        var fade = Hide();
        play.Step(1);
        using (play.TakeScreenshot()) play.Step(0.1);
        Assert.Empty(FindEnabledVisuals());
        // The slightest transparency is enough to bring the background back, and it takes a single
        // step.
        fade.Alpha = 0.99f;
        play.Step();
        Assert.NotEmpty(FindEnabledVisuals());

        IEnumerable<Visual> FindEnabledVisuals() =>
            background.Node.FindAll<Visual>(activeOnly: true).Where(static visual => visual is not TouchArea && visual.IsEnabled);
    }

    /// <summary>Covers the whole background with a window, and returns the group that can fade it.</summary>
    AlphaGroup Hide()
    {
        var window = play.World.Root.Add("Window").Fill();
        // The picture is opaque as its name tells, and FullScreenCover marks its node as hiding
        // what lies behind. The fade group sits on the window above it, so its alpha applies to
        // the whole cover.
        window.Add("Ground").Fill()
            .Attach(new Image { Picture = PictureLibrary.GetOrAdd("no holes", new(4, 4, static _ => { })) }).Node.Attach<FullScreenCover>();
        return window.Attach<AlphaGroup>();
    }
}
