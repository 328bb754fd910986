using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.MiniGames;

/// <summary>The data of the wheel's window: access to its controller, and the callback that pays the prize.</summary>
public sealed class TurnTableUIData
{
    public required Func<TURN_TABLE_STATE> GetState { get; init; }
    public required Func<float> GetRotation { get; init; }

    /// <summary>Advances the wheel by a time in seconds.</summary>
    public required Action<float> Update { get; init; }

    /// <summary>Turns the wheel to its start angle when the window opens.</summary>
    public required Action<Node> Tween { get; init; }

    /// <summary>Starts a spin. Returns the segment on which the wheel will stop.</summary>
    public required Func<int> StartRoll { get; init; }
    public required Func<List<LuckyWheelConfig>> GetWheelConfigs { get; init; }

    /// <summary>Called when the wheel has stopped. Pays the prize of the segment and shows it.</summary>
    public required Action<int> WheelReward { get; init; }
    public required Func<int> GetRetainTimes { get; init; }
}
