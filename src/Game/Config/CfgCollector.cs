using System.Text.Json;

namespace FiveLanes.Game;

/// <summary>Reads tables once at the start and clears them at the end.</summary>
public abstract class CfgCollector : ObjectBase
{
    static readonly JsonSerializerOptions Reading = new() { IncludeFields = true, PropertyNameCaseInsensitive = true };

    public void LoadCfg() => InternalLoadCfg();

    protected override void OnDestroy() => InternalClearCfg();

    protected virtual void InternalLoadCfg() { }
    protected virtual void InternalClearCfg() { }

    /// <summary>The record in a JSON file. When it can't be read, that is reported and a new record returned.</summary>
    /// <param name="name">For the report.</param>
    protected static T ReadJson<T>(string name, string path) where T : new()
    {
        var text = StringExtension.GetLoadResObjString(path);
        try
        {
            if (text != "") return JsonSerializer.Deserialize<T>(text, Reading) ?? new();
            Logger.Error($"{name} Load Failed!!!! path={path}");
        }
        catch (JsonException error) { Logger.Error($"{path}: {error.Message}"); }
        return new();
    }
}
