using System.Net.NetworkInformation;

namespace FiveLanes.Game;

/// <summary>Where the game's servers are. Their addresses stand in the settings; without one nothing is ever sent.</summary>
static class Servers
{
    public const string Activity = "ActivityServer", Official = "OfficialServer", Adverts = "AdvertServer";

    /// <summary>Null when there is no usable address: only https, because players send names and phone numbers, or this very machine.</summary>
    public static string? Find(string server)
    {
        var text = Settings.Text(server).TrimEnd('/');
        if (text == "") return null;
        if (Uri.TryCreate(text, UriKind.Absolute, out var address))
        {
            if (address.IsLoopback) return text;
            if (address.Scheme == Uri.UriSchemeHttps) return NetworkInterface.GetIsNetworkAvailable() ? text : null;
        }
        Log.Error($"the setting {server} must be an address with https://");
        return null;
    }
}
