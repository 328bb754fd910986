using Coralby.Engine;

namespace Coralby.Game.Services;

/// <summary>The templates of what is seen around a video.</summary>
public static class VideoTemplates
{
    public static void AddTo(Assets assets) => assets.Add(nameof(RvLoadingUI), RvLoadingUI.Build);
}
