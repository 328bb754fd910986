namespace Coralby.Game.Table;

/// <summary>What the last won deal paid. The home screen lets it fly in; GameCtrl.WinRewards.cs decides how much it is.</summary>
public sealed record LevelRewardFromGame
{
    public int exp { get; init; }
    public int star { get; init; }
    public int gold { get; init; }
    public int diamond { get; init; }
    public int crown { get; init; }

    /// <summary>By how much a watched video multiplied the coins; 0 without one.</summary>
    public int goldMulTimes { get; init; }
}
