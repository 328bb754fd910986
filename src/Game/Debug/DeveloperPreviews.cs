using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;
using Coralby.Game.Services;

namespace Coralby.Game.Debug;

/// <summary>Boards that only developers see.</summary>
public static class DeveloperPreviews
{
    public static IReadOnlyDictionary<string, Action<World>> All { get; } = new Dictionary<string, Action<World>>
    {
        ["PhysicsConfigLayer"] = PreviewStage.Of(static world => PreviewStage.Add(world, static root => PhysicsConfigLayer.Build(root))),
        ["BallConfigLayer"] = PreviewStage.Of(static world => PreviewStage.Add(world, static root => BallConfigLayer.Build(root, new(new NoPhone())))),
        ["TestBlurRender"] = PreviewStage.Of(static world => PreviewStage.Add(world, static root =>
        {
            var blur = root.Attach<TestBlurRender>();
            (blur.BlurRadius, blur.renderLock) = (4, false);
            blur.SetImageSize(root.Box(500, 400, y: -450));
        })),
        ["BallUITriggerArea"] = PreviewStage.Of(static world => PreviewStage.Add(world, static root =>
        {
            var (taps, said) = (0, root.Heading("0", 300, y: 250));
            var wand = Pictures.Of("wand to touch", new(200, 200, static canvas => Icons.Draw(canvas, "magic stick", 100, 100, 190)));
            BallUITriggerArea.Build(root, wand).PointClickEventHandler = _ => said.PlainText = $"{++taps}";
        })),
        ["DebuggerInfoTip"] = PreviewStage.Of(static world => PreviewStage.Add(world, static root => DebuggerInfoTip.Build(root).TestVersionCompare())),
    };

    /// <summary>Takes every call and does nothing.</summary>
    sealed class NoPhone : IAndroidClasses
    {
        public object? Call(string type, string method, params object[] arguments) => null;
    }
}
