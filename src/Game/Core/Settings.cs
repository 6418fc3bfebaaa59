using System.Text.Json;

namespace FiveLanes.Game;

/// <summary>Data/Settings.json: one level of names and values. The environment variable FIVELANES_NAME, in capitals, wins.</summary>
public sealed class Settings
{
    readonly Dictionary<string, string> values = [];

    Settings()
    {
        if (World.Current.Assets.Text("Data/Settings") is not { } text) return;
        try
        {
            using var file = JsonDocument.Parse(text, new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
            foreach (var setting in file.RootElement.EnumerateObject()) values[setting.Name] = setting.Value.ToString();
        }
        catch (JsonException error) { Log.Error("Data/Settings.json", error); }
    }

    static Settings Current => World.Current.Single(static () => new Settings());

    /// <summary>Empty when it isn't set.</summary>
    public static string Text(string name) =>
        Environment.GetEnvironmentVariable("FIVELANES_" + name.ToUpperInvariant()) ?? Current.values.GetValueOrDefault(name, "");

    public static int? Number(string name) => int.TryParse(Text(name), out var number) ? number : null;

    public static bool Flag(string name, bool otherwise = false) => Text(name) is { Length: > 0 } text ? text is "1" or "true" or "True" : otherwise;

    /// <summary>For the running program only; the file stays as it is.</summary>
    public static void Set(string name, string value) => Current.values[name] = value;
}
