/*
 * Builds the pages about motion: tweens, easings, sequences, paths, clips, configured UI
 * animations and a crowded scene for measuring speed. A builder sets up nodes and starts endless
 * tweens, or leaves the start to buttons whose handlers capture the tween, player or animator.
 * Where a drawing and a movement belong together, as with the easing curves and the paths, both
 * come from the same object, so they can't drift apart. The page for sequences also has a slider
 * that both follows and steers, which needs a flag to keep the two apart.
 */
using System.Globalization;
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game;

// Pages about animations.
partial class Gallery
{
    /// <summary>Plays each kind of tween back and forth in a loop.</summary>
    static void BuildTweensPage(Node page)
    {
        var grid = AddSampleColumn(page).Grid(3, 12);
        Add("MoveTo", static card => card.MoveTo(new(48, 50), 1));
        Add("MoveXTo, MoveYTo", static card =>
        {
            // Moves the two axes with separate tweens. Only the returned one is looped by Add, so
            // this one has to be looped here.
            RepeatBackAndForth(card.MoveXTo(48, 1), Ease.Linear);
            return card.MoveYTo(50, 1).Ease(Ease.OutBounce);
        }, Ease.OutBounce);
        Add("MoveAlong", static card => card.MoveAlong(new MotionPath([new(-44, -40), new(0, 44), new(44, -40)]), 1.4f, rotates: true));
        Add("ScaleTo", static card => card.ScaleTo(1.5f, 1));
        // Resizes a small panel placed on the card, not the card itself.
        Add("SizeTo", static card => card.Panel(70, 70, rimRole: ColourRole.Refuse).SizeTo(new(180, 190), 1));
        Add("RotateTo", static card => card.RotateTo(180, 1));
        Add("FadeTo", static card => card.FadeTo(0, 1));
        Add("TintTo", static card => card.Get<Image>()!.TintTo(Palette.Coral, 1));
        Add("FillTo", static card => card.Get<Image>()!.FillTo(0, 1));
        Add("Count", static card =>
        {
            var text = card.Title("", 100, size: 50);
            return card.Count(0, 99, 1, value => text.PlainText = value.ToString(CultureInfo.InvariantCulture));
        });
        // Goes out in .4 s, waits .8 s and comes back in .4 s. The linear ease leaves the timing
        // of the whole sequence as it was built.
        Add("Delay", static card => card.Sequence().Add(card.MoveXTo(60, .4f)).Add(card.MoveXTo(0, .4f).Delay(.8f)), Ease.Linear);
        // An even number of passes ends where it began: 30 degrees, 0, 30, 0. The next round then
        // starts without a jump.
        Add("Repeat(3)", static card => card.Sequence().Add(card.RotateBy(30, .12f).Repeat(4, backAndForth: true)).AddPause(.9f), Ease.Linear);

        // Puts a labelled card in a new cell, lets move create its tween and starts that in a
        // loop. The ease given here is set last, so a tween that needs another than InOutSine must
        // pass it here as well.
        void Add(string name, Func<Node, Tween> move, Ease? ease = null)
        {
            var cell = grid.Box(205, 262, name: name);
            cell.SmallText(name, 200, y: -114, size: 23);
            RepeatBackAndForth(move(cell.SunkenPanel(200, 220, 0, 18).Picture("ui_card_back_1", 84).Node), ease ?? Ease.InOutSine);
        }

        // A sequence already contains its way back or ends in its starting pose, so it is repeated
        // forwards; a single tween has to be reversed.
        static void RepeatBackAndForth(Tween tween, Ease ease) => tween.Ease(ease).Repeat(backAndForth: tween is not Sequence);
    }

    /// <summary>Shows each easing as a curve, and applies it to a rising coin. The last ones are the game's own.</summary>
    static void BuildEasingsPage(Node page)
    {
        var own = new[] { "Common_CardMoveDuration", "Common_AutoCompleteMoveDuration", "Common_HintMoveDuration", "Common_CardMoveScale" };
        // Shortens the table's keys to labels: Common_CardMoveDuration becomes Card, and
        // Common_CardMoveScale becomes Scale. The full key is still used to look up the curve.
        var all = Ease.All.Select(static ease => (ease.ToString()!, ease))
            .Concat(own.Select(static name =>
                (name["Common_".Length..].Replace("MoveDuration", "").Replace("CardMove", ""), (Ease)CommonAniCurve.Instance!.GetInGameAnimationCurve(name))));
        var grid = AddSampleColumn(page).Grid(5, 4);
        foreach (var (name, ease) in all)
        {
            var cell = grid.Box(126, 140, name: name);
            cell.SmallText(name, 126, y: -62, size: 20);
            // The picture is cached under the label, so two easings with the same label would show
            // the same curve.
            var curve = cell.Picture(PictureLibrary.GetOrAdd($"curve {name}", CreateCurvePainting(ease)), y: 12).Node;
            var bubble = curve.Icon(Icon.Coin, 24, 46, -24).Node;
            // Rises from -24 to 24 around the picture's centre, which are the heights of the two
            // white lines, so the coin can be compared with the curve beside it.
            bubble.Sequence().Add(bubble.MoveYTo(24, 1.2f).Ease(ease)).AddPause(.7f).Repeat();
        }
    }

    /// <summary>
    /// Draws the easing as 60 straight pieces between 61 sampled points. Easings that overshoot go
    /// past the white lines for 0 and 1, into the margin left for them.
    /// </summary>
    static Painting CreateCurvePainting(Ease ease) => new(122, 112, c =>
    {
        Ink.FillShape(c, Ink.Box(0, 0, 122, 112, 14), new(0xFFD6EFF8));
        foreach (var y in new[] { 32f, 80 }) Ink.PaintLine(c, $"M8,{y} H114", SKColors.White, 2);
        using var line = new SKPathBuilder();
        for (var i = 0; i <= 60; i++)
        {
            // Time runs from x = 10 to 84. Y grows downwards here, so 0 lies at 80 and 1 at 32; an
            // overshoot to 1.1 lands at 27.2, above the upper line.
            var point = new SKPoint(10 + i / 60f * 74, 80 - ease.Evaluate(i / 60f) * 48);
            if (i == 0) line.MoveTo(point);
            else line.LineTo(point);
        }
        using var shape = line.Detach();
        Ink.PaintLine(c, shape, Palette.Coral, 3.5f);
    });

    /// <summary>Shows a sequence that can be played, paused, moved by hand and ended early.</summary>
    static void BuildSequencesPage(Node page)
    {
        var column = AddSampleColumn(page);
        var stage = AddSampleBox(column, "Over, turned together, a rest, a call, and back", 420).SunkenPanel(Width, 420);
        var card = stage.Picture("ui_card_back_5", 130, x: -230, y: -60).Node;
        var report = stage.Heading("", 400, y: 160);
        var sparks = stage.Add("Sparks").Place(0, 0, 1, 1);
        var calls = 0;
        // Lasts 1.7 s: .8 for the way over, .3 of rest, the call at 1.1, and .6 for the way back.
        // The scaling takes two passes of .4 s, so it ends at its starting size together with the
        // move.
        var sequence = card.Sequence()
            .Add(card.MoveTo(new(230, -60), .8f).Ease(Ease.InOutCubic)).AddParallel(card.RotateTo(-180, .8f)).AddParallel(card.ScaleTo(1.3f,
                .4f).Repeat(2, backAndForth: true))
            .AddPause(.3f)
            .AddCallback(() =>
            {
                // The count lives outside the sequence, so replaying goes on from the last number.
                report.PlainText = $"call {++calls}";
                // Read when the call happens, so the sparks appear where the card is then.
                sparks.Position = card.Position;
                GameEffectMgr.Instance.AddParticleAsyncByKey(sparks, "Effect_R5_baozha_mid", 2, KvUIMgrConfig.UI_DEFAULT_OWN_LAYER);
            })
            .Add(card.MoveTo(new(-230, -60), .6f).Ease(Ease.OutBack)).AddParallel(card.RotateTo(0, .6f));
        // Paused at once, so that nothing moves until a button or the slider is used.
        sequence.Then(() => report.PlainText = "ended").Pause();
        var time = AddSampleBox(column, "By hand", 70).Slider(560);
        // True while the frame callback moves the slider. Without it, that change would look like
        // one made by hand and pause the sequence on the next frame.
        var follows = false;
        time.Changed += fraction =>
        {
            // The slider's fraction becomes a time: .5 goes to .85 s. The sequence is paused
            // first, or it would run on from there.
            if (!follows) sequence.Pause().GoTo(fraction * sequence.TotalSeconds);
        };
        stage.Attach<FrameCallback>().OnUpdate = () =>
        {
            follows = true;
            time.Value = (float)(sequence.Time / sequence.TotalSeconds);
            follows = false;
        };
        var grid = column.Grid(3, 26);
        Add("Play", ColourRole.Main, () => sequence.Restart());
        Add("Pause", ColourRole.Price, () => sequence.Pause());
        Add("Go on", ColourRole.Secondary, () => sequence.Resume());
        Add("Stop", ColourRole.Refuse, sequence.Stop);
        Add("Finish", ColourRole.Bonus, sequence.Finish);
        Add("Rewind", ColourRole.Undo, sequence.Rewind);

        void Add(string name, ColourRole role, Action action) => grid.Button(name, role, 196, 84).Init(action);
    }

    /// <summary>Shows a closed and an open path through points.</summary>
    static void BuildMotionPathsPage(Node page)
    {
        var column = AddSampleColumn(page);
        Vector2[] round = [new(-250, -60), new(-120, 130), new(30, -100), new(240, 90), new(200, -130), new(-100, -150)];
        var tank = AddSampleBox(column, "Closed: round and round", 440).SunkenPanel(Width, 430);
        // The same path object is drawn and then followed, so the fish swim exactly along the
        // dots.
        var path = ShowPath(tank, new MotionPath(round, isClosed: true), round);
        for (var i = 0; i < 3; i++)
        {
            var fish = Fish(tank, 40001 + i, 0, 0);
            fish.Size = new(110, 80);
            var start = i / 3f;
            // The three fish share one path, a third of it apart. Progress plus start reaches
            // about 1.67, so this relies on the closed path going round again past 1.
            fish.TweenValue(0, 1, 9, progress =>
            {
                fish.Position = path.GetPoint(progress + start);
                // Beyond 90 degrees either way the fish is mirrored and turned by 180 to make up
                // for it. At 150 degrees it is flipped to face left and turned to 330, which is 30
                // degrees below level and so points along the path.
                var angle = path.GetDirectionDegrees(progress + start);
                // A fish never swims on its back.
                var isLeft = MathF.Abs(angle) > 90;
                (fish.Scale, fish.Rotation) = (new(isLeft ? -1 : 1, 1), isLeft ? angle + 180 : angle);
            }).Ease(Ease.Linear).Repeat();
        }
        Vector2[] hop = [new(-270, -90), new(-190, 90), new(-90, -90), new(20, 90), new(130, -90), new(270, 60)];
        var open = AddSampleBox(column, "Open: to its end", 300).SunkenPanel(Width, 290);
        var coin = ShowPath(open, new MotionPath(hop), hop);
        var thing = open.Icon(Icon.Coin, 70, hop[0].X, hop[0].Y).Node;
        thing.Sequence().Add(thing.MoveAlong(coin, 2).Ease(Ease.InOutQuad)).AddPause(.6f).Repeat();

        // Marks the path with 70 small dots and its given points with larger ones, then returns it
        // for use. The samples stop at 69/70: on a closed path 1 is the start again, and on an
        // open one the last point has its own large dot.
        static MotionPath ShowPath(Node box, MotionPath path, Vector2[] points)
        {
            for (var i = 0; i < 70; i++) AddDot(path.GetPoint(i / 70f), 5, SKColors.White);
            foreach (var point in points) AddDot(point, 14, Palette.Coral);
            return path;

            void AddDot(Vector2 position, float size, SKColor colour)
            {
                // A radius of half the size makes the square a circle.
                var dot = box.Box(size, size, position.X, position.Y, "Dot").Attach<SolidRectangle>();
                (dot.Tint, dot.Radius, dot.TakesTouch) = (colour, size / 2, false);
            }
        }
    }

    /// <summary>Shows a node with several animation clips. One plays at a time, and a callback reports once how it ended.</summary>
    static void BuildClipsPage(Node page)
    {
        var column = AddSampleColumn(page);
        var stage = AddSampleBox(column, "One state at a time; each play tells once how it ended", 360).SunkenPanel(Width, 360);
        var chest = stage.Box(200, 200, -170, -30, "Chest");
        // The clips find these children by the names Lid and Coin, so a new name must be changed
        // in AnimateNode too.
        chest.Icon(Icon.Chest, 200).Node.Name = "Lid";
        chest.Icon(Icon.Coin, 80, 0, 40).Node.Name = "Coin";
        var (shut, open) = (UiKit.GetIconPicture(Icon.Chest, Palette.Sky).Name, UiKit.GetIconPicture(Icon.OpenChest, Palette.Sky).Name);
        // Keys are a time followed by values. Calls before AnimateNode move the chest itself,
        // those after it the named child. Open shakes the chest, swaps the lid at .3 s and lifts
        // the coin to 110; Close begins with that height and the open lid, so the two clips must
        // be changed together.
        chest.Animator.Add(
            new AnimationClip("Idle", 2).Loop().ScaleXY((0, 1, 1), (1, 1.03f, .97f), (2, 1, 1)).AnimateNode("Coin").Alpha((0, 0)),
            new AnimationClip("Open", .8f).Rotate((0, 0), (.1f, -6), (.2f, 6), (.3f, 0)).Event(.3f, "PlayPop")
                .AnimateNode("Lid").SetPictures((0, shut), (.3f, open))
                .AnimateNode("Coin").Alpha((0, 0), (.3f, 0), (.35f, 1)).Move((0, 0, 0), (.3f, 0, 0), (.8f, 0, 110, Ease.OutBack)),
            new AnimationClip("Close", .5f).AnimateNode("Coin").Move((0, 0, 110), (.3f, 0, 0, Ease.InQuad)).Alpha((0, 1), (.3f, 0))
                .AnimateNode("Lid").SetPictures((0, open), (.3f, shut)),
            new AnimationClip("Shake", .6f).Move((0, 0, 0), (.1f, -16, 0), (.2f, 16, 0), (.3f, -12, 0), (.4f, 12, 0), (.6f, 0, 0)));
        var log = stage.Text("...", 300, 7, x: 150, size: 27, align: Alignment.Left);
        var lines = new List<string>();
        // Attached once, outside the button handlers, so an event adds one line however often a
        // clip is played.
        chest.Animator.EventRaised += name => AddLine($"event {name}");
        var grid = column.Grid(3, 26);
        // No clip is called Nothing: that button shows what is reported for an unknown name.
        foreach (var name in new[] { "Open", "Close", "Shake", "Idle", "Nothing" })
            grid.Button(name, name == "Nothing" ? ColourRole.Refuse : ColourRole.Secondary, 196, 84).Init(() =>
                chest.Animator.Play(name, end => AddLine($"{name}: {end}")));
        // Starts at the end of the clip, so the chest goes straight to the pose in which Open
        // finishes.
        grid.Button("End pose", ColourRole.Bonus, 196, 84).Init(() => chest.Animator.Play("Open", end => AddLine($"Open: {end}"), from: 1));
        var speed = AddSampleBox(column, "Speed", 70).Slider(500);
        // Attached before the value is set, so that the start value is meant to arrive here too.
        // The slider's 0 to 1 becomes a speed of 0 to 2, and .5 is normal speed.
        speed.Changed += fraction => chest.Animator.Speed = fraction * 2;
        speed.Value = .5f;

        void AddLine(string line)
        {
            lines.Add(line);
            // Shows the newest seven lines, as many as the text has room for; the list keeps the
            // older ones.
            log.PlainText = string.Join('\n', lines.TakeLast(7));
        }
    }

    /// <summary>Plays the UI animations of the config table on a sample.</summary>
    static void BuildAnimationsPage(Node page)
    {
        var panel = page.Panel(710, 1180);
        var sample = panel.Panel(300, 200, 0, 430, ColourRole.Price);
        sample.Icon(Icon.Gift, 120);
        // One sample serves as the point for fading, scaling and moving, so whichever of these an
        // animation uses can be seen on it. It moves in from 400 to the left of its place.
        var player = sample.Attach(new UIItemShowAnimation
        {
            alphaPoint = sample.Attach<AlphaGroup>(), scalePoint = sample, movePoint = sample, startMovePosition = new(-400, 430),
                endMovePosition = new(0, 430),
        });
        var grid = panel.Grid(2, 24, 0, -130);
        // Takes the entries that come in, go out or fade, judged by their names. An entry added to
        // the enum gets its button here if its name fits.
        foreach (var key in Enum.GetValues<UIAnimConfigEnum>().Where(static key =>
            key.ToString().Contains("_In") || key.ToString().Contains("_Out") || key.ToString().Contains("Alpha")))
            grid.Button(key.ToString().Replace('_', ' '), key.ToString().Contains("In") ? ColourRole.Main : ColourRole.Secondary, 300, 66).Init(() =>
            {
                // The buttons share one player, so the type must be set before it plays.
                player.animationType = key;
                player.PlayAnimation(null);
            });
    }

    /// <summary>Shows a full table: 52 cards, 40 moving sprites, a dozen fish and 30 texts. Used to measure how fast frames are drawn.</summary>
    static void BuildDrawingSpeedPage(Node page)
    {
        // The fixed seed gives the same scene on each visit, so measurements can be compared. The
        // values are drawn in order: a further call in one loop changes everything placed after
        // it.
        var random = new Random(5);
        for (var i = 0; i < 52; i++)
            page.Picture(CardArt.GetFacePictureName((Solitaire.PokerCardId)((int)Solitaire.PokerCardId.Heart_A + i)), 96, 134, -318
                + i % 7 * 106, 500 - i / 7 * 90).Node.Name = "Card";
        for (var i = 0; i < 12; i++)
        {
            var fish = Fish(page, 40001 + i, random.Next(-330, 330), random.Next(-520, 100));
            // Takes between 4 and 7 s, so the fish soon swim out of step.
            fish.MoveBy(new(random.Next(-200, 200), random.Next(-60, 60)), 4 + random.NextSingle() * 3).Ease(Ease.InOutSine).Repeat(backAndForth: true);
        }
        var icons = new[] { Icon.Coin, Icon.Star, Icon.Diamond, Icon.Gift };
        for (var i = 0; i < 40; i++)
        {
            var icon = page.Icon(icons[i % icons.Length], 54, random.Next(-330, 330), random.Next(-560, 560)).Node;
            // Moving and turning are separate tweens on one node, so each icon costs two.
            icon.MoveBy(new(random.Next(-300, 300), random.Next(-300, 300)), 2 + random.NextSingle() * 3).Ease(Ease.InOutSine).Repeat(backAndForth: true);
            icon.RotateBy(360, 3).Ease(Ease.Linear).Repeat();
        }
        // Five to a row: the last text, i = 29, stands at x = 280 and y = -530.
        for (var i = 0; i < 30; i++) page.Title($"Text {i + 1}", x: -280 + i % 5 * 140, y: -250 - i / 5 * 56, size: 30);
    }
}
