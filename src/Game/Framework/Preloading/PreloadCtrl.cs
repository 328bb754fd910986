using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Framework;

/// <summary>Has things made before the player meets them: once while loading, once in the first deal, once at home.</summary>
/// <param name="mainMaxLevel">The main level to play next; 1 for a new player.</param>
/// <param name="curDeck">The number of the player's card faces, from 1 on.</param>
/// <param name="isCardBoldFaced">Whether the player wants bold numbers.</param>
public sealed class PreloadCtrl(Func<int> mainMaxLevel, Func<int> curDeck, Func<bool> isCardBoldFaced)
{
    readonly HashSet<PreloadType> asked = [];

    /// <summary>The step that was begun, or nothing when it was asked for before.</summary>
    public PreloadStep? Preload(PreloadType type)
    {
        if (type == PreloadType.None || !asked.Add(type)) return null;
        var step = type switch
        {
            PreloadType.InLoading => new PreloadStep(type, [.. InLoading()], OnFinishPreloadInLoading),
            PreloadType.InGame => new PreloadStep(type, [new("LevelSummaryUI"), new("HomeUI")]),
            _ => new PreloadStep(type, AtHome),
        };
        AAStageObjectPool.PreloadSomething(step);
        return step;
    }

    static GamePreloadInfo[] AtHome =>
    [
        new("DailyChallengeUI"), new("DailyChallengeDayCell"), new("CollectionCardFaceItem"), new("CollectionCardBackItem"),
        new("Base_PokerCardItemWithMask"), new("Effect_huangguan_xingxing"), new("BonusRewardFlyItem"),
        Picture("fishtank_icon_41001"), Picture("fishtank_icon_41002"), Picture("fishtank_icon_41003"), Picture("fishtank_icon_41004"),
    ];

    IEnumerable<GamePreloadInfo> InLoading() =>
    [
        new("MainGameUI"), new("Playground"),
        .. mainMaxLevel() <= 1 ? (GamePreloadInfo[])[new("GameCardItem", 7)] : [new("NavigationUI"), new("HomeUI")],
        new("au_game_Collect1", 1, typeof(SoundClip)), new("AASoundItem", 6),
        new(SolitaireArtConfigMgr.GetValueByKey<string>(SolitaireArtConfigEnum.HitFinalAreaEffect)), new("MagicStick"), new("AddScoreEffect"),
        new("Effect_shouye_jinbi", 5), new("Effect_R5_jinbi_01"), new("Effect_Ani_shouye_xingxingchuxian"), new("Effect_R5_shoujiwu_texiao"),
        new("Effect_R5_Hit_CollectionBtn"), new("FlyCoinItem"), new("OneCoinItem"), new("FlyStarItem"), new("OneStarItem"),
        new("OneFishSimpleItem"), new("FlyCardBackItem"), .. CardFaces(),
    ];

    IEnumerable<GamePreloadInfo> CardFaces()
    {
        var (deck, isBold) = (curDeck(), isCardBoldFaced());
        for (var card = PokerCardId.Heart_A; card <= PokerCardId.Spade_K; card++) yield return Picture(CardArt.Face(card, deck, isBold));
    }

    static GamePreloadInfo Picture(string name) => new(name, 1, typeof(Picture));

    static void OnFinishPreloadInLoading() => GameMain.Event.Broadcast(MessageEventName.PRELOAD_FINISHED_IN_LOADING);
}
