using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.MiniGames;

/// <summary>The wheel and how it is turned.</summary>
public sealed class TurnTableUIData
{
    public required Func<TURN_TABLE_STATE> GetState { get; init; }
    public required Func<float> GetRotation { get; init; }

    /// <summary>Turns it on by a time in seconds.</summary>
    public required Action<float> Update { get; init; }

    /// <summary>Has it greet the player.</summary>
    public required Action<Node> Tween { get; init; }

    /// <summary>Begins a spin. Answers the field where it will end.</summary>
    public required Func<int> StartRoll { get; init; }
    public required Func<List<LuckyWheelConfig>> GetWheelConfigs { get; init; }

    /// <summary>The wheel stands: pays this field, and shows it.</summary>
    public required Action<int> WheelReward { get; init; }
    public required Func<int> GetRetainTimes { get; init; }
}
