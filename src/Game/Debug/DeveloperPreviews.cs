/*
 * Gives each developers' board a name and an action that builds it in a world. The entries share
 * one path: PreviewStage supplies a root, and the entry's own function fills it. These functions
 * are static and capture nothing from outside, so a board's counters and times belong to one
 * opening.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;
using Coralby.Game.Spare;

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
            // The handler below captures taps, so the count lives as long as this board. It is
            // raised before it is shown: the first touch turns 0 into 1.
            var (taps, said) = (0, root.Heading("0", 300, y: 250));
            var wand = Pictures.Of("wand to touch", new(200, 200, static canvas => Icons.Draw(canvas, "magic stick", 100, 100, 190)));
            BallUITriggerArea.Build(root, wand).PointClickEventHandler = _ => said.PlainText = $"{++taps}";
        })),
        ["BasePromote"] = PreviewStage.Of(static world => PreviewStage.Add(world, static root =>
        {
            var panel = root.Panel(500, 260);
            panel.Heading("", 400).PlainText = nameof(BasePromote);
            var offer = panel.Attach(new BasePromote { showPoint = panel });
            // Fixed once, 20 hours ahead on the game's clock, so that the offer runs down;
            // computed inside the lambda, it would stay 20 hours away.
            var until = World.Current.Clock.Local.AddHours(20);
            offer.InitMove(new(900, 0));
            offer.Init(new(() => until, static () => true));
            offer.SetCanShowState(true);
            offer.TryShow();
        })),
        ["DebuggerInfoTip"] = PreviewStage.Of(static world => PreviewStage.Add(world, static root => DebuggerInfoTip.Build(root).TestVersionCompare())),
    };

    /// <summary>Takes every call and does nothing.</summary>
    sealed class NoPhone : IAndroidClasses
    {
        /// <summary>
        /// Callers get null whatever they ask, so the ball's board can be built without a phone.
        /// </summary>
        public object? Call(string type, string method, params object[] arguments) => null;
    }
}
