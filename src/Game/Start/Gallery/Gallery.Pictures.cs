/*
 * Shows what can be done to a picture: looks, tints, fills and masks, then animated puppets and
 * bent images, and finally dragging and flying coins. Looks starts from the same card back in each
 * cell and changes one thing about it. Puppets plays clips by name on a single fish. Hands ties
 * pointer events to movement, and its things either settle on the target or go back to where they
 * started.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Effects;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game;

// What can be done with pictures.
partial class Gallery
{
    /// <summary>Special ways to draw an image, each beside its name.</summary>
    static void Looks(Node page)
    {
        var grid = page.Panel(710, 1180).Grid(3, 22, 0, 10);
        Sample("Plain");
        // The longer name is needed, because Looks alone means the method of this class here.
        Sample("Light sweep").Look = Engine.Looks.LightSweep(every: 1);
        var shine = Sample("Shine");
        shine.Look = Engine.Looks.Shine();
        // These values belong to the look, so it has to be assigned before they are set.
        shine.Look["_ShinyRotation"] = 20;
        // Moves the shine from 0 to 1 over and over. The linear ease keeps its speed even.
        shine.Node.Count(0f, 1f, 1.6f, part => shine.Look["_ShinyLocation"] = part).Ease(Ease.Linear).Repeat();
        Sample("Grey").Look = Engine.Looks.Grey();
        Sample("Gradient").Look = Engine.Looks.Gradient([SKColors.White, Palette.Violet]);
        Sample("Tint").Tint = Palette.Pink;
        var round = Sample("Filled ring");
        round.FillWay = FillWay.Clockwise;
        // Starts empty, so the ring has something to fill; FillTo then runs up to 1 and begins
        // again.
        round.Filled = 0;
        round.FillTo(1, 2).Ease(Ease.Linear).Repeat();
        var rising = Sample("Filled up");
        rising.FillWay = FillWay.Up;
        rising.Filled = 0;
        rising.FillTo(1, 2).Ease(Ease.Linear).Repeat();
        var breath = Sample("Breath");
        breath.Node.Attach(new ImageBreath { image = breath });
        Sample("Blurred").Picture = Pictures.Blurred(Pictures.Get("ui_card_back_4"), 6);
        // The scale is set on the image's own node and not on the cell, so the name below is not
        // mirrored.
        Sample("Mirrored").Node.Scale = new(-1, 1);
        var masked = Sample("Masked");
        masked.Node.Attach<Mask>().Radius = 60;

        // Adds a cell with a name and the card back, and returns the image, so that the caller can
        // alter it without touching the name.
        Image Sample(string name)
        {
            var cell = grid.Box(200, 262);
            cell.Text(name, 190, y: -116, size: 24);
            return cell.Picture("ui_card_back_4", 150, y: 22);
        }
    }

    /// <summary>Puppets with their animations, and pictures bent by a function.</summary>
    static void Puppets(Node page)
    {
        var panel = page.Panel(710, 1180);
        const int fish = 40001;
        var stage = panel.Box(300, 200, 0, 420, "Fish");
        stage.Scale = new(2);
        var puppet = stage.Attach<Puppet>();
        puppet.Sheet = Pictures.Get($"fish_skeleton_move_{fish}");
        // The clips must be of the same fish as the sheet. The buttons below take their names from
        // this set too, so each name they play is known here.
        stage.Clips.Add(FishClips.Of(fish));
        var row = panel.Grid(3, 20, 0, 160);
        // The callback returns the fish to swimming once the chosen clip is over.
        foreach (var clip in FishClips.Of(fish))
            row.Button(clip.Name.Replace('_', ' '), Role.Second, 200, 66).Init(() => puppet.Play(clip.Name, 2, () => puppet.Play(FishClips.Swim)));
        var (sway, wave) = (panel.Box(200, 200, -170, -190).Attach<BentImage>(), panel.Box(200, 200, 170, -190).Attach<BentImage>());
        (sway.Picture, sway.Bend) = (Pictures.Get("BigEatSmall_plant1"), BentImage.Sway(often: .5f));
        (wave.Picture, wave.Bend) = (Pictures.Get("ui_card_back_2"), BentImage.Wave());
        panel.Text("Sway", 200, x: -170, y: -310);
        panel.Text("Wave", 200, x: 170, y: -310);

        // The way is closed, so the end meets the beginning and the repeat shows no jump.
        var way = new Way([new(-280, -440), new(-100, -380), new(60, -500), new(280, -420), new(120, -530), new(-200, -520)], isClosed: true);
        panel.Icon("fish", 70).Node.MoveAlong(way, 6, turns: true).Ease(Ease.Linear).Repeat();
    }

    /// <summary>Things to drag, and a place that takes them; a tap on the chest pays.</summary>
    static void Hands(Node page)
    {
        var chip = page.Chip("coin", 240, 64, 200, 560);
        var coins = 0;
        chip.Text.Value = "0";
        var target = page.Well(220, 220, 0, 330);
        target.Text("Drop it here", 180, 2);
        // The x of each thing is captured by its handlers as its home. It is a float in the first
        // entry, which makes the others float as well.
        foreach (var (x, icon) in new[] { (-220f, "star"), (0, "diamond"), (220, "gift") })
        {
            var thing = page.Icon(icon, 130, x, 60).Node;
            thing.Name = icon;
            var area = thing.Attach<TouchArea>();
            area.DragBegan += _ => thing.ScaleTo(1.15f, 0.1f);
            // Divides the pointer's distance by the screen's scale to get page units: at a scale
            // of 2, a move of 30 shifts the thing by 15.
            area.Dragged += pointer => thing.Position += pointer.Delta / page.World.Screen.Scale;
            area.DragEnded += pointer =>
            {
                thing.ScaleTo(1, 0.15f).Ease(Ease.OutBack);
                // A cancelled drag counts as a miss even above the target, so the thing goes home.
                // The test uses world coordinates, as the pointer has no place in the page's own.
                var isTaken = !pointer.Cancelled && target.Contains(pointer.World);
                // Thing and target are both children of the page, so the target's position can be
                // used as it is.
                thing.MoveTo(isTaken ? target.Position : new Vector2(x, 60), 0.25f);
            };
        }
        var chest = page.Icon("chest", 240, 0, -280).Node;
        var stream = page.Add("Coins").Attach(new Effect(new Particles { Picture = "coin", Size = (40, 52), Spin = (-300, 300) }));
        // Both ends are read at the tap, so the coins fly between the places where chest and
        // counter are at that moment.
        chest.Tappable().Init(() => stream.Fly(chest.WorldPosition, chip.Icon.Node.WorldPosition, 12, _ =>
        {
            // Adds 5 for each call, so twelve calls raise the number by 60.
            chip.Text.Value = $"{coins += 5}";
            chip.Icon.Node.Sequence().Add(chip.Icon.Node.ScaleTo(1.25f, .05f)).Add(chip.Icon.Node.ScaleTo(1, .1f));
        }));
        page.Title("Tap the chest", 500, y: -440, on: Palette.Sea);
    }
}
