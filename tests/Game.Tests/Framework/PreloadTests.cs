using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Tests.Framework;

public class PreloadTests
{
    static PreloadCtrl Preloader(int wonDeals)
    {
        GameCtrl.Instance!.PlayerInfoCtrl.GetAllPlayInfo().mainLevelDraw1.winTimes = wonDeals;
        var preloader = new PreloadCtrl();
        preloader.Init(GameCtrl.Instance);
        return preloader;
    }

    static TestPlay Start() => FrameworkWorld.Play(start: world =>
    {
        Pictures.AddSource(ArtBook.Find);
        ConfigManager.LoadAllConfig();
        world.Sounds.Library = Game.Sounds.SoundBook.Library;
        var root = new GameCtrl();
        root.Init();
        root.InitNecessaryData();
        world.Assets.Add("GameCardItem", parent => parent.Add("GameCardItem").Attach<Image>());
    });

    [Fact]
    public void Loading_prepares_a_new_players_cards_and_ends_although_much_is_missing()
    {
        using var play = Start();
        var finished = 0;
        GameMain.Event.RegisterObserver(new Finish(() => finished++));
        var preloader = Preloader(wonDeals: 0);
        var step = preloader.Preload(PreloadType.InLoading)!;
        Assert.Null(preloader.Preload(PreloadType.InLoading));
        Assert.All(step.PreloadList.Where(item => item.ObjectType == typeof(Picture)), item => Assert.True(Pictures.Has(item.Name), item.Name));
        play.StepUntil(() => step.IsFinished, atMost: 30);
        Assert.Equal((1, 1), (finished, step.GetProgress()));
        Assert.Equal(7, play.World.Pool.IdleCount("GameCardItem"));
    }

    [Fact]
    public void Later_the_home_screen_is_prepared_in_place_of_the_cards()
    {
        using var play = Start();
        var names = Preloader(wonDeals: 1).Preload(PreloadType.InLoading)!.PreloadList.Select(item => item.Name).ToArray();
        Assert.Contains("HomeUI", names);
        Assert.DoesNotContain("GameCardItem", names);
        Assert.All(names.Where(name => !name.StartsWith("card_")), name => Assert.NotEqual("", AAConst.GetUIAddress(name)));
    }

    [Fact]
    public void A_text_can_be_loaded_ahead_like_a_picture_and_what_is_missing_is_named()
    {
        using var play = FrameworkWorld.Play();
        play.World.Assets.Add("WhiteList", static () => "names");
        var step = new PreloadStep(PreloadType.Home, [new("WhiteList", typeof(string)), new("HomeUI")]);
        AAStageObjectPool.PreloadSomething(step);
        Assert.True(step.IsFinished && AAStageObjectPool.CheckObjectPreloadByKey("WhiteList"));
        Assert.Contains("\"HomeUI\"", Assert.Single(play.Log).Text);
    }

    sealed class Finish(Action action) : IEventObserver
    {
        public IReadOnlyList<string> ListEventInterests() => [MessageEventName.PRELOAD_FINISHED_IN_LOADING];
        public void HandleEvent(EventData e) => action();
    }
}
