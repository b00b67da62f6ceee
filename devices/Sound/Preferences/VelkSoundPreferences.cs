using MessagePack;
using VelkCore;
using VelkCore.Repository;

namespace VelkSound;

/// <summary>The volumes that a player has set: 1 is as the sounds were made, and it can be more.</summary>
[MessagePackObject]
public sealed class VelkSoundPreferences : IStorable<VelkSoundPreferences, PreferenceStorage>
{
    public static VelkSoundPreferences Default =>
        new() { MasterVolume = 1, EnableBgm = true, BgmVolume = 1, EnableSe = true, SeVolume = 1 };

    [Key(0)]
    public float MasterVolume { get; set; }

    [Key(1)]
    public bool EnableBgm { get; set; }

    [Key(2)]
    public float BgmVolume { get; set; }

    [Key(3)]
    public bool EnableSe { get; set; }

    [Key(4)]
    public float SeVolume { get; set; }
}
