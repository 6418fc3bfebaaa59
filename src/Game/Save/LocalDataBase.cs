using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace FiveLanes.Game;

/// <summary>
/// A record that lives in one file of its own: its public fields, and properties that can be set, as JSON, encrypted with the key of
/// the setting "SaveKey", as Base64.
/// </summary>
public abstract class LocalDataBase<T> where T : LocalDataBase<T>, new()
{
    static readonly JsonSerializerOptions Form = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        RespectNullableAnnotations = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepOwnSetters } },
    };

    /// <summary>Properties that only the record itself can set are values like the others.</summary>
    static void KeepOwnSetters(JsonTypeInfo type)
    {
        foreach (var value in type.Properties)
            if (value is { Set: null, AttributeProvider: PropertyInfo { CanWrite: true } own }) value.Set = own.SetValue;
    }

    [JsonPropertyOrder(-1)]
    public string name = typeof(T).Name;

    internal static SavedFile File => World.Current.Saved($"GameRes/{typeof(T).Name}.json");

    /// <summary>Before that it holds what a new player begins with, which must not replace what this one has won.</summary>
    bool isLoaded;

    /// <summary>Never throws: what can't be saved is reported, and the old file stays.</summary>
    public virtual void Save()
    {
        if (!isLoaded && System.IO.File.Exists(File.Path))
        {
            Log.Error($"{name} not saved: the player's own isn't loaded yet");
            return;
        }
        isLoaded = true;
        try { File.Write(Encrypt(JsonSerializer.Serialize((T)this, Form))); }
        catch (Exception error) when (error is JsonException or ArgumentException) { Log.Error($"{name} not saved: {error.Message}"); }
    }

    /// <summary>
    /// Reads the values of the file, or writes it when there is none. Values that the file lacks stay as they are. Throws when
    /// the file can't be read; the record stays as it was then, and the next save keeps that file aside.
    /// </summary>
    public virtual void Load()
    {
        isLoaded = true;
        JsonObject values = [];
        var loaded = File.Read(text =>
        {
            values = JsonNode.Parse(Decrypt(text)) as JsonObject is { Count: > 0 } record ? record : throw new JsonException("no record");
            return values.Deserialize<T>(Form)!;
        });
        if (loaded == null)
        {
            Save();
            return;
        }
        foreach (var value in Column.Of(typeof(T)))
            if (values.ContainsKey(value.Name)) value.Set(this, value.Get(loaded));
    }

    static string Encrypt(string text)
    {
        using var aes = Cipher();
        return Convert.ToBase64String(aes.EncryptEcb(Encoding.UTF8.GetBytes(text), PaddingMode.PKCS7));
    }

    static string Decrypt(string text)
    {
        using var aes = Cipher();
        return Encoding.UTF8.GetString(aes.DecryptEcb(Convert.FromBase64String(text), PaddingMode.PKCS7));
    }

    static Aes Cipher()
    {
        var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(Settings.Text("SaveKey"));
        return aes;
    }
}
