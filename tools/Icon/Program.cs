using System.Buffers.Binary;
using System.Text;
using Coralby.Game.Art;
using SkiaSharp;

// Paints the program's icon in the file format of each system. Runs as part of the program's build.
// Icon FILE.ico|FILE.png|FILE.icns

var kind = args is [var path] ? Path.GetExtension(path) : "";
if (kind is not (".ico" or ".png" or ".icns"))
{
    Console.Error.WriteLine("Icon FILE.ico|FILE.png|FILE.icns");
    return 2;
}

var file = args[0];
var icon = ArtCatalogue.Find("app_icon")!;
if (kind == ".png") File.WriteAllBytes(file, Paint(256));
else if (kind == ".icns") WriteMacIcon();
else WriteWindowsIcon();
return 0;

byte[] Paint(int size)
{
    using var surface = SKSurface.Create(new SKImageInfo(size, size));
    surface.Canvas.Scale(size / icon.Width);
    icon.Paint(surface.Canvas);
    using var image = surface.Snapshot();
    using var png = image.Encode(SKEncodedImageFormat.Png, 100);
    return png.ToArray();
}

void WriteWindowsIcon()
{
    var pictures = Array.ConvertAll([16, 24, 32, 48, 64, 128, 256], size => (Size: size, Data: Paint(size)));
    using var output = new BinaryWriter(File.Create(file));
    output.Write((short)0);
    output.Write((short)1);
    output.Write((short)pictures.Length);
    var place = 6 + 16 * pictures.Length;
    foreach (var (size, data) in pictures)
    {
        // In this format, 0 stands for 256.
        output.Write((byte)size);
        output.Write((byte)size);
        output.Write((short)0);
        output.Write((short)1);
        output.Write((short)32);
        output.Write(data.Length);
        output.Write(place);
        place += data.Length;
    }
    foreach (var (_, data) in pictures) output.Write(data);
}

// In this format, each part begins with its name and its length, and so does the whole file.
void WriteMacIcon()
{
    var parts = Array.ConvertAll([("ic07", 128), ("ic08", 256), ("ic09", 512), ("ic10", 1024)], part => CreatePart(part.Item1, Paint(part.Item2)));
    File.WriteAllBytes(file, CreatePart("icns", [.. parts.SelectMany(static part => part)]));

    static byte[] CreatePart(string name, byte[] data)
    {
        var length = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(length, data.Length + 8);
        return [.. Encoding.ASCII.GetBytes(name), .. length, .. data];
    }
}
