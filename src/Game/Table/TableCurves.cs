using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using static Coralby.Game.Config.SolitaireArtConfigEnum;

namespace Coralby.Game.Table;

/// <summary>How cards fly, lift and settle, from the curve library.</summary>
static class TableCurves
{
    public static Ease Move => Of(Common_CardMoveDuration);

    public static Ease Collect => Of(Common_AutoCompleteMoveDuration);

    public static Ease Hint => Of(Common_HintMoveDuration);

    /// <summary>Up and down again: a card rises from the table and comes to rest on it.</summary>
    public static Ease Lift => Of(Common_CardMoveScale);

    static Ease Of(SolitaireArtConfigEnum setting) => CommonAniCurve.Instance?.GetInGameAnimationCurve(setting.ToString()) ?? Ease.OutQuad;
}
