using System.Text.Json;

namespace FiveLanes.Engine;

/// <summary>Small values kept across runs, in one file beside the saves.</summary>
public sealed class Preferences(SavedFile file)
{
    public const string Name = "Preferences.json";

    Dictionary<string, string>? values;

    Dictionary<string, string> Values => values ??= Load();

    public bool Has(string key) => Values.ContainsKey(key);

    public string GetText(string key, string otherwise = "") => Values.GetValueOrDefault(key, otherwise);

    public int GetInt(string key, int otherwise = 0) => int.TryParse(GetText(key), out var number) ? number : otherwise;

    public void Set(string key, string value) => Set((key, value));

    public void Set(string key, int value) => Set(key, value.ToString());

    /// <summary>All at once: a crash can't come between them.</summary>
    public void Set(params ReadOnlySpan<(string Key, string Value)> pairs)
    {
        var isNew = false;
        foreach (var (key, value) in pairs)
        {
            isNew |= !Values.TryGetValue(key, out var old) || old != value;
            Values[key] = value;
        }
        if (isNew) Save();
    }

    void Save() => file.Write(JsonSerializer.Serialize(Values));

    Dictionary<string, string> Load()
    {
        try { return file.Read(text => JsonSerializer.Deserialize<Dictionary<string, string>>(text) ?? throw new JsonException("no values")) ?? []; }
        catch (Exception error) when (error is JsonException or IOException)
        {
            Log.Error("preferences", error);
            return [];
        }
    }
}
