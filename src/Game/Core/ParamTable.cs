namespace FiveLanes.Game;

/// <summary>
/// Named values on their way from one part of the game to another. Numbers, flags and texts convert into each other; a missing
/// or unfit value reads as the default.
/// </summary>
public sealed class ParamTable
{
    readonly Dictionary<string, object?> mHashTable = [];

    public bool ContainsKey(string key) => mHashTable.ContainsKey(key);

    // All say whether the key is new.
    public bool SetByte(string key, byte value) => Set(key, value);
    public bool SetBool(string key, bool value) => Set(key, value);
    public bool SetInt16(string key, short value) => Set(key, value);
    public bool SetUInt16(string key, ushort value) => Set(key, value);
    public bool SetInt32(string key, int value) => Set(key, value);
    public bool SetUInt32(string key, uint value) => Set(key, value);
    public bool SetInt64(string key, long value) => Set(key, value);
    public bool SetUInt64(string key, ulong value) => Set(key, value);
    public bool SetFloat(string key, float value) => Set(key, value);
    public bool SetString(string key, string value) => Set(key, value);
    public bool SetVector2(string key, Vector2 value) => Set(key, value);
    public bool SetVector3(string key, Vector3 value) => Set(key, value);
    public bool SetVector4(string key, Vector4 value) => Set(key, value);
    public bool SetQuaternion(string key, Quaternion value) => Set(key, value);
    public bool SetMatrix4x4(string key, Matrix4x4 value) => Set(key, value);
    public bool SetObject(string key, object? value) => Set(key, value);

    public byte GetByte(string key, byte defaultVal = 0) => Convert(key, defaultVal);
    public bool GetBool(string key, bool defaultVal = false) => Convert(key, defaultVal);
    public short GetInt16(string key, short defaultVal = 0) => Convert(key, defaultVal);
    public ushort GetUInt16(string key, ushort defaultVal = 0) => Convert(key, defaultVal);
    public int GetInt32(string key, int defaultVal = 0) => Convert(key, defaultVal);
    public uint GetUInt32(string key, uint defaultVal = 0) => Convert(key, defaultVal);
    public long GetInt64(string key, long defaultVal = 0) => Convert(key, defaultVal);
    public ulong GetUInt64(string key, ulong defaultVal = 0) => Convert(key, defaultVal);
    public float GetFloat(string key, float defaultVal = 0) => Convert(key, defaultVal);
    public string GetString(string key, string defaultVal = "") => Convert(key, defaultVal);
    public Vector2 GetVector2(string key, Vector2 defaultVal = default) => Get(key, defaultVal);
    public Vector3 GetVector3(string key, Vector3 defaultVal = default) => Get(key, defaultVal);
    public Vector4 GetVector4(string key, Vector4 defaultVal = default) => Get(key, defaultVal);
    public Quaternion GetQuaternion(string key, Quaternion? defaultVal = null) => Get(key, defaultVal ?? Quaternion.Identity);
    public Matrix4x4 GetMatrix4x4(string key, Matrix4x4? defaultVal = null) => Get(key, defaultVal ?? Matrix4x4.Identity);
    public object? GetObject(string key, object? defaultVal = null) => mHashTable.GetValueOrDefault(key, defaultVal);
    public T? GetObject<T>(string key) where T : class => mHashTable.GetValueOrDefault(key) as T;

    bool Set(string key, object? value)
    {
        var isNew = !mHashTable.ContainsKey(key);
        mHashTable[key] = value;
        return isNew;
    }

    T Get<T>(string key, T otherwise) => mHashTable.GetValueOrDefault(key) is T value ? value : otherwise;

    T Convert<T>(string key, T otherwise) where T : IConvertible
    {
        if (!mHashTable.TryGetValue(key, out var value)) return otherwise;
        if (value is T fits) return fits;
        try
        {
            return typeof(T) == typeof(string)
                ? (T)(object)(System.Convert.ToString(value) ?? "")
                : (T)System.Convert.ChangeType(value, typeof(T))!;
        }
        catch (Exception error) when (error is InvalidCastException or FormatException or OverflowException)
        {
            Logger.ErrorByObject($"key={key} msg={error.Message}", this);
            return otherwise;
        }
    }
}
