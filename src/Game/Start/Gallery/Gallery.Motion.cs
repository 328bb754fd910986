/*
 * Shows what moves: easings, small animations, particle effects and sounds, and a crowded table as
 * a load test. The pages for particles and sounds share Choose, which turns an array of names into
 * a scrolling list of button pairs and hands the full name of a tapped one to its caller. Easings
 * puts the curve that Drawn paints beside a fish that moves by the same Ease. Easings needs
 * CommonAniCurve.Instance to be there already.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;
using SkiaSharp;

namespace Coralby.Game;

partial class Gallery
{
    /// <summary>One easing in each row: the curve, and a fish that swims by it.</summary>
    static void Easings(Node page)
    {
        var panel = page.Panel(710, 1180);
        var names = new[] { "Linear", "InQuad", "OutQuad", "InOutQuad", "InOutSine", "OutCubic", "OutExpo", "InBack", "OutBack", "OutElastic", "OutBounce" };
        var curves = new[] { "Common_CardMoveDuration", "Common_AutoCompleteMoveDuration", "Common_HintMoveDuration", "Common_CardMoveScale" };
        // Shortens the curve names for display: Common_CardMoveDuration becomes Card and
        // Common_CardMoveScale becomes CardScale. MoveDuration has to go before Move, or the first
        // would end as CardDuration. The lookup itself uses the full name.
        var rows = names.Select(name => (name, Ease.Find(name)!))
            .Concat(curves.Select(name => (name["Common_".Length..].Replace("MoveDuration", "").Replace("Move", ""), CommonAniCurve.Instance!.GetInGameAnimationCurve(name)))).ToArray();
        for (var i = 0; i < rows.Length; i++)
        {
            var (name, ease) = rows[i];
            // The 15 rows run from 530 to 530 - 14 * 75 = -520, which still fits the panel. A few
            // more would leave it.
            var y = 530 - i * 75f;
            panel.Text(name, 190, size: 24, x: -230, y: y, align: Align.Left);
            panel.Picture(Pictures.Of($"curve {name}", Drawn(ease)), x: -80, y: y);
            var fish = panel.Icon("fish", 62, 0, y).Node;
            fish.X = 10;
            // A round lasts 1 + 0.6 + 0.01 + 0.4 = 2.01 whatever the ease, so the rows stay
            // comparable. The way back is so short that it looks like a jump, and only the way
            // there shows the easing.
            fish.Sequence().Add(fish.MoveXTo(290, 1).Ease(ease)).Rest(0.6f).Add(fish.MoveXTo(10, 0.01f)).Rest(0.4f).Repeat();
        }
    }

    /// <summary>
    /// Paints an ease as a curve from (8, 44) to (82, 12). There are 12 units of room above and
    /// below, so values from -0.375 to 1.375 stay inside the picture. This matters for easings that
    /// overshoot, such as OutBack and OutElastic.
    /// </summary>
    static Painting Drawn(Ease ease) => new(90, 56, c =>
    {
        Ink.Flat(c, Ink.Box(0, 0, 90, 56, 8), new(0xFFD6EFF8));
        using var line = new SKPathBuilder();
        for (var i = 0; i <= 60; i++)
        {
            // Skia's y grows downwards, so the value is subtracted. For a linear ease, i = 30
            // gives (45, 28), the middle of the curve.
            var point = new SKPoint(8 + i / 60f * 74, 44 - ease.At(i / 60f) * 32);
            if (i == 0) line.MoveTo(point);
            else line.LineTo(point);
        }
        using var shape = line.Detach();
        Ink.Line(c, shape, Palette.Coral, 3);
    });

    /// <summary>The rows of the table of small animations: a tap plays them on a sample.</summary>
    static void Animations(Node page)
    {
        var panel = page.Panel(710, 1180);
        var sample = panel.Panel(300, 200, 0, 430, Role.Price);
        sample.Icon("gift", 120);
        var group = sample.Attach<Group>();
        // The movement ends at (0, 430), where the sample was placed, so a finished move leaves it
        // in its usual position.
        var player = sample.Attach(new UIItemShowAnimation { alphaPoint = group, scalePoint = sample, movePoint = sample, startMovePosition = new(-400, 430), endMovePosition = new(0, 430) });
        var grid = panel.Grid(2, 26, 0, -130);
        foreach (var key in Enum.GetValues<UIAnimConfigEnum>().Where(static key => key.ToString().Contains("_In") || key.ToString().Contains("_Out") || key.ToString().Contains("Alpha")))
            grid.Button(key.ToString().Replace('_', ' '), key.ToString().Contains("In") ? Role.Main : Role.Second, 300, 64).Init(() =>
            {
                // One player serves all the buttons, so the type has to be set before each start.
                player.animationType = key;
                player.PlayAnimation(null);
            });
    }

    /// <summary>Particle effects by name.</summary>
    static void Particles(Node page)
    {
        var stage = page.Box(700, 560, 0, 300, "Stage");
        var name = stage.Title("", 680, y: -240, size: 30, on: Palette.Sea);
        Choose(page.Panel(710, 600, 0, -290).List(660, 540), [.. EffectBook.Names], "Effect_", Play);
        // Plays one effect at once, so the stage is not empty before the first tap.
        Play("Effect_baoxiang_open");

        void Play(string effect)
        {
            name.PlainText = effect;
            // Hides the effects of earlier taps before the new one is added, so that the search
            // cannot catch the new one too.
            foreach (var old in stage.AllBelow<ParticleLayerSet>(activeOnly: true)) old.Node.Active = false;
            GameEffectMgr.Instance.AddParticleAsyncByKey(stage, effect, 4, KvUIMgrConfig.UI_DEFAULT_OWN_LAYER);
        }
    }

    /// <summary>
    /// Leaves out the first name, which is the one with the lowest value, as GetNames sorts by
    /// value. The buttons get withSound: false, so that no tap sound mixes with the sound being
    /// tried.
    /// </summary>
    static void Sounds(Node page) =>
        Choose(page.Panel(710, 1180).List(660, 1110), Enum.GetNames<SoundConfigEnum>()[1..], "au_", sound => page.World.Sounds.Play(sound), withSound: false);

    /// <summary>A list of names, two in a row, each a button.</summary>
    static void Choose(List list, string[] names, string before, Action<string> choose, bool withSound = true) => list.Show((names.Length + 1) / 2, 80, row =>
    {
        // The builder only makes two blank buttons and cannot depend on the row, being static.
        // Names and actions are filled in afterwards, so a pair that is handed out again shows the
        // right ones.
        var pair = list.Take(static node =>
        {
            var box = node.Box(640, 80);
            return box.Attach(new Pair(box.Button("", Role.Second, 310, 68, -162), box.Button("", Role.Second, 310, 68, 162)));
        });
        Fill(pair.Left, row * 2);
        Fill(pair.Right, row * 2 + 1);
        return pair;

        void Fill(NormalButtonController button, int index)
        {
            // Set in both directions, so a button hidden for one row comes back for another. With
            // five names there are (5 + 1) / 2 = 3 rows, and the last has index 4 on the left and
            // a hidden 5 on the right.
            button.Node.Active = index < names.Length;
            if (index >= names.Length) return;
            button.RefreshText(names[index].Replace(before, "").Replace('_', ' '));
            // Passes on the full name, as the shortened text on the button would not be found.
            button.Init(() => choose(names[index]), withSound);
        }
    });

    /// <summary>
    /// Keeps both buttons with the node of their row, so they can be refilled without a search.
    /// </summary>
    sealed class Pair(NormalButtonController left, NormalButtonController right) : Component
    {
        public NormalButtonController Left => left;
        public NormalButtonController Right => right;
    }

    /// <summary>A full table: 52 cards, 40 sprites on the move, a dozen fish and 30 texts. The measure of how fast pictures are.</summary>
    static void Crowd(Node page)
    {
        // The fixed seed gives the same crowd each time, so measurements can be compared. Another
        // call to chance in between shifts all values after it.
        var chance = new Random(5);
        // Seven cards in a row make seven full rows and one of three, from y = 500 down to -130.
        // The 52 card ids have to follow Heart_A without a gap.
        for (var i = 0; i < 52; i++)
            page.Picture(CardArt.Face((PokerCardId)((int)PokerCardId.Heart_A + i)), 96, 134, -318 + i % 7 * 106, 500 - i / 7 * 90).Node.Name = "Card";
        for (var i = 0; i < 12; i++)
        {
            var fish = page.Box(150, 100, chance.Next(-330, 330), chance.Next(-520, 100), "Fish");
            // The ids run from 40001 to 40012, and each needs both a sheet and clips.
            var id = 40001 + i;
            fish.Attach<Puppet>().Sheet = Pictures.Get($"fish_skeleton_move_{id}");
            fish.Clips.Add(Art.Sea.FishClips.Of(id));
            fish.MoveBy(new(chance.Next(-200, 200), chance.Next(-60, 60)), 4 + chance.NextSingle() * 3).Ease(Ease.InOutSine).Repeat(backAndForth: true);
        }
        var icons = new[] { "coin", "star", "diamond", "gift" };
        for (var i = 0; i < 40; i++)
        {
            // The remainder deals the four icons out in turn, ten of each.
            var icon = page.Icon(icons[i % icons.Length], 54, chance.Next(-330, 330), chance.Next(-560, 560)).Node;
            icon.MoveBy(new(chance.Next(-300, 300), chance.Next(-300, 300)), 2 + chance.NextSingle() * 3).Ease(Ease.InOutSine).Repeat(backAndForth: true);
            icon.TurnBy(360, 3).Ease(Ease.Linear).Repeat();
        }
        for (var i = 0; i < 30; i++) page.Title($"Text {i + 1}", x: -280 + i % 5 * 140, y: -250 - i / 5 * 56, size: 30);
    }
}
