/*
 * Tests components that change how a node looks: theme pictures, the tap hint, the glass panel,
 * bent text, growing nodes and sprite sheets. Each test attaches the component to a bare node and
 * reads the picture, alpha, scale or source rectangle afterwards; all but the curve test first
 * start an empty world with the shipped tables and let time pass in it.
 */
using Coralby.Engine;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Tests.Effects;

public class ImageTests
{
    [Fact]
    public void A_picture_follows_the_theme_and_fades_into_the_new_one()
    {
        using var play = EffectsTestWorld.Play();
        var logic = new GameCtrl();
        logic.Init();
        logic.InitNecessaryData();
        var (node, property) = (play.World.Root.Add("Themed"), logic.PlayerPropertyCtrl);
        var (image, over) = (node.Attach<Image>(), node.Add("Fade").Attach<Image>());
        node.Attach(new SpriteByTheme { normalImage = image, tempFadeImage = over, resName = "ui_background" });
        play.Step();
        Assert.Equal("ui_background_01", image.PictureName);

        property.AddItem(10002, 1, ItemGotSourceType.init, isAddTemp: false);
        // The background has to be chosen before the broadcast, which is what makes the picture
        // look up the current theme.
        Assert.True(property.UseBackground(10002));
        GameMain.Event.Broadcast(MessageEventName.THEME_BG_CHANGE);
        play.Step(0.1);
        // During the change the old picture stays underneath while the new one fades in above it.
        // At the end the lower image takes over the new picture and the upper one returns to alpha
        // 0, ready for the next change.
        Assert.Equal(("ui_background_01", "ui_background_02"), (image.PictureName, over.PictureName));
        Assert.InRange(over.Alpha, 0.3f, 0.95f);
        play.Step(0.2);
        Assert.Equal(("ui_background_02", 0), (image.PictureName, over.Alpha));
    }

    [Fact]
    public void The_tap_hint_disappears_only_after_its_window_has_been_on_top_long_enough()
    {
        using var play = EffectsTestWorld.Play();
        var text = play.World.Root.Add("Clue").Attach<Text>();
        var clue = text.Node.Attach(new TapToSkip { textContent = text });
        clue.ShowOnLevelStart();
        play.Step(1);
        clue.NotTop();
        // Five seconds under another window don't use up the hint's time. It goes between 0.3 and
        // 0.7 seconds after its window is on top again.
        play.Step(5);
        clue.UIReActive();
        play.Step(0.3);
        Assert.Equal((true, 1), (text.IsEnabled, text.Alpha));
        play.Step(0.4);
        // The node is switched off with its alpha at 1, so the text isn't left transparent for its
        // next use.
        Assert.Equal((false, 1), (text.Node.Active, text.Alpha));
    }

    [Fact]
    public void A_motionless_glass_panel_shows_the_part_of_the_background_behind_it()
    {
        using var play = EffectsTestWorld.Play();
        var ground = play.World.Root.Box(400, 200)
            .Attach(new Image { Picture = PictureLibrary.GetOrAdd("sea behind glass", new(800, 400, static _ => { })) });
        var panel = play.World.Root.Box(100, 50, 100, 25);
        panel.Attach(new BlurBoundsOffsets { TargetBgImage = ground, TargetLittleRectTransform = panel });
        play.Step();
        var part = panel.Find<Image>()!.SourceRect!.Value;
        // The picture has two pixels per unit (800 / 400). Positions refer to centres with Y
        // upwards: the panel's left edge is at 100 - 50 = 50, which is 250 from the ground's left
        // edge, or 500 pixels. Its top edge is at 25 + 25 = 50, which is 50 below the ground's
        // top, or 100 pixels.
        Assert.Equal((500, 100, 200, 100), (part.Left, part.Top, part.Width, part.Height));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(.25, .65625)]
    [InlineData(.5, 1)]
    [InlineData(.9, .264)]
    public void Text_bends_along_an_arch(float textWidthFraction, float height) =>
        Assert.Equal(height, new CurveTextComponent().VertexCurve.Evaluate(textWidthFraction), .001f);

    [Fact]
    public void A_growing_node_ends_at_its_normal_size()
    {
        using var play = EffectsTestWorld.Play();
        var node = play.World.Root.Add("Growing");
        node.Attach(new EffectScaleAnimation { ScaleTarget = node.Add("Thing"), fadeTarget = node.Attach<AlphaGroup>(), playTime = .25f });
        play.Step(1);
        Assert.Equal(1, node.Find("Thing")!.Scale.X);
    }

    [Fact]
    public void Frames_of_a_sprite_sheet_are_shown_in_reading_order()
    {
        using var play = EffectsTestWorld.Play();
        var image = play.World.Root.Add("Film").Attach(new Image { Picture = PictureLibrary.GetOrAdd("four cells", new(40, 20, static _ => { })) });
        image.Node.Attach(new UVMoveAnimation { TargetRenderer = image, delay = 0.1f });
        var seen = new List<(float, float)>();
        for (var i = 0; i < 60; i++)
        {
            play.Step();
            var cell = (image.SourceRect!.Value.Left, image.SourceRect.Value.Top);
            // Several frames show the same cell, so only changes are recorded. Cells of 20 by 10
            // in a picture of 40 by 20 make two columns and two rows, and the fifth entry is the
            // first cell again.
            if (seen.Count == 0 || seen[^1] != cell) seen.Add(cell);
        }
        Assert.Equal([(0, 0), (20, 0), (0, 10), (20, 10), (0, 0)], seen.Take(5));
    }
}
