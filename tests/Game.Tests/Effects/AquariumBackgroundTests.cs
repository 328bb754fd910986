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
    Action? next;

    public AquariumBackgroundTests()
    {
        CommonBgRoot.Init();
        background = CommonBgRoot.Instance!;
        GameMain.Event.RegisterObserver(this);
    }

    IEnumerable<AquariumUI> Shown => background.Node.FindAll<AquariumUI>(activeOnly: true);

    static AquariumsConfig Tank(int number) => ConfigManager.GetAquariumConfig()[number - 1];

    IReadOnlyList<string> IEventObserver.ListEventInterests() =>
        [MessageEventName.FISH_SCENE_SWITCH_OVER, MessageEventName.FISH_DECO_APPEAR, MessageEventName.CLICK_FISH_SCENE];

    void IEventObserver.HandleEvent(EventData e)
    {
        events.Add($"{e.Name} {e.Body}");
        if (events.Count == 1) next?.Invoke();
    }

    public void Dispose() => play.Dispose();

    [Fact]
    public void Only_the_tank_that_was_requested_last_stays()
    {
        var starts = 0;
        background.LoadFishScene(Tank(1), () => starts++);
        play.Step(0.3);
        Assert.True(background.IsAquariumReady);
        Assert.Equal(["FishSceneSwitchOver False"], events);
        background.LoadFishScene(Tank(1), () => starts++);
        background.LoadFishScene(Tank(2), () => starts++);
        play.Step(0.4);
        background.LoadFishScene(Tank(3), () => starts++);
        background.LoadFishScene(Tank(1), () => starts++);
        play.Step(3);

        var only = Assert.Single(Shown);
        Assert.Equal((Tank(1).ID, 1), (only.ID, only.FadeGroup.Alpha));
        Assert.Equal(4, starts);
        Assert.Equal(["FishSceneSwitchOver False", "fish_deco_appear ", "FishSceneSwitchOver True"], events);
    }

    [Fact]
    public void A_listener_notified_of_a_new_tank_can_request_another_tank()
    {
        next = () => background.LoadFishScene(Tank(2));
        background.LoadFishScene(Tank(1));
        play.Step(2);
        Assert.Equal(Tank(2).ID, Assert.Single(Shown).ID);
    }

    [Fact]
    public void Taps_on_the_sea_also_count_beside_the_game_in_a_wide_window()
    {
        play.World.Screen.Resize(1920, 1080);
        foreach (var x in new[] { -1100, 0, 1100 }) play.Tap(x, 100);
        Assert.Equal(3, events.Count);
        background.ScaleCommonBg(true);
        play.Tap(1100, 100);
        Assert.Equal(3, events.Count);
    }

    [Fact]
    public void A_tank_that_comes_back_is_not_stretched_in_a_window_that_has_grown()
    {
        background.LoadFishScene(Tank(1));
        play.Step(1);
        play.World.Screen.Resize(1920, 1080);
        foreach (var tank in new[] { 2, 1 })
        {
            background.LoadFishScene(Tank(tank));
            play.Step(2);
        }
        var water = Assert.Single(Shown).Node.FindAll<Image>().First(static image => image.Node.Name == "Water");
        Assert.Equal(water.Node.Size, water.Picture!.Size);
    }

    [Fact]
    public void A_deal_that_begins_while_tanks_change_has_a_calm_tank_behind_it()
    {
        background.LoadFishScene(Tank(1));
        play.Step(1);
        background.LoadFishScene(Tank(2));
        play.Step(0.1);
        background.ScaleCommonBg(true);
        play.Step(3);
        var only = Assert.Single(Shown);
        Assert.Equal((Tank(2).ID, true), (only.ID, only.IsCalm));
    }

    [Fact]
    public void A_tank_that_cannot_be_loaded_leaves_the_old_one_and_delays_nothing()
    {
        play.MakeLoadingFail(Tank(2).SceneTemplateName);
        background.LoadFishScene(Tank(2));
        Assert.True(background.IsAquariumReady);
        background.LoadFishScene(Tank(1));
        play.Step(1);
        background.LoadFishScene(Tank(2));
        play.Step(1);
        Assert.Equal(Tank(1).ID, Assert.Single(Shown).ID);
        Assert.Equal(3, events.Count);
    }

    [Fact]
    public void The_old_tank_stays_if_a_new_one_fails_to_open()
    {
        background.LoadFishScene(Tank(1));
        play.Step(1);
        play.ExpectError("ArgumentNullException");
        background.LoadFishScene(Tank(2) with { FishScale = null! });
        play.Step(1);
        Assert.Equal(Tank(1).ID, Assert.Single(Shown).ID);
        background.LoadFishScene(Tank(3));
        play.Step(2);
        Assert.Equal(Tank(3).ID, Assert.Single(Shown).ID);
    }

    [Fact]
    public void A_tank_loaded_behind_a_window_is_painted_before_the_window_fades()
    {
        background.LoadFishScene(Tank(1));
        Hide();
        play.Step(1);
        using (play.TakeScreenshot()) play.Step(0.1);
        play.World.Renderer.PaintsPicturesAhead = true;
        background.LoadFishScene(Tank(4));
        play.Await(static () => Pictures.Get($"scene_{Tank(4).ID}_Bg").IsReady);
    }

    [Fact]
    public void The_background_is_not_drawn_while_a_window_hides_it()
    {
        background.LoadFishScene(Tank(1));
        var fade = Hide();
        play.Step(1);
        using (play.TakeScreenshot()) play.Step(0.1);
        Assert.Empty(FindEnabledVisuals());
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
        window.Add("Ground").Fill().Attach(new Image { Picture = Pictures.Of("no holes", new(4, 4, static _ => { })) }).Node.Attach<BackgroundCover>();
        return window.Attach<AlphaGroup>();
    }
}
