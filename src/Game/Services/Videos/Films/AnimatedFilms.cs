using Coralby.Engine;

namespace Coralby.Game.Services;

/// <summary>The films that are shown as videos: short stories with the game's fish and cards. Cast, cards and endings vary.</summary>
public static partial class AnimatedFilms
{
    public static readonly (string Name, Func<FilmStage, IEnumerator<Wait>> Play)[] All =
        [("Tower", Tower), ("Race", Race), ("Wedding", Wedding), ("Chest", Chest)];
}
