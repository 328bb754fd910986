using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using Coralby.Game.Solitaire;
using static Coralby.Game.Config.SolitaireArtConfigEnum;

namespace Coralby.Game.Table;

/// <summary>A ghost of a card with a glow around it, which shows where the card could go.</summary>
public sealed class CommonPokerCardItemForMoveHint : Component
{
    static readonly Picture halo = Pictures.Of("card halo", Art.Cards.Halo(Palette.Gold));

    Group contentCG = null!;
    Image hintEffect = null!, cardImage = null!;

    public static CommonPokerCardItemForMoveHint Build(Node parent)
    {
        var root = parent.Add("GameCardItemForMovingHint").Place(0, 0, Art.Cards.Width, Art.Cards.Height);
        var ghost = root.Attach<CommonPokerCardItemForMoveHint>();
        ghost.contentCG = root.Attach<Group>();
        ghost.hintEffect = root.Add("Glow").Fill().Attach<Image>();
        ghost.hintEffect.Picture = halo;
        ghost.cardImage = root.Add("Card").Fill().Attach<Image>();
        ghost.hintEffect.Touch = ghost.cardImage.Touch = false;
        return ghost;
    }

    public void Init(SolitaireCardData card, CardDeckConfig? face, CardBackSourceConfig? back, bool isBold) =>
        cardImage.PictureName = card.visible || back == null ? GameCardItem.FaceName(card, face, isBold) : back.CardBackName;

    /// <summary>Brings the glow, or takes the whole ghost away; of a reminder only the glow goes.</summary>
    public void HintFadeEffect(bool isFadeIn, bool isAutoHint = false, Action? callbackOnFinish = null)
    {
        World.Motion.Stop(hintEffect.Node);
        contentCG.Alpha = 1;
        hintEffect.Alpha = isFadeIn ? 0 : 1;
        var seconds = SolitaireArtConfigMgr.GetValueByKey<float>((isFadeIn, isAutoHint) switch
        {
            (true, false) => Common_HintFadeInDuration,
            (true, true) => Common_AutoHintFadeInDuration,
            (false, false) => Common_HintFadeOutDuration,
            (false, true) => Common_AutoHintFadeOutDuration,
        });
        var fade = isFadeIn ? hintEffect.FadeTo(1, seconds) : isAutoHint ? hintEffect.FadeTo(0, seconds) : contentCG.FadeTo(0, seconds);
        fade.Then(callbackOnFinish);
    }
}
