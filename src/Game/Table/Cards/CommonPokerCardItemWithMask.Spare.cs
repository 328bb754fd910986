using Coralby.Game.Config;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

partial class CommonPokerCardItemWithMask
{
    EventButtonController? maskBtn;

    public PokerCardId GetPokerCardId() => cardItem.GetPokerCardId();

    /// <param name="onMaskClicked">Called for taps on the card if the player doesn't own it. They make no sound.</param>
    public void Init(CardDeckConfigEasy? deck, PokerCardId card, bool isOwn, Action<CardDeckConfigEasy?, PokerCardId> onMaskClicked)
    {
        Init(deck, card, isOwn);
        maskBtn ??= mask.Node.Attach<EventButtonController>();
        maskBtn.clickButton.Face = Node;
        maskBtn.Init(() => onMaskClicked(deck, card), withSound: false);
    }

    public void LockAllButton() => maskBtn?.SetButtonState(false);

    public void UnlockAllButton() => maskBtn?.SetButtonState(true);
}
