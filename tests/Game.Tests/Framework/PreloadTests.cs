/*
 * Checks what the loading step prepares for a player before and after the first win, and how a
 * preload step copes with an asset it cannot find. Two tests call Start, which sets up pictures,
 * configuration, sounds and game logic, and then CreatePreloader, which works on the
 * GameCtrl.Instance that Start left behind. The third hands a step straight to AAStageObjectPool
 * and so gets by with the bare test world.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Tests.Framework;

public class PreloadTests
{
    /// <summary>
    /// Sets the win count before Init and Preload, so that the choice of assets already sees it.
    /// Start must have run first, because GameCtrl.Instance is used without a null check.
    /// </summary>
    static PreloadCtrl CreatePreloader(int wonDeals)
    {
        GameCtrl.Instance!.PlayerInfoCtrl.GetAllPlayInfo().mainLevelDraw1.winTimes = wonDeals;
        var preloader = new PreloadCtrl();
        preloader.Init(GameCtrl.Instance);
        return preloader;
    }

    static TestPlay Start() => FrameworkTestWorld.Play(start: world =>
    {
        PictureLibrary.AddPaintingSource(ArtCatalogue.Find);
        ConfigManager.LoadAllConfig();
        world.Sounds.Library = Game.Sounds.SoundCatalogue.Library;
        var logic = new GameCtrl();
        logic.Init();
        logic.InitNecessaryData();
        world.Assets.Add("GameCardItem", parent => parent.Add("GameCardItem").Attach<Image>());
    });

    [Fact]
    public void Loading_prepares_a_new_players_cards_and_finishes_even_if_some_assets_are_missing()
    {
        using var play = Start();
        var finished = 0;
        GameMain.Event.RegisterObserver(new Finish(() => finished++));
        var preloader = CreatePreloader(wonDeals: 0);
        var step = preloader.Preload(PreloadType.InLoading)!;
        // The first step is still unfinished here; asking again for the same type gives null
        // instead of a second step.
        Assert.Null(preloader.Preload(PreloadType.InLoading));
        Assert.All(step.PreloadList.Where(item => item.ObjectType == typeof(Picture)), item => Assert.True(PictureLibrary.Has(item.Name), item.Name));
        play.StepUntil(() => step.IsFinished, timeout: 30);
        Assert.Equal((1, 1), (finished, step.GetProgress()));
        Assert.Equal(7, play.World.Pool.CountIdleNodes("GameCardItem"));
    }

    [Fact]
    public void After_the_first_win_the_home_screen_is_preloaded_instead_of_the_cards()
    {
        using var play = Start();
        var names = CreatePreloader(wonDeals: 1).Preload(PreloadType.InLoading)!.PreloadList.Select(item => item.Name).ToArray();
        Assert.Contains("HomeUI", names);
        Assert.DoesNotContain("GameCardItem", names);
        Assert.All(names.Where(name => !name.StartsWith("card_")), name => Assert.NotEqual("", AAConst.GetUIAddress(name)));
    }

    [Fact]
    public void Texts_can_be_preloaded_and_a_missing_asset_is_named_in_the_log()
    {
        using var play = FrameworkTestWorld.Play();
        play.World.Assets.Add("WhiteList", static () => "names");
        var step = new PreloadStep(PreloadType.Home, [new("WhiteList", typeof(string)), new("HomeUI")]);
        AAStageObjectPool.PreloadSomething(step);
        // HomeUI has no builder in this world, yet the step counts as finished; the failure shows
        // up as the single log entry.
        Assert.True(step.IsFinished && AAStageObjectPool.CheckObjectPreloadByKey("WhiteList"));
        Assert.Contains("\"HomeUI\"", Assert.Single(play.Log).Text);
    }

    sealed class Finish(Action action) : IEventObserver
    {
        public IReadOnlyList<string> ListEventInterests() => [MessageEventName.PRELOAD_FINISHED_IN_LOADING];
        public void HandleEvent(EventData e) => action();
    }
}
