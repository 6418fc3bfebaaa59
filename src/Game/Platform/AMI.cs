namespace FiveLanes.Game;

/// <summary>Opens all sounds at the start, while the title shows: none has to be looked for when it is first played.</summary>
public sealed class AMI : Component
{
    protected override void OnStart() => PreRoadedAudioSource();

    public static void PreRoadedAudioSource()
    {
        var assets = World.Current.Assets;
        Task.Run(() =>
        {
            foreach (var name in assets.Names(".ogg")) assets.Sound(name);
        });
    }
}
