using System.Text.Json;

namespace FiveLanes.Engine;

/// <summary>Small values kept across runs, in one file beside the saves.</summary>
public sealed class Preferences(string path)
{
    Dictionary<string, string>? values;

    Dictionary<string, string> Values => values ??= Load();

    public bool Has(string key) => Values.ContainsKey(key);

    public string GetText(string key, string otherwise = "") => Values.GetValueOrDefault(key, otherwise);

    public int GetInt(string key, int otherwise = 0) => int.TryParse(GetText(key), out var number) ? number : otherwise;

    public void Set(string key, string value)
    {
        if (Values.TryGetValue(key, out var old) && old == value) return;
        Values[key] = value;
        Save();
    }

    public void Set(string key, int value) => Set(key, value.ToString());

    public void Remove(string key)
    {
        if (Values.Remove(key)) Save();
    }

    void Save()
    {
        try { SafeFile.Write(path, JsonSerializer.Serialize(Values)); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Error("preferences not saved", error); }
    }

    Dictionary<string, string> Load()
    {
        if (!File.Exists(path)) return [];
        try { return JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(path)) ?? []; }
        catch (JsonException error)
        {
            Log.Error($"unreadable preferences, kept as {SafeFile.KeepAside(path)}", error);
            return [];
        }
    }
}
