using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using static Coralby.Game.Config.SolitaireArtConfigEnum;

namespace Coralby.Game.Table;

/// <summary>A ghost of a card with a glow around it, which shows where the card could go.</summary>
public sealed class CommonPokerCardItemForMoveHint : CommonPokerCardItem
{
    internal static readonly Picture Halo = PictureLibrary.GetOrAdd("card halo", Art.CardPaintings.Halo(Palette.Gold));

    Image hintEffect = null!, cardBackImage = null!;

    /// <summary>Node at which a reminder's arrow points.</summary>
    public Node arrowPoint { get; private set; } = null!;

    public static new CommonPokerCardItemForMoveHint Build(Node parent)
    {
        var ghost = Build<CommonPokerCardItemForMoveHint>(parent, GamePlayConst.TEMPLATE_MOVE_HINT_CARD);
        ghost.cardBackImage = ghost.Node.Add("Back").Fill().Attach<Image>();
        ghost.hintEffect = ghost.Node.Add("Glow").Fill().Attach<Image>();
        ghost.hintEffect.Picture = Halo;
        ghost.hintEffect.Node.Index = 0;
        ghost.hintEffect.TakesTouch = ghost.cardBackImage.TakesTouch = false;
        ghost.arrowPoint = ghost.Node.Add("ArrowPoint").Place((0.5f, 0), default, default);
        return ghost;
    }

    /// <summary>Fades the glow in, or the whole ghost out. For a reminder, only the glow fades out.</summary>
    public void HintFadeEffect(bool isFadeIn, Action? callbackOnFinish = null, bool isAutoHint = false)
    {
        StopHintEffect();
        SetFaceAlpha(1);
        hintEffect.Alpha = isFadeIn ? 0 : 1;
        var seconds = SolitaireArtConfigMgr.GetValueByKey<float>((isFadeIn, isAutoHint) switch
        {
            (true, false) => Common_HintFadeInDuration,
            (true, true) => Common_AutoHintFadeInDuration,
            (false, false) => Common_HintFadeOutDuration,
            (false, true) => Common_AutoHintFadeOutDuration,
        });
        var fade = isFadeIn ? hintEffect.FadeTo(1, seconds) : isAutoHint ? hintEffect.FadeTo(0, seconds) : FadeFace(0, seconds);
        fade.Then(callbackOnFinish);
    }

    /// <summary>Stops all animations. The ghost stays as it looks now.</summary>
    public void StopHintEffect() => World.Animations.StopWithChildren(Node);

    public void RemoveSelfFromPlayGround() => World.Pool.Return(Node);

    public override void FillCardBack(bool isVisible)
    {
        (cardFaceLayer.Active, cardBackImage.Node.Active) = (isVisible, !isVisible);
        if (!isVisible && cardBackSourceConfig != null) cardBackImage.PictureName = cardBackSourceConfig.CardBackName;
    }
}
