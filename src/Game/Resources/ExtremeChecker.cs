namespace FiveLanes.Game;

/// <summary>Guesses the quality number from what the device has.</summary>
public static class ExtremeChecker
{
    /// <summary>A level is reached when the score is above its value times the weight of the screen.</summary>
    static readonly int[] Levels = [30, 80, 130, 200, 320, 500];

    /// <summary>This device, taken for a desktop with a graphics card: shaders of level 35, 2 GB, a full HD screen.</summary>
    public static int AutoChooseQualityLevel() => AutoChooseQualityLevel(35, Environment.ProcessorCount, 2048, 1920, 1080);

    public static int AutoChooseQualityLevel(int shaders, int processors, int graphicsMemory, int width, int height)
    {
        var score = shaders switch { < 10 => 1000, < 20 => 1300, < 30 => 2000, _ => 3000 };
        score *= processors switch { >= 6 => 3, >= 3 => 2, _ => 1 };
        if (graphicsMemory >= 512) score *= 2;
        else if (graphicsMemory <= 128) score /= 2;
        var screen = (width * height + 120000) * 0.00003f;
        var level = 0;
        while (level < Levels.Length && score > screen * Levels[level]) level++;
        return level;
    }
}
