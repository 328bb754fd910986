using Microsoft.Win32.SafeHandles;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// Keeps pictures that took long to paint in a temporary file, which is deleted when the
/// program ends. Reading one takes a tenth of the time, so few have to stay in memory.
/// </summary>
static class PictureFile
{
    /// <summary>Bytes. Without a limit, resizing the program window for hours would fill the disk.</summary>
    const long MaxFileBytes = 256 << 20;

    static readonly SKPngEncoderOptions FastEncoding = new(SKPngEncoderFilterFlags.Up, 1);
    static readonly Lazy<SafeFileHandle?> File = new(Open);
    static long end;

    public readonly record struct ByteRange(long Start, int Length);

    /// <summary>Appends pixels to the file and returns their position. Null if the file is full or can't be written.</summary>
    public static ByteRange? AppendPixels(SKPixmap pixels)
    {
        if (File.Value is not { } file || Interlocked.Read(ref end) > MaxFileBytes || pixels.Encode(FastEncoding) is not { } data) return null;
        using (data)
        {
            var start = Interlocked.Add(ref end, data.Size) - data.Size;
            try { RandomAccess.Write(file, data.AsSpan(), start); }
            catch (IOException) { return null; }
            return new(start, (int)data.Size);
        }
    }

    /// <summary>Reads the picture at a position in the file. Returns null if it can't be read.</summary>
    public static SKImage? Read(ByteRange byteRange)
    {
        using var data = SKData.Create(byteRange.Length);
        try
        {
            if (RandomAccess.Read(File.Value!, data.Span, byteRange.Start) < byteRange.Length) return null;
        }
        catch (IOException)
        {
            return null;
        }
        using var bitmap = SKBitmap.Decode(data);
        bitmap?.SetImmutable();
        return bitmap == null ? null : SKImage.FromBitmap(bitmap);
    }

    static SafeFileHandle? Open()
    {
        try
        {
            var path = Path.Combine(Path.GetTempPath(), $"coralby-pictures-{Guid.NewGuid():n}");
            var file = System.IO.File.OpenHandle(path, FileMode.CreateNew, FileAccess.ReadWrite, FileShare.Delete, FileOptions.DeleteOnClose);
            // Other systems keep an open file that has no name, and free it even if the program is killed.
            if (!OperatingSystem.IsWindows()) System.IO.File.Delete(path);
            return file;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
