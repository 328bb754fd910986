using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

public enum WidgetState { Normal, Pressed, Disabled }

/// <summary>
/// Pictures of the widgets in any size, without their texts. The size is that of the face; lips, rims and shadows extend beyond it. Pictures with
/// <see cref="Painting.SliceMargins"/> can be stretched without changing their corners.
/// </summary>
public static partial class WidgetArt
{
    /// <summary>The colour of a widget in its state: darker while pressed, the same grey for everything that is disabled.</summary>
    public static SKColor GetStateColour(SKColor colour, WidgetState state) => state switch
    {
        WidgetState.Disabled => DisabledGrey,
        WidgetState.Pressed => Ink.Tone(colour, -.13f),
        _ => colour,
    };

    /// <summary>How far the face of a button sinks when it is pressed, together with what is on it.</summary>
    public static float GetPressDepth(float height) => height * .075f;

    /// <summary>The outline colour for white letters on a widget of the given colour.</summary>
    public static SKColor GetOutlineColour(SKColor colour, WidgetState state = WidgetState.Normal) =>
        Ink.Tone(GetStateColour(colour, state), state == WidgetState.Disabled ? -.25f : -.48f);

    public static Painting Button(float width, float height, SKColor colour, WidgetState state = WidgetState.Normal)
    {
        var corner = Math.Min(height * .36f, 32);
        return new(width, height, c => PaintButtonBody(c, Ink.Box(0, 0, width, height, corner), colour, height * .1f, state))
        {
            OuterMargins = new(height * .15f + 4, 4, height * .15f + 4, height * .35f + 4),
            SliceMargins = Ink.UniformMargins(corner + 8),
        };
    }

    /// <summary>A round button, with its icon if it has one.</summary>
    public static Painting Round(float size, SKColor colour, string? icon = null, WidgetState state = WidgetState.Normal)
    {
        var radius = size / 2;
        return new(size, size, c =>
        {
            var face = PaintButtonBody(c, Ink.Oval(radius, radius, radius), colour, radius * .14f, state);
            if (icon != null) PaintIcon(c, icon, radius, face.MidY, radius * (Icons.IsWhiteSymbol(icon) ? 1.16f : 1.42f),
                GetStateColour(colour, state), state);
        })
        { OuterMargins = new(radius * .2f + 4, 4, radius * .2f + 4, radius * .45f + 4) };
    }

    /// <summary>Paints an icon as it looks on a widget in the given state: grey and pale when disabled.</summary>
    public static void PaintIcon(SKCanvas c, string name, float x, float y, float size, SKColor colourBehind, WidgetState state)
    {
        using var before = new SKAutoCanvasRestore(c);
        if (state == WidgetState.Disabled)
        {
            using var pale = new SKPaint { Color = SKColors.White.A(.6f), ColorFilter = SKColorFilter.CreateColorMatrix(greyMatrix) };
            c.SaveLayer(pale);
        }
        Icons.Draw(c, name, x, y, size, colourBehind: colourBehind);
    }

    /// <summary>A small pill with a white rim, for a number or a short label.</summary>
    public static Painting Badge(float width, float height, SKColor colour, WidgetState state = WidgetState.Normal) => new(width, height, c =>
    {
        var shape = Ink.Box(0, 0, width, height, height / 2);
        Ink.PaintShadow(c, shape, height * .1f, height * .08f, .4f);
        Ink.FillShape(c, Ink.Box(-2.6f, -2.6f, width + 5.2f, height + 5.2f, height / 2 + 3), SKColors.White);
        Ink.PaintShaded(c, shape, GetStateColour(colour, state), 0, .4f);
    })
    { OuterMargins = Ink.UniformMargins(height * .25f + 3), SliceMargins = GetSliceMarginsForPill(height) };

    /// <summary>A toggle without its knob.</summary>
    public static Painting ToggleTrack(bool isOn, float height, WidgetState state) => new(height * 1.9f, height, c =>
    {
        var width = height * 1.9f;
        var colour = GetStateColour(isOn ? Leaf : Slate, state);
        var edge = Ink.Tone(colour, -.45f);
        var off = state == WidgetState.Disabled;
        var track = Ink.Box(0, 0, width, height, height / 2);
        Ink.PaintLine(c, track, edge, 5);
        Ink.FillShape(c, track, Ink.Tone(colour, -.06f));
        using (c.ClipTo(track)) Ink.PaintLine(c, track.PlacedAt(0, -1), edge.A(.7f), 9, 3);

        var (x, y) = (width / 2, height / 2);
        if (isOn) Ink.PaintLine(c, $"M{x - width * .3f},{y} l{height * .11f},{height * .13f} l{height * .2f},{-height * .26f}",
            SKColors.White.A(off ? .7f : 1), height * .1f);
        else Ink.PaintLine(c, Ink.Oval(x + width * .24f, y, height * .12f), SKColors.White.A(off ? .7f : .95f), height * .09f);
    })
    { OuterMargins = Ink.UniformMargins(4) };

    /// <summary>The white knob of toggles and sliders.</summary>
    public static Painting Knob(float size, WidgetState state = WidgetState.Normal) => new(size, size, c =>
    {
        var off = state == WidgetState.Disabled;
        var knob = Ink.Oval(size / 2, size / 2, size * (state == WidgetState.Pressed ? .517f : .47f));
        Ink.PaintShadow(c, knob, 4, 3, off ? .15f : .4f);
        Ink.PaintShaded(c, knob, off ? new(0xFFE1EBF0) : new(0xFFF4FBFE), 1.6f, 1, .5f, Ink.Tone(Slate, -.45f));
    })
    { OuterMargins = Ink.UniformMargins(size * .1f + 10) };

    /// <summary>A dark pill for a count, a time or a currency; its icon lies over the left end.</summary>
    public static Painting Chip(float width, float height, WidgetState state = WidgetState.Normal) => new(width, height, c =>
    {
        var ground = new SKColor(0xFF0B5587);
        if (state == WidgetState.Disabled) ground = Ink.Mix(ground, DisabledGrey, .6f);
        if (state == WidgetState.Pressed) ground = Ink.Tone(ground, -.3f);
        using (var fill = Ink.VerticalGradient(0, height, Ink.Tone(ground, -.2f).A(.92f), ground.A(.86f))) c.DrawPath(Ink.Box(0, 0, width, height, height / 2), fill);
        Ink.PaintLine(c, Ink.Box(1, 1, width - 2, height - 2, height / 2), SKColors.White.A(.28f), 2);
    })
    { SliceMargins = GetSliceMarginsForPill(height) };

    /// <summary>The empty track of a progress bar, with the same light rim as a <see cref="Chip"/>.</summary>
    public static Painting ProgressTrack(float width, float height, WidgetState state = WidgetState.Normal) => new(width, height, c =>
    {
        var off = state == WidgetState.Disabled;
        var ground = off ? new SKColor(0xFFC7D6DE) : new(0xFF0E557F);
        using (var fill = Ink.VerticalGradient(0, height, Ink.Tone(ground, -.22f), ground)) c.DrawPath(Ink.Box(0, 0, width, height, height / 2), fill);
        Ink.PaintLine(c, Ink.Box(1, 1, width - 2, height - 2, height / 2), SKColors.White.A(.3f), 2);
    })
    { SliceMargins = GetSliceMarginsForPill(height) };

    /// <summary>The filled part of a progress bar. It is drawn over the track, and must not be narrower than it is high.</summary>
    public static Painting ProgressFill(float width, float height, SKColor colour, WidgetState state = WidgetState.Normal) => new(width, height, c =>
    {
        var shape = Ink.Box(2, 2, width - 4, height - 4, height / 2);
        var stateColour = GetStateColour(colour, state);
        using (c.ClipTo(shape))
        {
            using (var fill = Ink.VerticalGradient(0, height, Ink.Tone(stateColour, .28f), stateColour, Ink.Tone(stateColour, -.14f)))
                c.DrawPath(shape, fill);
            if (state != WidgetState.Disabled)
                for (var x = 0f; x < width + height; x += height * 1.1f)
                    Ink.FillShape(c, Ink.ParsePath($"M{x},{height} l{height * .5f},0 l{height * .6f},{-height} l{-height * .5f},0Z"),
                        SKColors.White.A(.13f));
        }
        Ink.PaintLine(c, $"M{height * .5f},{height * .3f} L{width - height * .5f},{height * .3f}", SKColors.White.A(.55f), height * .12f);
    })
    { SliceMargins = GetSliceMarginsForPill(height) };

    /// <summary>The selected tab. The others have no picture, only their text on the sunken panel.</summary>
    public static Painting Tab(float width, float height) => new(width, height, c =>
    {
        var shape = Ink.Box(0, 0, width, height, height * .38f);
        Ink.PaintShadow(c, shape, 3, 3);
        Ink.PaintShaded(c, shape, Gold, 1.8f, .85f);
    })
    { OuterMargins = Ink.UniformMargins(10), SliceMargins = Ink.UniformMargins(height * .4f) };

    // The round ends of a pill keep their shape when it is stretched.
    static SKRect GetSliceMarginsForPill(float height) => new(height / 2, height / 2 - 1, height / 2, height / 2 - 1);

    static readonly float[] greyMatrix = [.4f, .4f, .2f, 0, 0, .35f, .45f, .2f, 0, .02f, .35f, .4f, .25f, 0, .05f, 0, 0, 0, 1, 0];

    /// <summary>
    /// Paints what all buttons have in common: a dark lip, a face that sinks onto it when pressed, a gloss on the upper
    /// half. Returns the area of the face.
    /// </summary>
    static SKRect PaintButtonBody(SKCanvas c, SKPath face, SKColor colour, float buttonThickness, WidgetState state)
    {
        colour = GetStateColour(colour, state);
        var isPressed = state == WidgetState.Pressed;
        var drop = isPressed ? buttonThickness * .75f : 0;
        if (state != WidgetState.Disabled) Ink.PaintShadow(c, face.PlacedAt(0, buttonThickness), buttonThickness * .7f, buttonThickness * .7f, .34f);
        var all = Ink.Join(face.PlacedAt(0, drop), face.PlacedAt(0, buttonThickness), face.PlacedAt(0, buttonThickness * .5f));
        Ink.PaintShaded(c, all, Ink.Tone(colour, -.3f), 2.2f, 0, .5f, Ink.Tone(colour, -.5f));

        var top = face.PlacedAt(0, drop);
        var box = top.Bounds;
        using (var fill = Ink.VerticalGradient(box.Top, box.Bottom, Ink.Tone(colour, .22f), colour, Ink.Tone(colour, -.1f))) c.DrawPath(top, fill);
        using var inside = c.ClipTo(top);
        var inset = Math.Min(5, box.Height * .06f);
        using (var gloss = Ink.VerticalGradient(box.Top, box.Top + box.Height * .52f, SKColors.White.A(isPressed ? .12f : .42f), SKColors.White.A(.08f)))
            c.DrawPath(Ink.Box(box.Left + inset * 1.4f, box.Top + inset, box.Width - inset * 2.8f, box.Height * .46f, Math.Min(box.Height * .5f, 40) * .8f),
                gloss);
        Ink.PaintLine(c, top, isPressed ? Ink.Tone(colour, -.35f).A(.5f) : SKColors.White.A(.55f), isPressed ? 5 : 3.4f);
        return box;
    }
}
