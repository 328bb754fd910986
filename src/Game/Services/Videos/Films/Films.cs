using Coralby.Engine;

namespace Coralby.Game.Services;

/// <summary>Little stories of the game's own fish and cards. Cast, cards and ends are new each time.</summary>
public static partial class Films
{
    public static readonly (string Name, Func<FilmStage, IEnumerator<Wait>> Play)[] All =
        [("Tower", Tower), ("Race", Race), ("Wedding", Wedding), ("Chest", Chest)];
}
