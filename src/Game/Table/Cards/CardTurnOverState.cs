namespace Coralby.Game.Table;

public enum CardTurnOverState { Begin, TurningOver, End }

/// <summary>Why a card shows a side at once.</summary>
public enum ShowStateRefreshType
{
    /// <summary>A turn to that side goes on.</summary>
    Normal,
    TurnOverFinish,
    OnSelect,
}
