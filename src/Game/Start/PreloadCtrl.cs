/*
 * Collects the names of objects, sounds and pictures for three moments of the game and hands them
 * to AAStageObjectPool as a PreloadStep. Preload picks the list by type and lets a type through
 * only once; the public methods behind it don't check this and start a new step on every call.
 * Init must come before the loading step, whose list depends on the player's level, deck and
 * settings.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game;

/// <summary>Preloads what the player will see soon: once while loading, once in the first deal, once on the home screen.</summary>
public sealed class PreloadCtrl
{
    readonly HashSet<PreloadType> requestedTypes = [];
    GameCtrl gameCtrl = null!;

    public void Init(GameCtrl tempGameCtrl) => gameCtrl = tempGameCtrl;

    /// <summary>Starts a step and returns it; null if it was already started before.</summary>
    public PreloadStep? Preload(PreloadType type)
    {
        // Add returns false for a type that is already in the set. The type is entered before its
        // step is made, so it counts as requested from then on.
        if (type == PreloadType.None || !requestedTypes.Add(type)) return null;
        return type switch
        {
            PreloadType.InLoading => PreloadSomethingInLoading(),
            PreloadType.InGame => PreloadSomethingInGame(),
            _ => PreloadHome(),
        };
    }

    /// <summary>
    /// Up to main level 1 the list has GameCardItem in place of NavigationUI and HomeUI; HomeUI
    /// then comes with the InGame step. The cast gives the conditional a type, which collection
    /// expressions don't have by themselves.
    /// </summary>
    public PreloadStep PreloadSomethingInLoading() => Begin(PreloadType.InLoading,
    [
        new("MainGameUI"), new("Playground"),
        .. gameCtrl.MainMaxLevel <= 1 ? (GamePreloadInfo[])[new("GameCardItem", 7)] : [new("NavigationUI"), new("HomeUI")],
        new("au_game_Collect1", typeof(SoundClip)), new("AASoundItem", 6),
        new(GameEffectMgr.Instance.GetHitFinalAreaEffect()), new("MagicStick"), new("AddScoreEffect"),
        new("Effect_shouye_jinbi", 5), new("Effect_R5_shoujiwu_texiao"), new("Effect_R5_Hit_CollectionBtn"),
        new("FlyCoinItem"), new("OneCoinItem"), new("FlyStarItem"), new("OneStarItem"), new("OneFishSimpleItem"), new("FlyCardBackItem"),
        .. GetCardFaces(),
    ], OnFinishPreloadInLoading);

    public PreloadStep PreloadSomethingInGame() => Begin(PreloadType.InGame, [new("LevelSummaryUI"), new("HomeUI")]);

    public PreloadStep PreloadHome() => Begin(PreloadType.Home,
    [
        // Painted in advance, because a page stays hidden until its water is painted.
        .. new[] { WaterPalette.Lagoon, WaterPalette.Glass, WaterPalette.Evening, WaterPalette.Deep, WaterPalette.Night }.Select(static water =>
            CreatePictureInfo(WaterArt.PageBackground(water).Name)),
        new("WeeklyChallengeUI"), CreatePictureInfo(FlyParticleItem.CoinPictureName),
        CreatePictureInfo("fishtank_icon_41001"), CreatePictureInfo("fishtank_icon_41002"), CreatePictureInfo("fishtank_icon_41003"),
        CreatePictureInfo("fishtank_icon_41004"),
    ]);

    static PreloadStep Begin(PreloadType type, GamePreloadInfo[] preloadList, Action? callback = null)
    {
        var step = new PreloadStep(type, preloadList, callback);
        AAStageObjectPool.PreloadSomething(step);
        return step;
    }

    IEnumerable<GamePreloadInfo> GetCardFaces()
    {
        // Keeps the last three digits of the id: 2003 would give deck 3.
        var deck = gameCtrl.PlayerPropertyCtrl.GetCurrentUseCardDeckId() % 1000;
        var isBold = gameCtrl.PlayerSettingCtrl.IsCardBoldFaced;
        var enlarged = TableScaler.GetScale(World.Current.Screen);
        // Counts through the enum's values, so the cards from Heart_A to Spade_K must follow each
        // other without gaps.
        for (var card = PokerCardId.Heart_A; card <= PokerCardId.Spade_K; card++)
            yield return new(CardArt.GetFacePictureName(card, deck, isBold), typeof(Picture)) { Scale = enlarged };
    }

    static GamePreloadInfo CreatePictureInfo(string name) => new(name, typeof(Picture));

    /// <summary>
    /// Only the loading step reports its end with this message; the other two pass no callback.
    /// </summary>
    static void OnFinishPreloadInLoading() => GameMain.Event.Broadcast(MessageEventName.PRELOAD_FINISHED_IN_LOADING);
}
