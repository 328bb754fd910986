using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>The face of a card from any deck, for display only. It fades in once its picture is painted.</summary>
public partial class CommonPokerCardItem : Component
{
    const float FadeTime = 0.2f, PaintTimeout = 2;

    Image cardFace = null!, bonusIcon = null!;
    AlphaGroup contentCG = null!;
    CardDeckConfigEasy? cardConfig;
    PokerCardId cardId;
    Routine? fadeInRoutine;
    Tween? fadeTween;

    protected CardBackSourceConfig? cardBackSourceConfig { get; private set; }

    protected Node cardFaceLayer { get; private set; } = null!;

    public static CommonPokerCardItem Build(Node parent) => Build<CommonPokerCardItem>(parent, nameof(CommonPokerCardItem));

    protected static T Build<T>(Node parent, string name) where T : CommonPokerCardItem, new()
    {
        var root = parent.Add(name).Place(0, 0, Art.CardPaintings.Width, Art.CardPaintings.Height);
        var card = root.Attach<T>();
        card.contentCG = root.Attach<AlphaGroup>();
        card.cardFaceLayer = root.Add("Face").Fill();
        card.cardFace = card.cardFaceLayer.Attach<Image>();
        card.cardFace.TakesTouch = false;
        card.bonusIcon = card.cardFaceLayer.AddBonusIcon();
        return card;
    }

    public void Init(CardDeckConfigEasy? config, PokerCardId id) => Init(config, null, id, hasBoldFont: false, isVisible: true, null);

    /// <summary>Shows the face of a card and the item on it. Subclasses can show the back as well.</summary>
    public void Init(CardDeckConfigEasy? config, CardBackSourceConfig? back, PokerCardId id, bool hasBoldFont, bool isVisible, CardBonusData? bonus)
    {
        cardConfig = config;
        cardBackSourceConfig = back;
        cardId = id;
        if (isVisible) FillCardFace(hasBoldFont, bonus);
        FillCardBack(isVisible);
    }

    /// <summary>Shows the back of the card if its face isn't visible. Subclasses with a back override this.</summary>
    public virtual void FillCardBack(bool isVisible) { }

    protected void SetFaceAlpha(float alpha)
    {
        fadeInRoutine?.Stop();
        fadeTween?.Stop();
        contentCG.Alpha = alpha;
    }

    protected Tween FadeFace(float alpha, float duration)
    {
        SetFaceAlpha(contentCG.Alpha);
        return fadeTween = contentCG.FadeTo(alpha, duration);
    }

    void FillCardFace(bool hasBoldFont, CardBonusData? bonus)
    {
        cardFace.PictureName = CardPictures.GetFacePictureName(cardId, cardConfig?.config, hasBoldFont);
        bonusIcon.ShowBonus(bonus, cardConfig?.config);
        SetFaceAlpha(1);
        if (cardFace.Picture is { IsReady: false }) fadeInRoutine = Run(FadeInWhenPainted());
    }

    IEnumerator<Wait> FadeInWhenPainted()
    {
        var painting = World.Routines.Run(PictureLibrary.Preload([cardFace.PictureName]), "picture of a card");
        // If pictures are only painted at their first use, there is nothing to wait for.
        if (painting.HasEnded) yield break;
        contentCG.Alpha = 0;
        yield return Wait.For(painting, PaintTimeout);
        fadeTween = contentCG.FadeTo(1, FadeTime);
    }
}
