using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace FiveLanes.Game;

/// <summary>
/// A record that lives in one file of its own: its public fields as JSON, encrypted with the key of the setting "SaveKey", as
/// Base64.
/// </summary>
public abstract class LocalDataBase<T> where T : LocalDataBase<T>, new()
{
    static readonly JsonSerializerOptions Form = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        RespectNullableAnnotations = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    [JsonPropertyOrder(-1)]
    public string name = typeof(T).Name;

    bool unreadable;

    static string FilePath => Path.Combine(World.Current.SaveFolder, "GameRes", typeof(T).Name + ".json");

    /// <summary>A failure is logged, and the old file stays.</summary>
    public virtual void Save()
    {
        try
        {
            if (unreadable && File.Exists(FilePath)) Log.Warning("unreadable save kept as " + SafeFile.KeepAside(FilePath));
            unreadable = false;
            SafeFile.Write(FilePath, Encrypt(JsonSerializer.Serialize((T)this, Form)));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or CryptographicException or ArgumentException)
        {
            Log.Info($"{FilePath} not saved: {error.Message}");
        }
    }

    /// <summary>
    /// Takes the values of the file, or writes it when there is none. Throws when the file can't be read; the record stays as it
    /// was then, and the next save keeps that file aside.
    /// </summary>
    public virtual void Load()
    {
        if (!File.Exists(FilePath))
        {
            Save();
            return;
        }
        unreadable = true;
        var loaded = JsonSerializer.Deserialize<T>(Decrypt(File.ReadAllText(FilePath)), Form) ?? throw new JsonException("no record");
        unreadable = false;
        foreach (var field in typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public)) field.SetValue(this, field.GetValue(loaded));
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
