using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using static Coralby.Game.Config.SolitaireArtConfigEnum;

namespace Coralby.Game.Table;

/// <summary>Easing curves for the movements of cards, from the curve library.</summary>
static class CardMotionCurves
{
    public static Ease Move => GetCurve(Common_CardMoveDuration);

    public static Ease AutoCompleteMove => GetCurve(Common_AutoCompleteMoveDuration);

    public static Ease Hint => GetCurve(Common_HintMoveDuration);

    /// <summary>Curve for a card that rises from the table and settles on it again.</summary>
    public static Ease Lift => GetCurve(Common_CardMoveScale);

    static Ease GetCurve(SolitaireArtConfigEnum setting) => CommonAniCurve.Instance?.GetInGameAnimationCurve(setting.ToString()) ?? Ease.OutQuad;
}
