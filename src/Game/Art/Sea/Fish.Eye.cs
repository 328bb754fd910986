/*
 * Draws the eyes of a fish, with their lids, lashes and blush, from one object. The constructor
 * reads the design, measures and colours of the fish to build the paints, so those must be set
 * before it runs. Draw places an eye by bending its point with the turn of the fish, moves the
 * canvas there and lets the helpers paint around the origin: either a closed eye, or an eyeball
 * with a lid over it.
 */
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

partial class Fish
{
    /// <summary>A large eye that can blink and look, with a blush below it. It gives each fish its character.</summary>
    sealed class Eye
    {
        readonly Fish fish;
        readonly float edgeWidth, lidCoverage, lidSlant;
        readonly bool hasLashes;
        readonly SKPoint cheek;
        /// <summary>
        /// Has no outline: it only tells Fish.Bend to move a lone point like the side of the body.
        /// </summary>
        readonly FishPart eyePart = new() { Points = [], Kind = PartKind.BodySide };
        readonly SKPaint white, rim, iris, pupil, highlight, lid, lidLine, blush;

        /// <param name="EyeClosure">0 open, 1 shut.</param>
        /// <param name="IsMirrored">Whether the fish is drawn mirrored. The light comes from the same side in either case.</param>
        /// <param name="HeadFrontX">The foremost point of the head.</param>
        public readonly record struct EyePose(float EyeClosure, bool IsMirrored, float HeadFrontX);

        public SKPoint Position { get; }

        public float Radius { get; }

        public Eye(Fish fish, float lineScale)
        {
            this.fish = fish;
            edgeWidth = 2.8f * lineScale;
            var face = fish.design.Face.Split(' ');
            var size = fish.isSeahorse || fish.isEel ? 18 : fish.isRay ? 16 : Math.Clamp(fish.heightAboveMiddle * .36f, 14, 25);
            Radius = size * face.GetNumber(2, 1);
            var along = fish.design.Body switch
            {
                "eel" => .105f,
                "torpedo" => .17f,
                "long" => .205f,
                "puffer" or "dolphin" => .27f,
                "whale" => .25f,
                _ => .262f,
            };
            Position = fish.isSeahorse ? fish.GetBodyPoint(.155f, -.25f) : fish.isRay ? fish.GetBodyPoint(.205f, -.57f)
                : fish.GetBodyPoint(along, -.24f);
            cheek = fish.isSeahorse ? fish.GetBodyPoint(.19f, .55f) : fish.isRay ? fish.GetBodyPoint(.31f, -.52f)
                : fish.GetBodyPoint(along + .05f, .50f);
            (lidCoverage, lidSlant) = face[0] switch
            {
                "sleepy" => (.40f, 0f),
                "grump" => (.30f, 16f),
                "shy" => (.22f, -14f),
                "cool" => (.34f, 6f),
                _ => (.10f, -5f),
            };
            hasLashes = face[0] == "lash";

            // The gradients are centred on 0, 0, so they fit only once the canvas has moved to the
            // eye or cheek.
            var r = Radius;
            white = VerticalGradient(-r, r, ParseHexColour("C9DDF0"), SKColors.White, SKColors.White);
            rim = Fill(fish.edgeColour.Darken(.2f));
            iris = RadialGradient(0, r * .35f, r * .9f, r * 1.05f, [fish.irisColour.Lighten(.45f), fish.irisColour, fish.irisColour.Darken(.62f)], [0, .5f, 1]);
            pupil = Fill(ParseHexColour("10142B"));
            highlight = Fill(SKColors.White);
            lid = VerticalGradient(-r, r * .3f, Mix(fish.backColour, fish.sideColour, .3f).Lighten(.18f), Mix(fish.backColour, fish.sideColour, .5f));
            lidLine = Pen(fish.edgeColour.Darken(.25f), 2.6f * lineScale);
            var rose = ParseHexColour("FF5F7E");
            blush = RadialGradient(0, 0, r * .72f, r * .46f, [rose.A(.60f), rose.A(.34f), rose.A(0)], [0, .5f, 1]);
        }

        /// <summary>The area of the eye on one side, including its lashes.</summary>
        public SKRect GetBounds(int sideSign)
        {
            var at = fish.Bend(Position, eyePart, sideSign);
            var reach = hasLashes ? Radius * 1.5f : Radius + 3;
            return EllipseBounds(at.X, at.Y, reach, reach);
        }

        /// <summary>
        /// Draws an eye. Side 1 is the near one; side -1 is the far one, which only shows in a turn. A ray's second eye is mirrored across its back.
        /// </summary>
        public void Draw(SKCanvas canvas, EyePose eyePose, int sideSign, bool isMirroredAcrossBack = false)
        {
            // In side view the near eye gets .86 and the far one -.86; from the front both get
            // .62. With a sine of .9 and a cosine of .44 the far one reaches .18 and has just come
            // into sight.
            var facing = .86f * sideSign * fish.cosYaw + .62f * fish.sinYaw;
            if (facing <= .14f) return;
            // Subtracting Y from 4 mirrors the point across the line Y = 2, so -20 becomes 24.
            var at = fish.Bend(isMirroredAcrossBack ? new(Position.X, 4 - Position.Y) : Position, eyePart, sideSign);
            // The far eye may peep out in front, but must not leave the head.
            if (sideSign < 0) at.X = Math.Min(at.X, eyePose.HeadFrontX - Radius * .3f);
            if (sideSign > 0 || facing > .55f)
                DrawBlush(canvas, fish.Bend(isMirroredAcrossBack ? new(cheek.X, 4 - cheek.Y) : cheek, eyePart, sideSign));

            canvas.Save();
            canvas.Translate(at.X, at.Y);
            // Seen from the front, both eyes must find room on the head.
            var room = 1 - .24f * MathF.Pow(fish.sinYaw, 6);
            // An eye turning away narrows once facing drops below .5; room shrinks from 1 in side
            // view to .76 from the front.
            canvas.Scale(SmoothStep(0, .5f, facing) * room, room);
            if (eyePose.EyeClosure > .9f) DrawClosedEye(canvas);
            else
            {
                DrawEyeball(canvas, eyePose);
                // The lid must come last: it covers the eyeball and leaves the canvas rotated
                // until the Restore below.
                DrawLid(canvas, eyePose.EyeClosure);
            }
            canvas.Restore();
        }

        void DrawBlush(SKCanvas canvas, SKPoint centre)
        {
            canvas.Save();
            canvas.Translate(centre.X, centre.Y);
            canvas.DrawOval(0, 0, Radius * .75f, Radius * .48f, blush);
            canvas.Restore();
        }

        void DrawEyeball(SKCanvas canvas, EyePose eyePose)
        {
            var r = Radius;
            canvas.DrawCircle(0, 0, r + edgeWidth, rim);
            canvas.DrawCircle(0, 0, r, white);
            var (x, y) = (r * .13f, r * .02f);
            canvas.Save();
            canvas.Translate(x, y);
            canvas.DrawCircle(0, 0, r * .80f, iris);
            canvas.DrawCircle(0, 0, r * .50f, pupil);
            canvas.Restore();
            // Mirroring flips x, so the sign flips too and the large glint stays on the same side
            // of the screen.
            var left = eyePose.IsMirrored ? -1 : 1;
            canvas.DrawOval(x - left * r * .24f, y - r * .34f, r * .27f, r * .24f, highlight);
            canvas.DrawCircle(x + left * r * .30f, y + r * .34f, r * .12f, highlight);
        }

        // The closed lid, with a curved line and three lashes on it.
        void DrawClosedEye(SKCanvas canvas)
        {
            var r = Radius;
            canvas.DrawCircle(0, 0, r + 1, lid);
            using (var line = QuadraticCurve(new(-r * .86f, r * .02f), new(0, r * .86f), new(r * .86f, r * .02f))) canvas.DrawPath(line, lidLine);
            // The lashes start on the curve, which passes .44 of the radius below the middle at
            // its centre and about .28 at x = .52.
            foreach (var side in (ReadOnlySpan<int>)[-1, 0, 1])
                canvas.DrawLine(side * r * .52f, r * (.44f - .16f * Math.Abs(side)), side * r * .74f, r * (.72f - .14f * Math.Abs(side)), lidLine);
        }

        /// <summary>
        /// Fills the cap of the eye above the lid's edge and strokes only that edge. Draw calls it
        /// for closures up to .9.
        /// </summary>
        void DrawLid(SKCanvas canvas, float eyeClosure)
        {
            var r = Radius;
            canvas.RotateDegrees(lidSlant * (1 - eyeClosure));
            // The height of the edge: an open sleepy eye, with coverage .40, has it at -.2 r.
            var y = -r + 2 * r * Lerp(lidCoverage, .97f, eyeClosure);
            var x = MathF.Sqrt(Math.Max(0, r * r - y * y)) + 1;
            // The edge bows up on an open eye, is straight at half closure and bows down beyond.
            var arch = y - r * .22f * (1 - eyeClosure * 2);
            // The angle where the edge meets the circle. An edge at -.2 r gives 11.5 degrees, so
            // the arc starts at 191.5 and sweeps 157 across the top; an edge below the middle
            // makes it negative and the sweep longer than 180.
            var corner = MathF.Asin(Math.Clamp(-y / r, -1, 1)) * 180 / MathF.PI;
            using var path = new SKPathBuilder();
            path.MoveTo(-x, y);
            path.ArcTo(EllipseBounds(0, 0, r + 1.4f, r + 1.4f), 180 + corner, 180 - 2 * corner, false);
            path.QuadTo(0, arch, -x, y);
            path.Close();
            using (var skin = path.Detach()) canvas.DrawPath(skin, lid);
            using (var fold = QuadraticCurve(new(x, y), new(0, arch), new(-x, y))) canvas.DrawPath(fold, lidLine);
            if (!hasLashes) return;
            for (var i = 0; i < 3; i++)
            {
                // At -38, -62 and -86 degrees the negative sine points up, and the negated cosine
                // points to the rear.
                var (s, c) = MathF.SinCos((-38 - i * 24) * MathF.PI / 180);
                canvas.DrawLine(-c * r * 1.02f, s * r * 1.02f, -c * r * 1.42f, s * r * 1.40f - 2, lidLine);
            }
        }
    }
}
