using System.Runtime.InteropServices;
using FiveLanes.Engine;
using Raylib_cs;

namespace FiveLanes.Desktop;

/// <summary>What the game runs on.</summary>
static class Hardware
{
    /// <summary>Needs the window.</summary>
    public static Device Read() => new()
    {
        Screen = static () => (Raylib.GetRenderWidth(), Raylib.GetRenderHeight()),
        Processor = Processor(),
        Graphics = OpenGL.Renderer(),
        GraphicsMemory = OpenGL.Memory(),
        Quality = Opening.IsSoftware ? "Fast" : "Smooth",
        CollectGarbage = GC.Collect,
    };

    static string Processor()
    {
        const string names = "/proc/cpuinfo", name = "model name";
        return Environment.GetEnvironmentVariable("PROCESSOR_IDENTIFIER")
            ?? (File.Exists(names) ? File.ReadLines(names).FirstOrDefault(static line => line.StartsWith(name))?.Split(": ")[^1] : null)
            ?? RuntimeInformation.ProcessArchitecture.ToString();
    }
}
