namespace Coralby.Game.Table;

public enum CardTurnOverState { Begin, TurningOver, End }

/// <summary>Reasons for showing a side of a card without an animation.</summary>
public enum ShowStateRefreshType
{
    /// <summary>If the card is already turning to that side, the turn goes on.</summary>
    Normal,
    TurnOverFinish,
    OnSelect,
}
