/*
 * Maps preview names to actions that set up a scene in a given world. The two windows get a
 * factory for their sample data, whereas the film previews build a HouseClip directly, without
 * HouseClip.Start, and begin it in a posted action.
 */
using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Services;

/// <summary>Previews of videos and their windows, with sample data.</summary>
public static class VideoWindowPreviews
{
    /// <summary>
    /// With an infinite MAX_WAIT_TIME, no elapsed time can reach the limit while the loading window
    /// is being looked at.
    /// </summary>
    public static IReadOnlyDictionary<string, Action<World>> All { get; } = new Dictionary<string, Action<World>>
    {
        ["RvLoadingUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.RvLoadingUI, static () =>
            new RvLoadingUIData { MAX_WAIT_TIME = float.PositiveInfinity, Content = "RV_loading" }),
        ["RvLoadFailUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.RvLoadFailUI, static () => new RvLoadFailUIData(null)),
        ["HouseClip"] = CreateFilmPreview(0),
        ["HouseClip race"] = CreateFilmPreview(1),
        ["HouseClip wedding"] = CreateFilmPreview(2),
        ["HouseClip chest"] = CreateFilmPreview(3),
        ["HouseClip end"] = CreateFilmPreview(2, seconds: .01f),
        ["HouseClip day"] = CreateFilmPreview(1, isForMissedDay: true),
        ["HouseClip question"] = CreateFilmPreview(0, showsExitDialog: true),
    };

    /// <summary>
    /// With .01 seconds, the countdown runs out almost as soon as the film has opened, which leads
    /// straight to the claim button.
    /// </summary>
    static Action<World> CreateFilmPreview(int filmIndex, float seconds = FilmStage.FilmSeconds, bool showsExitDialog = false,
        bool isForMissedDay = false) =>
        PreviewStage.CreatePreview(world => PreviewStage.Add(world, root =>
    {
        // Indices 0 to 3 give 1 to 4, the range from which HouseClip.Start draws at random, so
        // each preview keeps the same value.
        var clip = HouseClip.Build(root, filmIndex + 1, isForMissedDay);
        root.World.Post(() =>
        {
            clip.Begin(filmIndex, seconds);
            if (showsExitDialog) clip.ShowExitDialog();
        });
    }));
}
