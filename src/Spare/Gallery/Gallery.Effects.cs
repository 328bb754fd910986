/*
 * Builds two kinds of page: one replays a particle effect until told to end, the other draws a
 * sound as a wave and plays it. Most of the work happens after a builder has returned, in button
 * handlers and a per-frame callback that share local variables through closures. The effect page
 * gets its controls only once the effect has arrived. On the sound page, Play replaces the
 * needle's tween, while Stop, Hold and Go on act on the sound and that tween together.
 */
using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;
using Coralby.Game.Sounds;

namespace Coralby.Game;

// A page for each particle effect and each sound.
partial class Gallery
{
    /// <summary>Plays an effect repeatedly. Effects that leave a trail are moved around.</summary>
    static void BuildEffectPage(Node page, string name)
    {
        const float pause = .8f;
        var stage = page.Box(10, 10, 0, 160, "Stage");
        var panel = page.Panel(710, 300, 0, -440);
        var report = panel.Text("", Width, y: 90);
        var row = panel.Row(16, 0, -20);
        var isAgain = true;
        stage.ShowEffect(name, then: effect =>
        {
            if (effect == null) return;
            var layers = effect.FindAll<Effect>();
            // World-space particles stay where they were emitted, so a trail shows only if the
            // emitter moves. Hence the whole stage travels round a closed path.
            if (layers.Exists(static layer => layer.Settings!.UsesWorldSpace))
                stage.MoveAlong(new MotionPath([new(-230, 160), new(0, 400), new(230, 160), new(0, -80)], isClosed: true),
                    3).Ease(Ease.Linear).Repeat();
            foreach (var layer in layers) layer.PlaysWhenShown = true;
            row.Button("Again", ColourRole.Main, 200, 84, icon: Icon.Repeat).Init(effect.Effects.Restart);
            var isHeld = false;
            row.Button("Hold", ColourRole.Price, 200, 84, icon: Icon.Pause).Init(() =>
            {
                isHeld = !isHeld;
                if (isHeld) effect.Effects.Pause();
                else effect.Effects.Resume();
            });
            row.Button("End", ColourRole.Refuse, 200, 84, icon: Icon.Close).Init(() =>
            {
                isAgain = false;
                effect.Effects.Stop();
            });
            // Holds the time of the last frame in which some layer was still running. Once the
            // last one has ended it stands still: an effect that ends at 5.0 restarts on the first
            // frame after 5.8, unless End has cleared isAgain.
            var ended = 0.0;
            panel.Attach<FrameCallback>().OnUpdate = () =>
            {
                report.PlainText = $"{layers.Count} layers, {layers.Sum(static layer => layer.Count)} particles";
                if (!layers.TrueForAll(static layer => layer.HasEnded)) ended = page.World.Time;
                else if (isAgain && page.World.Time - ended > pause) effect.Effects.Restart();
            };
        });
    }

    /// <summary>Shows a sound as a wave, with controls to play it.</summary>
    static void BuildSoundPage(Node page, string name)
    {
        const float width = 620, height = 300;
        page.World.Sounds.Library = ExtendedSoundCatalogue.Library;
        var sound = page.World.Sounds.CreateSound(name);
        var column = AddSampleColumn(page);
        var wave = column.SunkenPanel(Width, height + 20);
        // The cache key holds just the sound's name, so a painting of another size would need
        // another key.
        wave.Picture(PictureLibrary.GetOrAdd($"wave {name}", CreateWavePainting(name, width, height)));
        var needle = wave.Box(4, height, -width / 2, name: "Needle").Attach<SolidRectangle>();
        (needle.Tint, needle.TakesTouch) = (Palette.Coral, false);
        column.Text($"{sound.TotalSeconds.ToString("0.00", CultureInfo.InvariantCulture)} s"
            + (ExtendedSoundCatalogue.GetVariationCount(name) is > 1 and var variationCount ? $", {variationCount} variations" : ""), Width);
        Tween? running = null;
        var grid = column.Grid(2, 26);
        Add("Play", Icon.Play, ColourRole.Main, Play);
        Add("Stop", Icon.Close, ColourRole.Refuse, () =>
        {
            sound.Stop();
            running?.Rewind();
        });
        Add("Hold", Icon.Pause, ColourRole.Price, () =>
        {
            sound.Pause();
            running?.Pause();
        });
        Add("Go on", Icon.Next, ColourRole.Secondary, () =>
        {
            sound.Resume();
            running?.Resume();
        });
        Add("Fade out", Icon.Sound, ColourRole.Bonus, () => sound.FadeOut(.5f));
        Add("Ten at once", Icon.Music, ColourRole.Undo, () =>
        {
            // The needle only carries the timers. The ten sounds start .06 s apart, the last after
            // .54 s, and are played by name, not through the sound that the other buttons control.
            for (var i = 0; i < 10; i++) needle.RunAfter(i * .06f, () => page.World.Sounds.Play(name));
        });
        var volume = AddSampleBox(column, "Volume", 70).Slider(500);
        // Set before the handler is attached, so this first value doesn't reach it.
        volume.Value = 1;
        volume.Changed += value => sound.Volume = value;
        AddSampleBox(column, "Round and round", 60).Toggle().Bind(isOn => sound.IsLooping = isOn);

        void Play()
        {
            sound.Play();
            // The old tween must stop first, or two would move the needle at once. Looping is read
            // here alone: switching the toggle later affects the needle only from the next Play.
            running?.Stop();
            needle.Node.X = -width / 2;
            running = needle.Node.MoveXTo(width / 2, (float)sound.TotalSeconds).Ease(Ease.Linear).Repeat(sound.IsLooping ? 0 : 1);
        }

        void Add(string text, string icon, ColourRole role, Action action) =>
            grid.Button(text, role, 307, 84, icon: icon).Init(action, withSound: false);
    }

    /// <summary>Draws the volume of a sound over time, relative to its peak.</summary>
    static Painting CreateWavePainting(string name, float width, float height) => new(width, height, c =>
    {
        var clip = ExtendedSoundCatalogue.Render(name);
        const int column = 4;
        var peaks = new float[(int)width / column];
        for (var n = 0; n < clip.Length; n++)
        {
            // Maps sample n to its column, always below peaks.Length because n is below
            // clip.Length. The product is taken as a long, since with 155 columns an int would
            // overflow after about 13.8 million samples.
            ref var peak = ref peaks[(int)((long)n * peaks.Length / clip.Length)];
            peak = Math.Max(peak, MathF.Abs(clip[n]));
        }
        for (var i = 0; i < peaks.Length; i++)
        {
            // Scaled to the loudest column and centred: half the peak gives 150 of 300, starting
            // at 75. Quiet columns keep a height of 3 so that they stay visible.
            var high = Math.Max(3, peaks[i] / peaks.Max() * height);
            Ink.FillShape(c, Ink.Box(i * column + .5f, (height - high) / 2, column - 1, high, 1.5f),
                Ink.Mix(Palette.Sea, Palette.Violet, i / (float)peaks.Length));
        }
    });

    /// <summary>
    /// Runs a page's closure on each update of the node it is attached to, so a page needs no
    /// component class of its own.
    /// </summary>
    sealed class FrameCallback : Component, IUpdate
    {
        public Action? OnUpdate { get; set; }

        public void Update() => OnUpdate?.Invoke();
    }
}
