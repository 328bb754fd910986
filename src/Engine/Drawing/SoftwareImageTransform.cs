using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// Rotates and bends pictures on the CPU. The drawing library would need seven times as long
/// for them as for upright pictures, so it only draws the finished result.
/// </summary>
static class SoftwareImageTransform
{
    /// <summary>Bytes. Smaller buffers aren't kept: the system allocates them just as fast.</summary>
    const int MinKeptBufferSize = 64 << 10;

    /// <summary>Milliseconds after which an unused buffer is freed.</summary>
    const int UnusedBufferLifetimeMilliseconds = 500;

    /// <summary>Pixels. Below this, one core does the work alone: sharing it would take longer.</summary>
    const int ParallelPixelThreshold = 200_000;

    /// <summary>Rows that one core rotates at a time.</summary>
    const int BandHeight = 32;

    static readonly Lock bufferLock = new();
    static readonly List<(nint PixelAddress, int Size, long Since)> spareBuffers = [];
    static readonly SKImageRasterReleaseDelegate returnBuffer = static (pixelAddress, size) => ReturnBuffer(pixelAddress, (int)size!);

    /// <summary>A finished picture, and the place of its upper left corner in the program window.</summary>
    public readonly record struct PlacedImage(SKImage Image, int Left, int Top);

    /// <summary>
    /// Returns a part of an image, rotated as it appears in the program window. Null if none of it is visible, or if its pixels can't be read.
    /// </summary>
    /// <param name="transform">From the image's pixels to those of the window.</param>
    /// <param name="window">The whole program window, in pixels.</param>
    /// <param name="mustRedrawTile">Whether a tile of the dirty region has to be redrawn, by its column and row.</param>
    /// <param name="isOneCoreEnough">Whether one core has enough time for the whole part. Several cores are faster, but need more processor time in total.</param>
    public static PlacedImage? Rotate(SKImage image, SKRect sourceArea, SKMatrix transform, SKRect window, Func<int, int, bool> mustRedrawTile,
        bool isOneCoreEnough)
    {
        var reach = sourceArea;
        reach.Inflate(1, 1);
        var visibleBox = RoundOutwards(SKRect.Intersect(transform.MapRect(reach), window));
        if (visibleBox.Width <= 0 || visibleBox.Height <= 0 || !transform.TryInvert(out var windowToImage)) return null;
        using var pixels = image.PeekPixels();
        if (pixels == null || pixels.ColorType != SKImageInfo.PlatformColorType) return null;
        var source = new SourceImage(pixels, RoundOutwards(sourceArea));
        var (target, size) = Begin(visibleBox);
        if (isOneCoreEnough || visibleBox.Width * visibleBox.Height < ParallelPixelThreshold)
            RotateRows(source, target, visibleBox, 0, visibleBox.Height, windowToImage, mustRedrawTile);
        else RotateInParallel(source, target, visibleBox, windowToImage, mustRedrawTile);
        return new(SKImage.FromPixels(target, returnBuffer, size), visibleBox.Left, visibleBox.Top);
    }

    static void RotateInParallel(SourceImage source, SKPixmap target, SKRectI visibleBox, SKMatrix windowToImage,
        Func<int, int, bool> mustRedrawTile) =>
        Parallel.For(0, (visibleBox.Height + BandHeight - 1) / BandHeight, band =>
            RotateRows(source, target, visibleBox, band * BandHeight, Math.Min((band + 1) * BandHeight, visibleBox.Height), windowToImage,
                mustRedrawTile));

    static void RotateRows(in SourceImage source, SKPixmap target, SKRectI visibleBox, int top, int bottom, in SKMatrix windowToImage,
        Func<int, int, bool> mustRedrawTile)
    {
        for (var row = top; row < bottom; row++)
        {
            // The middle of the first pixel.
            var start = windowToImage.MapPoint(visibleBox.Left + 0.5f, visibleBox.Top + row + 0.5f);
            var (from, to) = (0f, (float)visibleBox.Width);
            NarrowRange(ref from, ref to, start.X, windowToImage.ScaleX, source.Bounds.Left - 1, source.Bounds.Right + 1);
            NarrowRange(ref from, ref to, start.Y, windowToImage.SkewY, source.Bounds.Top - 1, source.Bounds.Bottom + 1);
            var first = Math.Clamp((int)MathF.Floor(from), 0, visibleBox.Width);
            var end = Math.Clamp((int)MathF.Ceiling(to), 0, visibleBox.Width);
            var targetRow = target.GetPixelSpan<uint>().Slice(row * visibleBox.Width, visibleBox.Width);
            targetRow.Clear();
            while (first < end)
            {
                // Tiles that aren't needed stay empty.
                var next = Math.Min(end, (visibleBox.Left + first) / DirtyRegion.TileSize * DirtyRegion.TileSize + DirtyRegion.TileSize - visibleBox.Left);
                if (mustRedrawTile((visibleBox.Left + first) / DirtyRegion.TileSize, (visibleBox.Top + row) / DirtyRegion.TileSize))
                    source.Copy(targetRow, first, next, start, new(windowToImage.ScaleX, windowToImage.SkewY));
                first = next;
            }
        }
    }

    /// <summary>Returns an image that is stretched over a mesh of triangles. Null if none of it is visible, or if its pixels can't be read.</summary>
    /// <param name="points">The mesh's points in the program window.</param>
    /// <param name="texturePoints">The same points in the image, in pixels.</param>
    /// <param name="indices">Indices of the points, three for each triangle.</param>
    public static PlacedImage? Bend(SKImage image, ReadOnlySpan<SKPoint> points, ReadOnlySpan<SKPoint> texturePoints, ReadOnlySpan<ushort> indices, SKRect window)
    {
        var (low, high) = (points[0], points[0]);
        foreach (var point in points)
        {
            low = new(Math.Min(low.X, point.X), Math.Min(low.Y, point.Y));
            high = new(Math.Max(high.X, point.X), Math.Max(high.Y, point.Y));
        }
        var visibleBox = RoundOutwards(SKRect.Intersect(new(low.X, low.Y, high.X, high.Y), window));
        if (visibleBox.Width <= 0 || visibleBox.Height <= 0) return null;
        using var pixels = image.PeekPixels();
        if (pixels == null || pixels.ColorType != SKImageInfo.PlatformColorType) return null;
        var source = new SourceImage(pixels, new(0, 0, pixels.Width, pixels.Height));
        var (target, size) = Begin(visibleBox);
        target.GetPixelSpan<uint>().Clear();
        for (var i = 0; i < indices.Length; i += 3)
        {
            var (a, b, c) = (points[indices[i]], points[indices[i + 1]], points[indices[i + 2]]);
            var (one, two) = (b - a, c - a);
            var area = one.X * two.Y - one.Y * two.X;
            if (MathF.Abs(area) < 1e-3f) continue;
            var origin = texturePoints[indices[i]];
            var (right, down) = (texturePoints[indices[i + 1]] - origin, texturePoints[indices[i + 2]] - origin);
            var step = new SKPoint((right.X * two.Y - down.X * one.Y) / area, (right.Y * two.Y - down.Y * one.Y) / area);
            var fall = new SKPoint((down.X * one.X - right.X * two.X) / area, (down.Y * one.X - right.Y * two.X) / area);
            var top = Math.Max(visibleBox.Top, (int)MathF.Ceiling(Math.Min(a.Y, Math.Min(b.Y, c.Y)) - 0.5f));
            var bottom = Math.Min(visibleBox.Bottom, (int)MathF.Ceiling(Math.Max(a.Y, Math.Max(b.Y, c.Y)) - 0.5f));
            for (var row = top; row < bottom; row++)
            {
                var y = row + 0.5f;
                var (from, to) = (float.PositiveInfinity, float.NegativeInfinity);
                ExtendRange(a, b, y, ref from, ref to);
                ExtendRange(b, c, y, ref from, ref to);
                ExtendRange(c, a, y, ref from, ref to);
                // Neighbouring triangles round their common edge in the same way, so there is neither a gap nor an overlap.
                var first = Math.Max((int)MathF.Ceiling(from - 0.5f) - visibleBox.Left, 0);
                var end = Math.Min((int)MathF.Ceiling(to - 0.5f) - visibleBox.Left, visibleBox.Width);
                if (first >= end) continue;
                var (dx, dy) = (visibleBox.Left + 0.5f - a.X, y - a.Y);
                var start = new SKPoint(origin.X + step.X * dx + fall.X * dy, origin.Y + step.Y * dx + fall.Y * dy);
                source.Copy(target.GetPixelSpan<uint>().Slice((row - visibleBox.Top) * visibleBox.Width, visibleBox.Width), first, end, start, step);
            }
        }
        return new(SKImage.FromPixels(target, returnBuffer, size), visibleBox.Left, visibleBox.Top);
    }

    /// <summary>Extends a range to the point where an edge crosses a row of pixels.</summary>
    static void ExtendRange(SKPoint a, SKPoint b, float y, ref float from, ref float to)
    {
        if (a.Y > b.Y || a.Y == b.Y && a.X > b.X) (a, b) = (b, a);
        if (y < a.Y || y >= b.Y) return;
        var x = a.X + (b.X - a.X) * ((y - a.Y) / (b.Y - a.Y));
        (from, to) = (MathF.Min(from, x), MathF.Max(to, x));
    }

    static SKRectI RoundOutwards(SKRect box) =>
        new((int)MathF.Floor(box.Left), (int)MathF.Floor(box.Top), (int)MathF.Ceiling(box.Right), (int)MathF.Ceiling(box.Bottom));

    /// <summary>Narrows a range of steps to those at which a row of pixels crosses the image.</summary>
    static void NarrowRange(ref float from, ref float to, float start, float step, float minSourcePosition, float maxSourcePosition)
    {
        if (MathF.Abs(step) < 1e-6f)
        {
            if (start <= minSourcePosition || start >= maxSourcePosition) to = from;
            return;
        }
        var (enters, leaves) = ((minSourcePosition - start) / step, (maxSourcePosition - start) / step);
        if (enters > leaves) (enters, leaves) = (leaves, enters);
        (from, to) = (MathF.Max(from, enters), MathF.Min(to, leaves));
    }

    static (SKPixmap Target, int Size) Begin(SKRectI visibleBox)
    {
        var imageInfo = new SKImageInfo(visibleBox.Width, visibleBox.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        // Rounded up, so that a turning picture, whose size changes a little in each frame, can use the same buffer again.
        var size = (int)BitOperations.RoundUpToPowerOf2((uint)imageInfo.BytesSize);
        return (new(imageInfo, TakeBuffer(size)), size);
    }

    static nint TakeBuffer(int size)
    {
        if (size >= MinKeptBufferSize)
            lock (bufferLock)
                for (var i = spareBuffers.Count - 1; i >= 0; i--)
                {
                    if (spareBuffers[i].Size != size) continue;
                    var pixelAddress = spareBuffers[i].PixelAddress;
                    spareBuffers.RemoveAt(i);
                    return pixelAddress;
                }
        return Marshal.AllocHGlobal(size);
    }

    static void ReturnBuffer(nint pixelAddress, int size)
    {
        if (size < MinKeptBufferSize) Marshal.FreeHGlobal(pixelAddress);
        else
            lock (bufferLock) spareBuffers.Add((pixelAddress, size, Environment.TickCount64));
    }

    /// <summary>Frees buffers that nothing has used for a while.</summary>
    public static void FreeUnusedBuffers()
    {
        var since = Environment.TickCount64 - UnusedBufferLifetimeMilliseconds;
        lock (bufferLock)
            for (var i = spareBuffers.Count - 1; i >= 0; i--)
            {
                if (spareBuffers[i].Since > since) continue;
                Marshal.FreeHGlobal(spareBuffers[i].PixelAddress);
                spareBuffers.RemoveAt(i);
            }
    }

    /// <summary>The pixels of the image. Anything outside the bounds counts as transparent, which makes its edges soft.</summary>
    readonly unsafe struct SourceImage(SKPixmap pixels, SKRectI sourceArea)
    {
        readonly uint* pixelData = (uint*)pixels.GetPixels();
        readonly int stride = pixels.RowBytes / 4;

        public readonly SKRectI Bounds = SKRectI.Intersect(sourceArea, new(0, 0, pixels.Width, pixels.Height));

        /// <summary>Fills part of a row with pixels sampled from the image.</summary>
        /// <param name="start">Position in the image that corresponds to the centre of the row's first pixel.</param>
        /// <param name="step">Distance in the image between neighbouring pixels of the row.</param>
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public void Copy(Span<uint> targetRow, int first, int end, SKPoint start, SKPoint step)
        {
            // Fixed-point numbers with 16 bits after the point, relative to the middle of a pixel.
            var (x, y) = ((long)((start.X - 0.5) * 65536), (long)((start.Y - 0.5) * 65536));
            var (dx, dy) = ((long)(step.X * 65536.0), (long)(step.Y * 65536.0));
            while (first < end && !IsInside(x + first * dx, y + first * dy))
            {
                targetRow[first] = GetEdgePixel(x + first * dx, y + first * dy);
                first++;
            }
            while (first < end && !IsInside(x + (end - 1) * dx, y + (end - 1) * dy))
            {
                end--;
                targetRow[end] = GetEdgePixel(x + end * dx, y + end * dy);
            }
            // Both ends are inside the bounds now, and so is everything between them.
            (x, y) = (x + first * dx, y + first * dy);
            foreach (ref var pixel in targetRow[first..end])
            {
                var at = pixelData + (y >> 16) * stride + (x >> 16);
                var (upperPixelPair, lowerPixelPair) = (*(ulong*)at, *(ulong*)(at + stride));
                pixel = (upperPixelPair | lowerPixelPair) == 0 ? 0 : Mix(upperPixelPair, lowerPixelPair, (int)(x >> 8) & 255, (int)(y >> 8) & 255);
                (x, y) = (x + dx, y + dy);
            }
        }

        bool IsInside(long x, long y) => x >> 16 >= Bounds.Left && (x >> 16) + 1 < Bounds.Right && y >> 16 >= Bounds.Top
            && (y >> 16) + 1 < Bounds.Bottom;

        uint GetEdgePixel(long x, long y)
        {
            var (column, row) = ((int)(x >> 16), (int)(y >> 16));
            return Mix(GetPixel(column, row) | (ulong)GetPixel(column + 1, row) << 32,
                GetPixel(column, row + 1) | (ulong)GetPixel(column + 1, row + 1) << 32, (int)(x >> 8) & 255, (int)(y >> 8) & 255);
        }

        uint GetPixel(int x, int y) => x >= Bounds.Left && x < Bounds.Right && y >= Bounds.Top && y < Bounds.Bottom ? pixelData[y * stride + x] : 0;

        /// <summary>Interpolates one pixel from two in the upper row and two in the lower one.</summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        static uint Mix(ulong upperPixelPair, ulong lowerPixelPair, int x, int y)
        {
            // The lower half of each pair is the left pixel.
            var left = Vector128.Create(256UL | 256UL << 16 | 256UL << 32 | 256UL << 48, 0).AsUInt16();
            var toRight = Vector128.Create(ulong.MaxValue, 1 | 1UL << 16 | 1UL << 32 | 1UL << 48).AsUInt16();
            var half = Vector128.Create((ushort)128);
            var above = Vector128.WidenLower(Vector128.CreateScalar(upperPixelPair).AsByte());
            var below = Vector128.WidenLower(Vector128.CreateScalar(lowerPixelPair).AsByte());
            var mixed = ((above * (ushort)(256 - y) + below * (ushort)y + half) >> 8) * (left + toRight * (ushort)x);
            var sum = (mixed + Vector128.Shuffle(mixed.AsUInt64(), Vector128.Create(1UL, 0)).AsUInt16() + half) >> 8;
            return Vector128.Narrow(sum, sum).AsUInt32().ToScalar();
        }
    }
}
