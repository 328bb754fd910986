namespace Coralby.Game.Table;

/// <summary>The rewards of the last won deal, which fly in on the home screen. GameCtrl.WinRewards.cs decides how much a win pays.</summary>
public sealed record LevelRewardFromGame
{
    public int exp { get; init; }
    public int star { get; init; }
    public int gold { get; init; }
    public int diamond { get; init; }
    public int crown { get; init; }

    /// <summary>Multiplier of the coins after a video; 0 if none was watched.</summary>
    public int goldMulTimes { get; init; }
}
