using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

// The touch areas of the stock and of the waste.
partial class PlaygroundLayer
{
    bool IsInGame => GameUI.GameLifeState == GameLevelLifeState.InGame;

    /// <summary>A finger on a card ends the hint.</summary>
    public void PressCards() => StopHint();

    void BindEvents()
    {
        CardPosLayer.CloseResetTriggerArea.PointClickEventHandler = _ => OnClickDealCloseArea();
        var waste = CardPosLayer.OpenTopTriggerArea;
        waste.PointDownEventHandler = pointer => Forward(pointer, static (hand, card, point, _) => hand.PointDownEventHandler(card, point));
        waste.PointUpEventHandler = pointer => Forward(pointer, static (hand, card, point, _) => hand.PointUpEventHandler(card, point));
        waste.PointClickEventHandler = pointer => Forward(pointer, static (hand, card, point, _) => hand.PointClickEventHandler(card, point));
        waste.DragBeginEventHandler = pointer => Forward(pointer, static (hand, card, point, _) => hand.DragBeginEventHandler(card, point));
        waste.DragEventHandler = pointer => Forward(pointer, static (hand, card, point, _) => hand.DragEventHandler(card, point));
        // Cards in the hand are laid back whatever state the level is in.
        waste.DragEndEventHandler = pointer =>
        {
            if (GetOpenTopCardItem() is { } card) TapDragEventHandler.DragEndEventHandler(card, pointer.In(CardPosLayer.Node), pointer.Cancelled);
        };
    }

    void Forward(Pointer pointer, Action<PlaygroundTapDragEventHandler, GameCardItem, System.Numerics.Vector2, bool> tell)
    {
        if (IsInGame && TapDragEventHandler.IsActive && GetOpenTopCardItem() is { } card)
            tell(TapDragEventHandler, card, pointer.In(CardPosLayer.Node), pointer.Cancelled);
    }

    void OnClickDealCloseArea()
    {
        if (!IsInGame) return;
        StopHint();
        GameUI.StartReminders();
        if (GetCloseTopCardItem() is { } top)
        {
            SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_flip);
            TapDragEventHandler.PointClickEventHandler(top, default);
        }
        else if (Desk[SolitairePos.Open].Count is > 0 and var count)
        {
            SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_flip);
            GameUI.OnClickDealReset(new(SolitairePos.Open, SolitairePos.Close, count));
        }
    }
}
