using System.Globalization;
using System.Runtime.InteropServices;
using Coralby.Engine;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>Describes the graphics card, as reported by Linux and by the OpenGL driver of the current window.</summary>
static unsafe class GraphicsCard
{
    const uint Vendor = 0x1F00, Renderer = 0x1F01, Version = 0x1F02, ShaderVersion = 0x8B8C, MaxDrawBuffers = 0x8824;

    /// <summary>OpenGL queries for the card's memory in kilobytes: NVIDIA reports all of it, AMD what is free for textures.</summary>
    const uint NvidiaMemoryQuery = 0x9048, AmdMemoryQuery = 0x87FC;

    /// <summary>Names of OpenGL drivers that work without a graphics card.</summary>
    static readonly string[] softwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "GDI Generic", "Microsoft Basic Render"];

    static readonly (string Name, int Id)[] vendors =
        [("Intel", 0x8086), ("NVIDIA", 0x10DE), ("nouveau", 0x10DE), ("AMD", 0x1002), ("ATI", 0x1002), ("Apple", 0x106B), ("Microsoft", 0x1414)];

    /// <summary>
    /// False if Linux has no graphics card. Checked before OpenGL is loaded: without a card, OpenGL would take 60 MB until the program
    /// ends, and draw half as fast as the game does without it.
    /// </summary>
    public static bool MayExist
    {
        get
        {
            if (!OperatingSystem.IsLinux()) return true;
            if (Directory.Exists("/dev/dri") && Directory.EnumerateFiles("/dev/dri", "renderD*").Any()) return true;
            return File.Exists("/dev/nvidiactl") || File.Exists("/dev/dxg");
        }
    }

    public static GraphicsInfo Describe()
    {
        var vendor = ReadGlString(Vendor);
        return new(ReadGlString(Renderer), vendor, ReadGlString(Version))
        {
            Api = "OpenGL",
            VendorId = FindVendorId(vendor),
            DeviceId = (int)ReadSysfsNumber("device"),
            MemoryMegabytes = ReadMemoryMegabytes(),
            RenderTargetCount = ReadGlInteger(MaxDrawBuffers),
            ShaderLevel = GetShaderLevel(ReadGlString(ShaderVersion)),
        };
    }

    public static bool IsMissing => Array.Exists(softwareRenderers, ReadGlString(Renderer).Contains);

    static int FindVendorId(string vendor)
    {
        if (ReadSysfsNumber("vendor") is > 0 and var id) return (int)id;
        return Array.Find(vendors, known => vendor.Contains(known.Name, StringComparison.OrdinalIgnoreCase)).Id;
    }

    static int ReadMemoryMegabytes()
    {
        if (SDL_GL_ExtensionSupported("GL_NVX_gpu_memory_info")) return ReadGlInteger(NvidiaMemoryQuery) >> 10;
        if (ReadSysfsNumber("mem_info_vram_total") is > 0 and var bytes) return (int)(bytes >> 20);
        return SDL_GL_ExtensionSupported("GL_ATI_meminfo") ? ReadGlInteger(AmdMemoryQuery) >> 10 : 0;
    }

    /// <param name="version">Version of the shading language, such as "4.60 NVIDIA" or "1.30".</param>
    static int GetShaderLevel(string version) => float.TryParse(version.Split(' ')[0], CultureInfo.InvariantCulture, out var number)
        ? number switch { >= 4.3f => 50, >= 4 => 46, >= 1.5f => 40, >= 1.3f => 35, _ => 30 }
        : 0;

    /// <summary>Returns a number that Linux reports for its first graphics card; 0 if there is none.</summary>
    static long ReadSysfsNumber(string fileName)
    {
        try
        {
            var text = File.ReadAllText($"/sys/class/drm/card0/device/{fileName}").Trim();
            return text.StartsWith("0x", StringComparison.Ordinal) ? Convert.ToInt64(text, 16) : long.Parse(text, CultureInfo.InvariantCulture);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or FormatException)
        {
            return 0;
        }
    }

    static string ReadGlString(uint parameterId)
    {
        var getString = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString");
        return getString == null ? "" : Marshal.PtrToStringUTF8(getString(parameterId)) ?? "";
    }

    static int ReadGlInteger(uint parameterId)
    {
        // Some drivers return several numbers.
        var numbers = stackalloc int[4];
        var getNumber = (delegate* unmanaged<uint, int*, void>)SDL_GL_GetProcAddress("glGetIntegerv");
        if (getNumber != null) getNumber(parameterId, numbers);
        return numbers[0];
    }
}
