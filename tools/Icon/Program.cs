using Coralby.Game.Art;
using SkiaSharp;

// Paints the icon of the program's file for Windows. Runs in its build there.
// Icon FILE.ico

if (args is not [var file])
{
    Console.Error.WriteLine("Icon FILE.ico");
    return 2;
}

var icon = ArtBook.Find("app_icon")!;
var pictures = Array.ConvertAll([16, 24, 32, 48, 64, 128, 256], size =>
{
    using var surface = SKSurface.Create(new SKImageInfo(size, size));
    surface.Canvas.Scale(size / icon.Width);
    icon.Paint(surface.Canvas);
    using var image = surface.Snapshot();
    using var png = image.Encode(SKEncodedImageFormat.Png, 100);
    return (Size: size, Data: png.ToArray());
});

using var output = new BinaryWriter(File.Create(file));
output.Write((short)0);
output.Write((short)1);
output.Write((short)pictures.Length);
var place = 6 + 16 * pictures.Length;
foreach (var (size, data) in pictures)
{
    // 0 stands for 256.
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
return 0;
