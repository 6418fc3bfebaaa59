using System.Text;

namespace FiveLanes.Game;

/// <summary>Scrambles messages to and from the activity server. This is no protection, they just can't be read at a glance.</summary>
public static class CyptoUtils
{
    const int ENCRYPT_OFFECT = 3; // bits, 1 to 7
    const int ENCRYPT_SALT = 0x5A;

    public static string Encrypt(string source) => OrReport(() =>
    {
        var bytes = Encoding.UTF8.GetBytes(source);
        for (var i = 0; i < bytes.Length; i++) bytes[i] = (byte)(byte.RotateRight(bytes[i], ENCRYPT_OFFECT) ^ ENCRYPT_SALT);
        Array.Reverse(bytes);
        return Convert.ToBase64String(bytes);
    });

    /// <summary>Empty for a text that isn't scrambled.</summary>
    public static string Decrypt(string source) => OrReport(() =>
    {
        var bytes = Convert.FromBase64String(source);
        Array.Reverse(bytes);
        for (var i = 0; i < bytes.Length; i++) bytes[i] = byte.RotateLeft((byte)(bytes[i] ^ ENCRYPT_SALT), ENCRYPT_OFFECT);
        return Encoding.UTF8.GetString(bytes);
    });

    static string OrReport(Func<string> text)
    {
        try { return text(); }
        catch (Exception error) when (error is FormatException or ArgumentNullException)
        {
            Logger.Error(error.Message);
            return "";
        }
    }
}
