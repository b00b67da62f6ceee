using MessagePack;

namespace ZaboCore;

/// <summary>What a player prefers on every device.</summary>
[MessagePackObject]
public sealed class ZaboPreferences : IStorable<ZaboPreferences, PreferenceStorage>
{
    public static ZaboPreferences Default => new() { TextChatEnabled = true, VibrationEnabled = true };

    [Key(0)]
    public bool TextChatEnabled { get; set; }

    [Key(1)]
    public bool PowerSave { get; set; }

    /// <summary>None: the language of the device.</summary>
    [Key(2)]
    public Language? Language { get; set; }

    [Key(3)]
    public bool VibrationEnabled { get; set; }

    [Key(4)]
    public string? DontUseParam1 { get; set; }

    [Key(5)]
    public string? DontUseParam2 { get; set; }

    /// <summary>None: the online service chooses its region.</summary>
    [Key(6)]
    public string? ServerSelect { get; set; }
}
