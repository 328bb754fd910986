/*
 * Fills the gallery pages that show what pictures can do: shading, filling, masking, drawing
 * offscreen, playing frames and bending. A page method takes a node, puts a sample column on it
 * and adds labelled samples, often through a local Add that returns the part its caller goes on to
 * change. Nothing is handed back: the movement comes from tweens started while the page is built,
 * and from handlers for touches, buttons and sliders whose state lives in captured locals. The
 * mask, offscreen and puppet pages share the helper Fish.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game;

// Pictures: shadings, masks, layers and figures.
partial class Gallery
{
    /// <summary>Shows special ways to draw an image, each with its name.</summary>
    static void BuildImageEffectsPage(Node page)
    {
        var grid = AddSampleColumn(page).Grid(4, 10);
        Add("Plain");
        Add("Light sweep").Shading = Engine.ImageShadingFactory.LightSweep(pause: 1);
        var shine = Add("Shine");
        shine.Shading = Engine.ImageShadingFactory.Shine();
        // Shading values are reached by text keys, so the compiler does not catch a misspelt one.
        // The angle stays fixed while the tween below moves the location evenly from 0 to 1, then
        // starts over.
        shine.Shading["_ShinyRotation"] = 20;
        shine.Node.TweenValue(0, 1, 1.6f, progress => shine.Shading["_ShinyLocation"] = progress).Ease(Ease.Linear).Repeat();
        Add("Button light").Shading = Engine.ImageShadingFactory.ButtonLight(PictureLibrary.Get("effect_btn_light"), .8f);
        Add("Gradient").Shading = Engine.ImageShadingFactory.Gradient([SKColors.White, Palette.Violet]);
        Add("Tint").Tint = Palette.Pink;
        Add("Half there").Alpha = .5f;
        // The cells come from the enum, so a new FillDirection gets its sample without a change
        // here.
        foreach (var way in Enum.GetValues<FillDirection>())
        {
            var filled = Add(way.ToString());
            (filled.FillDirection, filled.FillAmount) = (way, 0);
            // The amount was set to 0 above, so the picture fills from empty to whole.
            filled.FillTo(1, 2).Ease(Ease.Linear).Repeat();
        }
        Add("Blurred").Picture = PictureLibrary.GetBlurred(PictureLibrary.Get("ui_card_back_4"), 6);
        // The negative X scale is set on the picture's own node. The label belongs to the cell and
        // stays readable.
        Add("Mirrored").Node.Scale = new(-1, 1);

        // Returns the picture, not its cell, so that effects set by the caller leave the label
        // alone.
        Image Add(string name)
        {
            var cell = grid.Box(154, 262, name: name);
            cell.SmallText(name, 152, y: -112, size: 21);
            return cell.Picture("ui_card_back_4", 146, y: 22);
        }
    }

    /// <summary>Shows masks with moving content. Only the part inside the mask's shape is visible.</summary>
    static void BuildMasksPage(Node page)
    {
        var column = AddSampleColumn(page);
        Add("A rectangle", 230);
        // 115 is half the window's height of 230, which turns the short sides into half circles.
        Add("Round corners", 230).Radius = 115;
        // The star is drawn by code on a 400 by 400 picture, the same size as its window, so it is
        // not stretched.
        Add("Any picture", 400).Picture =
            PictureLibrary.GetOrAdd("gallery star",
                new(400, 400, static c => Ink.FillShape(c, Ink.Star(195, cornerRadius: 30).PlacedAt(200, 208), SKColors.White)));

        Mask Add(string name, float size)
        {
            // The sample's name also decides the width: "Any picture" gets a square window, the
            // others are 500 wide. Whoever renames that sample must change the comparison too.
            var window = AddSampleBox(column, name, size).Box(name == "Any picture" ? size : 500, size, name: "Window");
            window.Picture("ui_background_01", 750, 1334, y: 300);
            // The fish swim at heights 60, 0 and -60 and take 3, 4 and 5 seconds, so they drift
            // apart. Their path from -260 to 260 passes the window's edges, which lets the mask
            // cut them.
            for (var i = 0; i < 3; i++) Fish(window, 40003 + i, -260, 60 - i * 60).MoveXTo(260, 3 + i).Ease(Ease.InOutSine).Repeat(backAndForth: true);
            return window.Attach<Mask>();
        }
    }

    /// <summary>Shows nodes that are first drawn offscreen, so that they fade as a whole, and ripples can run over them.</summary>
    static void BuildOffscreenLayersPage(Node page)
    {
        var column = AddSampleColumn(page);
        var both = AddSampleBox(column, "Fading piece by piece, and as a whole", 290).Row(30);
        // Both piles get the same cards and the same fade. Without the layer the cards turn
        // transparent one by one and show those beneath; with it the pile is drawn first and then
        // fades as a single picture.
        foreach (var fadesAsWhole in new[] { false, true })
        {
            var pile = both.Box(290, 280);
            for (var i = 0; i < 4; i++) pile.Picture($"ui_card_back_{i + 1}", 130, x: -66 + i * 44, y: 24 - i * 16);
            if (fadesAsWhole) pile.Attach<OffscreenLayer>();
            pile.FadeTo(.25f, 1.6f).Ease(Ease.InOutSine).Repeat(backAndForth: true);
        }
        var water = AddSampleBox(column, "Tap the water", 560).Box(Width, 560, name: "Water");
        water.Attach<Mask>().Radius = 24;
        var tank = water.Add("Tank").Fill();
        tank.Picture("scene_41001_Bg", 750, 1334, y: 100);
        for (var i = 0; i < 4; i++)
            Fish(tank, 40005 + i, -240 + i * 90, 180 - i * 110).MoveBy(new(200, 0), 4 + i).Ease(Ease.InOutSine).Repeat(backAndForth: true);
        // The layer sits on the tank, inside the masked water, so ripples bend the background and
        // the fish together.
        var offscreen = tank.Attach<OffscreenLayer>();
        water.Attach<TouchArea>().Down += pointer =>
        {
            // The touch in pixels becomes a fraction of the screen, with Y counted from the other
            // edge: (270, 480) on 1080 by 1920 gives (.25, .25) and then (.25, .75). The "is var"
            // pattern matches any value and only names the quotient, so default is not reached.
            var ring = new Ripple { Start = (pointer.Position / page.World.Screen.SizeInPixels) is var place ? new(place.X, 1 - place.Y) : default };
            offscreen.Add(ring);
            // Running evenly from 0 to 3 in 3 seconds, the value is the ripple's age. A tap makes
            // its own ring, so several can overlap, and the last step takes the ring out again;
            // otherwise they would pile up in the layer.
            water.TweenValue(0, 3, 3, seconds =>
            {
                ring.Time = seconds;
                offscreen.MarkChanged();
            }).Ease(Ease.Linear).Then(() => offscreen.Remove(ring));
        };
    }

    /// <summary>Shows figures whose animations are played by name.</summary>
    static void BuildPuppetsPage(Node page)
    {
        var column = AddSampleColumn(page, 20);
        // Captured and changed by the "Another fish" button below.
        var fish = 40001;
        var stage = Fish(AddSampleBox(column, "Painted frames, played by name", 290), fish, 40, 0);
        stage.Scale = new(2);
        var sprite = stage.Get<AnimatedSprite>()!;
        var report = column.Text("", Width);
        sprite.EventRaised += name => report.PlainText = name;
        var grid = column.Grid(2, 14);
        // The label shows spaces for underscores, but Play needs the clip's unchanged name. When
        // the clip ends, the fish goes back to swimming.
        foreach (var clip in FishAnimationClips.GetClips(fish))
            grid.Button(clip.Name.Replace('_', ' '), ColourRole.Secondary, 300, 70).Init(() => sprite.Play(clip.Name, 2, () =>
            {
                report.PlainText = $"{clip.Name} is over";
                sprite.Play(FishAnimationClips.Swim);
            }));
        grid.Button("Another fish", ColourRole.Main, 300, 70).Init(() =>
        {
            // Steps through 40001 to 40023 and round again: 40022, 40023, 40001. Only the sheet is
            // exchanged; the buttons and clips made for the first fish stay.
            fish = fish == 40023 ? 40001 : fish + 1;
            sprite.SpriteSheet = PictureLibrary.Get($"fish_skeleton_move_{fish}");
        });
        var speed = AddSampleBox(column, "Speed", 64).Slider(500);
        // The middle of the slider is normal speed: .5 * 2 = 1. The handler is attached before the
        // value is set, so that it hears the first value too.
        speed.Changed += fraction => sprite.Speed = fraction * 2;
        speed.Value = .5f;
        var row = AddSampleBox(column, "Frozen, tinted", 60).Row(60);
        row.Toggle().Bind(isOn => sprite.IsFrozen = isOn);
        row.Toggle().Bind(isOn => sprite.Tint = isOn ? Palette.Pink : SKColors.White);
    }

    /// <summary>Shows pictures that a function distorts without repainting them.</summary>
    static void BuildBentPicturesPage(Node page)
    {
        var column = AddSampleColumn(page);
        var plants = AddSampleBox(column, "Swaying, held at the foot", 320).Row(10);
        // Heights run 270, 320, 220, 270, 320, and the sway grows from .13 to .25. The start
        // times, .7 apart, keep the plants out of step.
        for (var i = 1; i <= 5; i++) Add(plants, "BigEatSmall_plant1", 120, 220 + i % 3 * 50, BentImage.Sway(.1f + i * .03f, .3f), i * .7f);
        var flags = AddSampleBox(column, "Waving, held at the left", 250).Row(50);
        foreach (var back in new[] { 2, 6 }) Add(flags, $"ui_card_back_{back}", 170, 238, BentImage.Wave(), back);
        var jelly = AddSampleBox(column, "Any function of place and time", 260).Row(70);
        Add(jelly, "ui_item_icon_coin", 190, 190,
            static (place, time) => new(.05f * MathF.Sin(place.Y * 7 + time * 5), .05f * MathF.Sin(place.X * 7 + time * 4)), 0);
        // The factor 1 - place.X is 0 where X is 1, so that edge stands still and the movement
        // grows towards the other.
        Add(jelly, "fish_icon_40010", 230, 190, static (place, time) => new(0, .12f * (1 - place.X) * MathF.Sin(time * 6 + place.X * 4)), 0);

        static void Add(Node row, string picture, float width, float height, BendFunction bend, float time)
        {
            var bent = row.Box(width, height, name: picture).Attach<BentImage>();
            (bent.Picture, bent.Bend, bent.Time) = (PictureLibrary.Get(picture), bend, time);
        }
    }

    /// <summary>
    /// Makes a fish box with its sheet and clips, both chosen by the same id. Returns the node, so
    /// that callers can move or scale it and fetch the AnimatedSprite from it.
    /// </summary>
    static Node Fish(Node parent, int id, float x, float y)
    {
        var fish = parent.Box(150, 100, x, y, "Fish");
        fish.Attach<AnimatedSprite>().SpriteSheet = PictureLibrary.Get($"fish_skeleton_move_{id}");
        fish.Animator.Add(FishAnimationClips.GetClips(id));
        return fish;
    }
}
