/*
 * Holds windows to shared rules, using the preview catalogue as the source of cases. One test
 * looks for window templates that no preview covers. The other runs once for each catalogued
 * window: it opens the preview, compares the coin bars with the window's settings, closes it and
 * checks that input is free. A window that is recycled on closing is then opened again and
 * compared with a screenshot of its first showing.
 */
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Tests.Start;

namespace Coralby.Game.Tests.Screens;

/// <summary>Tests rules that every window must follow.</summary>
public class WindowTemplateTests
{
    public static TheoryData<string> Windows => [.. PreviewCatalogue.WindowNames];

    [Fact]
    public void Every_window_has_a_preview()
    {
        using var play = Preview.Open("MessageUI");
        // These windows are only seen together with others: the card table, the navigation bar and lessons.
        string[] elsewhere = ["MainGameUI", "NavigationUI", "GuideUI"];
        // A preview counts for a window when its name starts with the window's name, so one window
        // can have several previews. Enum names without a template are skipped, as there is
        // nothing to show.
        var hidden = Enum.GetNames<GameViewConfigEnum>().Except(elsewhere).Where(name =>
            play.World.Assets.HasTemplate(name)
            && !PreviewCatalogue.Names.Any(preview => preview.StartsWith(name, StringComparison.Ordinal))).ToList();
        if (hidden.Count > 0)
            Assert.Fail($"{string.Join(", ", hidden)}: give the list of previews in the window's subsystem a line for it, with sample data.");
    }

    [Theory, MemberData(nameof(Windows))]
    public void Each_window_opens_and_closes_cleanly_and_looks_the_same_when_reopened(string name)
    {
        const double untilConfettiIsGone = 4;
        using var play = Preview.Open(name);
        var view = Enum.Parse<GameViewConfigEnum>(name);
        var window = KvUIMgr.Instance!.GetTargetUICtrl(view)!;
        play.StepUntil(() => window.ViewLifeState == ViewLifeState.Normal);
        play.Step(untilConfettiIsGone);

        var windowSettings = window.KvUiMgrData!;
        var bars = window.Node.FindAll<FlyItemBarBase>().ConvertAll(bar => bar.ItemId);
        Assert.Equal((windowSettings.HasFlyCoinBar, windowSettings.HasFlyDiamondBar),
            (bars.Contains(ItemConst.GoldID), bars.Contains(ItemConst.Diamond)));

        // Only recycled windows are compared, because the second opening must return the same
        // object. For others this stays null, and the test ends after the closing checks.
        using var first = windowSettings.IsRecycleOnClose ? play.TakeScreenshot() : null;
        KvUIMgr.Instance.Close(view);
        play.Step(1);
        Assert.Null(KvUIMgr.Instance.GetTargetUICtrl(view));
        play.AssertInputUnlocked();
        if (first == null) return;

        PreviewCatalogue.Open(play.World, name);
        Assert.Same(window, KvUIMgr.Instance.GetTargetUICtrl(view));
        play.StepUntil(() => window.ViewLifeState == ViewLifeState.Normal);
        play.Step(untilConfettiIsGone);
        using var second = play.TakeScreenshot();
        var differences = 0;
        // Samples every third pixel in both directions and compares only red. A sample counts when
        // it differs by more than 40, and up to 20 such samples are tolerated.
        for (var y = 0; y < first.Height; y += 3)
            for (var x = 0; x < first.Width; x += 3)
                if (Math.Abs(first.GetPixel(x, y).Red - second.GetPixel(x, y).Red) > 40) differences++;
        Assert.InRange(differences, 0, 20);
    }
}
