using Coralby.Game.Config;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

partial class CommonPokerCardItem
{
    public PokerCardId GetPokerCardId() => cardId;

    /// <summary>Sets the back of the card, which is shown from the next <see cref="FillCardBack"/> on.</summary>
    public void UpdateCardBackConfig(CardBackSourceConfig? back) => cardBackSourceConfig = back;

    public void SetShowState(bool isShow, bool withAni, float duration)
    {
        if (withAni) FadeFace(isShow ? 1 : 0, duration);
        else SetFaceAlpha(isShow ? 1 : 0);
    }

    public void FadeOutOnWinAni(float delay, float duration, Action? then) => FadeFace(0, duration).Delay(delay).Then(then);
}
