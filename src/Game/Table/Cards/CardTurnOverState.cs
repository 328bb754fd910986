namespace Coralby.Game.Table;

public enum CardTurnOverState { Begin, TurningOver, End }

/// <summary>Why a card shows a side without an animation.</summary>
public enum ShowStateRefreshType
{
    /// <summary>If the card is already turning to that side, the turn goes on.</summary>
    Normal,
    TurnOverFinish,
    OnSelect,
}
